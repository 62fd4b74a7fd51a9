/*
 * Runs the app's service clients against the backend's own handler on a local HTTP server, and
 * looks at what arrives there and what the clients give back. `isDown` plays a service that is
 * away. The tests share the clients, the server and its list of received entries, so their order
 * matters: the second one, for example, needs the analytics that the first has left switched on.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { appAnalytics } from '~/platform/appAnalytics';
import { attribution } from '~/platform/attribution';
import { dynamicLinks } from '~/platform/dynamicLinks';
import { engagement } from '~/platform/engagement';
import { env } from '~/platform/env';
import { remoteConfiguration } from '~/platform/remoteConfiguration';
import { systemLinks } from '~/platform/systemLinks';
import { setIdentityUser } from '~/test/identity';
import { createServices } from '../../../backend/services/createServices';
import { postToService } from './postToService';

jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }));

const services = createServices({ now: Date.now });
let server: Server;
let isDown = false;

beforeAll(async () => {
  // The phone's own `fetch` needs a phone; the toolkit keeps Node's under this name.
  globalThis.fetch = Reflect.get(globalThis, 'originalfetch') ?? globalThis.fetch;
  server = createServer((request, response) => {
    // A cut connection gives no status, so `isRefusal` is false for it and a batch sender tries
    // again.
    if (isDown) response.destroy();
    else void services.handle(request, response);
  });
  // Port 0 lets the system choose a free one. It is known only once the server listens, so the
  // base URL is set after that.
  await new Promise<void>(resolve => server.listen(0, resolve));
  env.SERVICES_BASE_URL = `http://localhost:${(server.address() as AddressInfo).port}/services`;
});

afterAll(() => {
  server.close();
  // `close` alone takes no new connections but waits for those still busy.
  server.closeAllConnections();
});

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/**
 * Looks every 50 ms, at most 100 times, so for about five seconds, then gives whatever is there.
 * The count includes the entries of earlier steps.
 */
async function waitForEntries(service: string, count: number) {
  const read = () => services.received.filter(one => one.service === service).map(one => one.entry);
  for (let tries = 0; read().length < count && tries < 100; tries++) await wait(50);
  return read();
}

it('sends what is logged while analytics is on, in order and through a short failure, and nothing else', async () => {
  // Logged while collection is off, so it must be missing below. The user's id is set before the
  // switch as well, yet counts afterwards.
  appAnalytics.logEvent('before_consent');
  appAnalytics.setUserId('user-1');
  appAnalytics.setCollectionEnabled(true);
  isDown = true;
  appAnalytics.logEvent('first', { count: 0 });
  appAnalytics.setUserProperties({ gender: null });
  // Longer than a batch sender's delay of 250 ms, so a first try can meet the dead service before
  // it comes back.
  await wait(500);
  isDown = false;
  appAnalytics.logScreenView('Planner');

  expect(await waitForEntries('appAnalytics', 3)).toEqual([
    expect.objectContaining({ name: 'first', parameters: { count: 0 }, userId: 'user-1' }),
    expect.objectContaining({ userProperties: { gender: null } }),
    expect.objectContaining({ name: 'screen_view', parameters: { screen_name: 'Planner' } }),
  ]);

  // Collection goes off before the batch delay is over, so this entry must not turn up after it is
  // on again.
  appAnalytics.logEvent('refused_before_it_left');
  appAnalytics.setCollectionEnabled(false);
  appAnalytics.setCollectionEnabled(true);
  appAnalytics.logEvent('accepted_again');
  // The first three entries are those already compared above.
  expect((await waitForEntries('appAnalytics', 4)).slice(3)).toEqual([
    expect.objectContaining({ name: 'accepted_again' }),
  ]);
});

