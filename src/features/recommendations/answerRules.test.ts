/*
 * Checks the answer rules as plain functions, with no component or shared state involved. The
 * tables cover what a press does to the picks, when a question is asked, when the form can be
 * sent, and which choices remain for a gender. Picks are written as words separated by spaces, to
 * keep the rows short.
 */
import { Gender } from '~/core/schemaEnums';
import { adaptFromData, isChoiceDisabled, isFormValid, isQuestionEnabled, pressChoice } from './answerRules';
import type { RecommendationQuestion } from './documents';

/** "only" rules out the others. */
const choices = ['a', 'b', 'c', 'only'].map(id => ({ id, isExclusive: id === 'only' }));

// With a maximum of 2 and "a b" picked, a press on "c" changes nothing, and both unpicked choices
// are disabled. A press on "a" leaves "b", which is under the maximum again, so just the exclusive
// choice stays disabled.
it.each([
  // maximum, picked, pressed, then picked, then disabled
  [1, '', 'a', 'a', 'only'],
  [1, 'a', 'b', 'b', 'only'],
  [1, 'a', 'a', 'a', 'only'],
  [2, 'a', 'b', 'a b', 'c only'],
  [2, 'a b', 'c', 'a b', 'c only'],
  [2, 'a b', 'a', 'b', 'only'],
  [null, 'b', 'a', 'b a', 'only'],
  [null, 'b', 'b', '', ''],
  [null, '', 'only', 'only', 'a b c'],
  [null, 'only', 'only', '', ''],
])(
  'with at most %s, "%s" and a press on "%s" give "%s" and disable "%s"',
  (maxChoices, before, pressed, after, disabled) => {
    // Splitting an empty text gives one empty string. The filter turns that into no picks at all.
    const picks = pressChoice({ maxChoices }, before.split(' ').filter(Boolean), pressed);
    // Computed from the picks after the press, not from those before it.
    const disabledIds = choices.map(({ id }) => id).filter(id => isChoiceDisabled({ maxChoices, choices }, picks, id));
    expect([picks.join(' '), disabledIds.join(' ')]).toEqual([after, disabled]);
  },
);

// Null means no condition, while an empty list is a condition that fails, since `some` finds
// nothing in it.
it.each([
  ['without a condition', null, true],
  ['with a condition that nothing can meet', [], false],
  [
    'after one of its answers',
    [
      { questionId: 'place', choiceId: 'gym' },
      { questionId: 'place', choiceId: 'home' },
    ],
    true,
  ],
  ['before its answer', [{ questionId: 'place', choiceId: 'gym' }], false],
  ['about a question not seen yet', [{ questionId: 'level', choiceId: 'home' }], false],
])('a question %s', (_, enabledIfAnsweredAny, isEnabled) => {
  expect(isQuestionEnabled({ enabledIfAnsweredAny }, { place: ['home'] })).toBe(isEnabled);
});

it.each([
  ['every required question answered', { place: ['home'], goal: ['a', 'b'] }, true],
  ['one never seen', { place: ['home'] }, false],
  ['one emptied since', { place: [], goal: ['a'] }, false],
  ['more answers than the question takes', { place: ['home'], goal: ['a', 'b', 'c'] }, false],
])('the form can be sent or not with %s', (_, choicesIdsByQuestion, isValid) => {
  // The optional "tools" is missing from every row, which shows that it never blocks sending.
  // "goal" takes 2, so three answers fail.
  const questions = [
    { id: 'place', isRequired: true, maxChoices: null },
    { id: 'goal', isRequired: true, maxChoices: 2 },
    { id: 'tools', isRequired: false, maxChoices: null },
  ];
  expect(isFormValid(questions, choicesIdsByQuestion)).toBe(isValid);
});

// An unknown gender hides nothing. For a man, "for women" loses its one choice, and the whole
// question goes with it.
it.each([
  [Gender.Male, ['for all: everyone, men']],
  [Gender.Female, ['for all: everyone', 'for women: women']],
  [null, ['for all: everyone, men', 'for women: women']],
])('shows %s what is meant for them, and nothing that it does not know', (gender, shown) => {
  const text = (localized: string) => ({ id: localized, localized });
  const choice = (id: string, specificGender: Gender | null) => ({
    __typename: 'RecommendationFormQuestionTagChoice' as const,
    id,
    analyticsKey: id,
    isExclusive: false,
    tag: { id, displayName: text(id), longDisplayName: null, specificGender, darkIcon: null, lightIcon: null },
  });
  // The cast lets a choice of an unknown type into the list.
  const question = (id: string, ...choices: object[]) =>
    ({
      id,
      title: text(id),
      isRequired: true,
      maxChoices: null,
      enabledIfAnsweredAny: null,
      choices,
    }) as RecommendationQuestion;

  // "SliderChoice" is a type that the rules have no case for, so "new" must not appear in any
  // expected row.
  const questions = [
    question('for all', choice('everyone', null), choice('men', Gender.Male), {
      __typename: 'SliderChoice',
      id: 'new',
    }),
    question('for women', choice('women', Gender.Female)),
  ];
  const summary = adaptFromData(questions, gender).map(
    ({ id, choices }) => `${id}: ${choices.map(c => c.id).join(', ')}`,
  );
  expect(summary).toEqual(shown);
});
