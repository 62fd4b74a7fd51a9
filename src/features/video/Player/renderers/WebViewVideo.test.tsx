import { act, render, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import type { WebPageProps } from '~/platform/webPage/types';
import { createTestApp } from '~/test/createTestApp';
import { hlsScript } from './hlsScript';
import type { VideoRendererHandle } from './VideoRenderer';
import { videoCommands } from './videoPage';
import { WebViewVideo } from './WebViewVideo';

const mockPage = { html: '', receive: (_: string) => {}, run: jest.fn() };

jest.mock('~/platform/webPage', () => ({
  WebPage({ ref, html, onMessage }: WebPageProps) {
    jest.requireActual('react').useImperativeHandle(ref, () => ({ run: mockPage.run }));
    Object.assign(mockPage, { html, receive: onMessage });
    return null;
  },
}));
jest.mock('~/platform/webPage/canPlayStreams', () => ({ canPlayStreams: false }));

async function open(file: string) {
  const { wrapper } = await createTestApp();
  const ref = createRef<VideoRendererHandle>();
  const onMessage = jest.fn();
  const draw = (address: string) => (
    <WebViewVideo
      ref={ref}
      file={address}
      startAt={3}
      shouldAutomaticallyPlay
      controls="qrn"
      muted={false}
      isLive={false}
      onMessage={onMessage}
    />
  );
  const { rerender } = render(draw(file), { wrapper });
  return { ref, onMessage, setFile: (address: string) => rerender(draw(address)) };
}

const tell = (type: string, payload?: object) => act(() => mockPage.receive(JSON.stringify({ type, payload })));

it('brings the script for streams to a page that can’t play them', async () => {
  await open('https://media.example/master.m3u8');
  await waitFor(() => expect(mockPage.html).toContain(hlsScript));
});

it('goes on as it was when its page begins anew', async () => {
  const { ref, onMessage, setFile } = await open('https://media.example/squat.mp4?exp=1');
  tell('pageLoaded');
  tell('onLoadedMetadata', { currentTime: 3, duration: 60, volume: 1 });
  setFile('https://media.example/squat.mp4?exp=2');
  tell('onTimeUpdate', { currentTime: 20 });
  ref.current?.setVolume(0);
  ref.current?.play();
  tell('pause', { currentTime: 20, ended: true });

  mockPage.run.mockClear();
  onMessage.mockClear();
  tell('pageLoaded');
  expect(mockPage.run.mock.calls).toEqual([
    [videoCommands.hold()],
    [videoCommands.setFile('https://media.example/squat.mp4?exp=2')],
  ]);
  tell('play', { currentTime: 0 });
  expect(onMessage.mock.calls).toEqual([
    [{ type: 'pause', payload: { currentTime: 20, isBreak: false } }],
    [{ type: 'play', payload: { currentTime: 20 } }],
  ]);
  tell('onLoadedMetadata', { currentTime: 3, duration: 60, volume: 1 });
  const orders = [
    videoCommands.seek({ type: 'position', value: 20 }),
    videoCommands.setVolume(0),
    videoCommands.pause(),
  ];
  for (const order of orders) expect(mockPage.run).toHaveBeenCalledWith(order);
});

it('starts also when its page begins anew before it has played', async () => {
  await open('https://media.example/squat.mp4');
  tell('pageLoaded');
  tell('onLoadedMetadata', { currentTime: 3, duration: 60, volume: 1 });
  tell('pageLoaded');
  mockPage.run.mockClear();
  tell('onLoadedMetadata', { currentTime: 3, duration: 60, volume: 1 });
  expect(mockPage.run).toHaveBeenCalledWith(videoCommands.play());
});
