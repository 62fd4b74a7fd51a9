import { runInNewContext } from 'node:vm';
import type { VideoControlsMode } from './VideoRenderer';
import { bridgeScript, createVideoPage, videoCommands } from './videoPage';

/** The page's scripts around a stand-in for its video element. */
function openPage(video: object) {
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
    addEventListener: (name: string, listener: () => void) => listeners.set(name, listener),
    removeEventListener: (name: string) => listeners.delete(name),
    ...video,
  };
  const context = {
    qrnVideo: element,
    lastPicture: { getContext: () => ({ drawImage() {} }) },
    ReactNativeWebView: { postMessage: (text: string) => messages.push(JSON.parse(text)) },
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
])('%s at the same place from another address', (_, video, isPlaying) => {
  const { element, run } = openPage(video);
  run(videoCommands.setFile('https://media.example/squat-240.mp4'));
  expect(element).toMatchObject({
    src: 'https://media.example/squat-240.mp4',
    currentTime: 12,
    autoplay: isPlaying,
  });
});

it('keeps an address from ending its script', () => {
  expect(
    createVideoPage({ file: '"</script><b>', startAt: 0, autoplay: true, muted: true, isContained: false }),
  ).toContain('"\\"\\u003c/script>\\u003cb>"');
});
