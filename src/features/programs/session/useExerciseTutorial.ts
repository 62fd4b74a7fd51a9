import { useDispatch, useSelector } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { useProgramContext } from '../ProgramContext';
import { isTutorialAcknowledgedSelector, setExerciseTutorialAcknowledgment } from './exerciseSlice';

type ExerciseSet = { id: string; exercises: readonly unknown[] };

/** Explains sets on the first one of several exercises, until the user has understood it once in the program. */
export function useExerciseTutorial(exerciseSets: readonly ExerciseSet[]) {
  const programId = useProgramContext().program.id;
  const dispatch = useDispatch();
  const isAcknowledged = useSelector((state: Parameters<typeof isTutorialAcknowledgedSelector>[0]) =>
    isTutorialAcknowledgedSelector(state, programId),
  );

  return {
    tutorialSetId: isAcknowledged ? undefined : exerciseSets.find(({ exercises }) => exercises.length > 1)?.id,
    acknowledgeTutorial() {
      void analytics.logAcknowledgeExerciseSetTutorial({ programId });
      dispatch(setExerciseTutorialAcknowledgment(programId, new Date()));
    },
  };
}
