import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type ComponentProps, createContext, createRef, type ReactNode, useContext } from 'react';
import { ActivityIndicator } from 'react-native';
import { getStringError } from '~/core/errors/errorCatalogue';
import { cachedAsyncStorage } from '~/core/persistence/cachedAsyncStorage';
import { cast } from '~/platform/cast';
import { env } from '~/platform/env';
import { storage } from '~/platform/storage';
import { createTestApp } from '~/test/createTestApp';
import { driveAppState } from '~/test/driveAppState';
import type { GoogleCastButton } from '../cast/GoogleCastButton';
import type { BaseVideo } from '../documents';
import { Player as AnyPlayer } from './Player';
import type { PlayerHandle, PlayerProps } from './PlayerProps';
import type { VideoPageMessage, VideoRendererProps } from './renderers/VideoRenderer';

type Drawn = VideoRendererProps & { orders: string[] };

/** The videos that are drawn, in the order in which they came. */
const mockDrawn: Drawn[] = [];

/** A renderer that does nothing but note its orders: the tests say what it tells. */
jest.mock('./renderers/chooseRenderer', () => {
  const { useEffect, useImperativeHandle, useState } = jest.requireActual<typeof import('react')>('react');
  function ScriptedRenderer(props: VideoRendererProps) {
    const [drawn] = useState<Drawn>(() => ({ ...props, orders: [] }));
    Object.assign(drawn, props);
    useImperativeHandle(props.ref, () => ({
      play: () => drawn.orders.push('play'),
      pause: () => drawn.orders.push('pause'),
      seek: ({ type, value }) => drawn.orders.push(`${type} ${value}`),
      setVolume: volume => drawn.orders.push(`volume ${volume}`),
    }));
    useEffect(() => {
      mockDrawn.push(drawn);
      return () => void mockDrawn.splice(mockDrawn.indexOf(drawn), 1);
    }, [drawn]);
    return null;
  }
  return { getVideoPlayerType: () => 'webview', renderers: { webview: ScriptedRenderer } };
});

/** What keeps the screen awake. */
const mockHolds = new Set<string>();

jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: async (tag: string) => void mockHolds.add(tag),
  deactivateKeepAwake: async (tag: string) => void mockHolds.delete(tag),
}));

/** Plays the video on a television at once. */
jest.mock('../cast/GoogleCastButton', () => {
  const { Text } = jest.requireActual<typeof import('react-native')>('react-native');
  const { VideoState } = jest.requireActual<typeof import('../VideoState')>('../VideoState');
  return {
    GoogleCastButton: ({ onChangeVideoCastState }: ComponentProps<typeof GoogleCastButton>) => (
      <Text onPress={() => onChangeVideoCastState(VideoState.PLAYING)}>Television</Text>
    ),
  };
});

const Player = (props: Omit<PlayerProps, 'skipActivityTracking'>) => (
  <AnyPlayer {...props} skipActivityTracking={false} />
);

const getAddress = (name: string, secondsLeft = 3600) =>
  `https://media.example/${name}.mp4?exp=${Math.floor(Date.now() / 1000) + secondsLeft}&signature=1`;

const getVideo = (changes?: Partial<BaseVideo>): BaseVideo => ({
  id: 'landing',
  mediaId: null,
  youtubeVideoId: null,
  fileUrl: getAddress('squat'),
  renditions: null,
  title: 'Squat',
  viewCount: 41,
  intensityLevel: null,
  durationInSeconds: 100,
  liveStartDate: null,
  thumbnailImage: null,
  ...changes,
});

const Stack = createStackNavigator();

const Shown = createContext<ReactNode>(null);
const Page = () => useContext(Shown);
const Other = () => null;

async function open(page: ReactNode) {
  const app = await createTestApp();
  const navigator = createNavigationContainerRef<Record<string, undefined>>();
  const getApp = (shown: ReactNode) => (
    <Shown value={shown}>
      <NavigationContainer ref={navigator}>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="Page" component={Page} />
          <Stack.Screen name="Other" component={Other} />
        </Stack.Navigator>
      </NavigationContainer>
    </Shown>
  );
  const { rerender } = render(getApp(page), { wrapper: app.wrapper });
  await settle();
  async function change(next: ReactNode) {
    rerender(getApp(next));
    await settle();
  }
  return { ...app, navigator, change };
}

const settle = () => act(() => jest.advanceTimersByTimeAsync(50));

async function pressPlay(position = 0) {
  fireEvent.press(screen.getAllByLabelText('Play')[position]);
  await settle();
}

