/*
 * Opens the onboarding pages one at a time on a test backend and checks which screens remain after
 * each way out. The helper open starts a page with its user, faults and remote settings, and
 * returns expectScreens, which compares the whole stack. Push permission and the web page that
 * plays videos are replaced by the objects mockPush and mockPage, which all tests share. Several
 * tests press twice or act while an answer is under way, because leaving twice would remove or log
 * too much.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import type { ReactTestInstance } from 'react-test-renderer';
import { analytics } from '~/analytics/analytics';
import { toast } from '~/core/errors/toast';
import { wait } from '~/core/utils/promises';
import { setIsFollowingPostSignUpOnboarding } from '~/features/user/userSlice';
import type { VideoPageMessage } from '~/features/video/Player/renderers/VideoRenderer';
import type { RootStackParams, ScreenName, ScreenProps } from '~/navigation/routes';
import type { RemoteConfig } from '~/platform/env';
import { remoteConfiguration } from '~/platform/remoteConfiguration';
import { storage } from '~/platform/storage';
import type { WebPageProps } from '~/platform/webPage/types';
import { openPage } from '~/test/openPage';
import type { Fault } from '../../../../backend/faults';
import { OnboardingPushNotificationsPage } from './OnboardingPushNotifications/OnboardingPushNotificationsPage';
import { PresentationCarouselPage } from './PresentationCarousel/PresentationCarouselPage';
import { PushNotificationsPage } from './PushNotifications/PushNotificationsPage';
import { UserDiscoverySourceFormPage } from './UserDiscoverySourceForm/UserDiscoverySourceFormPage';
import { WelcomeVideoPage } from './WelcomeVideo/WelcomeVideoPage';

/**
 * Jest lifts the jest.mock calls above the imports and lets their factories refer to outer
 * variables whose names start with "mock", so the prefix has to stay.
 */
const mockPush = {
  areNotificationAlertsAllowed: true,
  markPushNotificationModalSeen: async () => {},
  requestUserPermission: jest.fn(async (_openSettings: boolean) => {}),
};
/** The page of the video that is drawn. */
const mockPage: { html?: string; receive?: WebPageProps['onMessage']; run: jest.Mock } = { run: jest.fn() };

jest.mock('~/notifications/PushNotificationsContext', () => ({
  ...jest.requireActual('~/notifications/PushNotificationsContext'),
  usePushNotificationsContext: () => mockPush,
}));
jest.mock('~/notifications/pushPermission', () => ({ getNotificationAuthStatus: async () => 'denied' }));
jest.mock('~/platform/webPage', () => ({
  WebPage({ ref, html, onMessage }: WebPageProps) {
    // Commands that the player sends to its page end up in mockPage.run, where a test can read
    // them.
    jest.requireActual('react').useImperativeHandle(ref, () => ({ run: mockPage.run }));
    // Keeping the latest onMessage lets tell answer in the place of the page.
    Object.assign(mockPage, { html, receive: onMessage });
    return null;
  },
}));

type Options<Name extends ScreenName> = {
  name: Name;
  page: ComponentType<ScreenProps<Name>>;
  params?: RootStackParams[Name];
  /**
   * The screens under the page. Two of them make a second step back visible, as one too few would
   * be left.
   */
  below?: ScreenName[];
  gender?: 'FEMALE' | 'MALE';
  config?: Partial<RemoteConfig>;
  faults?: Fault[];
  isFollowingOnboarding?: boolean;
};

async function open<Name extends ScreenName>({
  gender,
  faults = [],
  isFollowingOnboarding = false,
  ...options
}: Options<Name>) {
  // A gender that isn't given reaches the user as null.
  const { account, getScreens } = await openPage({
    ...options,
    user: { gender: gender ?? null },
    prepare({ backend, store }) {
      for (const fault of faults) backend.faults.add(fault);
      store.dispatch(setIsFollowingPostSignUpOnboarding(isFollowingOnboarding));
    },
  });
  await settle();
  /** From the lowest up. */
  async function expectScreens(...names: ScreenName[]) {
    // Waiting first gives a surplus navigation time to happen. With waitFor alone the check would
    // pass at the first match and miss a second step that comes later.
    await settle();
    await waitFor(() => expect(getScreens().map(({ name }) => name)).toEqual(names));
  }
  return { account, expectScreens };
}

