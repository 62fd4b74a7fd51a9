import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { OutboxSender } from '~/core/client/OutboxSender';
import { errorReporting } from '~/core/errors/errorReporting';
import { photoPicker } from '~/platform/photoPicker';
import { removeCopy } from '~/platform/photoPicker/removeCopy';
import { openTabPage } from '~/test/openPage';
import type { StoredPhoto } from '../../../backend/photos/storedPhoto';
import { MyTransformationSection } from './MyTransformationSection';
import { refetchMyTransformationPhotos } from './useMyTransformationPhotos';

jest.mock('~/platform/formFile', () => ({ toFormFile: async () => new Blob(['photo'], { type: 'image/jpeg' }) }));
jest.mock('~/platform/photoPicker/removeCopy', () => ({ removeCopy: jest.fn() }));

/** Newest first. */
const storedPhotos = (...days: string[]): StoredPhoto[] =>
  days.map((day, index) => ({ id: `photo${index}`, file: `${index}.jpg`, day }));

async function openSection(transformationPhotos: StoredPhoto[], isViewableOnScreen = true) {
  const app = await openTabPage({
    name: 'MyProfile',
    page: () => (
      <>
        <OutboxSender />
        <MyTransformationSection isViewableOnScreen={isViewableOnScreen} />
      </>
    ),
    user: { transformationPhotos },
  });
  const send = jest.spyOn(app.backend, 'fetch');
  const countRequests = (operation: string) =>
    send.mock.calls.filter(([, request]) => `${request?.body}`.includes(`"operationName":"${operation}"`)).length;
  return { ...app, countRequests, getDays: () => app.account.transformationPhotos.map(({ day }) => day) };
}

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
const getNames = () =>
  screen.getAllByRole('button', { name: /^Photo of/ }).map(({ props }) => props.accessibilityLabel);

async function pickPhoto(creationDate?: Date) {
  jest.spyOn(photoPicker, 'openLibrary').mockResolvedValue({
    path: 'file:///me.jpg',
    type: 'image/jpeg',
    creationDate: creationDate && creationDate.getTime() / 1000,
  });
  await press('Add a photo');
  await press('Select from gallery');
  await screen.findByText("Photo's date of taking");
}

