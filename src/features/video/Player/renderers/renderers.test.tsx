import { runInNewContext } from 'node:vm';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { VideoPlayerType } from '~/core/theme/VideoPlayerType';
import { systemLinks } from '~/platform/systemLinks';
import { videoSite } from '~/platform/videoSite';
import { createTestApp } from '~/test/createTestApp';
import type { BaseVideo } from '../../documents';
import { Player } from '../Player';
import { getVideoPlayerType } from './chooseRenderer';
import type { VideoPageMessage } from './VideoRenderer';
import { mayOpen, YoutubeVideo } from './YoutubeVideo';
import { createYoutubePage, youtubeCommands } from './youtubePage';

const onSite = { youtubeVideoId: 'squat' };
const { WEBVIEW, RN_VIDEO, YOUTUBE } = VideoPlayerType;

it.each([
  ['with the app’s own controls', { video: onSite, controls: 'qrn', isDownloaded: true }, WEBVIEW],
  ['on the device', { video: onSite, controls: 'default', isDownloaded: true }, RN_VIDEO],
  ['on the video site', { video: onSite, controls: 'default' }, YOUTUBE],
  ['elsewhere', { video: { youtubeVideoId: null }, controls: 'none' }, WEBVIEW],
] as const)('a video %s gets its renderer', (_, choice, type) => {
  expect(getVideoPlayerType(choice)).toBe(type);
});

it.each([
  [videoSite.referrer, true, 0],
  [`${videoSite.referrer}program`, false, 1],
  ['https://www.youtube-nocookie.com/embed/squat', true, 0],
  ['https://www.youtube.com.evil.example/embed/squat', false, 1],
  ['https://www.youtube.com/watch?v=squat', false, 1],
  ['whatsapp://send?text=squat', false, 0],
  ['javascript:alert(1)', false, 0],
])('of the addresses in the site’s player, %s', (address, isInside, opened) => {
  const open = jest.spyOn(systemLinks, 'open').mockResolvedValue();
  expect(mayOpen(address)).toBe(isInside);
  expect(open).toHaveBeenCalledTimes(opened);
  open.mockRestore();
});

/** Gives what its page is drawn with. */
function openSiteVideo(onMessage = (_: VideoPageMessage) => {}) {
  render(
    <YoutubeVideo
      ref={null}
      file="squat"
      startAt={0}
      shouldAutomaticallyPlay
      controls="default"
      muted={false}
      isLive={false}
      onMessage={onMessage}
    />,
  );
  return () => screen.UNSAFE_getByType('WebView' as never);
}

it('knows where a video of the site was when the phone has ended its page', () => {
  const onMessage = jest.fn();
  const getView = openSiteVideo(onMessage);
  const tell = (type: string, payload?: object) =>
    act(() => getView().props.onMessage({ nativeEvent: { data: JSON.stringify({ type, payload }) } }));
  tell('pageLoaded');
  tell('play', { currentTime: 20 });
  const ended = getView();
  const { onContentProcessDidTerminate } = ended.props;
  act(() => onContentProcessDidTerminate());
  const begun = getView();
  expect(begun).not.toBe(ended);
  // iOS says so again of the view that goes.
  act(() => onContentProcessDidTerminate());
  expect(getView()).toBe(begun);
  tell('pageLoaded');
  expect(onMessage).toHaveBeenLastCalledWith({ type: 'pause', payload: { currentTime: 20, isBreak: true } });
});

it('lets the site load its own frames, but no link that is followed in them', () => {
  const open = jest.spyOn(systemLinks, 'open').mockResolvedValue();
  const { onShouldStartLoadWithRequest } = openSiteVideo()().props;
  const frame = { url: 'https://ads.example/', isTopFrame: false, navigationType: 'other' };
  expect(onShouldStartLoadWithRequest(frame)).toBe(true);
  expect(open).not.toHaveBeenCalled();
  expect(onShouldStartLoadWithRequest({ ...frame, navigationType: 'click' })).toBe(false);
  expect(onShouldStartLoadWithRequest({ ...frame, isTopFrame: true })).toBe(false);
  // As Android asks.
  expect(onShouldStartLoadWithRequest({ url: frame.url })).toBe(false);
  expect(open).toHaveBeenCalledTimes(3);
  open.mockRestore();
});

type SitePageOptions = { muted?: boolean; earlyOrders?: string[]; answer?: 'ready' | 'refusal' | 'nothing' };

