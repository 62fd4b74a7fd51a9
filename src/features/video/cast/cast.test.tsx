/*
 * Runs the cast button, its hook and the session follower against a pretend television in place of
 * the platform's cast module. The tests press buttons, let the television tell of events through
 * its listeners, and compare the orders that it received with the video states that the button
 * reported. Time is faked, because loading begins only after a wait of 1500 ms. The television,
 * its orders and the list of states are shared by all tests, so beforeEach and open reset them.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { toggleUseForceChromecastMP4 } from '~/core/localSettings/localSettingsSlice';
import type { Cast, CastDevice, CastMedia, CastMediaStatus, CastSession, CastState } from '~/platform/cast/types';
import { createTestApp } from '~/test/createTestApp';
import { driveAppState } from '~/test/driveAppState';
import type { BaseVideo } from '../documents';
import { GoogleCastButton } from './GoogleCastButton';

/**
 * The callback that a given on... method of the cast service takes, so that tell can check its
 * details by the event's name.
 */
type Listener<Name extends `on${string}` & keyof Cast> = Parameters<Cast[Name]>[0];

const television: CastDevice = { deviceId: 'tv', modelName: 'Paper TV', deviceVersion: '5', capabilities: [] };

/** A television, as the phone's cast service shows it. */
const mockTelevision = {
  state: 'notConnected' as CastState,
  devices: [television],
  status: null as CastMediaStatus | null,
  canLoad: true,
  /** What the app asked for. */
  orders: [] as (string | CastMedia)[],
  listeners: new Map<string, Set<(...details: never[]) => void>>(),
};

// Jest lifts this call above the imports, and the factory can run before mockTelevision has its
// value. So the object is read only inside the functions that the factory builds. Its name has to
// begin with "mock" for Jest to allow the reference.
jest.mock('~/platform/cast', () => {
  // Notes the order and resolves, without changing the television. After 'stop' or 'dialog' a test
  // must itself call disconnect or connect.
  const order = (name: string) => async () => void mockTelevision.orders.push(name);
  const listen =
    (name: string) =>
    (listener: (...details: never[]) => void): (() => void) => {
      const listeners = mockTelevision.listeners.get(name) ?? new Set();
      // Set.add returns the set, so this stores the same set again, or the new one at the first
      // listener of a name.
      mockTelevision.listeners.set(name, listeners.add(listener));
      return () => void listeners.delete(listener);
    };
  const session: CastSession = {
    getDevice: async () => mockTelevision.devices[0] ?? null,
    getMediaStatus: async () => mockTelevision.status,
    async loadMedia(media) {
      // Noted before the refusal, so that refused attempts can be counted too.
      mockTelevision.orders.push(media);
      if (!mockTelevision.canLoad) throw new Error('The television refuses');
      // Once loaded, the video is what getMediaStatus tells. A second press on its button then
      // finds it there and opens the controls.
      mockTelevision.status = { contentId: media.contentId, streamPosition: 0, playerState: 'loading' };
    },
  };
  const cast: Cast = {
    isAvailable: true,
    CastIcon: () => null,
    getState: async () => mockTelevision.state,
    // As for the app, a session exists only while the state is connected.
    getSession: async () => (mockTelevision.state === 'connected' ? session : null),
    getDevices: async () => mockTelevision.devices,
    onStateChange: listen('onStateChange'),
    onSessionStarted: listen('onSessionStarted'),
    onSessionSuspended: listen('onSessionSuspended'),
    onSessionEnded: listen('onSessionEnded'),
    onSessionStartFailed: listen('onSessionStartFailed'),
    onDevicesUpdated: listen('onDevicesUpdated'),
    onMediaStatusUpdated: listen('onMediaStatusUpdated'),
    onMediaPlaybackEnded: listen('onMediaPlaybackEnded'),
    startSession: deviceId => order(`connect ${deviceId}`)(),
    stopCasting: order('stop'),
    startDiscovery: order('discover'),
    showCastDialog: order('dialog'),
    showExpandedControls: order('controls'),
  };
  return { cast };
});

/**
 * Moves the fake clock and lets promises settle inside act. The default of 50 ms is far below the
 * 1500 ms that loading waits, so it never completes that wait on its own.
 */
const pass = (milliseconds = 50) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** The cast service tells something. */
async function tell<Name extends `on${string}` & keyof Cast>(name: Name, ...details: Parameters<Listener<Name>>) {
  act(() => {
    // The map has forgotten each listener's parameter types, hence Reflect.apply. A listener may
    // unsubscribe itself during this loop, as the one for device lists does, because a Set allows
    // it.
    for (const listener of mockTelevision.listeners.get(name) ?? []) Reflect.apply(listener, undefined, details);
  });
  await pass();
}

