import { createListeners } from '~/platform/createListeners';

/** What each source has at the start, and what it tells while the app runs. */
const mockSources = {
  push: undefined as object | undefined,
  dynamicLink: null as object | null,
  system: null as string | null,
  local: undefined as object | undefined,
  marketing: null as string | null,
};
const mockSystemLinks = createListeners<string>();
const mockPresses = createListeners<object>();
const mockNoListener = () => () => {};
let mockHasNavigator = true;
const mockAlert = jest.fn();
const mockShare = jest.fn();

jest.mock('~/platform/env', () => ({
  env: {
    DEEPLINK_SIMPLE_SCHEME: 'halvora',
    FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN: 'link.halvora.example',
    VERSION: '3.1.49',
  },
}));
jest.mock('~/core/client/client', () => ({}));
jest.mock('~/platform/alert', () => ({ showAlert: mockAlert }));
jest.mock('~/platform/share', () => ({ share: { open: mockShare } }));
jest.mock('~/platform/appVersion', () => ({ appVersion: { version: '3.1.49', build: 100 } }));
jest.mock('~/platform/engagement', () => ({ engagement: { getInitialLink: async () => mockSources.marketing } }));
jest.mock('~/platform/dynamicLinks', () => {
  const { dynamicLinks } = jest.requireActual('~/platform/dynamicLinks');
  const getInitialLink = async () => mockSources.dynamicLink ?? dynamicLinks.getInitialLink();
  return { dynamicLinks: { ...dynamicLinks, getInitialLink } };
});
jest.mock('~/platform/pushMessages', () => ({
  pushMessages: { getInitialMessage: () => mockSources.push, onOpened: mockNoListener },
}));
jest.mock('~/platform/localNotifications', () => ({
  localNotifications: { getInitialPress: () => mockSources.local, onPress: mockPresses.add },
}));
jest.mock('../navigate', () => ({ hasNavigator: () => mockHasNavigator }));
jest.mock('~/platform/systemLinks', () => ({
  systemLinks: {
    async getInitialLink() {
      if (mockSources.system === 'broken') throw new Error('No answer');
      return mockSources.system;
    },
    onLink: mockSystemLinks.add,
    open: async (link: string) => mockSystemLinks.emit(link),
  },
}));

type Links = typeof import('./incomingLinks') &
  typeof import('./pendingLink') &
  typeof import('./SessionQueryParameters');

/** A run of the app. */
function start(sources: Partial<typeof mockSources> = {}): Links {
  Object.assign(
    mockSources,
    { push: undefined, dynamicLink: null, system: null, local: undefined, marketing: null },
    sources,
  );
  jest.resetModules();
  return { ...require('./incomingLinks'), ...require('./pendingLink'), ...require('./SessionQueryParameters') };
}

const settle = () => new Promise(resolve => setTimeout(resolve));

const push = { data: { deeplink: 'halvora://push' } };
const local = { id: 'planner_1', data: { deeplink: 'halvora://local' } };
const [marketing, system] = ['halvora://marketing', 'halvora://system'];
const url = 'halvora://dynamic';

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'info').mockImplementation();
  mockAlert.mockClear();
});

it.each<[string, Partial<typeof mockSources>, string | undefined]>([
  ['a dynamic link before all others', { push, local, marketing, system, dynamicLink: { url } }, url],
  ['a push', { push, local, marketing, system }, 'halvora://push'],
  ['a local notification', { local, marketing, system }, 'halvora://local'],
  ['a marketing link', { marketing, system }, marketing],
  ['a system link', { system }, system],
  ['the others when a source fails', { system: 'broken', marketing }, marketing],
  ['nothing', {}, undefined],
  ['a dynamic link for this version', { dynamicLink: { url, minimumAppVersion: '3.1.49' } }, url],
  [
    'nothing when the dynamic link needs a newer app',
    { push, dynamicLink: { url, minimumAppVersion: '3.2.0' } },
    undefined,
  ],
  ['nothing when its version makes no sense', { push, dynamicLink: { url, minimumAppVersion: 31 } }, undefined],
])('starts with %s', async (_, sources, link) => {
  expect(await start(sources).getInitialURL()).toBe(link);
  const isRefused = sources.dynamicLink !== undefined && link === undefined;
  expect(mockAlert).toHaveBeenCalledTimes(isRefused ? 1 : 0);
});

it('keeps a link until the tabs are there, then opens it once', async () => {
  const { getInitialURL, subscribe, consumePendingLink, SessionQueryParameters, setPendingLink } = start({
    system: 'https://link.halvora.example/planner?addEvent=true&slide=a&slide=b',
  });
  const opened = jest.fn();
  // The next navigator, after a sign-in, gets the waiting link too, even if the sources haven't answered by then.
  const links = await Promise.all([getInitialURL(), getInitialURL()]);
  expect(links).toEqual(Array(2).fill('halvora:///planner?addEvent=true&slide=a&slide=b'));
  expect(SessionQueryParameters.getScalarString('addEvent')).toBe('true');
  expect(SessionQueryParameters.getScalarString('slide')).toBeUndefined();

  const unsubscribe = subscribe(opened);
  expect(await consumePendingLink()).toBe(true);
  await settle();
  expect(opened.mock.calls).toEqual([['halvora:///planner?addEvent=true&slide=a&slide=b']]);

  setPendingLink();
  expect(SessionQueryParameters.get()).toEqual({});
  expect(await consumePendingLink()).toBe(false);
  unsubscribe();
});

