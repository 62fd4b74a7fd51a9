/*
 * Opens the list of programs in progress for a user with one session left, checks the displayed
 * share, and resumes at that session.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { openPage } from '~/test/openPage';
import { programs } from '../../../../../backend/catalogue/programs';
import { ProgramsInProgressPage } from './ProgramsInProgressPage';

it('shows how far each program is, and goes on in it', async () => {
  const program = programs.get('back-to-it');
  const regular = program.sessions.filter(({ type }) => type === 'REGULAR');
  // Left undone on purpose, so it is where resuming must lead.
  const last = regular.at(-1);
  const { getScreens } = await openPage({
    name: 'ProgramsInProgress',
    page: ProgramsInProgressPage,
    user: {
      programEnrollments: { [program.id]: 'CONFIRMED', 'move-freely': 'CONFIRMED', 'strong-foundations': 'PENDING' },
      doneSessionIds: program.sessions.filter(session => session !== last).map(({ id }) => id),
    },
  });
  // Only regular sessions count. With eight of them and one left, 87.5 is rounded to 88.
  const share = Math.round((1 - 1 / regular.length) * 100);
  expect(await screen.findByText(`${share}%`)).toBeVisible();
  // Two enrollments are confirmed; the pending one gets no button.
  expect(screen.getAllByText('Resume')).toHaveLength(2);

  await userEvent.press(screen.getByRole('button', { name: `Resume ${program.title.en}` }));
  expect(getScreens().at(-1)).toEqual({
    name: 'Session',
    params: { id: last?.id, programId: program.id, pageContext: 'TRAINING' },
  });
});
