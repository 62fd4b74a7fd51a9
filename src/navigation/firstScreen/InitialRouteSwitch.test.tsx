import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { DisableNetworkFetches } from '~/core/client/disableNetworkFetches';
import { RemoteConfigContextProvider } from '~/core/remoteConfig/RemoteConfigContext';
import { type SignedInUser, setUser } from '~/core/userActions';
import { setIsFollowingPostSignUpOnboarding, userReducer } from '~/features/user/userSlice';
import {
  addVideoDownload,
  updateVideoDownloadProgress,
  videoDownloadReducer,
} from '~/features/video/downloads/videoDownloadSlice';
import { env, type RemoteConfig } from '~/platform/env';
import { storage } from '~/platform/storage';
import { createVideo } from '~/test/createVideo';
import { renderInKit } from '~/test/renderInKit';
import { InitialRouteSwitch } from './InitialRouteSwitch';

const mockPush = {
  isLoading: false,
  areNotificationAlertsAllowed: true,
  canShowNativeNotificationPopup: false,
  hasPresentedPushNotificationModalOnceRef: { current: false },
};

jest.mock('~/notifications/PushNotificationsContext', () => ({ usePushNotificationsContext: () => mockPush }));

const ada: SignedInUser = {
  id: 'ada',
  firstName: 'Ada',
  gender: 'FEMALE',
  createdAt: '2024-02-27T12:00:00Z',
  locale: 'en',
};

type Case = {
  user?: Partial<SignedInUser>;
  isFollowingOnboarding?: boolean;
  push?: Partial<typeof mockPush>;
  config?: Partial<RemoteConfig>;
  stored?: Record<string, string>;
  hasDownloadedVideo?: boolean;
};

async function choose({ user, isFollowingOnboarding = false, push, config, stored = {}, hasDownloadedVideo }: Case) {
  const initialPush = { ...mockPush };
  Object.assign(mockPush, push);
  for (const [key, value] of Object.entries(stored)) await storage.setItem(key, value);
  const store = configureStore({
    reducer: combineReducers({ user: userReducer, videoDownload: videoDownloadReducer }),
  });
  if (user) store.dispatch(setUser({ ...ada, ...user }));
  if (hasDownloadedVideo) {
    store.dispatch(addVideoDownload(createVideo('squat'), undefined, ''));
    store.dispatch(updateVideoDownloadProgress('squat', 100));
  }
  store.dispatch(setIsFollowingPostSignUpOnboarding(isFollowingOnboarding));

  const onInitialRoute = jest.fn();
  renderInKit(
    <Provider store={store}>
      <RemoteConfigContextProvider remoteConfig={{ ...env.remoteConfig, ...config }} isLoading={false}>
        <InitialRouteSwitch isAuthenticated={user !== undefined} onInitialRoute={onInitialRoute} />
      </RemoteConfigContextProvider>
    </Provider>,
  );
  await waitFor(() => expect(onInitialRoute).toHaveBeenCalled());
  Object.assign(mockPush, initialPush);
  return onInitialRoute.mock.lastCall?.[0];
}

const neverAsked = { areNotificationAlertsAllowed: false, canShowNativeNotificationPopup: true };
const tabs = (initialRouteName: string) => ({ name: 'BottomTabNavigator', params: { initialRouteName } });
const auth = (modalContent: string) => ({ name: 'Auth', params: { modalContent } });

it.each<[title: string, given: Case, route: object]>([
  ['a missing gender comes first', { user: { gender: null }, isFollowingOnboarding: true }, { name: 'SignUpInfo' }],
  ['an empty first name too', { user: { firstName: '' }, push: neverAsked }, { name: 'SignUpInfo' }],
  ['then the questions', { user: {}, isFollowingOnboarding: true }, { name: 'RecommendationForm' }],
  [
    'with their introduction',
    { user: {}, isFollowingOnboarding: true, config: { FEATURE_FLAG_RECO_FORM_INTRO: true } },
    { name: 'RecommendationFormIntroPage' },
  ],
  [
    'but notifications before them',
    { user: {}, isFollowingOnboarding: true, push: { areNotificationAlertsAllowed: false } },
    { name: 'OnboardingPushNotifications' },
  ],
  ['whoever was never asked is', { user: {}, push: neverAsked }, { name: 'OnboardingPushNotifications' }],
  [
    'but once only',
    { user: {}, push: { ...neverAsked, hasPresentedPushNotificationModalOnceRef: { current: true } } },
    tabs('Training'),
  ],
  ['a filled My space opens', { user: {}, stored: { alreadyHadMySpaceFilled: 'true' } }, tabs('MySpace')],
  ['an early user starts there as well', { user: { createdAt: '2024-02-20T12:00:00Z' } }, tabs('MySpace')],
  ['nobody sees the slides', { stored: { lastLoginDate: '2026-01-01' } }, { name: 'PresentationCarousel' }],
  ['then signs up', { stored: { hasFinishedPreSignUpOnboarding: 'true' } }, auth('SignUp')],
  [
    'or in, after an earlier login',
    { stored: { hasFinishedPreSignUpOnboarding: 'true', lastLoginDate: '2026-01-01' } },
    auth('SignIn'),
  ],
  [
    'or watches what was taken along',
    { stored: { hasFinishedPreSignUpOnboarding: 'true' }, hasDownloadedVideo: true },
    { name: 'Landing' },
  ],
])('%s', async (_, given, route) => {
  expect(await choose(given)).toEqual(route);
});

it('leaves the mark of a filled My space to those who set it, as one may come during the start', async () => {
  const write = jest.spyOn(storage, 'setItem');
  await choose({ user: {} });
  expect(write).not.toHaveBeenCalledWith('alreadyHadMySpaceFilled', expect.anything());
});

it('lets requests flow again once nobody is signed in', async () => {
  DisableNetworkFetches.whenLoggingOut = true;
  await choose({});
  expect(DisableNetworkFetches.whenLoggingOut).toBe(false);
});
