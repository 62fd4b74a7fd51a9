/** @jest-environment node */
import { createBackend } from '../createBackend';
import type { SearchContentType } from '../graphql/schemaTypes';
import { sendTo, signUp } from '../testing/sendTo';

type Found = { count: number; results: { content: { id: string } }[] };

/**
 * Gives one field of a query without the outer braces, so that it can take an alias or stand
 * alone.
 */
const all = (contentType: SearchContentType, searchParams: string, paging = 'limit: 50, offset: 0') =>
  `contentsWithCountAndRank(contentType: ${contentType}, searchParams: { ${searchParams} }, ${paging}) {
    count results { content { id } }
  }`;

async function find(contentType: SearchContentType, searchParams: string) {
  // A new backend and no user for each search, so no earlier test can influence it.
  const { data } = await sendTo(createBackend())<{ found: Found }>({
    query: `{ found: ${all(contentType, searchParams)} }`,
  });
  // Ids come with their kind in front: VIDEO-hip-stretch becomes hip-stretch.
  return data?.found.results.map(({ content }) => content.id.replace(`${contentType}-`, ''));
}

// Within a section one matching choice is enough, but every section must match: yoga or boxing,
// and also low intensity. A coach and a checkbox narrow the results together in the same way.
it.each<[string, SearchContentType, string, string[]]>([
  ['a name without its accents', 'VIDEO', 'query: "etirements"', ['full-body-stretch', 'hip-stretch']],
  ['a name in the other language', 'RECIPE', 'query: "RED lentil dal"', ['red-lentil-dal']],
  ['a coach', 'PROGRAM', 'query: "mina"', ['first-five-kilometres', 'run-stronger']],
  ['nothing', 'RECIPE', 'query: "zzz"', []],
  [
    'any choice of a section, and every section',
    'VIDEO',
    `multipleChoicesFilters: [
      { sectionId: "video-discipline", choicesIds: ["DISCIPLINE_YOGA", "DISCIPLINE_BOXING"] }
      { sectionId: "video-intensity", choicesIds: ["INTENSITY_LOW"] }
    ]`,
    ['morning-yoga', 'evening-yoga', 'sun-salutation', 'live-morning-yoga', 'live-evening-yoga'],
  ],
  [
    'a coach and a checkbox',
    'VIDEO',
    `coachFilters: [{ sectionId: "video-coaches", coachesIds: ["samir"] }], singleCheckboxFilters: ["video-no-equipment"]`,
    ['hiit-summit', 'runner-strength', 'split-squat'],
  ],
])('finds %s', async (_, contentType, searchParams, ids) => {
  const found = await find(contentType, searchParams);
  // Compared without regard to order, as only the set of results matters here. The copies keep
  // sort from changing the table's own lists.
  expect([...(found ?? [])].sort()).toEqual([...ids].sort());
});

// A client may still send a section or choice that is gone. The request then fails with one error
// instead of the filter being ignored.
it.each([
  ['multipleChoicesFilters: [{ sectionId: "gone", choicesIds: [] }]', /^Unhandled .+ filter section id/],
  ['multipleChoicesFilters: [{ sectionId: "video-intensity", choicesIds: ["gone"] }]', /^Unknown .* filter choice id/],
])('says that a filter is no longer offered: %s', async (searchParams, message) => {
  const { errors } = await sendTo(createBackend())({ query: `{ ${all('VIDEO', searchParams)} }` });
  expect(errors).toEqual([expect.objectContaining({ message: expect.stringMatching(message) })]);
});

it.each(['VIDEO', 'PROGRAM', 'RECIPE'] as const)('suggests searches that find a %s', async type => {
  for (const locale of ['en', 'fr']) {
    const send = sendTo(createBackend(), undefined, { 'qrn-locale': locale });
    const { data } = await send<{ searches: { textQuery: { localized: string } }[] }>({
      query: `{ searches: searchTextQuerySuggestions(type: ${type}) { textQuery { localized } } }`,
    });
    const texts = data?.searches.map(({ textQuery }) => textQuery.localized) ?? [];
    // find sends no locale, so a French text must find something without French being asked for.
    const counts = await Promise.all(texts.map(text => find(type, `query: "${text}"`)));
    // Keeps the texts that found nothing, so a failure names them.
    expect(texts.filter((_, index) => !counts[index]?.length)).toEqual([]);
    // Without this an empty list of suggestions would pass.
    expect(texts).not.toEqual([]);
  }
});

it('searches a category by the filters that it offers', async () => {
  const backend = createBackend();
  await signUp(backend, 'ann', 'en');
  const send = sendTo(backend, 'ann');
  // video-not-done depends on what the account has done, so one video is marked first.
  await send({ query: 'mutation { markContentAsDone(isDone: true, contentId: "VIDEO-runner-strength") }' });
  const { data } = await send({
    query: `{
      genericFilterSections(input: { contentType: VIDEO, categoryId: "legs" }) {
        ... on MultipleChoicesFilterSection { displayName { localized } choices { displayName { localized } } }
      }
      category(input: { id: "legs" }) {
        searchedContents(searchParams: { singleCheckboxFilters: ["video-not-done"] }, limit: 2, offset: 2) {
          count results { content { id } }
        }
      }
    }`,
  });
  // count is the number before paging: of 3 found, offset 2 leaves one, though the limit allows 2.
  expect(data).toEqual({
    genericFilterSections: expect.arrayContaining([
      {
        displayName: { localized: 'Intensity' },
        choices: ['Gentle', 'Moderate', 'Intense'].map(localized => ({ displayName: { localized } })),
      },
    ]),
    category: { searchedContents: { count: 3, results: [{ content: { id: 'VIDEO-hip-mobility' } }] } },
  });
});
