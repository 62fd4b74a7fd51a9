/*
 * Drives the consent flow from the notice down to what would leave the device. fetch is replaced,
 * so each body entry sent lands in `received` next to its service, and the tests compare that list
 * with the choices made. Answers come either from pressing the real notice or straight from
 * `consentPlatform.setUserStatus`; `handleConsents` is then awaited where a test needs the choice
 * applied before it goes on. The later tests cover failures: the gate must still open, and a
 * vendor that failed must be tried again.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { AppState, Text } from 'react-native';
import { analytics } from '~/analytics/analytics';
import { getCampaignAttribution } from '~/analytics/attribution/campaignAttribution';
import { getAdjustId } from '~/analytics/backEnds/AdjustAnalyticsService';
import { errorReporting } from '~/core/errors/errorReporting';
import { i18n } from '~/core/translations/i18n';
import { consentPlatform, consentScreen } from '~/platform/consentPlatform';
import { engagement } from '~/platform/engagement';
import { renderInKit } from '~/test/renderInKit';
import { ConsentNotice } from './ConsentNotice';
import { ConsentVendor } from './ConsentVendor';
import { createUserChoices } from './consentChoices';
import { handleConsents } from './handleConsents';
import { useGDPRConsent } from './useGDPRConsent';
import { vendorConsentHandlers } from './vendorConsentHandlers';

jest.mock('~/core/client/client', () => ({ client: {} }));
jest.mock('~/platform/launchScreen', () => ({ hideLaunchScreen: () => {} }));
/** The user takes a moment to answer. */
jest.mock('~/platform/trackingPermission', () => ({
  trackingPermission: {
    // The answer comes from a timer, not at once, so code that forgets to wait for it would run on
    // without one.
    request: () => new Promise(resolve => setTimeout(() => resolve('denied'))),
    getStatus: async () => 'denied',
  },
}));
/**
 * Jest lifts `jest.mock` above the imports and lets its factory use an outer variable like this
 * one because the name starts with "mock".
 */
let mockUser: { uid: string; email: string } | null = null;
jest.mock('~/platform/identity', () => ({
  identity: {
    // A getter, so that a test can sign a user in halfway: the value is read at each access.
    get currentUser() {
      return mockUser;
    },
  },
}));

type Entry = { name?: string; userProperties?: object; userId?: string };

/** What each outside service has received, by its path. */
let received: [service: string, entry: Entry][] = [];

// With no messages loaded, a text comes out as its own id, which is the English wording that the
// tests search for.
beforeAll(() => i18n.loadAndActivate({ locale: 'en', messages: {} }));

beforeEach(async () => {
  received = [];
  // The service is the last part of the path: "a/b/attribution" is filed under "attribution". A
  // body has to be a JSON array, and each of its entries is listed separately. A request without a
  // body adds no entry, though it still counts as a call of fetch.
  jest.spyOn(global, 'fetch').mockImplementation(async (url, options) => {
    const service = String(url).split('/').slice(-1)[0];
    const entries: Entry[] = options?.body ? JSON.parse(String(options.body)) : [];
    received.push(...entries.map((entry): [string, Entry] => [service, entry]));
    return Response.json([]);
  });
  await consentPlatform.reset();
  consentScreen.close();
});
afterEach(() => jest.restoreAllMocks());

/**
 * Shows as text whether the gate is still closed, so that finding "app" means that the start may
 * go on.
 */
function Start() {
  const { isConsenting } = useGDPRConsent({ skip: false });
  return <Text>{isConsenting ? 'boot view' : 'app'}</Text>;
}

const start = () =>
  renderInKit(
    <>
      <Start />
      <ConsentNotice />
    </>,
  );

const sharing = (isAllowed: boolean) =>
  expect.objectContaining({ thirdPartySharing: isAllowed, deviceId: expect.any(String) });

const eventsOf = (service: string) => received.filter(([name]) => name === service).map(([, entry]) => entry.name);

it('tells the vendors nothing after a refusal, and nothing from before it after a later acceptance', async () => {
  // Logged before any answer exists. It must not turn up later, when analytics is accepted.
  void analytics.logTrainingVisit();
  start();
  await userEvent.press(await screen.findByRole('button', { name: 'Refuse all' }));
  await screen.findByText('app');
  await analytics.flushQueue();
  await analytics.logNutritionVisit();
  // That nothing is sent can only be seen by waiting: this leaves time for anything sent with a
  // delay.
  await new Promise(resolve => setTimeout(resolve, 400));
  expect(received).toEqual([]);

  act(() => consentPlatform.showPreferences());
  await userEvent.press(screen.getByRole('switch', { name: 'App analytics' }));
  await userEvent.press(screen.getByRole('button', { name: 'Save my choices' }));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Refuse all' })).not.toBeOnTheScreen());
  // The save has already set off a run through the change listener. Runs wait for each other, so
  // this one ends after it and the next event meets the new choice.
  await handleConsents();
  await analytics.logProfileVisit();
  // The training and nutrition visits are absent: what was logged before the acceptance is
  // dropped, not sent late.
  await waitFor(() => expect(eventsOf('appAnalytics')).toEqual(['visit_profile']));
  expect(received).toHaveLength(1);
});

