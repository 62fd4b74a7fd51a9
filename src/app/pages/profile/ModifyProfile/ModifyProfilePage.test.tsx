/*
 * Drives the form through a test backend, from the typed name and picked photo to what the account
 * holds afterwards. `openForm` puts the page above MyAccount and watches the backend's `fetch`, so
 * that a test can count the changes sent and read which screen is on top. The other helpers act as
 * the user would, and each test then compares the account with the screen's name or the count.
 */
import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { photoPicker } from '~/platform/photoPicker';
import { openPage } from '~/test/openPage';
import type { User } from '../../../../../backend/database';
import { ModifyProfilePage } from './ModifyProfilePage';

// The path of the picked photo leads to no real file, so a small blob takes the place of its
// content.
jest.mock('~/platform/formFile', () => ({ toFormFile: async () => new Blob(['photo'], { type: 'image/jpeg' }) }));

async function openForm(user: Partial<User> = {}) {
  const app = await openPage({
    name: 'ModifyProfile',
    page: ModifyProfilePage,
    below: ['MyAccount'],
    user,
    params: { me: { id: 'ada', firstName: 'Ada', gender: 'FEMALE', ...user } },
  });
  // The email shows once the profile has loaded. Spying only after that keeps earlier requests out
  // of the count.
  await screen.findByDisplayValue('ada@halvora.example');
  const send = jest.spyOn(app.backend, 'fetch');
  // A body with a query's text is a read and is left out. Whatever lacks that text counts as a
  // change, a form that carries a file included.
  const countChanges = () => send.mock.calls.filter(([, request]) => !/"query":"query/.test(`${request?.body}`)).length;
  return { ...app, countChanges, getPage: () => app.getScreens().at(-1)?.name };
}

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('First Name'), text);

async function choosePhoto() {
  await press('Change your photo');
  await press('Select from gallery');
}

beforeEach(() => {
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
  const photo = { path: 'file:///me.jpg', name: 'me.jpg', type: 'image/jpeg' };
  jest.spyOn(photoPicker, 'openLibrary').mockResolvedValue(photo);
});
afterEach(() => jest.restoreAllMocks());

it('saves name and photo once, however often "Update" is pressed', async () => {
  const { account, countChanges, getPage } = await openForm();
  type('Ada L.');
  await choosePhoto();
  const update = screen.getByRole('button', { name: 'Update' });
  fireEvent.press(update);
  // Comes while the first save is still running. A second run would push the count above 2, which
  // is one change for the name and one for the photo.
  fireEvent.press(update);

  await screen.findByText(/Saved changes/);
  expect(account).toMatchObject({ firstName: 'Ada L.', profilePicture: expect.stringMatching(/\.jpg$/) });
  expect([countChanges(), getPage()]).toEqual([2, 'MyAccount']);
});

it('stays with the photo that could not be saved, for another try', async () => {
  const { account, backend, getPage } = await openForm();
  // Refuses the photo after the name has been accepted. The fault isn't lasting, so the second
  // "Update" succeeds without clearing it.
  backend.faults.add({ operation: 'saveProfilePicture', code: 'REFUSED' });
  type('Ada L.');
  await choosePhoto();
  await press('Update');

  await screen.findByText(/An unknown error happened/);
  expect(account).toMatchObject({ firstName: 'Ada L.', profilePicture: null });
  expect(getPage()).toBe('ModifyProfile');

  // The server now has "Ada L.", so "Ada" is a change again and must be sent, although the page
  // was opened with that very name.
  type('Ada');
  await press('Update');
  await waitFor(() => expect(getPage()).toBe('MyAccount'));
  expect(account).toMatchObject({ firstName: 'Ada', profilePicture: expect.stringMatching(/\.jpg$/) });
});

it('deletes the photo only when the user saves', async () => {
  const { account, getPage } = await openForm({ profilePicture: 'ada.png' });
  await press('Change your photo');
  await press('Delete the picture');
  // Choosing deletion only marks it in the form. The account keeps its picture until "Update".
  expect(account.profilePicture).toBe('ada.png');

  await press('Update');
  await waitFor(() => expect(getPage()).toBe('MyAccount'));
  expect(account.profilePicture).toBeNull();
});

it('sends nothing that has not changed, or is missing', async () => {
  const { countChanges, getPage } = await openForm({ gender: null });
  // Two spaces differ from "Ada", so the check runs, and it reports the blank name and the absent
  // gender together.
  type('  ');
  await press('Update');
  expect(await screen.findByText('No gender')).toBeVisible();
  expect(screen.getByText('Empty first name')).toBeVisible();
  expect(getPage()).toBe('ModifyProfile');

  // Name and gender are again as they were loaded. The save then has nothing to send and skips the
  // check, so the page closes even with no gender.
  type('Ada');
  await press('Update');
  await waitFor(() => expect(getPage()).toBe('MyAccount'));
  expect(countChanges()).toBe(0);
});
