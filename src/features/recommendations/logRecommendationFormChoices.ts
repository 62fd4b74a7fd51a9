/*
 * Turns the picked ids into one analytics entry for each question, keyed by its shortened title.
 */
import { analytics } from '~/analytics/analytics';
import { adaptLabelForAnalytics } from '~/analytics/labels';
import type { ChoicesIdsByQuestion } from './answerRules';
import type { RecommendationQuestion } from './documents';

/** Logs the answers in words. Those to questions that are no longer asked are left out. */
export function logRecommendationFormChoices(
  questions: RecommendationQuestion[],
  choicesIdsByQuestion: ChoicesIdsByQuestion,
) {
  // Goes through the picks first, which keeps the picking order. A pick without a matching choice
  // adds nothing, and a question seen but left empty gives an empty text.
  const responses = Object.fromEntries(
    questions
      .filter(({ id }) => id in choicesIdsByQuestion)
      .map(({ id, title, choices }) => [
        `choice_${adaptLabelForAnalytics(title.localized, 33)}`,
        choicesIdsByQuestion[id]
          .flatMap(pick => choices.filter(choice => choice.id === pick))
          .map(({ analyticsKey }) => adaptLabelForAnalytics(analyticsKey, 30))
          .join(','),
      ]),
  );
  return analytics.logMySuggestionsFormChoices({ responses });
}