it('tells no vendor anything once the user has taken their consent back, but that sharing has ended', async () => {
  start();
  // Everything is switched on and seen to send first. Otherwise the silence after the withdrawal
  // would prove nothing.
  await consentPlatform.setUserStatus(createUserChoices(Object.values(ConsentVendor)));
  await handleConsents();
  await analytics.flushQueue();
  await analytics.logProfileVisit();
  await waitFor(() => expect(eventsOf('socialEvents')).toContain('visit_profile'));
  await waitFor(() => expect(received).toContainEqual(['attribution', sharing(true)]));

  await consentPlatform.setUserStatus(createUserChoices([]));
  await handleConsents();
  // Emptied after the withdrawal was applied, so the one entry expected below has to arrive from
  // here on.
  received = [];
  jest.mocked(fetch).mockClear();
  await analytics.logNutritionVisit();
  engagement.logCardClick('card');
  expect(await getCampaignAttribution()).toBeUndefined();
  expect(await getAdjustId()).toBeNull();
  await new Promise(resolve => setTimeout(resolve, 400));
  expect(received).toEqual([['attribution', sharing(false)]]);
  // Also catches requests without a body, which leave no trace in `received`.
  expect(fetch).toHaveBeenCalledTimes(1);
});

it('tells a vendor accepted later who the user is', async () => {
  await consentPlatform.setUserStatus(createUserChoices([]));
  start();
  await screen.findByText('app');
  await analytics.flushQueue();
  // Signed in after the gate has opened, so that it is the change listener that has to pass the
  // user on to the newly accepted vendor.
  mockUser = { uid: 'ada', email: 'ada@halvora.example' };

  await consentPlatform.setUserStatus(createUserChoices([ConsentVendor.ADJUST, ConsentVendor.FIREBASE_ANALYTICS]));
  await waitFor(() => expect(eventsOf('appAnalytics')).toEqual(['set_user_id', 'set_user_property']));
  mockUser = null;
});

it('shows the present choices when they are to be changed', async () => {
  await consentPlatform.setUserStatus(createUserChoices([ConsentVendor.BRAZE]));
  start();
  await screen.findByText('app');
  await consentPlatform.reset();
  act(() => consentPlatform.showPreferences());
  expect(await screen.findByRole('switch', { name: 'News and offers' })).toBeChecked();
  expect(screen.getByRole('switch', { name: 'App analytics' })).not.toBeChecked();
});

it('asks again only when there is no answer yet', async () => {
  // Accepting nothing is an answer too, so the notice must stay away.
  await consentPlatform.setUserStatus(createUserChoices([]));
  start();
  await screen.findByText('app');
  expect(screen.queryByRole('button', { name: 'Refuse all' })).toBeNull();
});

// Each case breaks another step of `startConsentFlow`, and its name is the context that this step
// records.
it.each<[context: string, fail: () => void]>([
  [
    'Didomi initialization promise',
    () => jest.spyOn(consentPlatform, 'initialize').mockRejectedValue(new Error('down')),
  ],
  [
    'Didomi initialization',
    () => {
      // Ready never comes, which leaves the failure promise to open the gate. Its payload is a
      // plain object, and `toError` has to make an Error of it.
      jest.spyOn(consentPlatform, 'whenReady').mockReturnValue(new Promise(() => {}));
      jest.spyOn(consentPlatform, 'whenInitializationFails').mockResolvedValue({ reason: 'down' });
    },
  ],
  [
    'Didomi ready',
    () => jest.spyOn(consentPlatform, 'shouldUserStatusBeCollected').mockRejectedValue(new Error('down')),
  ],
])('opens the gate and records "%s" when that fails', async (context, fail) => {
  const recordError = jest.spyOn(errorReporting, 'recordError').mockImplementation();
  // Must come before the start, since the effect calls the platform as soon as the component is
  // mounted.
  fail();
  start();
  await screen.findByText('app');
  expect(recordError).toHaveBeenCalledWith(expect.any(Error), { context });
});

it('starts the platform again once the app has a screen', async () => {
  // The message has to match the one that `initialize` compares with; any other error is not tried
  // again. The second call reaches the real method.
  const initialize = jest.spyOn(consentPlatform, 'initialize').mockRejectedValueOnce(new Error('No activity present'));
  const listen = jest.spyOn(AppState, 'addEventListener');
  // If the state were "active", `waitUntilActive` would return at once and never listen.
  Object.assign(AppState, { currentState: 'background' });
  start();
  await waitFor(() => expect(listen).toHaveBeenCalled());
  expect(initialize).toHaveBeenCalledTimes(1);
  // Calls the registered listener by hand, as if the app had come to the front.
  act(() => listen.mock.calls[0][1]('active'));
  await waitFor(() => expect(initialize).toHaveBeenCalledTimes(2));
});

it('switches the other services when one fails, and tries that one again', async () => {
  // What was last applied outlives a single test. This run sets every vendor to refused, so both
  // acceptances below count as changes.
  await consentPlatform.setUserStatus(createUserChoices([]));
  await handleConsents();
  const enableFeed = jest.spyOn(engagement, 'enable').mockImplementationOnce(() => {
    throw new Error('down');
  });
  const social = jest.spyOn(vendorConsentHandlers, ConsentVendor.FACEBOOK);

  await consentPlatform.setUserStatus(createUserChoices([ConsentVendor.BRAZE, ConsentVendor.FACEBOOK]));
  await expect(handleConsents()).rejects.toThrow('down');
  // Facebook is visited after Braze, so this shows that the loop went on past the failure and
  // threw at its end.
  expect(social.mock.calls).toEqual([[true]]);

  // Only Braze is left to do: its entry was deleted when it failed, while Facebook's was kept. The
  // run after this finds nothing to switch and gives false.
  await expect(handleConsents()).resolves.toBe(true);
  expect(enableFeed).toHaveBeenCalledTimes(2);
  expect(social).toHaveBeenCalledTimes(1);
  await expect(handleConsents()).resolves.toBe(false);
});
