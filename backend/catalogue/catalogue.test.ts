/** @jest-environment node */
import { type GraphQLOutputType, getNamedType, isLeafType, isObjectType, isRequiredArgument } from 'graphql';
import { createBackend } from '../createBackend';
import { schema } from '../graphql/schema';
import { sendTo, signUp } from '../testing/sendTo';
import { cards } from './cards';
import { categories } from './categories';
import { mealPlanDays, mealPlans } from './mealPlans';
import { pictureOf } from './pictures';
import { programs, sessions } from './programs';
import { articleLists } from './reading';
import { recipeLists, recipes } from './recipes';
import { videos } from './videos';

/** Selects every field that needs no argument. A type that was already opened is only named. */
function selectAll(outputType: GraphQLOutputType, opened = new Set<string>()): string {
  // Strips the list and non-null wrappers, so that `[Card!]!` is treated as `Card`.
  const type = getNamedType(outputType);
  // Scalars and enums may not have a selection of their own.
  if (isLeafType(type)) return '';
  // Interfaces and unions end here too, since their fields aren't followed. Stopping at opened
  // types keeps cycles finite, such as a meal plan whose days lead back to the plan.
  if (!isObjectType(type) || opened.has(type.name)) return '{ __typename }';
  // Has to come before the fields are walked, or a type that contains itself would never end. The
  // set is shared by the whole walk, so a type is spelled out only where it is met first.
  opened.add(type.name);
  // A field whose arguments are all optional stays in; one with a required argument would make the
  // query invalid.
  const fields = Object.values(type.getFields()).filter(field => !field.args.some(isRequiredArgument));
  return `{ ${fields.map(field => `${field.name} ${selectAll(field.type, opened)}`).join(' ')} }`;
}

/**
 * Each query beside the entries whose ids it is tried with. The text before the bracket must be
 * the name of a field of the schema's query type.
 */
const ROOTS = [
  ['content(id: $id)', cards],
  ['category(input: { id: $id })', categories],
  ['program(id: $id)', programs],
  ['session(id: $id)', sessions],
  ['video(id: $id)', videos],
  ['recipeById(recipeId: $id)', recipes],
  ['recipeListById(recipeListId: $id)', recipeLists],
  ['mealPlan(id: $id)', mealPlans],
  ['mealPlanDay(id: $id)', mealPlanDays],
  ['articleList(id: $id)', articleLists],
] as const;

it.each(['en', 'fr'] as const)('the whole catalogue can be read in %s', async locale => {
  const backend = createBackend();
  await signUp(backend, 'ann', locale);
  const send = sendTo(backend, 'ann');

  for (const [root, { all }] of ROOTS) {
    const [fieldName] = root.split('(');
    const field = schema.getQueryType()?.getFields()[fieldName];
    if (!field) throw new Error(`No query is named ${fieldName}`);
    // GraphQL refuses a variable whose type doesn't fit the argument, and these queries take their
    // id as a String. The prefix `recipe` covers both recipes and recipe lists.
    const idType = root.startsWith('recipe') || root.startsWith('articleList') ? 'String!' : 'ID!';
    const query = `query ($id: ${idType}) { entry: ${root} ${selectAll(field.type)} }`;

    for (const { id } of all) {
      const answer = await send({ query, variables: { id } });
      // Comparing the whole answer also catches errors, which would add an `errors` member beside
      // `data`.
      expect(answer).toEqual({ data: { entry: expect.objectContaining({ id }) } });
      const pictures = JSON.stringify(answer).matchAll(/\/media\/picture\/\w+\/([\w-]+)\.webp/g);
      // The address stands on both sides only so that a failure shows which picture is lacking.
      for (const [address, key] of pictures) expect([address, pictureOf(key)]).toEqual([address, expect.anything()]);
    }
  }
});

it('speaks the language of the user, else that of the header, else French', async () => {
  const backend = createBackend();
  await signUp(backend, 'ann', 'en');
  const request = { query: '{ categoriesByPage(page: NUTRITION) { displayName { localized } } }' };
  // The second request has neither a user nor a header, so it falls back to French.
  const [english, french] = await Promise.all([sendTo(backend, 'ann')(request), sendTo(backend)(request)]);

  expect(english).not.toEqual(french);
  expect(await sendTo(backend, undefined, { 'qrn-locale': 'en' })(request)).toEqual(english);
  // The header says French, yet the user's own English wins.
  expect(await sendTo(backend, 'ann', { 'qrn-locale': 'fr' })(request)).toEqual(english);
});