it('carries out actions, and hands every other link of a running app to the navigator', async () => {
  const { subscribe, getPendingLink } = start();
  const opened = jest.fn();
  const unsubscribe = subscribe(opened);

  mockSystemLinks.emit('halvora://action/share/text?title=Halvora&url=https%3A%2F%2Fhalvora.example%2Fa%3Fb%3D1');
  mockSystemLinks.emit('halvora://action/share/text');
  mockSystemLinks.emit('https://link.halvora.example/planner');
  await settle();
  expect(mockShare.mock.calls).toEqual([[{ title: 'Halvora', url: 'https://halvora.example/a?b=1' }]]);
  expect(getPendingLink()).toBe('halvora:///planner');

  mockSystemLinks.emit('halvora://action/constructor');
  mockPresses.emit(local);
  await settle();
  expect(opened.mock.calls).toEqual([
    ['https://link.halvora.example/planner'],
    ['halvora://action/constructor'],
    ['halvora://local'],
  ]);

  unsubscribe();
  mockSystemLinks.emit('halvora://planner');
  await settle();
  expect(opened).toHaveBeenCalledTimes(3);
});

it.each([
  ['leaves nothing to wait for once the navigator of a signed-in user has opened a link', true],
  ['keeps a link that came while that navigator was starting', false],
])('%s', async (_, isReady) => {
  mockHasNavigator = isReady;
  const { subscribe, getPendingLink, SessionQueryParameters } = start();
  const opened = jest.fn();
  const unsubscribe = subscribe(opened, true);
  mockSystemLinks.emit('halvora://planner?addEvent=true');
  await settle();
  unsubscribe();
  expect(opened).toHaveBeenCalledTimes(1);
  expect(getPendingLink()).toBe(isReady ? undefined : 'halvora://planner?addEvent=true');
  expect(SessionQueryParameters.getScalarString('addEvent')).toBe('true');
});

it('opens a short link in the navigator that is there once it is known', async () => {
  const { subscribe } = start();
  const answer = settle().then(() => Response.json({ link: 'halvora://planner' }));
  jest.spyOn(globalThis, 'fetch').mockReturnValue(answer);
  const [before, after] = [jest.fn(), jest.fn()];
  const unsubscribe = subscribe(before);
  mockSystemLinks.emit('https://link.halvora.example/l/1');
  unsubscribe();
  subscribe(after);
  await answer;
  await settle();
  expect([before.mock.calls, after.mock.calls]).toEqual([[], [['halvora://planner']]]);
});

it('says so when nobody knows what a short link stands for', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status: 404 }));
  const link = 'https://link.halvora.example/l/unknown';
  const { getInitialURL, subscribe } = start({ system: link });
  const showError = jest.spyOn(require('~/core/errors/toast').toast, 'showError').mockReturnValue(undefined);
  await getInitialURL();
  expect(showError.mock.calls).toEqual([['Sorry, the link could not be opened', undefined]]);

  const unsubscribe = subscribe(() => {});
  mockSystemLinks.emit(link);
  await settle();
  unsubscribe();
  expect(showError).toHaveBeenCalledTimes(2);
});

it.each([
  'halvora://loginWithCustomToken/SECRET',
  'halvora://auth/SignIn?email=SECRET%40halvora.example&password=SECRET&modal=1',
  'halvora://room/1?publicInviteToken=SECRET&videoId=2',
  'halvora://module/KALSA/recipe/1?newNavLink=loginWithCustomToken%2FSECRET',
  'halvora://action/share/text?url=https%3A%2F%2Fhalvora.example%2F%3Ftoken%3DSECRET',
  'halvora://myAccount/SECRET@halvora.example',
])('logs %s without its secrets', async link => {
  const { getInitialURL } = start({ system: link });
  const { crashReporter } = require('~/platform/crashReporter');
  const log = jest.spyOn(crashReporter, 'log');
  const recordError = jest.spyOn(crashReporter, 'recordError');
  mockShare.mockRejectedValueOnce(new Error(`Could not open ${link}`));

  await getInitialURL();

  expect(log).toHaveBeenCalledWith(expect.stringMatching(/^\[Initial deeplink\] Got halvora:\/\/.*\*\*\*/));
  expect(JSON.stringify(log.mock.calls)).not.toContain('SECRET');
  for (const [error] of recordError.mock.calls)
    expect(String(error) + Reflect.get(Object(error), 'stack')).not.toContain('SECRET');
});
