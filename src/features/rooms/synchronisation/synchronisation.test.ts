/*
 * Runs the real message channel and the real synchronisation hook together, with a fake player, a
 * fake line to one peer and fake time. Messages go in as raw data through receive, gestures
 * through the hook's own functions. The tests then compare what the player was made to do (did)
 * with what was written to the peer (sent). Since stamps and waits decide which change wins, the
 * order of presses, messages and timer steps within a test matters.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PlayerHandle } from '~/features/video/Player/PlayerProps';
import { SyncDate } from '../clock/SyncDate';
import { usePeerDataChannels } from './usePeerDataChannels';
import { useVideoSynchronization } from './useVideoSynchronization';

/**
 * The fake clock starts here, so stamps can be written as distances from it.
 */
const NOW = 1_000_000;

/** A member whose video is ready, and the line to another one. */
function openRoom({ skip = false, duration = 60, isReady = true, isLeft = false } = {}) {
  jest.useFakeTimers({ now: NOW });
  const did: unknown[][] = [];
  const player: PlayerHandle = {
    play: () => did.push(['play']),
    pause: () => did.push(['pause']),
    seek: seconds => did.push(['seek', seconds]),
    // A seek doesn't change this place. Distances to the others are therefore measured from 12.5,
    // unless a test replaces the function.
    getPosition: () => 12.5,
    getDuration: () => duration,
    getState: () => 'playing',
  };
  const sent: unknown[] = [];
  const listeners = new Set<(data: unknown) => void>();
  const peer = {
    write: (text: string) => void sent.push(JSON.parse(text)),
    on: (_event: 'data', listener: (data: unknown) => void) => void listeners.add(listener),
    off: (_event: 'data', listener: (data: unknown) => void) => void listeners.delete(listener),
  };
  const connect = new Map<string, (peerId: string) => void>();

  // They are made outside the render callback, so each render gets the same maps and the data
  // listener isn't taken off and added again.
  const peers = {
    peersInfo: new Map([['bob', { id: 'bob' }]]),
    staticPeersInfo: new Map([['bob', { id: 'bob', peer }]]),
  };
  const syncDateRef = { current: new SyncDate() };
  const { result, unmount } = renderHook(() => {
    const peerDataChannels = usePeerDataChannels(peers);
    return useVideoSynchronization({
      peerDataChannels,
      playerRef: { current: player },
      addConnectListener(name, callback) {
        connect.set(name, callback);
        return () => connect.delete(name);
      },
      syncDateRef,
      isInRoom: true,
      skip,
    });
  });
  // The hook ignores the player until this call. It also asks the others where they are, so the
  // time in which they may answer starts at NOW.
  if (isReady) act(() => result.current.getInitialVideoSynchronization());
  if (isLeft) act(() => result.current.pauseVideoSynchronization());
  // The question asked on becoming ready is dropped, so that tests see only what they cause
  // themselves.
  sent.length = 0;
  return {
    player,
    did,
    sent,
    result,
    unmount,
    connect,
    receive: (data: unknown) => act(() => listeners.forEach(listener => void listener(data))),
  };
}

const message = (payload: unknown, type = 'VideoSynchronization') => JSON.stringify({ type, payload });
const change = (type: string, position: unknown = 30, timedAt: unknown = NOW) => message({ position, timedAt, type });

afterEach(() => jest.useRealTimers());

// Nothing has been followed before, so a valid change is applied whatever the distance. Played for
// 1200 ms since its stamp, 30 becomes 31.2, while a paused place doesn't move on. 59.5 would
// become 60.7 and is cut to the duration of 60. A type such as 'constructor' finds no handler,
// because handlers are looked up in a Map and not in a plain object.
it.each([
  ['plays on from where the other one is by now', change('play', 30, NOW - 1200), [['seek', 31.2], ['play']]],
  ['stands where the other one stands', change('pause', 30, NOW - 5000), [['seek', 30], ['pause']]],
  ['stays within the video', change('play', 59.5, NOW - 1200), [['seek', 60], ['play']]],
  ['never goes below its beginning', change('pause', -3), [['seek', 0], ['pause']]],
  ['reads bytes', new TextEncoder().encode(change('pause')).buffer, [['seek', 30], ['pause']]],
  ['ignores a place that is none', change('play', '30'), []],
  ['ignores a time that is none', change('play', 30, null), []],
  ['ignores an unknown change', change('stop'), []],
  ['ignores a message without content', message(null), []],
  ['ignores a type that only looks like one', message({}, 'constructor'), []],
  ['ignores what is no message', 'null', []],
  ['ignores what is no JSON', '{', []],
])('%s', (_, data, expected) => {
  const { did, receive } = openRoom();
  receive(data);
  expect(did).toEqual(expected);
});