it('gives the address of a protected video only to those who are signed in', async () => {
  const backend = createBackend();
  const request = { query: '{ open: video(id: "welcome") { fileUrl } closed: video(id: "warm-up") { fileUrl } }' };
  // The expiry and the signature differ from one request to the next, so only their form is
  // compared.
  const signed = { fileUrl: expect.stringMatching(/exp=\d+&signature=/) };

  expect(await sendTo(backend)(request)).toEqual({ data: { open: signed, closed: { fileUrl: null } } });
  expect(await sendTo(backend, 'ann')(request)).toEqual({ data: { open: signed, closed: signed } });
});

it('gives the page of a recipe with a film an upright picture', async () => {
  const read = (id: string) => `recipeById(recipeId: "${id}") { thumbnail { appDetailUrl } }`;
  // Both recipes are asked for the same field, `appDetailUrl`; only the size in the path tells
  // them apart.
  const picture = (size: string) => ({ thumbnail: { appDetailUrl: expect.stringContaining(`/${size}/`) } });

  const query = `{ filmed: ${read('ratatouille')} other: ${read('shakshuka')} }`;
  const data = { filmed: picture('upright'), other: picture('appDetailUrl') };
  expect(await sendTo(createBackend())({ query })).toEqual({ data });
});

it('shows new and regular users what suits them', async () => {
  const backend = createBackend();
  await signUp(backend, 'ann', 'en');
  const read = async () => {
    const { data } = await sendTo(
      backend,
      'ann',
    )<{
      rows: { id: string; contents: { program: { intensity: { localized: string } } }[] }[];
    }>({
      query: `{ rows: categoriesByPage(page: TRAINING) { id contents(limit: 1) { program { intensity { localized } } } } }`,
    });
    // The first row shows how contents are sorted for the user, the second which categories are
    // meant for them.
    const [first, second] = data?.rows ?? [];
    return [first.contents[0].program.intensity.localized, second.id];
  };
  expect(await read()).toEqual(['Gentle', 'first-steps']);

  const date = new Date().toISOString();
  const sessionIds = programs.get('fit-and-light').sessions.map(({ id }) => id);
  // Written straight into the database, without a mutation. The program needs enough sessions to
  // reach the 8 that `isRegular` asks for, or the second row would not change.
  backend.database.users.get('ann')?.doneSessions.push(...sessionIds.map(sessionId => ({ sessionId, date })));
  // A level of 1.5 is equally near to Moderate and Intense, so either may come first. The pattern
  // minds capitals and doesn't accept "Very intense".
  expect(await read()).toEqual([expect.stringMatching(/Moderate|Intense/), 'next-level']);
});

it('announces contents in the evening, and tells how to cook a recipe from then on', async () => {
  // The back end reads this variable through the closure at each call, so assigning it later moves
  // the clock without building a new back end.
  let now = '2026-07-01T17:59:00Z';
  const backend = createBackend({ now: () => Date.parse(now) });
  const read = async () =>
    (
      await sendTo(backend, undefined, { 'qrn-locale': 'en' })({
        query: `{
          tonight: content(id: "RECIPE-lemon-prawn-spaghetti") {
            publicationDate promotionalLabel { localized } recipe { description { localized } }
          }
          nextYear: content(id: "PROGRAM-new-year") { publicationDate }
        }`,
      })
    ).data;

  // 19:00 UTC in January and 18:00 UTC in July are both 20:00 in Central European time, with and
  // without summer time.
  const nextYear = { publicationDate: '2027-01-04T19:00:00.000Z' };
  const tonight = { publicationDate: '2026-07-01T18:00:00.000Z' };
  // Before publication the date can already be read, while the label and the description are held
  // back.
  expect(await read()).toEqual({
    tonight: { ...tonight, promotionalLabel: null, recipe: { description: null } },
    nextYear,
  });
  // The very minute of publication already counts as published.
  now = '2026-07-01T18:00:00Z';
  expect(await read()).toEqual({
    tonight: {
      ...tonight,
      promotionalLabel: { localized: 'New' },
      recipe: { description: { localized: expect.any(String) } },
    },
    nextYear,
  });
});
