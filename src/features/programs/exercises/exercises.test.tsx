import { screen, userEvent } from '@testing-library/react-native';
import { openPage } from '~/test/openPage';
import { ProgramContextProvider } from '../ProgramContext';
import { RestTimeModalContextProvider } from '../rest/RestTimeModalContext';
import { useSession } from '../session/useSession';
import { getFillColorByBodyMuscleMap } from './bodyAreas/muscles';
import { ExerciseSets } from './ExerciseSets';
import { getPartName } from './exerciseSet';

/** Push-ups and rows, done in a row with a rest after each of four rounds, then planks. */
const ids = { programId: 'dumbbell-builder', id: 'dumbbell-builder-week-1-session-2' };

function Page() {
  const { session, program } = useSession(ids);
  if (!session?.exerciseList || !program) return null;
  return (
    <ProgramContextProvider program={program}>
      <RestTimeModalContextProvider isSessionActiveTimeRunning={false}>
        <ExerciseSets exerciseList={session.exerciseList} />
      </RestTimeModalContextProvider>
    </ProgramContextProvider>
  );
}

const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

it('leads through the parts of a set and its rests', async () => {
  await openPage({ name: 'Session', page: Page, params: { ...ids, pageContext: 'TRAINING' } });
  await screen.findByText('Do the different parts (A and B) in a row then rest');
  await press('I understand');
  expect(screen.queryByText(/Do the different parts/)).toBeNull();
  expect(screen.getAllByText(/^Part /).map(part => part.props.children)).toEqual(['Part A', 'Part B']);

  const [first, ...others] = screen.getAllByRole('button', { name: 'Body areas' });
  expect(first).toBeExpanded();
  for (const other of others) expect(other).toBeCollapsed();

  expect(screen.getAllByRole('button', { name: 'Notes' })).toHaveLength(3);

  const getRests = () => screen.getAllByTestId('session.exercise_series_item_chrono_button');
  await userEvent.press(getRests()[1]);
  for (const rest of getRests()) expect(rest).toBeDisabled();
  await press('Finish');
  expect(getRests()[1]).toBeDisabled();
  expect(getRests()[2]).toBeEnabled();
});

it('names the parts of a set', () => {
  const exercises = Array(28).fill({});
  expect([0, 25, 26, 27].map(index => getPartName(index, exercises))).toEqual(['a', 'z', '27', '28']);
  expect(getPartName(0, [{}])).toBeUndefined();
});

it('colours a muscle once, as a secondary one if it is named so too', () => {
  const colors = { BodyAreaMain: 'main', BodyAreaSecondary: 'secondary', BodyAreaDefault: 'rest' };
  const map = getFillColorByBodyMuscleMap(
    colors,
    [{ name: 'BODY_MUSCLE_ABS' }, { name: 'BODY_MUSCLE_CALF' }, { name: 'BODY_MUSCLE_EARS' }],
    [{ name: 'SECONDARY_BODY_MUSCLE_ABS' }, { name: 'SECONDARY_BODY_MUSCLE_GLUTES' }],
  );
  expect([...map].filter(([, color]) => color !== 'rest')).toEqual([
    ['BODY_MUSCLE_GLUTES', 'secondary'],
    ['BODY_MUSCLE_CALF', 'main'],
    ['BODY_MUSCLE_ABS', 'secondary'],
  ]);
});
