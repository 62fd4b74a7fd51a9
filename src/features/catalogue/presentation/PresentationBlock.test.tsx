import { screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { analytics } from '~/analytics/analytics';
import type { BaseVideo } from '~/features/video/documents';
import type { PlayerProps } from '~/features/video/Player/PlayerProps';
import { openPage } from '~/test/openPage';
import { PresentationBlock } from './PresentationBlock';

const mockPlayer = jest.fn((_: PlayerProps) => null);
jest.mock('~/features/video/Player/Player', () => ({ Player: (props: PlayerProps) => mockPlayer(props) }));

const video: BaseVideo = {
  id: 'squat',
  mediaId: null,
  youtubeVideoId: null,
  fileUrl: null,
  renditions: null,
  title: 'Squat',
  viewCount: null,
  intensityLevel: null,
  durationInSeconds: 30,
  liveStartDate: null,
  thumbnailImage: null,
};

type Props = ComponentProps<typeof PresentationBlock>;

const open = (props: Props) =>
  openPage({
    name: 'Category',
    page: () => <PresentationBlock {...props} />,
    params: { categoryId: 'classes', pageContext: 'TRAINING' },
  });

const getButtons = () => screen.queryAllByRole('button').map(button => button.props.accessibilityLabel);

const planningProps: Props['planningProps'] = { type: 'PlannerProgramEvent', contentId: 'yoga' };
const act = jest.fn();

afterEach(() => jest.restoreAllMocks());

it.each<
  [title: string, props: Omit<Props, 'presentation'>, count: number, buttons: string[], hasParticipants: boolean]
>([
  ['all', { planningProps, shareLink: act, onPressDownload: act }, 1234, ['Plan', 'Share', 'Download'], true],
  ['a download beside nothing else', { onPressDownload: act }, 0, [], false],
  ['participants that the page shows itself', { hideParticipantsBlock: true, shareLink: act }, 5, ['Share'], false],
])('offers what it is given: %s', async (_, props, enrolledUserCount, buttons, hasParticipants) => {
  await open({ ...props, presentation: { id: 'yoga', description: { localized: '' }, enrolledUserCount } });
  expect(getButtons()).toEqual(buttons);
  expect(screen.queryByText('Joined by more than 1.2 k users') !== null).toBe(hasParticipants);
});

it('is absent when there is nothing to present', async () => {
  await open({ presentation: { id: 'yoga', enrolledUserCount: 5 }, shareLink: act, children: <Text>Facts</Text> });
  expect(getButtons()).toEqual([]);
  expect(screen.queryByText('Facts')).toBeNull();
});

it('tells analytics once that its video was started', async () => {
  const log = jest.spyOn(analytics, 'logNonActivityVideoStarted');
  await open({ presentation: { id: 'yoga', video } });
  const player = mockPlayer.mock.lastCall?.[0];
  player?.onVideoPlay?.('interaction');
  player?.onVideoPlay?.('interaction');
  expect(log.mock.calls).toEqual([[{ videoType: 'presentation-video', videoId: 'squat', videoName: 'Squat' }]]);
});
