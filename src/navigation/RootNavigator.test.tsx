import { ApolloProvider } from '@apollo/client/react';
import type { NavigationContainerRef } from '@react-navigation/native';
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { ActionSheetProvider } from '~/app/atoms/ActionSheet/ActionSheetProvider';
import { sendChange } from '~/core/client/sendChange';
import { errorReporting } from '~/core/errors/errorReporting';
import { toast } from '~/core/errors/toast';
import { localSettingsReducer } from '~/core/localSettings/localSettingsSlice';
import { ReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { RemoteConfigContextProvider } from '~/core/remoteConfig/RemoteConfigContext';
import { MultipleTimersContextProvider } from '~/core/timers/MultipleTimersContext';
import { wait } from '~/core/utils/promises';
import { BATCH_ACTIVE_TIME } from '~/features/activity/documents';
import { plannerEventsReducer } from '~/features/planner/plannerEventsSlice';
import { userReducer } from '~/features/user/userSlice';
import { videoDownloadReducer } from '~/features/video/downloads/videoDownloadSlice';
import { deviceEvents } from '~/platform/deviceEvents';
import { env } from '~/platform/env';
import { storage } from '~/platform/storage';
import { systemLinks } from '~/platform/systemLinks';
import { createTestClient } from '~/test/createTestClient';
import { driveAppState } from '~/test/driveAppState';
import { identity, setIdentityUser } from '~/test/identity';
import { renderInKit } from '~/test/renderInKit';
import { createBackend } from '../../backend/createBackend';
import { signUp } from '../../backend/testing/sendTo';
import { setPendingLink } from './links/pendingLink';
import { NavigationService } from './NavigationService';
import { navigate, openTab, push } from './navigate';
import { RootNavigator } from './RootNavigator';
import type { RootStackParams } from './routes';

jest.mock('~/notifications/useDisplayForegroundNotifications', () => ({ useDisplayForegroundNotifications() {} }));
jest.mock('~/notifications/PushNotificationsContext', () => {
  const value = { isLoading: false, hasPresentedPushNotificationModalOnceRef: { current: true } };
  return { usePushNotificationsContext: () => value };
});
let mockLink: string | undefined;
jest.mock('./links/incomingLinks', () => ({ getInitialURL: async () => mockLink, subscribe: () => () => {} }));
let mockFault: string | undefined;
/** As if every screen had joined the stack, each with nothing on it. Those of which `mockFault` tells can't be drawn. */
jest.mock('./screens', () => {
  const { routes, tabRoutes } = jest.requireActual('./routes');
  const draw = (table: object) =>
    Object.fromEntries(
      Object.keys(table).map(name => [
        name,
        () => {
          if (name === mockFault) throw new Error(`${name} has a fault`);
          return null;
        },
      ]),
    );
  return { screens: draw(routes), tabScreens: draw(tabRoutes) };
});

let container: NavigationContainerRef<RootStackParams> | null = null;

type Options = { isSignedIn?: boolean; hasGender?: boolean; hasUnsentMinutes?: boolean };

const works = { isOnline: true, httpStatus: 200, latency: 0 };

/** The open screens, each with its id, and the tab in front. */
const getOpenScreens = () =>
  container?.getRootState()?.routes.map(({ name, params = {}, state }) => {
    const id = 'id' in params ? ` ${params.id}` : '';
    return name === 'BottomTabNavigator' ? state?.routes[state.index ?? 0].name : name + id;
  });

const ada = { uid: 'ada', email: null, providerIds: [] };

async function start({
  isSignedIn = true,
  hasGender = true,
  hasUnsentMinutes = false,
  ...faults
}: Partial<typeof works> & Options = {}) {
  const server = { ...works, ...faults };
  setIdentityUser(isSignedIn ? ada : null);
  jest.spyOn(NavigationService, 'setTopLevelNavigator').mockImplementation(navigator => {
    container = navigator;
    return setTopLevelNavigator(navigator);
  });

  const backend = createBackend();
  await signUp(backend, 'ada');
  const account = backend.database.users.get('ada');
  if (account && hasGender) account.gender = 'FEMALE';
  const sent = jest.fn();
  const door = {
    async fetch(address: URL, options: RequestInit) {
      sent(options.body);
      if (server.latency) await wait(server.latency);
      const isQuestion = !String(options.body).includes('mutation');
      if (hasUnsentMinutes && isQuestion) await sendChange(client, BATCH_ACTIVE_TIME, { input: { activeTimes: [] } });
      if (!server.isOnline) throw new TypeError('Network request failed');
      if (server.httpStatus !== 200) return new Response('Bad gateway', { status: server.httpStatus });
      return backend.fetch(address, options);
    },
  };
  const client = createTestClient(door, identity);
  const store = configureStore({
    reducer: combineReducers({
      user: userReducer,
      localSettings: localSettingsReducer,
      videoDownload: videoDownloadReducer,
      plannerEvents: plannerEventsReducer,
    }),
  });
  renderInKit(
    <Provider store={store}>
      <ApolloProvider client={client}>
        <RemoteConfigContextProvider remoteConfig={env.remoteConfig} isLoading={false}>
          <ActionSheetProvider>
            <ReduxPersistAvailability isAvailable>
              <MultipleTimersContextProvider>
                <RootNavigator />
              </MultipleTimersContextProvider>
            </ReduxPersistAvailability>
          </ActionSheetProvider>
        </RemoteConfigContextProvider>
      </ApolloProvider>
    </Provider>,
  );
  if (server.latency) await act(() => jest.advanceTimersByTimeAsync(10_000));
  await waitFor(() => expect(getOpenScreens()).toBeDefined());
  await take(() => {});
  return { sent, store, server, backend };
}

const { setTopLevelNavigator } = NavigationService;

beforeEach(() => {
  container = null;
  mockLink = undefined;
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});

/** Takes each step, and waits until its transition has ended. */
async function take(...steps: (() => void)[]) {
  for (const step of steps) {
    await act(async () => {
      step();
      await wait(30);
    });
  }
}

it('keeps a way back from a page that can’t be drawn', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const recordError = jest.spyOn(errorReporting, 'recordError').mockImplementation();
  mockFault = 'Program';
  await start();
  await take(openProgram('1'));
  screen.getByRole('button', { name: 'Retry' });
  expect(recordError).toHaveBeenCalledWith(new Error('Program has a fault'), expect.anything());
  mockFault = undefined;

  await userEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(getOpenScreens()).toEqual(['Training']);
});

