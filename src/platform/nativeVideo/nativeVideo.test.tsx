import { act, render, screen } from '@testing-library/react-native';
import { NativeVideo } from '.';

const mockListeners = new Map<string, (event?: object) => void>();
const mockExitFullscreen = jest.fn(async () => {});

jest.mock('expo-video', () => {
  const { useImperativeHandle } = jest.requireActual<typeof import('react')>('react');
  const { View } = jest.requireActual<typeof import('react-native')>('react-native');
  const player = {
    replaceAsync: async () => {},
    addListener(name: string, listener: () => void) {
      mockListeners.set(name, listener);
      return { remove() {} };
    },
  };
  return {
    useVideoPlayer: () => player,
    VideoView({ ref, ...props }: { ref: React.Ref<object> }) {
      useImperativeHandle(ref, () => ({ exitFullscreen: mockExitFullscreen }));
      return <View testID="video" {...props} />;
    },
  };
});

it.each([
  ['once full screen has closed', true],
  ['when full screen never says that it has closed', false],
])('tells the end of a video %s', (_, closes) => {
  jest.useFakeTimers();
  const onEnd = jest.fn();
  const nothing = () => {};
  render(
    <NativeVideo
      ref={null}
      file="file:///squat.mp4"
      startAt={0}
      autoplay
      muted={false}
      controls
      isContained={false}
      isShared={false}
      onLoad={nothing}
      onPlayingChange={nothing}
      onTimeUpdate={nothing}
      onEnd={onEnd}
      onError={nothing}
    />,
  );
  const { onFullscreenEnter, onFullscreenExit } = screen.getByTestId('video').props;
  act(() => onFullscreenEnter());
  mockExitFullscreen.mockClear();
  act(() => mockListeners.get('playToEnd')?.());
  expect(mockExitFullscreen).toHaveBeenCalledTimes(1);
  expect(onEnd).not.toHaveBeenCalled();

  act(() => (closes ? onFullscreenExit() : jest.advanceTimersByTime(5000)));
  act(() => jest.advanceTimersByTime(5000));
  expect(onEnd).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