async function tell(...messages: VideoPageMessage[]) {
  for (const message of messages) act(() => mockDrawn[0].onMessage(message));
  await settle();
}

const at = (currentTime: number) => ({ payload: { currentTime } });
const ready: VideoPageMessage = { type: 'onLoadedMetadata', payload: { currentTime: 0, duration: 100, volume: 1 } };
const begun: VideoPageMessage[] = [ready, { type: 'play', ...at(0) }];

/** Notes what a player's owner hears. */
function createOwner() {
  const heard: string[] = [];
  const hear = (event: string) => (detail?: unknown) => void heard.push(detail ? `${event}: ${detail}` : event);
  const callbacks = {
    onVideoPlay: hear('play'),
    onVideoPause: hear('pause'),
    onVideoSeeked: hear('seeked'),
    onVideoEnded: hear('ended'),
    onVideoStop: hear('stop'),
    onVideoError: hear('error'),
    onVideoSeen: hear('seen'),
    onVideoMainSegmentFinished: hear('main segment'),
  } satisfies Partial<PlayerProps>;
  return { heard, callbacks };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'info').mockImplementation();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('plays one video at a time, also of two players with the same one', async () => {
  const { heard, callbacks } = createOwner();
  const { navigator } = await open(
    <>
      <Player video={getVideo()} {...callbacks} />
      <Player video={getVideo()} />
    </>,
  );
  expect(mockDrawn).toHaveLength(0);
  await pressPlay();
  const [first] = mockDrawn;
  await tell(...begun);

  await pressPlay();
  expect(mockDrawn).toHaveLength(1);
  expect(mockDrawn[0]).not.toBe(first);
  expect(heard).toEqual(['play: internal', 'pause: internal', 'stop']);

  act(() => navigator.navigate('Other'));
  await settle();
  expect(mockDrawn).toHaveLength(0);
});

it('lets the screen sleep while another page is in front', async () => {
  const { navigator } = await open(<Player video={getVideo()} />);
  expect(mockHolds.size).toBe(1);
  act(() => navigator.navigate('Other'));
  await settle();
  expect(mockHolds.size).toBe(0);
  act(() => navigator.goBack());
  await settle();
  expect(mockHolds.size).toBe(1);
});

it('plays what was pressed last, also when an earlier press still listens for music', async () => {
  await open(
    <>
      <Player video={getVideo()} muteWhenMusicIsPlaying />
      <Player video={getVideo({ id: 'lunge', fileUrl: getAddress('lunge') })} muteWhenMusicIsPlaying />
    </>,
  );
  await pressPlay();
  await pressPlay();
  await pressPlay();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(mockDrawn.map(({ file }) => file)).toEqual([expect.stringContaining('squat')]);
});

it('goes on where it was left, unless it had ended or another video has come', async () => {
  const { navigator, change } = await open(<Player video={getVideo()} />);
  await pressPlay();
  await tell(...begun, { type: 'onTimeUpdate', ...at(40) });
  act(() => navigator.navigate('Other'));
  act(() => navigator.goBack());
  await settle();
  await pressPlay();
  expect(mockDrawn[0].startAt).toBe(40);

  await change(<Player video={getVideo({ id: 'lunge' })} />);
  await pressPlay();
  expect(mockDrawn[0].startAt).toBe(0);
  await tell(...begun, { type: 'ended', ...at(100) });
  await pressPlay();
  expect(mockDrawn[0].startAt).toBe(0);
});

it('follows a live film to where it is by the time that it has loaded, also after a break', async () => {
  const liveStartDate = new Date(Date.now() - 20_000).toISOString();
  await open(<Player video={getVideo({ liveStartDate })} aloneOnThisScreen />);
  await pressPlay();
  const [{ orders, startAt }] = mockDrawn;
  for (const seconds of [12, 30]) {
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    await tell(ready);
  }
  const places = orders.map(order => Math.round(Number(order.split(' ')[1]) - startAt));
  expect(places).toEqual([12, 42]);
});

it('shows where it was left, without playing, when it has begun so', async () => {
  const { navigator } = await open(<Player video={getVideo()} disablePlaceholder />);
  await tell(...begun, { type: 'pause', ...at(20) });
  act(() => navigator.navigate('Other'));
  await settle();
  expect(mockDrawn).toEqual([]);
  act(() => navigator.goBack());
  await settle();
  expect(mockDrawn).toMatchObject([{ startAt: 20, shouldAutomaticallyPlay: false }]);
});