async function connect() {
  // Comes before the events, since getSession gives null in any other state.
  mockTelevision.state = 'connected';
  const { cast } = jest.requireMock<{ cast: Cast }>('~/platform/cast');
  await tell('onSessionStarted', (await cast.getSession()) as CastSession);
  await tell('onStateChange', 'connected');
}
/**
 * Changes the state without telling onSessionEnded, so for the app the connection is lost and not
 * ended by the user.
 */
async function disconnect() {
  mockTelevision.state = 'notConnected';
  await tell('onStateChange', 'notConnected');
}
/**
 * The duration is 100 seconds, so the default position of 10 is far from the end, while 81 lies
 * within the last 20.
 */
const play = (playerState: CastMediaStatus['playerState'], contentId = 'squat', streamPosition = 10) =>
  tell('onMediaStatusUpdated', { contentId, playerState, streamPosition, streamDuration: 100 });

/**
 * Empties the list as it returns it, so each expectation covers only the orders since the one
 * before.
 */
const takeOrders = () => mockTelevision.orders.splice(0);

const getVideo = (id: string): BaseVideo => ({
  id,
  mediaId: null,
  youtubeVideoId: null,
  fileUrl: `https://media.example/${id}.m3u8?exp=9999999999`,
  renditions: null,
  title: id,
  viewCount: 0,
  intensityLevel: null,
  durationInSeconds: 100,
  liveStartDate: null,
  thumbnailImage: null,
});

const Stack = createStackNavigator();
let states: string[] = [];
/**
 * Two buttons with a hook each, to show how they take over from one another. Only the states of
 * 'squat' are collected.
 */
const Page = () =>
  ['squat', 'plank'].map(id => (
    <GoogleCastButton
      key={id}
      video={getVideo(id)}
      isInVideoPlayer={false}
      videoPlayerType="webview"
      onChangeVideoCastState={state => void (id === 'squat' && states.push(state))}
    />
  ));

async function open() {
  const app = await createTestApp();
  const setAppState = driveAppState();
  const navigator = createNavigationContainerRef<Record<string, undefined>>();
  render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="First" component={() => null} />
        <Stack.Screen name="Page" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: app.wrapper },
  );
  await pass();
  // Begins on another screen, so that goBack has somewhere to go and unmounts the buttons.
  act(() => navigator.navigate('Page'));
  await pass();
  // Drops the PAUSED that the button reports on mounting.
  states = [];
  return { ...app, navigator, setAppState };
}

async function pressCast(position = 0) {
  fireEvent.press(screen.getAllByLabelText('Watch on a television')[position]);
  await pass();
}

const media = (id: string, address = getVideo(id).fileUrl) =>
  expect.objectContaining({ contentId: id, contentUrl: address, streamDuration: 100 });

