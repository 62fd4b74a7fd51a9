/*
 * Serves the recommendation form, stores a user's answers and turns them into recommended
 * programs. The form is built once, when the module loads, and answers are checked against that
 * same form, so a choice is accepted exactly when it is offered. Recommendations aren't stored:
 * chooseProgramsFor works them out from the answers at each read.
 */
import { iconImage } from '../catalogue/images';
import { tags } from '../catalogue/tags';
import { type Question, questions } from '../content/onboarding/questions';
import type { QuestionAnswer, User } from '../database';
import { badInput } from '../graphql/ApiError';
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';
import { chooseProgramsFor } from './chooseProgramsFor';

const formQuestions = questions.map(({ key, title, isRequired, maxChoices, enabledBy, choices }) => ({
  id: key,
  title: translation(`question-${key}`, title),
  isRequired,
  maxChoices,
  enabledIfAnsweredAny: enabledBy?.map(({ question, choice }) => ({
    questionId: question,
    choiceId: `${question}-${choice}`,
  })),
  choices: choices.map(choice => buildChoice(key, choice)),
}));

/**
 * Both kinds of choice have the question, a hyphen and their own key as id. chooseProgramsFor cuts
 * the question off again by its length, level-beginner becoming beginner, so the two have to
 * change together.
 */
function buildChoice(question: string, choice: Question['choices'][number]) {
  if ('tag' in choice) {
    return {
      __typename: 'RecommendationFormQuestionTagChoice',
      id: `${question}-${choice.tag}`,
      analyticsKey: choice.tag,
      isExclusive: false,
      tag: tags.get(choice.tag),
    };
  }
  const id = `${question}-${choice.key}`;
  return {
    __typename: 'RecommendationFormQuestionConstantChoice',
    id,
    analyticsKey: choice.key,
    isExclusive: choice.isExclusive ?? false,
    displayName: translation(`choice-${id}`, choice.displayName),
    lightIcon: iconImage(choice.icon),
    darkIcon: iconImage(choice.icon),
  };
}

function checkAnswer({ questionId, choicesIds }: QuestionAnswer) {
  const question = formQuestions.find(({ id }) => id === questionId);
  if (!question) throw badInput(`Unknown question: ${questionId}`);
  // Finds the first choice that the question doesn't offer. An empty list of choices passes.
  const unknown = choicesIds.find(choiceId => !question.choices.some(({ id }) => id === choiceId));
  if (unknown !== undefined) throw badInput(`Unknown choice: ${unknown}`);
}

export const recommendationResolvers: Resolvers = {
  Query: {
    recommendationFormQuestions: () => formQuestions,
  },

  User: {
    // Null stands for no answers, so an empty list that was submitted counts as answered.
    hasAnsweredRecommendationForm: ({ recommendationAnswers }: User) => recommendationAnswers !== null,
    recommendations: (user: User) =>
      chooseProgramsFor(user).map(({ id, content }) => ({ __typename: 'ContentRecommendation', id, content })),
  },

  Mutation: {
    submitRecommendationFormAnswers(_, { questionAnswers }, context) {
      const user = requireUser(context);
      // All answers are checked before any is stored, so a refusal leaves the former ones in
      // place. New answers replace them whole and aren't merged.
      questionAnswers.forEach(checkAnswer);
      user.recommendationAnswers = questionAnswers;
      return user;
    },
    deleteRecommendationFormAnswers(_, __, context) {
      const user = requireUser(context);
      user.recommendationAnswers = null;
      return user;
    },
  },
};