it('keeps what was logged without a network until it is back, and gives up what is refused', async () => {
  jest.useFakeTimers();
  const request = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('No network'));
  // The names in the body of the latest request, which is a JSON list of entries.
  const getSent = () => JSON.parse(String(request.mock.lastCall?.[1]?.body)).map(({ name }: { name: string }) => name);
  appAnalytics.logEvent('without_network');
  // Ten minutes of failures. The pauses are 1, 5 and 25 seconds, then stay at 30, since 125 would
  // pass the limit.
  await jest.advanceTimersByTimeAsync(600_000);
  // Forgets the failed calls, so that the count at the end starts here. A status of 400 is a
  // refusal, unlike the missing network before.
  request.mockClear().mockImplementation(async () => new Response(null, { status: 400 }));
  // As long as the longest pause, so one more try falls into it.
  await jest.advanceTimersByTimeAsync(30_000);
  expect(getSent()).toEqual(['without_network']);

  request.mockImplementation(async () => Response.json({}));
  appAnalytics.logEvent('after_refusal');
  await jest.advanceTimersByTimeAsync(30_000);
  expect(getSent()).toEqual(['after_refusal']);
  // One call for the refused batch and one for the entry after it. A refused batch that was tried
  // again would make a third.
  expect(request).toHaveBeenCalledTimes(2);
  request.mockRestore();
  jest.useRealTimers();
});

it('remembers what the user did with a card, and keeps it from the next user', async () => {
  setIdentityUser({ uid: 'ada', email: null, providerIds: [] });
  expect(await engagement.getContentCards()).toEqual([]);

  engagement.enable();
  const [first, second] = await engagement.getContentCards();
  engagement.logCardImpression(first.id);
  engagement.logCardDismissal(second.id);

  // The promise's `resolve` is itself the listener, and it is registered before the refresh is
  // asked for, so the update can't be missed.
  const updated = new Promise<{ id: string; viewed: boolean }[]>(engagement.onContentCardsUpdated);
  engagement.requestContentCardsRefresh();
  const cards = await updated;
  expect(cards[0]).toMatchObject({ id: first.id, viewed: true });
  expect(cards[1]).toMatchObject({ viewed: false });
  expect(cards.map(card => card.id)).not.toContain(second.id);
  expect(await waitForEntries('engagement', 2)).toEqual([
    expect.objectContaining({ name: 'card_viewed', cardId: first.id }),
    expect.objectContaining({ name: 'card_dismissed', cardId: second.id }),
  ]);

  setIdentityUser({ uid: 'ben', email: null, providerIds: [] });
  // The second user gets both cards as the first user got them at the start: the one not viewed,
  // the other not dismissed.
  expect((await engagement.getContentCards()).slice(0, 2)).toEqual([first, second]);
});

it('tells the campaign once attribution has started', async () => {
  await postToService('attribution/campaign', {});
  expect(await attribution.getAttribution()).toBeUndefined();
  expect(await attribution.getDeviceId()).toBeNull();

  const told = new Promise(resolve => attribution.start({ environment: 'sandbox', onAttribution: resolve }));
  expect(await told).toMatchObject({ campaign: 'four-week-challenge' });
  expect(await attribution.getDeviceId()).toEqual(expect.any(String));
  // With the service away, the campaign can only come from what the app has kept.
  isDown = true;
  expect(await attribution.getAttribution()).toMatchObject({ campaign: 'four-week-challenge' });
  isDown = false;
  attribution.allowThirdPartySharing();
  expect(await waitForEntries('attribution', 2)).toEqual([
    expect.objectContaining({ environment: 'sandbox', deviceId: expect.any(String) }),
    expect.objectContaining({ thirdPartySharing: true }),
  ]);
});

