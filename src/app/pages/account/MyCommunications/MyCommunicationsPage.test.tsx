/*
 * Tests the mail preferences page against a test back end, in two parts: saving the ticked boxes,
 * and reporting the verification link of a mail. The server's record in `account` is compared with
 * what the screen shows, and `backend.faults` delays, refuses or cuts single operations. The link
 * tests mock `getToken`, as the server judges the address by the token and not by the link's own
 * claim.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { navigate } from '~/navigation/navigate';
import { identity } from '~/platform/identity';
import { driveAppState } from '~/test/driveAppState';
import { openPage } from '~/test/openPage';
import type { User } from '../../../../../backend/database';
import { makeUnsignedToken } from '../../../../../backend/graphql/identity';
import { MyCommunicationsPage } from './MyCommunicationsPage';

const ADVICE = 'Advice from the coaches for my programs';
const NEWSLETTER = 'The newsletter, every other week';

type Options = { user?: Partial<User>; verifiedEmail?: string };

async function openCommunications({ user, verifiedEmail }: Options = {}) {
  const app = await openPage({
    name: 'MyCommunications',
    page: MyCommunicationsPage,
    params: { verifiedEmail },
    user: { locale: 'en', ...user },
  });
  await screen.findByText(NEWSLETTER);
  return app;
}

/**
 * Picks the role from the name: 'Save' and 'Verify email' are buttons, other names are checkboxes.
 * The pattern respects case, and a new checkbox label containing 'email' would be taken for a
 * button.
 */
const press = (name: string) =>
  userEvent.press(screen.getByRole(/Save|email/.test(name) ? 'button' : 'checkbox', { name }));
const canSave = () => screen.queryByRole('button', { name: 'Save', disabled: false }) !== null;
const isTicked = (name: string) => screen.queryByRole('checkbox', { name, checked: true }) !== null;

afterEach(() => jest.restoreAllMocks());

it('saves what was changed, and keeps what is changed again in the meantime', async () => {
  const log = jest.spyOn(analytics, 'logCommunicationSubscriptionsChange');
  const { account, backend } = await openCommunications();
  // Belongs to one offer.
  expect(screen.queryByText('The summer challenge, day by day')).toBeNull();
  // Two presses bring the box back to the stored value, so there is no change left to save.
  await press(ADVICE);
  await press(ADVICE);
  expect(canSave()).toBe(false);

  await press(ADVICE);
  await press(NEWSLETTER);
  backend.faults.add({ operation: 'changeCommunicationSubscriptions', delayInMilliseconds: 300 });
  await press('Save');
  // The save, held up for 300 ms, is still sending newsletter = true when this press turns the box
  // to false. The server gets true, and the box must keep false as a new change, which the second
  // save then sends.
  await press(NEWSLETTER);
  await screen.findByText('Preferences updated');
  expect(account.communications).toEqual({ 'coach-advice': false, newsletter: true });
  expect(log.mock.calls).toEqual([
    [
      expect.arrayContaining([
        ['coach-advice', false],
        ['newsletter', true],
      ]),
    ],
  ]);

  await waitFor(() => expect(canSave()).toBe(true));
  expect([isTicked(ADVICE), isTicked(NEWSLETTER)]).toEqual([false, false]);
  await press('Save');
  await waitFor(() => expect(account.communications.newsletter).toBe(false));
});

it('only takes back what goes to an invalid address', async () => {
  await openCommunications({ user: { email: 'ada at home' } });
  expect(screen.getByText('Your email seems invalid. Contact support to fix it')).toBeVisible();
  // Advice starts ticked, so this press unsubscribes, which is allowed. The newsletter starts
  // unticked; adding it makes one change a subscription, and that blocks the whole save.
  await press(ADVICE);
  expect(canSave()).toBe(true);
  await press(NEWSLETTER);
  expect(canSave()).toBe(false);
});

it.each([
  ['thanks for', true],
  ['doubts', false],
])('%s a verification that the identity service knows: %s', async (_, isEmailVerified) => {
  jest.spyOn(identity, 'getToken').mockResolvedValue(makeUnsignedToken({ uid: 'ada', isEmailVerified }));
  const { getScreens, account } = await openCommunications({ user: { isEmailVerified: false }, verifiedEmail: 'true' });

  if (isEmailVerified) await screen.findByText('Thanks, your email is now verified!');
  // The doubted link brings no message to wait for, so the end of the busy state marks the end of
  // the request.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Save', busy: true })).not.toBeOnTheScreen());
  expect(account.isEmailVerified).toBe(isEmailVerified);
  expect(screen.queryByText('Your email is not verified yet.') === null).toBe(isEmailVerified);
  expect(getScreens()).toMatchObject([{ params: { verifiedEmail: isEmailVerified ? undefined : 'true' } }]);
});

it('hears of each link of a mail while it is in front', async () => {
  const { backend } = await openCommunications({ user: { isEmailVerified: false } });
  jest.spyOn(identity, 'getToken').mockResolvedValue(makeUnsignedToken({ uid: 'ada', isEmailVerified: true }));
  // Each call passes a new params object. The hook compares objects and not their content, so the
  // second link counts although it says the same.
  const follow = () => act(() => navigate('MyCommunications', { verifiedEmail: 'true' }));
  backend.faults.add({ operation: 'onEmailVerification', code: 'REFUSED' });
  follow();
  await screen.findByText(/An unknown error happened/);
  follow();
  await screen.findByText('Thanks, your email is now verified!');
});

it('tells the server of a link again, once the network is back', async () => {
  const setAppState = driveAppState();
  const { backend } = await openCommunications({ user: { isEmailVerified: false } });
  jest.spyOn(identity, 'getToken').mockResolvedValue(makeUnsignedToken({ uid: 'ada', isEmailVerified: true }));
  backend.faults.add({ operation: 'onEmailVerification', isNetworkCut: true, isLasting: true });
  act(() => navigate('MyCommunications', { verifiedEmail: 'true' }));
  await screen.findByText(/^A network error occurred/);
  backend.faults.clear();
  // The return to the front runs the effect again with the same link, which counts as untold
  // because its first request got no answer.
  setAppState('background');
  setAppState('active');
  await screen.findByText('Thanks, your email is now verified!');
});

it('asks once for the mail that verifies the address, and doubts an odd one', async () => {
  const { backend } = await openCommunications({ user: { isEmailVerified: false, email: "o'hara@halvora.example" } });
  expect(screen.getByText(/unconventional characters/)).toBeVisible();
  backend.faults.add({ operation: 'triggerEmailVerification', code: 'TOO_MANY_ATTEMPTS_TRY_LATER' });
  const send = jest.spyOn(backend, 'fetch');
  const button = screen.getByRole('button', { name: 'Verify email' });
  // Both presses share one `act`, so the second comes before the button can render as disabled;
  // the guard has to work without that.
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await screen.findByText('Too many attempts, please try again later');
  expect(screen.getByRole('button', { name: 'Verify email', disabled: true })).toBeVisible();
  expect(JSON.stringify(send.mock.calls).match(/mutation triggerEmailVerification/g)).toHaveLength(1);
});
