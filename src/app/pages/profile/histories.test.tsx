import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { openPage } from '~/test/openPage';
import { programs } from '../../../../backend/content/training/programs';
import { ProgramsHistoryPage } from './ProgramsHistory/ProgramsHistoryPage';
import { VideosHistoryPage } from './VideosHistory/VideosHistoryPage';

const lastYear = new Date().getFullYear() - 1;
const createdAt = `${lastYear}-01-15T12:00:00.000Z`;

const press = async (role: 'button' | 'tab', name: string | RegExp) =>
  userEvent.press(await screen.findByRole(role, { name }));

it('lists finished programs by year and in all, page by page, and opens them', async () => {
  const [first, ...others] = programs.slice(0, 8).map(({ key }) => key);
  const { getScreens } = await openPage({
    name: 'ProgramsHistory',
    page: ProgramsHistoryPage,
    params: { period: lastYear },
    user: {
      createdAt,
      finishedPrograms: [
        ...others.map(programId => ({ programId, date: `${lastYear}-03-05T12:00:00.000Z` })),
        { programId: first, date: `${lastYear}-03-05T12:00:00.000Z` },
        { programId: first, date: new Date().toISOString() },
      ],
    },
  });
  const countCards = () => screen.getAllByRole('button', { name: /, \d$/ }).length;
  await screen.findByText('8');
  expect(countCards()).toBe(6);
  expect(screen.queryByText(/^Completed/)).toBeNull();

  fireEvent(screen.getByText('8'), 'endReached');
  await waitFor(() => expect(countCards()).toBe(8));

  await press('tab', 'Total');
  expect(await screen.findByText('Completed today')).toBeVisible();
  expect(screen.getAllByText(`Completed on 05/03/${lastYear}`)).toHaveLength(5);
  await press('button', /, 2$/);
  expect(getScreens().at(-1)).toEqual({
    name: 'ProgramSuccess',
    params: { programId: first, pageContext: 'PROFILE', nextStep: 'seeProgram' },
  });
});

it('lists the videos of each month, with the date beside the first of a day, and opens them', async () => {
  const { getScreens } = await openPage({
    name: 'VideosHistory',
    page: VideosHistoryPage,
    params: { period: lastYear },
    user: {
      createdAt,
      seenVideos: ['12-03', '12-03', '12-05', '12-05', '12-05', '10-31'].map((day, index) => ({
        id: `${index}`,
        videoId: 'morning-yoga',
        date: `${lastYear}-${day}T12:0${index}:00.000Z`,
      })),
    },
  });
  expect(await screen.findAllByRole('button', { name: /Good morning yoga/ })).toHaveLength(5);
  expect(screen.getAllByText(/^\d{1,2}$/).map(({ props }) => props.children)).toEqual([5, 3]);

  await press('tab', 'Nov');
  expect(await screen.findByText("You haven't trained this month")).toBeVisible();
  await press('tab', 'Oct');
  await press('button', /Good morning yoga/);
  expect(getScreens().at(-1)).toEqual({
    name: 'Player',
    params: { contentId: 'VIDEO-morning-yoga', pageContext: 'TRAINING' },
  });
});

it('invites to train whoever has finished nothing yet', async () => {
  const { getScreens } = await openPage({
    name: 'ProgramsHistory',
    page: ProgramsHistoryPage,
    params: { period: 'global' },
  });
  await press('button', "Let's go");
  expect(getScreens().map(({ name }) => name)).toEqual(['BottomTabNavigator']);
});