beforeEach(() => {
  jest.useFakeTimers();
  for (const method of ['info', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation();
  Object.assign(mockTelevision, { state: 'notConnected', devices: [television], status: null, canLoad: true });
  takeOrders();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('puts a video on the television that the user chooses, and then another', async () => {
  await open();
  await pressCast();
  expect(takeOrders()).toEqual(['discover', 'dialog']);
  await connect();
  // The connection alone loads nothing yet, as connect takes only about 100 ms of the 1500.
  expect(takeOrders()).toEqual([]);
  await pass(1500);
  expect(takeOrders()).toEqual([media('squat'), 'controls']);

  await play('playing');
  await pressCast();
  expect(takeOrders()).toEqual(['controls']);

  await pressCast(1);
  await pass(1500);
  // Each button keeps its own note of having begun discovery, hence a second 'discover'. There is
  // no dialog, because the television is already connected.
  expect(takeOrders()).toEqual(['discover', media('plank'), 'controls']);
  // 'squat' is told 'paused' when 'plank' becomes the current video.
  expect(states).toEqual(['playing', 'paused']);
});

// The columns are the name, the event, the states that it causes, and whether leaving needs a
// confirmation. An idle or ended video gives a second 'paused', because clearing the current video
// ends isCasting. At position 81 of 100 a playing video counts as over on iOS, so nothing is
// asked.
it.each<[string, () => Promise<void>, string[], asksBeforeLeaving: boolean]>([
  ['plays', () => play('playing'), ['playing'], true],
  ['waits for data', () => play('buffering'), ['paused'], true],
  ['is paused', () => play('paused'), ['paused'], false],
  ['is about to end', () => play('playing', 'squat', 81), ['ended'], false],
  ['plays something else', () => play('playing', 'other'), [], false],
  ['was stopped', () => play('idle'), ['paused', 'paused'], false],
  [
    'has ended',
    () => tell('onMediaPlaybackEnded', { contentId: 'squat', streamPosition: 100, playerState: 'idle' }),
    ['ended', 'paused'],
    false,
  ],
])('follows the television when it %s', async (_, change, expected, asksBeforeLeaving) => {
  const { navigator } = await open();
  await pressCast();
  await connect();
  await pass(1500);
  states = [];
  await change();
  expect(states).toEqual(expected);

  act(() => navigator.goBack());
  await pass();
  expect(!!screen.queryByText('Leave the screen?')).toBe(asksBeforeLeaving);
  if (asksBeforeLeaving) fireEvent.press(screen.getByText('Leave'));
  await pass();
  expect(navigator.getCurrentRoute()?.name).toBe('First');
});

it('tries a refused video once more through a new connection, then tells', async () => {
  await open();
  mockTelevision.canLoad = false;
  await pressCast();
  await connect();
  await pass(1500);
  // The first refusal stops the session and opens the dialog for a new one, without a message to
  // the user.
  expect(takeOrders()).toEqual(['discover', 'dialog', media('squat'), 'stop', 'dialog']);
  await disconnect();
  await connect();
  await pass(1500);
  // The chosen video outlives the disconnection, so it loads again without a press. The second
  // refusal is told and starts no third attempt.
  expect(takeOrders()).toEqual([media('squat')]);
  expect(screen.getByText(/^Sorry, the video cannot be cast/)).toBeOnTheScreen();

  mockTelevision.canLoad = true;
  // The television is connected and the video is still the current one, so only the count of
  // presses makes it load again.
  await pressCast();
  await pass(1500);
  expect(takeOrders()).toEqual([media('squat'), 'controls']);
});

it('loads nothing in the background, and the plain file when a developer wants it', async () => {
  const { setAppState, store } = await open();
  act(() => void store.dispatch(toggleUseForceChromecastMP4()));
  await pressCast();
  setAppState('background');
  await connect();
  await pass(1500);
  expect(takeOrders()).toEqual(['discover', 'dialog']);
  setAppState('active');
  // The wait of 1500 ms starts anew in the foreground. The rest leaves time to fetch the video for
  // its plain file.
  await pass(2000);
  expect(takeOrders()).toEqual([media('squat', expect.stringMatching(/\.mp4\?/)), 'controls']);
});

describe('back in the foreground', () => {
  // The state is checked before discovery starts, so a connected television gets no order. An end
  // without an error makes the app forget the device, so there is nothing to connect again.
  it.each<[string, () => Promise<void>, string[]]>([
    ['does nothing while it is connected', async () => {}, []],
    ['connects the lost television', disconnect, ['discover', 'connect tv']],
    [
      'leaves alone what the user has ended',
      async () => {
        await tell('onSessionEnded');
        await disconnect();
      },
      [],
    ],
  ])('%s', async (_, change, orders) => {
    const { setAppState } = await open();
    await connect();
    await change();
    setAppState('background');
    setAppState('active');
    await pass();
    expect(takeOrders()).toEqual(orders);
  });

  it('waits for one more list of televisions', async () => {
    const { setAppState } = await open();
    await connect();
    await disconnect();
    mockTelevision.devices = [];
    setAppState('background');
    setAppState('active');
    await pass();
    await tell('onDevicesUpdated', [television]);
    // The listener has removed itself at the first list, so the second must not cause another
    // 'connect tv'.
    await tell('onDevicesUpdated', [television]);
    expect(takeOrders()).toEqual(['discover', 'connect tv']);
  });
});

it('finds again what plays on a television', async () => {
  await open();
  mockTelevision.status = { contentId: 'squat', streamPosition: 5, playerState: 'playing' };
  await connect();
  // Two waits follow one another: the provider's, before it learns which video plays, and then the
  // button's, before it finds its own video there. Nothing is ordered, since the video is already
  // on the television.
  await pass(1500);
  await pass(1500);
  expect(states).toEqual(['playing']);
  expect(takeOrders()).toEqual([]);
});

it('records why a connection broke, and tells of one that could not begin', async () => {
  const log = jest.spyOn(errorReporting, 'recordLog');
  const record = jest.spyOn(errorReporting, 'recordError');
  await open();
  log.mockClear();
  await tell('onSessionSuspended', { errorReasonCode: 1 });
  await tell('onSessionSuspended', { errorReasonCode: 77, errorCode: 5 });
  await tell('onSessionEnded', 'gone', { errorReasonCode: 22 });
  // Without an errorCode a suspension is logged as 'Unknown error', and a reason without a name by
  // its number, like 77. Code 22 is looked up in the list for ended sessions, not in the one for
  // suspensions.
  expect(log.mock.calls.map(([text]) => text)).toEqual([
    'Cast reason code APP_BACKGROUNDED',
    'Unknown error',
    'Cast reason code 77',
    'Error code 5',
    'Cast reason code InvalidApplicationSessionID',
  ]);
  // A broken session is only recorded. The user is told only when a session could not begin.
  expect(screen.queryByText(/^An unknown error/)).toBeNull();
  await tell('onSessionStartFailed', 'no answer');
  expect(screen.getByText(/^An unknown error/)).toBeOnTheScreen();
  expect(record.mock.calls.map(([error]) => error)).toEqual([new Error('gone'), new Error('no answer')]);
});
