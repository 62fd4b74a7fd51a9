/*
 * Puts the activity card on its tab page with a test backend and checks what the user sees after a
 * request has failed. Each test plants its fault in `prepare`, before the page opens, and then
 * waits for text or buttons on the screen. The first also looks into the account, since the card
 * alone can't show that the server kept the time.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { driveAppState } from '~/test/driveAppState';
import { openTabPage } from '~/test/openPage';
import { useMyActivitySection } from '../useMyActivitySection';
import { MyActivityCard } from './MyActivityCard';

function Profile() {
  // `refetchActivityData` is taken out, so that the card gets the rest alone.
  const { refetchActivityData, ...myActivity } = useMyActivitySection();
  return <MyActivityCard {...myActivity} />;
}

it('keeps time, and shows it alone, when its deletion is refused', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const date = new Date().toISOString();
  const { account } = await openTabPage({
    name: 'MyProfile',
    page: Profile,
    user: { timezone: 'UTC', activeTimes: [{ date, seconds: 3900, kind: 'RUNNING', source: 'MANUAL_INPUT' }] },
    prepare: ({ backend }) => backend.faults.add({ operation: 'deleteActiveTime', code: 'REFUSED' }),
  });
  // A function, because the button is looked up afresh after the refusal. 3900 s are 65 minutes,
  // hence 1 hour 5 minutes.
  const running = () => screen.findByRole('button', { name: 'Running, 1 hour 5 minutes' });
  await userEvent.press(await running());
  await userEvent.press(screen.getByRole('button', { name: /^Delete/ }));
  await userEvent.press(screen.getByRole('button', { name: 'Confirm' }));

  await screen.findByText('An unknown error happened. Please refresh the page');
  expect(account.activeTimes).toHaveLength(1);
  // A refused deletion leaves the kind selected; only a successful one clears the selection.
  expect((await running()).props['aria-pressed']).toBe(true);
});

it('says that the figures could not be loaded, and shows them when the app is next looked at', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const setAppState = driveAppState();
  const { backend } = await openTabPage({
    name: 'MyProfile',
    page: Profile,
    prepare: app => app.backend.faults.add({ operation: 'getPeriodActivity', isNetworkCut: true, isLasting: true }),
  });
  await screen.findByRole('button', { name: 'Retry' });
  // A lasting fault stays until it is cleared, so this comes before the return to the app, which
  // triggers the next load.
  backend.faults.clear();
  setAppState('background');
  setAppState('active');
  await screen.findByText('0h00');
  expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull();
});
