import { fireEvent, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { renderInKit } from '~/test/renderInKit';
import { formatVideoTime } from './formatVideoTime';
import { VideoControls } from './VideoControls';

type Props = ComponentProps<typeof VideoControls>;

/** Of a video of 100 seconds. */
function Controls({ note, ...changes }: Partial<Props> & { note: (order: unknown) => void }) {
  const [state, setState] = useState<Props['state']>(changes.state ?? 'playing');
  return (
    <VideoControls
      videoRef={{ current: { play() {}, pause() {}, seek() {}, setVolume: volume => note({ volume }) } }}
      ready
      videoState={state === 'idle' ? 'pending' : state}
      volume={1}
      duration={100}
      currentTime={33}
      isMoving
      isSeeking={false}
      isFullscreen={false}
      setIsFullscreen={() => {}}
      onPressPlay={() => setState('playing')}
      onPressPause={() => setState('paused')}
      onPressSeek={note}
      withBorders
      {...changes}
      state={state}
    />
  );
}

/** Gives the orders that the video gets. */
function open(changes: Partial<Props>) {
  const orders: unknown[] = [];
  renderInKit(<Controls {...changes} note={order => void orders.push(order)} />);
  return orders;
}

const isShown = () => !screen.queryByLabelText('Show the controls');

it('comes and goes with taps, and goes when the video plays', () => {
  open({});
  expect(isShown()).toBe(false);
  fireEvent.press(screen.getByLabelText('Show the controls'));
  expect(isShown()).toBe(true);
  fireEvent.press(screen.getByLabelText('Pause'));
  expect(isShown()).toBe(true);
  fireEvent.press(screen.getByLabelText('Play'));
  expect(isShown()).toBe(false);
});

it('stays until the video has begun, without jumps', () => {
  const orders = open({ state: 'idle', currentTime: 0 });
  expect(isShown()).toBe(true);
  fireEvent.press(screen.getByLabelText('Forward 15 seconds'));
  expect(orders).toEqual([]);
});

it('moves the video and turns its sound on', () => {
  const orders = open({ volume: 0 });
  fireEvent.press(screen.getByLabelText('Show the controls'));
  const bar = screen.getByLabelText('Position in the video');
  const press = () => fireEvent.press(bar, { nativeEvent: { locationX: 50, pageX: 60 } });
  press();
  fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 200 } } });
  press();
  // As Android's screen reader does.
  fireEvent.press(bar, { nativeEvent: {} });
  fireEvent.press(screen.getByLabelText('Back 15 seconds'));
  fireEvent.press(screen.getByLabelText('Turn the sound on'));
  expect(orders).toEqual([{ type: 'position', value: 25 }, { type: 'offset', value: -15 }, { volume: 1 }]);
});

it.each([
  [0, '00:00'],
  [75.9, '01:15'],
  [6000, '100:00'],
])('writes %d seconds as %s', (seconds, text) => expect(formatVideoTime(seconds)).toBe(text));
