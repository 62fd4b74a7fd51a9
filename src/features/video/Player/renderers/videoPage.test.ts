import { runInNewContext } from 'node:vm';
import type { VideoControlsMode } from './VideoRenderer';
import { bridgeScript, createVideoPage, videoCommands } from './videoPage';

/** The page's scripts around a stand-in for its video element, and for what else the page holds. */
function openPage(video: object, others?: object) {
  const messages: object[] = [];
  const listeners = new Map<string, () => void>();
  const element = {
    currentTime: 12,
    duration: 60,
    volume: 0.5,
    muted: false,
    ended: false,
    controls: false,
    error: null,
    paused: true,
    play: async () => void Object.assign(element, { paused: false }),
    pause: () => void Object.assign(element, { paused: true }),
    addEventListener: (name: string, listener: () => void) => listeners.set(name, listener),
    removeEventListener: (name: string) => listeners.delete(name),
    ...video,
  };
  const context = {
    qrnVideo: element,
    lastPicture: { getContext: () => ({ drawImage() {} }) },
    ReactNativeWebView: { postMessage: (text: string) => messages.push(JSON.parse(text)) },
    ...others,
  };
  runInNewContext(bridgeScript, context);
  return { element, messages, listeners, run: (script: string) => runInNewContext(script, context) };
}

it.each([
  ['onPlay()', {}, { type: 'play', payload: { currentTime: 12 } }],
  ['onPause()', { ended: true }, { type: 'pause', payload: { currentTime: 12, ended: true } }],
  ['onEnded()', {}, { type: 'ended', payload: { currentTime: 12 } }],
  ['onDurationChange()', { duration: Number.NaN }, { type: 'onDurationChange', payload: { duration: null } }],
  [
    'onLoadedMetadata()',
    { muted: true },
    { type: 'onLoadedMetadata', payload: { currentTime: 12, duration: 60, volume: 0 } },
  ],
  [
    'onError()',
    { error: { code: 4, message: 'no such file' } },
    { type: 'error', payload: { error: { code: 4, message: 'no such file' } } },
  ],
  ['onError()', {}, { type: 'error', payload: {} }],
])('%s with %j tells the app', (event, video, message) => {
  const page = openPage(video);
  page.run(event);
  expect(page.messages).toEqual([message]);
});

it.each<[VideoControlsMode, hasOwnControls: boolean, followed: string[]]>([
  ['default', true, []],
  ['none', false, []],
  ['qrn', false, ['seeked', 'seeking', 'timeupdate', 'volumechange']],
])('with the controls "%s" the page follows what they need', (mode, hasOwnControls, followed) => {
  const { element, listeners, run } = openPage({});
  run(videoCommands.setControls('qrn'));
  run(videoCommands.setControls(mode));
  expect(element.controls).toBe(hasOwnControls);
  expect([...listeners.keys()].sort()).toEqual(followed);
});

it('moves and silences the video', () => {
  const { element, run } = openPage({});
  run(videoCommands.seek({ type: 'offset', value: -5 }));
  expect(element.currentTime).toBe(7);
  run(videoCommands.seek({ type: 'position', value: 30 }));
  expect(element.currentTime).toBe(30);
  run(videoCommands.setVolume(0));
  expect(element).toMatchObject({ volume: 0, muted: true });
});

it.each([
  ['plays on', { paused: false }, true],
  ['stays paused', { paused: true }, false],
])('%s at the same place and speed from another address', (_, video, isPlaying) => {
  const { element, run } = openPage({ ...video, playbackRate: 1.5 });
  run(videoCommands.setFile('https://media.example/squat-240.mp4'));
  expect(element).toMatchObject({
    src: 'https://media.example/squat-240.mp4',
    currentTime: 12,
    defaultPlaybackRate: 1.5,
    autoplay: isPlaying,
  });
});

