import { act, renderHook } from '@testing-library/react-native';
import { toast } from '~/core/errors/toast';
import type { BaseVideo } from '../documents';
import { usePlayableFile } from './usePlayableFile';

const mockFetchFreshVideo = jest.fn();
jest.mock('../useFetchFreshVideoCallback', () => ({ useFetchFreshVideoCallback: () => mockFetchFreshVideo }));

const getAddress = (secondsLeft: number) => `https://media.example/squat.mp4?exp=${Date.now() / 1000 + secondsLeft}`;
const [known, expired, fresh] = [getAddress(600), getAddress(-600), getAddress(3600)];

it.each([
  ['plays a known address', known, fresh, known],
  ['asks for a new address when the known one has expired', expired, fresh, fresh],
  ['fails, and says why, when the new one has expired as well', expired, expired, undefined],
])('%s', async (_, fileUrl, answer, played) => {
  const showError = jest.spyOn(toast, 'showError').mockReset();
  jest.spyOn(console, 'warn').mockImplementation();
  mockFetchFreshVideo.mockResolvedValue({ fileUrl: answer });
  const onError = jest.fn();
  const video = { id: 'squat', fileUrl } as BaseVideo;

  const { result } = renderHook(() => usePlayableFile(video, { isWanted: true, onError }));
  await act(async () => {});

  expect(result.current).toBe(played);
  expect(onError).toHaveBeenCalledTimes(played ? 0 : 1);
  expect(showError).toHaveBeenCalledTimes(played ? 0 : 1);
});
