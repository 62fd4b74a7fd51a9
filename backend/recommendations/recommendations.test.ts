/** @jest-environment node */
import { tags } from '../catalogue/tags';
import { createBackend } from '../createBackend';
import { sendTo, signUp } from '../testing/sendTo';

const READ = `id hasAnsweredRecommendationForm recommendations {
  ... on ContentRecommendation { content { program { intensity { localized } macroObjectives { id } requiredTools { id type } } } }
}`;

/**
 * Gives back a function that sends answers for one user. Choices are written short and get their
 * question as a prefix: { level: ['beginner'] } is sent as level-beginner.
 */
async function setUp() {
  const backend = createBackend();
  await signUp(backend, 'ann');
  const send = sendTo(backend, 'ann');
  return async (choices: Record<string, string[]>) => {
    const answers = Object.entries(choices).map(([questionId, picked]) => ({
      questionId,
      choicesIds: picked.map(choice => `${questionId}-${choice}`),
    }));
    const query = `mutation ($answers: [RecommendationFormQuestionAnswerInput!]!) {
      user: submitRecommendationFormAnswers(questionAnswers: $answers) { ${READ} }
    }`;
    return send<{ user: { recommendations: unknown[] } }>({ query, variables: { answers } });
  };
}

it('recommends programs that serve the objective and suit a beginner, with the tools at hand', async () => {
  const submit = await setUp();
  const objectives = tags.all.filter(({ type }) => type === 'MACRO_OBJECTIVE').map(({ id }) => id);

  // Each submission replaces the answers of the one before, so a single user serves for all
  // objectives.
  for (const objective of objectives) {
    const { data } = await submit({ objective: [objective], level: ['beginner'], place: ['home'], tools: ['nothing'] });
    const program = {
      intensity: { localized: expect.stringMatching(/^(Gentle|Moderate)$/) },
      macroObjectives: expect.arrayContaining([{ id: objective }]),
      requiredTools: expect.not.arrayContaining([expect.objectContaining({ type: 'REQUIRED_TOOL' })]),
    };
    const recommendations = data?.user.recommendations ?? [];
    // Needed beside the next check, which an empty list would pass.
    expect(recommendations.length).toBeGreaterThan(0);
    // Repeats the expected shape once for each recommendation, so that all of them have to match
    // it.
    expect(recommendations).toEqual(recommendations.map(() => ({ content: { program } })));
  }
});

it('refuses answers to questions that it never asked', async () => {
  const submit = await setUp();
  // The question is checked before its choices, so this fails on the question. The next one has a
  // known question and fails on the choice.
  expect((await submit({ colour: ['blue'] })).errors?.[0].message).toBe('Unknown question: colour');
  expect((await submit({ level: ['blue'] })).errors?.[0].message).toBe('Unknown choice: level-blue');
});
