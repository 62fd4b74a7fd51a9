import type { Gender } from '~/core/schemaEnums';
import type { RecommendationChoice, RecommendationQuestion } from './documents';

/** The picked choices of each question that has been on screen, in picking order. */
export type ChoicesIdsByQuestion = Record<string, string[]>;

type ChoiceRules = {
  maxChoices: number | null;
  choices: Pick<RecommendationChoice, 'id' | 'isExclusive'>[];
};

/** The questions with the choices that this app can draw and that are meant for the user. */
export function adaptFromData(questions: RecommendationQuestion[], gender: Gender | null | undefined) {
  return questions
    .map(question => ({ ...question, choices: question.choices.filter(choice => isChoiceFor(choice, gender)) }))
    .filter(({ choices }) => choices.length > 0);
}

function isChoiceFor(choice: RecommendationChoice, gender: Gender | null | undefined) {
  switch (choice.__typename) {
    case 'RecommendationFormQuestionConstantChoice':
      return true;
    case 'RecommendationFormQuestionTagChoice':
      return !choice.tag.specificGender || !gender || choice.tag.specificGender === gender;
    default:
      return false;
  }
}

/** Some questions are asked only after certain answers to others. */
export const isQuestionEnabled = (
  { enabledIfAnsweredAny }: Pick<RecommendationQuestion, 'enabledIfAnsweredAny'>,
  choicesIdsByQuestion: ChoicesIdsByQuestion,
) =>
  !enabledIfAnsweredAny ||
  enabledIfAnsweredAny.some(({ questionId, choiceId }) => choicesIdsByQuestion[questionId]?.includes(choiceId));

/** The picks after a press on a choice. The choice of a single-choice question is replaced, never taken back. */
export function pressChoice({ maxChoices }: Pick<ChoiceRules, 'maxChoices'>, picks: string[], choiceId: string) {
  if (maxChoices === 1) return [choiceId];
  if (picks.includes(choiceId)) return picks.filter(id => id !== choiceId);
  return maxChoices !== null && picks.length >= maxChoices ? picks : [...picks, choiceId];
}

export function isChoiceDisabled({ maxChoices, choices }: ChoiceRules, picks: string[], choiceId: string) {
  const isPicked = picks.includes(choiceId);
  if (maxChoices && maxChoices !== 1 && picks.length >= maxChoices) return !isPicked;

  const exclusiveIds = choices.filter(({ isExclusive }) => isExclusive).map(({ id }) => id);
  const isExclusive = exclusiveIds.includes(choiceId);
  if (picks.some(id => exclusiveIds.includes(id))) return !(isPicked && isExclusive);
  return isExclusive && picks.length > 0;
}

export const isFormValid = (
  questions: Pick<RecommendationQuestion, 'id' | 'isRequired' | 'maxChoices'>[],
  choicesIdsByQuestion: ChoicesIdsByQuestion,
) =>
  questions.every(({ id, isRequired, maxChoices }) => {
    const pickCount = choicesIdsByQuestion[id]?.length ?? 0;
    return !isRequired || (pickCount > 0 && pickCount <= (maxChoices ?? pickCount));
  });