beforeEach(() => {
  jest.mocked(removeCopy).mockClear();
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it('adds a photo at its day, and keeps no copy', async () => {
  const { getDays } = await openSection(storedPhotos('2024-05-01', '2024-01-01'));
  await screen.findByText('4 months');
  await pickPhoto(new Date(2024, 2, 9));
  await press('Confirm');

  await waitFor(() => expect(getDays()).toEqual(['2024-05-01', '2024-03-09', '2024-01-01']));
  await waitFor(() => expect(removeCopy).toHaveBeenCalledWith('file:///me.jpg'));
  expect(getNames()).toEqual([
    'Photo of May 1st, 2024, shown on the left',
    'Photo of March 9th, 2024',
    'Photo of January 1st, 2024, shown on the right',
  ]);
});

it('asks again for a photo that could not be sent, and has it once when only the answer was lost', async () => {
  const { backend, getDays } = await openSection([]);
  await screen.findByText('To begin');
  backend.faults.add({ operation: 'addTransformationPhoto', isAnswerLost: true });
  await pickPhoto(new Date(2024, 2, 9));
  await press('Confirm');
  await screen.findByText(/^A network error occurred/);
  await screen.findByText("Photo's date of taking");
  expect(removeCopy).not.toHaveBeenCalled();

  await press('Confirm');
  await screen.findByRole('button', { name: /^Photo of March 9th/ });
  expect(getDays()).toEqual(['2024-03-09']);
});

it('forgets a photo whose day is not told', async () => {
  const { countRequests } = await openSection([]);
  // By a camera whose clock is ahead.
  await pickPhoto(new Date(Date.now() + 1e9));
  expect(screen.getByRole('radio', { checked: true })).toBeEnabled();
  await press('Close');

  expect(removeCopy).toHaveBeenCalledWith('file:///me.jpg');
  expect(screen.queryByText("Photo's date of taking")).toBeNull();
  expect(countRequests('addTransformationPhoto')).toBe(0);
});

it('shows, dates anew and deletes one photo', async () => {
  const { backend, getDays } = await openSection(storedPhotos('2024-05-02', '2024-01-02'));
  await userEvent.press(await screen.findByRole('tab', { name: 'One photo' }));
  expect(screen.getByLabelText('Photo of May 2nd, 2024')).toBeVisible();

  await press('Change photo date, 02/05/2024');
  await userEvent.press(screen.getByText('17'));
  await press('Confirm');
  await screen.findByText('17/05/2024');
  await waitFor(() => expect(getDays()).toEqual(['2024-05-17', '2024-01-02']));

  backend.faults.add({ operation: 'deleteTransformationPhotoById', code: 'REFUSED' });
  await press('Delete the picture');
  await press('Confirm');
  await screen.findByText(/An unknown error happened/);
  await press('Confirm');
  await screen.findByText('02/01/2024');
  expect(screen.queryByText('Are you sure you want to delete?')).toBeNull();
  expect(getDays()).toEqual(['2024-01-02']);
});

it('misses no photo when one moves behind those that are loaded', async () => {
  await openSection(storedPhotos(...Array.from({ length: 11 }, (_, index) => `2024-05-${31 - index}`)));
  await pickPhoto(new Date(2024, 0, 9));
  await press('Confirm');
  await waitFor(() => expect(getNames()).toHaveLength(12));
  expect(getNames().slice(-2)).toEqual(['Photo of May 21st, 2024', 'Photo of January 9th, 2024']);
});

it('offers to load more photos again when the network has cut them off', async () => {
  const { backend } = await openSection(
    storedPhotos(...Array.from({ length: 11 }, (_, index) => `2024-05-${31 - index}`)),
  );
  const photo = await screen.findByRole('button', { name: 'Photo of May 29th, 2024' });
  backend.faults.add({ operation: 'myTransformationPhotos', isNetworkCut: true });
  fireEvent(photo, 'endReached');
  await press('Retry');
  await waitFor(() => expect(getNames()).toHaveLength(11));
});

it('asks for new headers once an hour when a photo can’t be opened', async () => {
  const { countRequests } = await openSection(storedPhotos('2024-05-02'));
  await userEvent.press(await screen.findByRole('tab', { name: 'One photo' }));
  const getImage = () => screen.getByLabelText('Photo of May 2nd, 2024');
  const before = countRequests('myEncryptedAssetsHeaders');
  fireEvent(getImage(), 'error', { nativeEvent: {} });
  await waitFor(() => expect(countRequests('myEncryptedAssetsHeaders')).toBe(before + 1));
  fireEvent(getImage(), 'error', { nativeEvent: {} });
  expect(countRequests('myEncryptedAssetsHeaders')).toBe(before + 1);

  const morning = Date.now() + 8 * 3_600_000;
  jest.spyOn(Date, 'now').mockReturnValue(morning);
  fireEvent(getImage(), 'error', { nativeEvent: {} });
  await waitFor(() => expect(countRequests('myEncryptedAssetsHeaders')).toBe(before + 2));
});

it('asks for headers that the network has cut off as soon as it is back', async () => {
  const { backend, client, countRequests } = await openSection(storedPhotos('2024-05-02'));
  await userEvent.press(await screen.findByRole('tab', { name: 'One photo' }));
  const before = countRequests('myEncryptedAssetsHeaders');
  backend.faults.add({ operation: 'myEncryptedAssetsHeaders', isNetworkCut: true });
  fireEvent(screen.getByLabelText('Photo of May 2nd, 2024'), 'error', { nativeEvent: {} });
  await screen.findByText(/^A network error occurred/);
  await act(() => refetchMyTransformationPhotos(client));
  await waitFor(() => expect(countRequests('myEncryptedAssetsHeaders')).toBe(before + 2));
});

it('compares anew once the last photo is gone', async () => {
  await openSection(storedPhotos('2024-05-02'));
  fireEvent(await screen.findByRole('button', { name: /shown on the left$/ }), 'longPress');
  await press('Delete the picture');
  await press('Confirm');
  await screen.findByText('To begin');
  await pickPhoto(new Date(2024, 2, 9));
  await press('Confirm');
  expect(await screen.findByRole('button', { name: 'Photo of March 9th, 2024, shown on the left' })).toBeVisible();
});

it('asks for nothing before it is on screen', async () => {
  const { countRequests } = await openSection(storedPhotos('2024-05-02'), false);
  expect(countRequests('myTransformationPhotos')).toBe(0);
});