it('reads new remote values once they are activated, and keeps them when the service is away', async () => {
  await remoteConfiguration.setDefaults({ INTRO: false, VARIANT: 'default' });
  expect(remoteConfiguration.getLastFetchStatus()).toBe('no_fetch_yet');

  await postToService('remoteConfiguration', { INTRO: true });
  await remoteConfiguration.fetch();
  // A fetched answer waits apart, so the default is still read until `activate`.
  expect(remoteConfiguration.getBoolean('INTRO')).toBe(false);
  expect(await remoteConfiguration.activate()).toBe(true);
  expect(remoteConfiguration.getBoolean('INTRO')).toBe(true);
  // No value was posted for this key, so `read` falls back to the default.
  expect(remoteConfiguration.getText('VARIANT')).toBe('default');

  isDown = true;
  // The fetch throws before `activate` is reached, which leaves the active values alone.
  await expect(remoteConfiguration.fetchAndActivate()).rejects.toThrow();
  isDown = false;
  expect(remoteConfiguration.getBoolean('INTRO')).toBe(true);

  // The active values are younger than a minute, so nothing is fetched and nothing waits to be
  // activated. That gives false although the service has a new value.
  remoteConfiguration.setMinimumFetchInterval(60_000);
  await postToService('remoteConfiguration', { INTRO: false });
  expect(await remoteConfiguration.fetchAndActivate()).toBe(false);
});

it('waits for a slow service, but not where the user could do nothing meanwhile', async () => {
  env.FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN = 'link.test';
  jest.spyOn(systemLinks, 'getInitialLink').mockResolvedValue('https://link.test/l/1');
  jest.useFakeTimers();
  // The real `AbortSignal.timeout` doesn't follow Jest's fake clock. This one is built on
  // `setTimeout`, which does.
  jest.spyOn(AbortSignal, 'timeout').mockImplementation(time => {
    const controller = new AbortController();
    setTimeout(() => controller.abort(), time);
    return controller.signal;
  });
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_, options) =>
      new Promise((_resolve, reject) => {
        // The request never ends by itself, so the time measured is the client's own limit.
        options?.signal?.addEventListener('abort', () => reject(new Error('Too slow')));
      }),
  );
  const start = Date.now();
  const measure = async (request: Promise<unknown>) => {
    // Whether a client throws or copes doesn't matter here, only when it is done.
    await request.catch(() => {});
    return Date.now() - start;
  };
  // All four start at the same moment. The 0 makes the configuration ask again: the test before
  // has left a minimum interval of a minute.
  const times = Promise.all([
    measure(engagement.getContentCards()),
    measure(remoteConfiguration.fetch(0)),
    measure(dynamicLinks.getInitialLink()),
    measure(attribution.getAttribution()),
  ]);
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  jest.restoreAllMocks();
  // In the order asked: cards and configuration wait the default 30 seconds, the first link and
  // the campaign give up after 10 and 5.
  expect(await times).toEqual([30_000, 30_000, 10_000, 5000]);
});

it('opens short, long and plain links of its own domain only', async () => {
  env.FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN = 'link.test';
  const short = await dynamicLinks.createShortLink({
    domainUriPrefix: 'https://link.test',
    link: 'https://link.test/planner',
    fallbackUrl: 'https://web.test',
    social: {},
  });

  // Each call plays a start of the app from one link. The mock holds for one reading only.
  const opened = async (link: string) => {
    jest.spyOn(systemLinks, 'getInitialLink').mockResolvedValueOnce(link);
    return dynamicLinks.getInitialLink();
  };
  expect(await opened(short)).toEqual({ url: 'https://link.test/planner' });
  // The target stands percent-encoded in `link`, and `imv` comes back as the minimum version.
  expect(await opened('https://link.test/?link=https%3A%2F%2Flink.test%2Froom%2F1&imv=3.0.50')).toEqual({
    url: 'https://link.test/room/1',
    minimumAppVersion: '3.0.50',
  });
  expect(await opened('https://link.test/news')).toEqual({ url: 'https://link.test/news' });
  // It begins like the app's own domain but is another host, so comparing only the beginning would
  // let it through.
  expect(await opened('https://link.test.evil.example/news')).toBeNull();
});