it('follows the latest change, also after one that claims to come from the future', () => {
  // A duration of 0 counts as not known, so there is no upper limit and 500 stays 500.
  const { did, receive } = openRoom({ duration: 0 });
  receive(change('pause', 20));
  receive(change('play', 10, NOW - 1));
  // Its stamp is stored as NOW + 1000 at most. The last change bears that same stamp, so it ranks
  // equal, and it is followed because the video is paused far from 40. With the full stamp stored
  // it would rank lower and be ignored.
  receive(change('pause', 500, NOW + 1e9));
  jest.setSystemTime(NOW + 1000);
  receive(change('play', 40, NOW + 1000));
  expect(did).toEqual([['seek', 20], ['pause'], ['seek', 500], ['pause'], ['seek', 40], ['play']]);
});

it('tells the others once where a gesture has led', () => {
  const { sent, result, unmount } = openRoom();
  act(() => result.current.synchronizeVideoTime({ type: 'pause' }));
  // The second press comes before the 750 ms are over and starts them again: 700 + 750 gives the
  // stamp NOW + 1450, and only the last type is told.
  act(() => jest.advanceTimersByTime(700));
  act(() => result.current.synchronizeVideoTime({ type: 'play' }));
  act(() => jest.advanceTimersByTime(749));
  expect(sent).toEqual([]);
  act(() => jest.advanceTimersByTime(1));
  const told = { type: 'VideoSynchronization', payload: { position: 12.5, timedAt: NOW + 1450, type: 'play' } };
  expect(sent).toEqual([told]);

  act(() => result.current.synchronizeVideoTime({ type: 'pause' }));
  // Unmounting cancels the pending message, so the pause is never told.
  unmount();
  jest.runAllTimers();
  expect(sent).toEqual([told]);
});

it('gives way to another one who has just acted, unless it has acted itself since', () => {
  const { did, sent, result, receive } = openRoom();
  act(() => result.current.synchronizeVideoTime({ type: 'play' }));
  // It is stamped 1 ms after the press, so it wins and cancels what was waiting to be told.
  receive(change('pause', 20, NOW + 1));
  act(() => jest.runAllTimers());
  expect([did, sent]).toEqual([[['seek', 20], ['pause']], []]);

  act(() => result.current.synchronizeVideoTime({ type: 'play' }));
  act(() => jest.runAllTimers());
  // The second press was told at NOW + 750, which outranks this stamp of NOW + 2.
  receive(change('pause', 40, NOW + 2));
  expect(did).toHaveLength(2);
});

// The press is newer than the others' change, so it decides between play and pause, while the
// place is theirs: 30, or 30.1 after 100 ms of playing. It is still told only if it differs from
// what they do already.
it.each([
  ['goes to the others when they play', ['play'], 'play', [['seek', 30.1], ['play']], []],
  ['starts the others where they stand', ['play'], 'pause', [['seek', 30], ['play']], ['play']],
  ['stops the others where they are by now', ['play', 'pause'], 'play', [['seek', 30.1], ['pause']], ['pause']],
] as const)('%s, when it was pressed before they could say so', (_, presses, others, expected, told) => {
  const { did, sent, receive, result } = openRoom();
  for (const type of presses) act(() => result.current.synchronizeVideoTime({ type }));
  receive(change(others, 30, NOW - 100));
  act(() => jest.runAllTimers());
  expect(did).toEqual(expected);
  expect(sent).toMatchObject(told.map(type => ({ payload: { type } })));
});

it('tells what was pressed, though another one who is new has asked, and repeats it', () => {
  const { did, sent, receive, result } = openRoom();
  // Answering makes this member's own place the one to follow, but with a joinedAt, which ranks
  // below any real change. The others' older pause can therefore still give the place.
  receive(message({}, 'InitialVideoSynchronization'));
  act(() => result.current.synchronizeVideoTime({ type: 'play' }));
  receive(change('pause', 30, NOW - 100));
  expect(did).toEqual([['seek', 30], ['play']]);

  act(() => result.current.synchronizeVideoTime({ type: 'play' }));
  act(() => jest.advanceTimersByTime(500));
  act(() => result.current.getInitialVideoSynchronization());
  // It has the same stamp as the second press and so ranks equal. While a press is untold, such a
  // message is ignored and doesn't cancel the telling.
  receive(change('play', 12.5));
  sent.length = 0;
  act(() => jest.runAllTimers());
  expect(sent).toMatchObject([{ payload: { type: 'play' } }]);
});

it('goes where the others are when it has had to wait, and stays when it is there', () => {
  const { did, sent, receive, result } = openRoom();
  receive(change('play', 12.4));
  act(() => result.current.getInitialVideoSynchronization());
  expect(sent).toEqual([{ type: 'InitialVideoSynchronization', payload: {} }]);
  // The same change again moves the video only if it is off by 0.3 seconds or more. Here it is
  // 0.1.
  receive(change('play', 12.4));
  expect(did).toEqual([['seek', 12.4], ['play']]);

  // By now the others are at 17.4, which is 4.9 away from 12.5.
  jest.setSystemTime(NOW + 5000);
  receive(change('play', 12.4));
  expect(did.slice(2)).toEqual([['seek', 17.4], ['play']]);
});