/** Until answers have come and transitions have ended. */
const settle = () => act(() => wait(60));

async function press(element: ReactTestInstance) {
  fireEvent.press(element);
  await settle();
}

/** Before the screen can react. */
const pressTwice = (element: ReactTestInstance) =>
  act(() => {
    // Both presses share one act, so the second still meets the handlers of the same render. A
    // guard kept in state alone would not have changed yet.
    fireEvent.press(element);
    fireEvent.press(element);
  });

/**
 * Messages travel as JSON text, as they do from a web page. Before a video is drawn there is no
 * receiver and nothing happens.
 */
const tell = (message: VideoPageMessage) => act(async () => mockPage.receive?.(JSON.stringify(message)));

beforeEach(() => {
  // This forgets the calls but keeps the implementations, so the functions in mockPush go on
  // working.
  jest.clearAllMocks();
  // Tests wait for html to appear, and one left by an earlier test would end that wait too soon.
  mockPage.html = undefined;
  jest.spyOn(toast, 'showError').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(async () => {
  // Late work finishes while toast and console are still silenced; restoring them first would let
  // it reach the real ones.
  await settle();
  jest.restoreAllMocks();
});

describe('the slides', () => {
  const slides = { name: 'PresentationCarousel', page: PresentationCarouselPage } as const;

  it('end once, however often the button is pressed', async () => {
    const { expectScreens } = await open(slides);
    const button = await screen.findByText('Join the QRN team');
    // The spy starts after the page is open, so the count covers what the two presses write.
    const write = jest.spyOn(storage, 'setItem');

    pressTwice(button);
    await expectScreens('Auth');
    expect(write.mock.calls.filter(([key]) => key === 'hasFinishedPreSignUpOnboarding')).toHaveLength(1);
  });

  it.each<[string, Partial<Options<'PresentationCarousel'>>]>([
    ['none are wanted', { config: { PRESENTATION_SLIDE_INDEXES: 'none' } }],
    ['they fail to load', { faults: [{ operation: 'getPresentationSlides', code: 'REFUSED' }] }],
  ])('are skipped, once, when %s', async (_, options) => {
    // The page leaves without a press, so the spy must be in place before it opens.
    const log = jest.spyOn(analytics, 'logPresentationCarouselSkipAutomatically');
    const { expectScreens } = await open({ ...slides, ...options });
    await expectScreens('Auth');
    expect(log).toHaveBeenCalledTimes(1);
  });
});

describe('the page on notifications', () => {
  const accept = async () => press(await screen.findByText('I accept notifications'));

  it.each<[string, () => Promise<void>]>([
    ['answered', async () => {}],
    ['broken', async () => Promise.reject(new Error('No such service'))],
  ])('moves on after a request that was %s', async (_, request) => {
    // This holds for one call; later tests get the default answer again.
    mockPush.requestUserPermission.mockImplementationOnce(request);
    const { expectScreens } = await open({
      name: 'PushNotifications',
      page: PushNotificationsPage,
      below: ['BottomTabNavigator'],
    });
    await accept();
    expect(mockPush.requestUserPermission).toHaveBeenCalledWith(true);
    await expectScreens('BottomTabNavigator');
  });

  // Closing twice would also take away Auth and leave the tabs alone.
  it('closes nothing else on a second press', async () => {
    const { expectScreens } = await open({
      name: 'PushNotifications',
      page: PushNotificationsPage,
      below: ['BottomTabNavigator', 'Auth'],
    });
    pressTwice(await screen.findByText('Later'));
    await expectScreens('BottomTabNavigator', 'Auth');
  });

  // The flag comes from the store. When it is set, the next form opens on top of this page;
  // otherwise the tabs take its place.
  it.each<[boolean, ScreenName[]]>([
    [true, ['OnboardingPushNotifications', 'RecommendationForm']],
    [false, ['BottomTabNavigator']],
  ])('leads on when the user has just signed up: %s', async (isFollowingOnboarding, screens) => {
    const { expectScreens } = await open({
      name: 'OnboardingPushNotifications',
      page: OnboardingPushNotificationsPage,
      isFollowingOnboarding,
    });
    await press(await screen.findByText('Later'));
    await expectScreens(...screens);
  });
});

describe('the welcome video', () => {
  const welcome = { name: 'WelcomeVideo', page: WelcomeVideoPage, params: { videoType: 'postSignUp' } } as const;
  // One text is known here, the one that the tests with a FEMALE user lead to. Every other key
  // gets an empty text.
  const ids: Record<string, string> = { WELCOME_VIDEO_POSTSIGNUP_ID: 'presentation-training' };

  beforeEach(() => {
    jest.spyOn(remoteConfiguration, 'getText').mockImplementation(key => ids[key] ?? '');
  });

  it('can be skipped, and then asks for notifications', async () => {
    // With alerts not yet allowed, a skip after sign-up puts the request for them above the tabs.
    mockPush.areNotificationAlertsAllowed = false;
    const log = jest.spyOn(analytics, 'logWelcomeVideoSkip');
    const { expectScreens } = await open({ ...welcome, gender: 'FEMALE' });
    await waitFor(() => expect(mockPage.html).toContain('/media/video/squat-720.mp4'));

    // The player learns its duration and position from these messages: 30 of 120 seconds become
    // the completionRate of 0.25 expected below.
    await tell({ type: 'onLoadedMetadata', payload: { currentTime: 0, duration: 120, volume: 0 } });
    await tell({ type: 'onTimeUpdate', payload: { currentTime: 30 } });
    await press(screen.getByLabelText('Turn the sound on'));
    expect(mockPage.run).toHaveBeenLastCalledWith('qrnVideo.volume = 1; qrnVideo.muted = false');

    await press(screen.getByLabelText('Skip'));
    expect(log.mock.calls).toEqual([[{ type: 'postSignUp', completionRate: 0.25 }]]);
    await expectScreens('BottomTabNavigator', 'PushNotifications');
    // Clearing or restoring mocks doesn't touch a plain field, so it is set back by hand for the
    // tests that follow.
    mockPush.areNotificationAlertsAllowed = true;
  });

  it('is skipped when it fails', async () => {
    const log = jest.spyOn(analytics, 'logWelcomeVideoSkipAutomatically');
    const { expectScreens } = await open({ ...welcome, gender: 'FEMALE' });
    await waitFor(() => expect(mockPage.html).toBeDefined());
    await tell({ type: 'error', payload: { error: { code: 4, message: 'no such file' } } });
    expect(log.mock.calls).toEqual([[{ type: 'postSignUp', reason: 'video-error' }]]);
    // The type is again postSignUp, but alerts count as allowed here, so no request is placed
    // above the tabs.
    await expectScreens('BottomTabNavigator');
  });

  it.each(['MALE', undefined] as const)('is skipped where there is none for the gender %s', async gender => {
    const log = jest.spyOn(analytics, 'logWelcomeVideoSkipAutomatically');
    const { expectScreens } = await open({ ...welcome, gender });
    await expectScreens('BottomTabNavigator');
    expect(log.mock.calls).toEqual([[{ type: 'postSignUp', reason: 'no-video' }]]);
  });
});

describe('the question where the user comes from', () => {
  const question = {
    name: 'UserDiscoverySourceForm',
    page: UserDiscoverySourceFormPage,
    below: ['BottomTabNavigator', 'Auth'] satisfies ScreenName[],
  } as const;

  // Each row gives the outcome for the title, the button pressed after the answer, the faults of
  // the backend, and the ids the account should hold at the end.
  it.each([
    ['recorded', 'Skip', [], ['friend']],
    ['refused', 'Skip', [{ operation: 'setMyDiscoverySources', code: 'REFUSED' }], []],
    ['recorded', 'Back', [], ['friend']],
  ])('leaves once with an answer that is %s, also after "%s"', async (_, way, faults, recorded) => {
    const { account, expectScreens } = await open({ ...question, faults });
    // Nothing is awaited between the two presses, so the answer is still on its way when the user
    // leaves. Its arrival must neither close a second screen nor get lost.
    fireEvent.press(await screen.findByText('A friend'));
    fireEvent.press(screen.getByLabelText(way));
    await expectScreens('BottomTabNavigator', 'Auth');
    expect(account?.discoverySourceIds ?? []).toEqual(recorded);
  });

  // The failed load makes the form leave by itself, without a press.
  it('isn’t asked when the answers can’t be loaded', async () => {
    const { expectScreens } = await open({
      ...question,
      faults: [{ operation: 'availableDiscoverySources', code: 'REFUSED' }],
    });
    await expectScreens('BottomTabNavigator', 'Auth');
  });
});