it('plays on a press where it is only shown, whoever watches along, and is only shown again later', async () => {
  const player = createRef<PlayerHandle>();
  const { navigator } = await open(<Player ref={player} video={getVideo()} disablePlaceholder />);
  await tell({ type: 'error', payload: { error: { code: 4, message: 'no source' } } });
  await pressPlay();
  const [drawn] = mockDrawn;
  expect(drawn.shouldAutomaticallyPlay).toBe(true);
  await tell(ready);
  player.current?.pause();
  await tell({ type: 'play', ...at(0) });
  expect(drawn.orders).toEqual([]);
  player.current?.pause();
  expect(drawn.orders).toEqual(['pause']);

  await tell({ type: 'pause', ...at(20) });
  act(() => navigator.navigate('Other'));
  await settle();
  act(() => navigator.goBack());
  await settle();
  expect(mockDrawn).toMatchObject([{ startAt: 20, shouldAutomaticallyPlay: false }]);
});

it('knows where it is by now, and tells when it moves on after a wait', async () => {
  const player = createRef<PlayerHandle>();
  const onReady = jest.fn();
  await open(<Player ref={player} video={getVideo()} controls="qrn" onReady={onReady} />);
  await pressPlay();
  await tell(...begun, { type: 'playing' }, { type: 'onTimeUpdate', ...at(10) });
  expect(player.current?.getPosition()).toBe(10.05);
  expect(onReady).toHaveBeenCalledTimes(1);

  await tell({ type: 'waiting' });
  expect(player.current?.getPosition()).toBe(10.05);
  await tell({ type: 'playing' });
  expect(player.current?.getPosition()).toBeCloseTo(10.1);
  expect(onReady).toHaveBeenCalledTimes(2);

  // Browsers differ in whether a move is a wait.
  await tell({ type: 'seeking', ...at(20) }, { type: 'seeked', ...at(20) });
  expect(onReady).toHaveBeenCalledTimes(3);
  await tell({ type: 'seeking', ...at(30) }, { type: 'waiting' }, { type: 'seeked', ...at(30) }, { type: 'playing' });
  expect(onReady).toHaveBeenCalledTimes(4);
});

it('counts one view, also of a video that is on a television first', async () => {
  jest.replaceProperty(cast, 'isAvailable', true);
  const { client } = await open(<Player video={getVideo()} />);
  const mutate = jest.spyOn(client, 'mutate');
  fireEvent.press(screen.getByText('Television'));
  await settle();
  expect(mutate).toHaveBeenCalledTimes(1);
  await pressPlay();
  await tell(...begun, { type: 'pause', ...at(3) }, { type: 'play', ...at(3) });
  expect(mutate).toHaveBeenCalledTimes(1);
  expect(mutate.mock.calls[0][0].variables).toEqual({ videoId: 'landing' });
});

it('says why the video plays and pauses', async () => {
  const { heard, callbacks } = createOwner();
  const player = createRef<PlayerHandle>();
  await open(
    <Player
      ref={player}
      video={getVideo()}
      controls="qrn"
      roundControls={{ controls: ['play-pause'] }}
      {...callbacks}
    />,
  );
  await pressPlay();
  await tell(...begun);
  heard.length = 0;

  fireEvent.press(screen.getByLabelText('Pause'));
  await tell({ type: 'pause', ...at(1) });
  player.current?.play();
  await tell({ type: 'play', ...at(1) });
  // An order is used up by the next event, and forgotten when none comes.
  player.current?.play();
  await tell({ type: 'pause', ...at(2) }, { type: 'play', ...at(2) });
  player.current?.pause();
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  await tell({ type: 'pause', ...at(3) });

  expect(heard).toEqual([
    'pause: interaction',
    'play: external',
    'pause: internal',
    'play: internal',
    'pause: internal',
  ]);
  expect(mockDrawn[0].orders).toEqual(['pause', 'play', 'play', 'pause']);
  expect(player.current?.getPosition()).toBe(3);
});

it.each<[string, Partial<PlayerProps>, isDrawn: boolean, orders: string[]]>([
  ['gives up its turn', {}, false, []],
  ['begins again in a loop', { loop: true }, true, ['play']],
  ['stays when it has started by itself', { autoplay: true }, true, []],
])('at its end %s', async (_, props, isDrawn, orders) => {
  const { heard, callbacks } = createOwner();
  await open(<Player video={getVideo()} {...props} {...callbacks} />);
  if (!props.autoplay) await pressPlay();
  const [drawn] = mockDrawn;
  await tell(...begun, { type: 'pause', payload: { currentTime: 100, ended: true } }, { type: 'ended', ...at(100) });
  expect(mockDrawn).toHaveLength(isDrawn ? 1 : 0);
  expect(drawn.orders).toEqual(orders);
  expect(heard.filter(event => event === 'ended')).toHaveLength(1);
});

