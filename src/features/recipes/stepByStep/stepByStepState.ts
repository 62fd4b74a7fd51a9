import { subDays, subMinutes } from 'date-fns';
import { atom, useAtomValue, useSetAtom } from 'jotai';
import { useCallback, useEffect } from 'react';
import { env } from '~/platform/env';

type RecipeState = {
  stepProgression?: {
    /** Every step before it is done. */
    stepIndex: number;
    lastChangeDate: Date;
  };
  /** The timers that run, by the id of their step. */
  timers?: { [stepId: string]: { stepId: string; totalDurationInSeconds: number } };
};

/** How far the user is in each recipe, by its id. Whoever starts the app again starts cooking again. */
const recipesState = atom<{ [recipeId: string]: RecipeState | undefined }>({});

const changeRecipeState = atom(null, (_, set, recipeId: string, change: (state: RecipeState) => RecipeState) => {
  if (!recipeId) return;
  set(recipesState, recipes => ({ ...recipes, [recipeId]: change(recipes[recipeId] ?? {}) }));
});

export function useForgetAllRecipes() {
  const set = useSetAtom(recipesState);
  return useCallback(() => set({}), [set]);
}

const useRecipeState = (recipeId: string) => useAtomValue(recipesState)[recipeId];

export function useStepProgression(recipeId: string) {
  const change = useSetAtom(changeRecipeState);
  const setStepProgression = useCallback(
    (stepIndex: number) =>
      change(recipeId, state => ({ ...state, stepProgression: { stepIndex, lastChangeDate: new Date() } })),
    [change, recipeId],
  );
  const resetStepProgression = useCallback(
    () => change(recipeId, state => ({ ...state, stepProgression: undefined })),
    [change, recipeId],
  );
  return { stepProgression: useRecipeState(recipeId)?.stepProgression, setStepProgression, resetStepProgression };
}

/** For the page of a recipe, once it is known: who opens it days later starts from the first step. */
export function useOldStepByStepProgressionFlush(recipeId: string | undefined) {
  const change = useSetAtom(changeRecipeState);
  useEffect(() => {
    if (!recipeId) return;
    const now = new Date();
    const limit = env.FEATURE_FLAG_SMALL_DELAY_TO_RESET_STEP_BY_STEP ? subMinutes(now, 1) : subDays(now, 1);
    change(recipeId, ({ stepProgression, ...state }) =>
      stepProgression && stepProgression.lastChangeDate > limit ? { ...state, stepProgression } : state,
    );
  }, [change, recipeId]);
}

export const useStepByStepTimers = (recipeId: string) => useRecipeState(recipeId)?.timers;

/** Both work after their page has closed, as a timer ends then too. */
export function useChangeStepByStepTimer(recipeId: string, stepId: string) {
  const change = useSetAtom(changeRecipeState);
  const setStepTimer = useCallback(
    (totalDurationInSeconds: number) =>
      change(recipeId, state => ({
        ...state,
        timers: { ...state.timers, [stepId]: { stepId, totalDurationInSeconds } },
      })),
    [change, recipeId, stepId],
  );
  const removeStepTimer = useCallback(
    () => change(recipeId, ({ timers: { [stepId]: _, ...timers } = {}, ...state }) => ({ ...state, timers })),
    [change, recipeId, stepId],
  );
  return { setStepTimer, removeStepTimer };
}