it.each<[string, object, events: string]>([
  ['has no picture yet', {}, 'isStarting = true'],
  ['has broken off', { error: { code: 2 } }, 'onPlay(); onPause()'],
])('stays paused, from whatever address, when it is paused while it %s', (_, video, events) => {
  const { element, messages, run } = openPage(video);
  run(events);
  run(videoCommands.pause());
  expect(messages.at(-1)).toMatchObject({ type: 'pause' });
  run(videoCommands.setFile('https://media.example/squat.mp4?exp=2'));
  run('onCanPlay()');
  expect(element).toMatchObject({ paused: true, autoplay: false });

  run(videoCommands.play());
  expect(element.paused).toBe(false);
});

it('stays at its end, and where it is moved from there, although it was told to play while it did', () => {
  const { element, run } = openPage({ paused: false });
  run(videoCommands.play());
  element.paused = true;
  run(videoCommands.seek({ type: 'position', value: 0 }));
  run('onCanPlay()');
  expect(element.paused).toBe(true);
});

it('tells a jump at once, with whatever controls', () => {
  const html = createVideoPage({ file: 'squat.mp4', startAt: 0, autoplay: false, muted: false, isContained: false });
  const { messages, run } = openPage({ currentTime: 40, paused: false, seeking: true });
  run(/onseeking="(.+?)"/.exec(html)?.[1] ?? '');
  expect(messages).toEqual([{ type: 'onTimeUpdate', payload: { currentTime: 40, isJump: true } }]);
});

it('keeps an address from ending its script', () => {
  expect(
    createVideoPage({ file: '"</script><b>', startAt: 0, autoplay: true, muted: true, isContained: false }),
  ).toContain('"\\"\\u003c/script>\\u003cb>"');
});

describe('a stream', () => {
  const address = 'https://media.example/master.m3u8?exp=1';

  /** What is asked of the streaming library, and a way to let it fail. */
  function openStream() {
    const asked: string[] = [];
    const listeners = new Map<string, (event: string, data: object) => void>();
    class Hls {
      static isSupported = () => true;
      static Events = { ERROR: 'error' };
      static ErrorTypes = { NETWORK_ERROR: 'network', MEDIA_ERROR: 'media' };
      on = (event: string, listener: (event: string, data: object) => void) => listeners.set(event, listener);
      loadSource = (file: string) => asked.push(`load ${file}`);
      attachMedia = (video: { currentTime: number }) => void Object.assign(video, { currentTime: 0 });
      startLoad = () => asked.push('go on');
      recoverMediaError = () => asked.push('recover');
      destroy = () => asked.push('end');
    }
    const page = openPage({ src: '' }, { Hls });
    page.run(videoCommands.setFile(address));
    return { ...page, asked, fail: (data: object) => listeners.get('error')?.('error', { fatal: true, ...data }) };
  }

  it.each([
    ['goes on loading when the network was away', { type: 'network' }, ['go on'], ''],
    ['recovers from a broken piece', { type: 'media' }, ['recover'], ''],
    ['is left to the browser when the library gives up', { type: 'other' }, ['end'], address],
    ['goes on by itself after a small fault', { type: 'network', fatal: false }, [], ''],
  ])('%s', (_, failure, expected, src) => {
    const { asked, element, fail, messages } = openStream();
    fail(failure);
    expect(asked).toEqual([`load ${address}`, ...expected]);
    expect(element).toMatchObject({ src });
    expect(messages).not.toContainEqual(expect.objectContaining({ type: 'error' }));
  });

  it('knows its place before the first picture, for an address that follows at once', () => {
    expect(openStream().element.currentTime).toBe(12);
  });

  it('asks the app for another address when its own has expired', () => {
    const { fail, messages } = openStream();
    fail({ type: 'network', details: 'fragLoadError', response: { code: 403 } });
    expect(messages).toContainEqual({ type: 'error', payload: { error: { code: 2, message: 'fragLoadError' } } });
  });
});