describe('an address', () => {
  const expired = { fileUrl: getAddress('squat', -60) };
  const isFresh = expect.stringMatching(/\/media\/video\/.*\.mp4\?exp=/);

  it('that has expired is renewed before it plays', async () => {
    await open(<Player video={getVideo(expired)} />);
    await pressPlay();
    await waitFor(() => expect(mockDrawn[0]?.file).toEqual(isFresh));
  });

  it('is renewed in mid-play, as soon as the network is back', async () => {
    const { heard, callbacks } = createOwner();
    const { backend } = await open(<Player video={getVideo()} {...callbacks} />);
    await pressPlay();
    const [drawn] = mockDrawn;
    await tell(...begun);

    const answer = jest.spyOn(backend, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
    await tell({ type: 'error', payload: { error: { code: 2, message: 'read' } } });
    await act(() => jest.advanceTimersByTimeAsync(5000));
    expect(drawn.file).toContain('media.example');

    answer.mockRestore();
    await act(() => jest.advanceTimersByTimeAsync(3000));
    await waitFor(() => expect(drawn.file).toEqual(isFresh));
    expect(mockDrawn[0]).toBe(drawn);
    // Whoever watches together must not follow it back to here.
    await tell({ type: 'play', ...at(0) });
    expect(heard).toEqual(['play: internal', 'play: external']);

    // It isn't the address.
    await tell({ type: 'error', payload: { error: { code: 3, message: 'decode' } } });
    expect(heard).toContain('error: Error: Code 3: decode');
    expect(screen.getByLabelText('Play')).toBeVisible();
  });

  it('follows the others when its page has begun anew in mid-play', async () => {
    const { heard, callbacks } = createOwner();
    await open(<Player video={getVideo()} {...callbacks} />);
    await pressPlay();
    await tell(...begun, { type: 'pause', payload: { currentTime: 9, isBreak: true } }, { type: 'play', ...at(9) });
    expect(heard).toEqual(['play: internal', 'pause: internal', 'play: external']);
  });

  it.each<[string, VideoPageMessage]>([
    ['fails once more', { type: 'error', payload: { error: { code: 2, message: 'read' } } }],
    ['is paused', { type: 'pause', ...at(0) }],
  ])('that %s after a break leaves the next start to the viewer', async (_, message) => {
    const { heard, callbacks } = createOwner();
    await open(<Player video={getVideo()} {...callbacks} />);
    await pressPlay();
    await tell(...begun, { type: 'error', payload: { error: { code: 2, message: 'read' } } });
    await tell(message);
    if (mockDrawn.length === 0) await pressPlay();
    await waitFor(() => expect(mockDrawn).toHaveLength(1));
    await tell(...begun);
    expect(heard.at(-1)).toBe('play: internal');
  });

  it('that the server refuses is renewed at the next press', async () => {
    await open(<Player video={getVideo()} />);
    await pressPlay();
    expect(mockDrawn[0].file).toContain('media.example');
    await tell({ type: 'error', payload: { error: { code: 4, message: 'status 403' } } });
    await pressPlay();
    await waitFor(() => expect(mockDrawn[0]?.file).toEqual(isFresh));
  });

  it('stays when the record gets a newer one', async () => {
    const { change } = await open(<Player video={getVideo()} />);
    await pressPlay();
    const { file } = mockDrawn[0];
    await change(<Player video={getVideo({ fileUrl: getAddress('squat', 7200) })} />);
    expect(mockDrawn[0].file).toBe(file);
  });
});

it('tells who pressed play that there is nothing to see', async () => {
  await open(<Player video={getVideo()} />);
  await pressPlay();
  await tell({ type: 'error', payload: { error: { code: 4, message: 'no source' } } });
  expect(screen.getByText(getStringError('NETWORK'))).toBeTruthy();
  await pressPlay();
  expect(mockDrawn).toHaveLength(1);
});

it('leaves a video in place that says itself why it doesn’t play', async () => {
  const { heard, callbacks } = createOwner();
  await open(<Player video={getVideo()} {...callbacks} />);
  await pressPlay();
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).not.toBeNull();
  await tell({ type: 'error', payload: { error: { code: 153, message: 'refused' }, isShown: true } });
  expect(mockDrawn).toHaveLength(1);
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).toBeNull();
  expect(heard).toEqual(['error: Error: Code 153: refused']);
});

