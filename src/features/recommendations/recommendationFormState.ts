import { equal } from '@wry/equality';
import { atom, useAtom, useAtomValue, useSetAtom } from 'jotai';
import { selectAtom } from 'jotai/utils';
import { useCallback, useEffect, useMemo, useState } from 'react';
import {
  type ChoicesIdsByQuestion,
  isChoiceDisabled,
  isFormValid,
  isQuestionEnabled,
  pressChoice,
} from './answerRules';
import type { RecommendationQuestion } from './documents';

/** The answers outlive the form's page, and go when it is opened anew. */
const choicesIdsByQuestionState = atom<ChoicesIdsByQuestion>({});
const selectedRecommendationTabIndexState = atom(0);

const noPicks: string[] = [];

export const useChoicesIdsByQuestion = () => ({ choicesIdsByQuestion: useAtomValue(choicesIdsByQuestionState) });

/** The place, among the questions asked, of the one on screen. */
export function useSelectedRecommendationTabIndex() {
  const [selectedRecommendationTabIndex, setSelectedRecommendationTabIndex] = useAtom(
    selectedRecommendationTabIndexState,
  );
  return { selectedRecommendationTabIndex, setSelectedRecommendationTabIndex };
}

/** Forgets the answers of an earlier visit. Until `hasReset` they are still there. */
export function useResetRecommendationStateOnMount() {
  const setTabIndex = useSetAtom(selectedRecommendationTabIndexState);
  const setChoicesIdsByQuestion = useSetAtom(choicesIdsByQuestionState);
  const [hasReset, setHasReset] = useState(false);

  useEffect(() => {
    setTabIndex(0);
    setChoicesIdsByQuestion({});
    setHasReset(true);
  }, [setTabIndex, setChoicesIdsByQuestion]);

  return { hasReset };
}

/** The questions to ask after the answers so far. The list stays the same one until its content changes. */
export function useEnabledQuestions(questions: RecommendationQuestion[] | undefined) {
  const enabledQuestions = useMemo(
    () =>
      selectAtom(
        choicesIdsByQuestionState,
        choicesIdsByQuestion => questions?.filter(question => isQuestionEnabled(question, choicesIdsByQuestion)),
        equal,
      ),
    [questions],
  );
  return useAtomValue(enabledQuestions);
}

export function useRecommendationQuestion({ id, isRequired }: Pick<RecommendationQuestion, 'id' | 'isRequired'>) {
  const setChoicesIdsByQuestion = useSetAtom(choicesIdsByQuestionState);
  const picks = useMemo(() => atom(get => get(choicesIdsByQuestionState)[id] ?? noPicks), [id]);
  const selectedChoicesIds = useAtomValue(picks);

  /** A question that was seen is sent, also when nothing was picked. */
  const markQuestionVisited = useCallback(
    () => setChoicesIdsByQuestion(current => (id in current ? current : { ...current, [id]: noPicks })),
    [id, setChoicesIdsByQuestion],
  );

  return {
    selectedChoicesIds,
    canMoveToNextStep: !isRequired || selectedChoicesIds.length > 0,
    markQuestionVisited,
  };
}

/** Draws its component anew only when this choice's own state changes. */
export function useRecommendationQuestionChoice(question: RecommendationQuestion, choiceId: string) {
  const setChoicesIdsByQuestion = useSetAtom(choicesIdsByQuestionState);
  const [isSelectedState, isDisabledState] = useMemo(() => {
    const picks = atom(get => get(choicesIdsByQuestionState)[question.id] ?? noPicks);
    return [atom(get => get(picks).includes(choiceId)), atom(get => isChoiceDisabled(question, get(picks), choiceId))];
  }, [question, choiceId]);

  const onSelect = () =>
    setChoicesIdsByQuestion(current => ({
      ...current,
      [question.id]: pressChoice(question, current[question.id] ?? noPicks, choiceId),
    }));

  return { isSelected: useAtomValue(isSelectedState), isDisabled: useAtomValue(isDisabledState), onSelect };
}

export function useIsRecommendationFormValid(questions: RecommendationQuestion[]) {
  const { choicesIdsByQuestion } = useChoicesIdsByQuestion();
  return { isRecommendationFormValid: isFormValid(questions, choicesIdsByQuestion) };
}