const pageContext = 'TRAINING';
const openProgram = (id: string) => () => navigate('Program', { id, pageContext });
const openDay = (id: string) => () => navigate('MealPlanDay', { id, pageContext });
const pushCategory = (categoryId: string) => () => push('Category', { categoryId, pageContext });

it.each<[title: string, steps: (() => void)[], open: string[]]>([
  ['another id opens another entry', [openProgram('1'), openProgram('2')], ['Training', 'Program 1', 'Program 2']],
  ['an open id is returned to', [openProgram('1'), openProgram('2'), openProgram('1')], ['Training', 'Program 1']],
  [
    'a screen without identity is returned to with what it now shows',
    [openDay('1'), openProgram('1'), openDay('2')],
    ['Training', 'MealPlanDay 2'],
  ],
  [
    'a push always stacks',
    [pushCategory('1'), openProgram('1'), pushCategory('1')],
    ['Training', 'Category', 'Program 1', 'Category'],
  ],
  [
    'two presses at once open one page',
    [
      () => {
        pushCategory('1')();
        pushCategory('1')();
      },
      pushCategory('2'),
    ],
    ['Training', 'Category', 'Category'],
  ],
  ['a tab closes what lies above it', [openProgram('1'), () => openTab('Nutrition')], ['Nutrition']],
  [
    'tabs that are no longer open start anew',
    [() => NavigationService.reset('Program', { id: '1', pageContext }), () => openTab('MyProfile')],
    ['MyProfile'],
  ],
  [
    'a screen shown already is not reset',
    [openProgram('1'), () => NavigationService.reset('Program', { id: '2', pageContext })],
    ['Training', 'Program 1'],
  ],
  [
    'one screen takes the place of another',
    [openProgram('1'), () => NavigationService.replace('Planner')],
    ['Training', 'Planner'],
  ],
])('%s', async (_, steps, open) => {
  await start();
  await take(...steps);
  expect(getOpenScreens()).toEqual(open);
});

it.each<[boolean, open: string[]]>([
  [true, ['MySpace', 'Planner']],
  [false, ['SignUpInfo']],
])('opens the link that started it unless a step is still due (has gender: %s)', async (hasGender, open) => {
  mockLink = `${env.DEEPLINK_SIMPLE_SCHEME}://planner`;
  await start({ hasGender });
  expect(getOpenScreens()).toEqual(open);
});

it.each<[boolean, opened: string[][]]>([
  [true, []],
  [false, [[`${env.DEEPLINK_SIMPLE_SCHEME}://planner`]]],
])('opens a link that has waited for the first steps at the tabs (has gender: %s)', async (hasGender, opened) => {
  const open = jest.spyOn(systemLinks, 'open').mockResolvedValue();
  setPendingLink(`${env.DEEPLINK_SIMPLE_SCHEME}://planner`);
  await start({ hasGender });
  await take(
    () => openTab('Training'),
    () => openTab('Nutrition'),
  );
  await wait(150);
  expect(open.mock.calls).toEqual(opened);
});