it('leaves and enters full screen without a new renderer', async () => {
  const { heard, callbacks } = createOwner();
  const onFullscreenChange = jest.fn();
  await open(
    <Player
      video={getVideo()}
      controls="qrn"
      roundControls={{ controls: ['fullscreen'] }}
      {...callbacks}
      onFullscreenChange={onFullscreenChange}
    />,
  );
  await pressPlay();
  const [drawn] = mockDrawn;
  await tell(...begun);
  fireEvent.press(screen.getByLabelText('Full screen'));
  await settle();
  fireEvent.press(screen.getByLabelText('Leave full screen'));
  await settle();
  expect(mockDrawn[0]).toBe(drawn);
  expect(heard).toEqual(['play: internal']);
  expect(onFullscreenChange.mock.calls).toEqual([[false], [true], [false]]);
});

it('waits in the background, and goes on by itself only when it has begun so', async () => {
  const driveTo = driveAppState();
  await open(<Player video={getVideo()} autoplay />);
  await tell(...begun);
  driveTo('background');
  driveTo('active');
  expect(mockDrawn[0].orders).toEqual(['pause', 'play']);
});

it('begins in silence when the user has left before there was anything to see', async () => {
  const driveTo = driveAppState();
  await open(<Player video={getVideo({ fileUrl: getAddress('squat', -60) })} />);
  fireEvent.press(screen.getByLabelText('Play'));
  driveTo('background');
  await waitFor(() => expect(mockDrawn).toHaveLength(1));
  expect(mockDrawn[0].shouldAutomaticallyPlay).toBe(false);
  driveTo('active');
});

it('tells when enough of a video is watched, and when only its closing is left', async () => {
  const { heard, callbacks } = createOwner();
  await open(<Player video={getVideo()} {...callbacks} />);
  await pressPlay();
  await tell(...begun);
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  await tell({ type: 'pause', ...at(30) });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(heard).not.toContain('seen');
  await tell({ type: 'play', ...at(69) });
  await act(() => jest.advanceTimersByTimeAsync(21_000));
  expect(heard).toContain('seen');
  // Dragged over its end, and back.
  await tell({ type: 'onTimeUpdate', payload: { currentTime: 80, isJump: true } }, { type: 'pause', ...at(69) });
  await tell({ type: 'onTimeUpdate', ...at(90) }, { type: 'play', ...at(69) });
  expect(heard).not.toContain('main segment');
  await tell({ type: 'onTimeUpdate', ...at(70) }, { type: 'onTimeUpdate', ...at(72) });
  expect(heard.filter(event => event === 'main segment')).toHaveLength(1);
});

it.each<[string, VideoPageMessage]>([
  ['waits for data', { type: 'waiting' }],
  ['has broken off', { type: 'error', payload: { error: { code: 2, message: 'read' } } }],
])('counts no training while the video %s', async (_, stop) => {
  const { account, backend } = await open(<Player video={getVideo({ durationInSeconds: 600 })} />);
  await pressPlay();
  await tell(...begun);
  await act(() => jest.advanceTimersByTimeAsync(100_000));
  backend.faults.add({ operation: 'videoById', isNetworkCut: true, isLasting: true });
  await tell(stop);
  await act(() => jest.advanceTimersByTimeAsync(300_000));
  await tell({ type: 'playing' });
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  await tell({ type: 'pause', ...at(120) });
  expect(account.activeTimes.map(({ seconds }) => seconds)).toEqual([100, 20]);
  expect(account.seenVideos).toEqual([]);
});

it('goes on in another quality', async () => {
  jest.replaceProperty(env, 'FEATURE_FLAG_SWITCH_VIDEO_QUALITY', true);
  const renditions = [360, 720].map(height => ({
    id: String(height),
    width: (height / 9) * 16,
    height,
    signedUrl: getAddress(String(height)),
  }));
  await cachedAsyncStorage.setItem('preferredVideoQuality', String(1280 * 720));
  await open(<Player video={getVideo({ renditions })} />);
  await pressPlay();
  const [drawn] = mockDrawn;
  expect(drawn.file).toContain('/720.mp4');

  await tell(...begun);
  expect(screen.queryByLabelText('Video quality')).toBeNull();
  await tell({ type: 'pause', ...at(4) });
  fireEvent.press(screen.getByLabelText('Video quality'));
  fireEvent.press(screen.getByText('key.videoResolution.low - 360p'));
  await settle();
  expect(mockDrawn[0]).toBe(drawn);
  expect(drawn.file).toContain('/360.mp4');
  expect(await storage.getItem('preferredVideoQuality')).toBe('230400');
});