// The first correction, to 30.8, takes 800 ms. The next one adds that time to the place: 31.6 +
// 0.8 = 32.4, and the video lands where the others are. With keyframes 10 seconds apart each seek
// falls back to 30, so it stops after three corrections. More than 5 seconds later the count
// starts anew, at 43.2 + 0.8 = 44.
it.each([
  ['aims ahead by the time that its moves take', 0, [30, 30.8, 32.4], []],
  ['rests for a while when it never hits the place', 10, [30, 30.8, 32.4, 33.2], [44, 44.8, 45.6]],
])('%s', (_, keyframeDistance, first, later) => {
  const { player, receive, result } = openRoom();
  const aims: number[] = [];
  let start = { position: 0, time: NOW };
  // The place lies behind the target while a seek is still loading, because its start is 800 ms
  // ahead.
  player.getPosition = () => start.position + (Date.now() - start.time) / 1000;
  player.seek = seconds => {
    aims.push(Number(seconds.toFixed(1)));
    const position = keyframeDistance ? Math.floor(seconds / keyframeDistance) * keyframeDistance : seconds;
    start = { position, time: Date.now() + 800 };
  };
  /** Whenever it moves on, all of the others answer. */
  function settle() {
    for (let i = 0; i < 6; i++) {
      jest.setSystemTime(Math.max(start.time, Date.now()));
      act(() => result.current.getInitialVideoSynchronization());
      // Only the first answer can cause a move. The other two find it still going on and are
      // ignored.
      for (let others = 0; others < 3; others++) receive(change('play'));
    }
    return aims.splice(0);
  }
  receive(change('play'));
  expect(settle()).toEqual(first);
  jest.setSystemTime(Date.now() + 10_000);
  expect(settle()).toEqual(later);
});

it('tells whoever asks, and whoever is new, where the videos are', () => {
  const { sent, receive, connect } = openRoom();
  receive(message({}, 'InitialVideoSynchronization'));
  const own = { position: 12.5, timedAt: NOW, type: 'play', joinedAt: NOW };
  receive(change('pause', 20));
  // A newcomer gets the change that is being followed, 20 and paused, not the player's own 12.5.
  connect.get('video_sync')?.('bob');
  const payloads = [own, { position: 20, timedAt: NOW, type: 'pause' }];
  expect(sent).toEqual(payloads.map(payload => ({ type: 'VideoSynchronization', payload })));
});

// An answer may take up to 750 ms. Asked after 1000 ms of silence, the member gives up the old
// change and leads from its own place. Asked after 500 ms, it passes the change on and stops
// waiting, so the second question gets 30 too. In the last case the press is told at 750 ms, which
// also ends the waiting.
it.each([
  ['where it is after a wait, if nobody has said where they are', false, [1000], { position: 12.5, joinedAt: NOW }],
  ['of the last change while they may still say so, and from then on', false, [500, 500], { position: 30 }],
  ['of what was pressed just before the wait', true, [1000], { position: 12.5, timedAt: NOW + 750 }],
])('tells whoever asks %s', (_, isPressed, waits, payload) => {
  const { sent, receive, result } = openRoom();
  receive(change('play'));
  if (isPressed) act(() => result.current.synchronizeVideoTime({ type: 'play' }));
  act(() => result.current.getInitialVideoSynchronization());
  for (const waitMs of waits) {
    act(() => jest.advanceTimersByTime(waitMs));
    receive(message({}, 'InitialVideoSynchronization'));
  }
  expect(sent.at(-1)).toMatchObject({ payload });
});

it('follows whoever has been there longest until somebody acts', () => {
  const { did, receive } = openRoom();
  receive(message({ position: 30, timedAt: NOW, type: 'pause', joinedAt: NOW - 1000 }));
  // It joined 500 ms later than the sender of the first message, so it ranks lower and isn't
  // followed.
  receive(message({ position: 0, timedAt: NOW, type: 'pause', joinedAt: NOW - 500 }));
  expect(did).toEqual([['seek', 30], ['pause']]);
});

// In the first two cases messages arrive but the hook gives out no player. A live video doesn't
// even register handlers.
it.each([
  ['before its video is ready', { isReady: false }],
  ['while another page is in front', { isLeft: true }],
  ['for a live video, which follows the clock', { skip: true }],
])('neither tells nor follows anything %s', (_, options) => {
  const { did, sent, receive, result } = openRoom(options);
  receive(change('play'));
  receive(message({}, 'InitialVideoSynchronization'));
  act(() => result.current.synchronizeVideoTime({ type: 'play' }));
  act(() => jest.runAllTimers());
  expect([did, sent]).toEqual([[], []]);
});
