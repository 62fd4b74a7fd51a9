import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { getStringError } from '~/core/errors/errorCatalogue';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { NativeVideoProps } from '~/platform/nativeVideo/types';
import type { SharedSession } from '~/platform/sharePlay/types';
import { openPage } from '~/test/openPage';
import { PlayerPage } from './PlayerPage';

/** What the phone was asked for, and how it tells the app what happens in its call. */
const mockPhone = {
  isInCall: true,
  asked: [] as unknown[][],
  listeners: new Map<string, (event?: object) => void>(),
  player: undefined as NativeVideoProps | undefined,
};

jest.mock('~/platform/sharePlay', () => {
  const note =
    (name: string) =>
    async (...details: unknown[]) => {
      mockPhone.asked.push([name, ...details]);
      return true;
    };
  return {
    sharePlay: {
      isSharePlayAvailable: async () => mockPhone.isInCall,
      getInitialSession: async () => null,
      joinSession: note('join'),
      startActivity: note('start'),
      leaveSession: note('leave'),
      endSession: note('end'),
      addListener(name: string, listener: () => void) {
        mockPhone.listeners.set(name, listener);
        return { remove: () => mockPhone.listeners.delete(name) };
      },
    },
  };
});

jest.mock('~/platform/nativeVideo', () => ({
  NativeVideo(props: NativeVideoProps) {
    mockPhone.player = props;
    return null;
  },
}));

const contentId = 'VIDEO-band-glutes';
const inAnHour = Math.floor(Date.now() / 1000) + 3600;
const videoQueryParams = `exp=${inAnHour}&signature=theirs`;
const session = { contentId, videoId: 'band-glutes', videoQueryParams };
const tell = (event: string, extraInfo: unknown) =>
  act(() => mockPhone.listeners.get(event)?.({ extraInfo: JSON.stringify(extraInfo) } satisfies SharedSession));

async function openVideo() {
  const page = await openPage({
    name: 'Player',
    page: PlayerPage,
    params: { contentId, pageContext: NavigationTabRef.MySpace },
    below: ['Planner'],
  });
  await screen.findByText('Glutes with a band');
  return page;
}

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'info').mockImplementation();
  Object.assign(mockPhone, { isInCall: true, asked: [], player: undefined });
});
afterEach(() => jest.restoreAllMocks());

it('joins the session of a video, and plays the file that all play when they play it', async () => {
  const { getScreens } = await openVideo();
  tell('newSession', { ...session, videoQueryParams: '' });
  tell('newSession', null);
  expect(mockPhone.asked).toEqual([]);
  tell('newSession', session);
  expect(mockPhone.asked).toEqual([['join']]);

  tell('sessionJoined', session);
  await waitFor(() => expect(mockPhone.player?.file).toMatch(`?${videoQueryParams}`));
  expect(mockPhone.player).toMatchObject({ isShared: true, autoplay: false, controls: true });
  expect(getScreens().at(-1)?.params).toMatchObject({ contentId, pageContext: 'TRAINING' });

  await press('SharePlay');
  await press('End for everyone');
  await waitFor(() => expect(getScreens()).toEqual([{ name: 'Planner' }]));
  expect(mockPhone.asked).toEqual([['join'], ['end'], ['leave']]);
});

it('offers the video to the others of a call, with an address that they can open', async () => {
  await openVideo();
  await press('SharePlay');
  await waitFor(() => expect(mockPhone.asked).toHaveLength(1));
  const [name, title, activity] = mockPhone.asked[0];
  expect([name, title]).toEqual(['start', 'Glutes with a band']);
  const { extraInfo, fallbackURL } = activity as { extraInfo: string; fallbackURL: string };
  const info = JSON.parse(extraInfo);
  expect(info).toEqual({
    contentId,
    videoId: 'band-glutes',
    pageContext: 'MYSPACE',
    videoQueryParams: expect.stringMatching(/^exp=\d+&signature=./),
  });
  const [page, query] = fallbackURL.split('?');
  expect(page).toMatch(/\/player$/);
  const signature = Object.fromEntries(new URLSearchParams(info.videoQueryParams));
  expect(JSON.parse(new URLSearchParams(query).get('videoQueryParams') ?? '')).toEqual(signature);
});

it('says once that a session could not start', async () => {
  const { backend } = await openVideo();
  backend.faults.add({ operation: 'videoById', isNetworkCut: true });
  await press('SharePlay');
  expect(await screen.findAllByText(getStringError('NETWORK'))).toHaveLength(1);
  expect(mockPhone.asked).toEqual([]);
});

it('offers nothing to others outside a call', async () => {
  mockPhone.isInCall = false;
  await openVideo();
  expect(screen.queryByText('SharePlay', { includeHiddenElements: true })).toBeNull();
});