/** The page's own script on a scripted player. */
function openSitePage({ muted = false, earlyOrders = [], answer = 'ready' }: SitePageOptions = {}) {
  const messages: { type: string }[] = [];
  const asked: string[] = [];
  let events: Record<string, (event: object) => void> = {};
  class SitePlayer {
    constructor(_: string, options: { events: typeof events }) {
      events = options.events;
    }
    getCurrentTime = () => 7;
    getDuration = () => 60;
    getVolume = () => 50;
    getPlayerState = () => -1;
    isMuted = () => asked.includes('mute');
    mute = () => asked.push('mute');
    unMute = () => asked.push('unMute');
    playVideo = () => asked.push('play');
    pauseVideo = () => asked.push('pause');
    setVolume = (volume: number) => asked.push(`volume ${volume}`);
    seekTo = (seconds: number) => asked.push(`seek ${seconds}`);
  }
  const context: Record<string, unknown> = {
    YT: { Player: SitePlayer, PlayerState: { UNSTARTED: -1, ENDED: 0, PLAYING: 1, PAUSED: 2, BUFFERING: 3 } },
    ReactNativeWebView: { postMessage: (text: string) => messages.push(JSON.parse(text)) },
    setInterval() {},
    setTimeout,
    clearTimeout,
  };
  context.window = context;
  const html = createYoutubePage({ id: '"</script>', startAt: 0, autoplay: true, muted, hasControls: true });
  const run = (script: string) => runInNewContext(script, context);
  run(html.split('<script>')[1].split('</script>')[0]);
  run('onYouTubeIframeAPIReady()');
  for (const order of earlyOrders) run(order);
  if (answer === 'ready') events.onReady({});
  if (answer === 'refusal') events.onError({ data: 153 });
  return {
    messages,
    asked,
    run,
    change: (data: number) => events.onStateChange({ data, target: new SitePlayer('', { events }) }),
  };
}

it('translates what the site’s player tells', () => {
  const { messages, asked, change } = openSitePage({ muted: true });
  expect(asked).toEqual(['mute', 'play']);
  expect(messages).toEqual([
    { type: 'pageLoaded' },
    { type: 'onLoadedMetadata', payload: { duration: 60, volume: 0, currentTime: 7 } },
  ]);
  for (const state of [1, 3, 1, 2, 0, 5]) change(state);
  expect(messages.slice(2).map(({ type }) => type)).toEqual([
    'play',
    'waiting',
    'seeking',
    'seeked',
    'play',
    'pause',
    'ended',
  ]);
});

it('hands orders to the site’s player', () => {
  const { asked, run } = openSitePage();
  run(youtubeCommands.seek({ type: 'offset', value: -5 }));
  run(youtubeCommands.seek({ type: 'position', value: Number.NaN }));
  run(youtubeCommands.setVolume(0));
  run(youtubeCommands.setVolume(0.5));
  expect(asked).toEqual(['play', 'seek 2', 'volume 0', 'mute', 'volume 50', 'unMute']);
});

it('leaves a video paused that was paused before the site’s player was ready, and moves it once it plays', () => {
  const { asked, run } = openSitePage({ earlyOrders: [youtubeCommands.pause(), youtubeCommands.startAt(20)] });
  expect(asked).toEqual([]);
  run(youtubeCommands.play());
  run(youtubeCommands.pause());
  expect(asked).toEqual(['seek 20', 'play', 'pause']);
});

it.each([
  ['has no answer', 'nothing', { error: { code: 0 } }],
  ['refuses the video, and says so itself', 'refusal', { error: { code: 153 }, isShown: true }],
] as const)('tells once that the video site %s', (_, answer, payload) => {
  jest.useFakeTimers();
  const { messages } = openSitePage({ answer });
  jest.advanceTimersByTime(60_000);
  jest.useRealTimers();
  expect(messages.slice(1)).toMatchObject([{ type: 'error', payload }]);
});

describe('a player', () => {
  const Stack = createStackNavigator();
  const video: BaseVideo = {
    id: 'why-we-squat',
    mediaId: null,
    fileUrl: null,
    renditions: null,
    title: 'Squat',
    viewCount: 0,
    intensityLevel: null,
    durationInSeconds: 60,
    liveStartDate: null,
    thumbnailImage: null,
    ...onSite,
  };

  async function open(changes?: Partial<BaseVideo>) {
    const { wrapper } = await createTestApp();
    render(
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Page">
            {() => <Player video={{ ...video, ...changes }} aloneOnThisScreen={!!changes} skipActivityTracking />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
      { wrapper },
    );
    await act(async () => {});
  }

  it('asks before its first video of the video site', async () => {
    await open();
    expect(screen.getByText(/hosted by YouTube/)).toBeVisible();
    await act(async () => fireEvent.press(screen.getByLabelText('Play')));
    expect(screen.queryByText(/hosted by YouTube/)).toBeNull();
    expect(screen.UNSAFE_queryByType('WebView' as never)).toBeNull();
    await act(async () => fireEvent.press(screen.getByLabelText('Play')));
    expect(screen.UNSAFE_getByType('WebView' as never).props.source.baseUrl).toBe(videoSite.referrer);
  });

  it.each([
    ['is over', -3600, /Live has ended/],
    ['is to come', 3 * 24 * 3600, /Live will start on/],
  ])('can’t be pressed when its live video %s', async (_, seconds, notice) => {
    await open({ youtubeVideoId: null, liveStartDate: new Date(Date.now() + seconds * 1000).toISOString() });
    expect(screen.getByText(notice)).toBeVisible();
    expect(screen.queryByLabelText('Play')).toBeNull();
  });
});