it('names the screen in front to analytics, once', async () => {
  const setCurrentScreen = jest.spyOn(analytics, 'setCurrentScreen').mockResolvedValue();
  await start();
  await take(openProgram('1'), openProgram('2'), () => openTab('Nutrition'));
  expect(setCurrentScreen.mock.calls.flat()).toEqual(['Program', 'Nutrition']);
});

it('asks the server for nobody when nobody is signed in, and opens no signed-in screen', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { sent } = await start({ isSignedIn: false });
  await take(openProgram('1'));
  expect(getOpenScreens()).toEqual(['PresentationCarousel']);
  await take(() => navigate('Debug'));
  expect(getOpenScreens()).toEqual(['PresentationCarousel', 'Debug']);
  expect(sent).not.toHaveBeenCalled();
});

it('asks once who the user is, although it sends minutes of an earlier run meanwhile', async () => {
  const { sent } = await start({ hasUnsentMinutes: true });
  expect(getOpenScreens()).toEqual(['Training']);
  expect(sent).toHaveBeenCalledTimes(2);
});

it.each([{ isOnline: false }, { httpStatus: 502 }])(
  'says that the network is missing when it cannot find out who is signed in: %j',
  async fault => {
    const showError = jest.spyOn(toast, 'showError').mockImplementation();
    jest.spyOn(errorReporting, 'recordError').mockImplementation();
    await start(fault);
    expect(getOpenScreens()).toEqual(['Auth']);
    expect(showError).toHaveBeenCalledWith(expect.stringContaining('network'), { duration: 10_000 });
  },
);

it('goes on asking who is signed in while the server is out of order, and records that once', async () => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  jest.spyOn(toast, 'showError').mockImplementation();
  const recordError = jest.spyOn(errorReporting, 'recordError').mockClear().mockImplementation();
  const { sent, server } = await start({ isOnline: false });
  server.httpStatus = 502;
  server.isOnline = true;
  for (let questions = 0; questions < 3; questions++) await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(sent.mock.calls.length).toBeGreaterThan(3);
  expect(recordError).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

describe('lets in who was signed in', () => {
  beforeEach(() => {
    jest.spyOn(toast, 'showError').mockClear().mockImplementation();
    mockLink = `${env.DEEPLINK_SIMPLE_SCHEME}://planner`;
  });

  it('when the answer comes after the sign-in page', async () => {
    jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
    const { sent } = await start({ latency: 12_000 });
    expect(getOpenScreens()).toEqual(['Auth']);
    await act(() => jest.advanceTimersByTimeAsync(2000));
    await waitFor(() => expect(getOpenScreens()).toEqual(['MySpace', 'Planner']));
    expect(toast.showError).toHaveBeenCalledTimes(1);
    expect(sent).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  });

  it.each([
    ['ends no film', 'OfflinePlayer', () => navigate('OfflinePlayer', { videoId: '1' })],
    ['takes no form away', 'PasswordSignIn', () => navigate('PasswordSignIn')],
  ])('soon after the network is back, but %s', async (_, name, open) => {
    jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
    const { server } = await start({ isOnline: false });
    await take(open);
    server.isOnline = true;
    await act(() => jest.advanceTimersByTimeAsync(5000));
    expect(getOpenScreens()).toEqual(['Auth', name]);

    await take(() => container?.goBack());
    await act(() => jest.advanceTimersByTimeAsync(5000));
    await waitFor(() => expect(getOpenScreens()).toEqual(['MySpace', 'Planner']));
    expect(toast.showError).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  });

  it.each(['ada', 'ben'])('but logs %s, whom the server does not know yet, out of no sign-up', async uid => {
    const changeAppState = driveAppState();
    const { server, backend } = await start({ isOnline: false });
    backend.database.users.clear();
    server.isOnline = true;
    if (uid !== 'ada') setIdentityUser({ ...ada, uid });
    await take(
      () => changeAppState('active'),
      () => {},
    );
    expect(identity.currentUser?.uid).toBe(uid);
    expect(toast.showError).toHaveBeenCalledTimes(1);
  });

  it('but ends no session when the first answer is a late refusal: by then they may have signed up', async () => {
    jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
    const { backend } = await start({ latency: 12_000 });
    backend.database.users.clear();
    await act(() => jest.advanceTimersByTimeAsync(3000));
    expect(identity.currentUser?.uid).toBe('ada');
    expect(toast.showError).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  });
});

it('leads out of any screen when the session has ended', async () => {
  await storage.setItem('hasFinishedPreSignUpOnboarding', 'true');
  const { store } = await start();
  await take(openProgram('1'), () => navigate('Debug'));
  await take(() => deviceEvents.emit('UNAUTHORIZED_REQUEST', { error: 'expired' }));
  await waitFor(() => expect(getOpenScreens()).toEqual(['Auth']));
  expect(store.getState().user).toEqual({});
  expect(screen.queryByTestId('bottom_tab_bar.Training')).toBeNull();
});
