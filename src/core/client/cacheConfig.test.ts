import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildSchema, isInterfaceType, isObjectType } from 'graphql';
import { graphql } from '~/core/graphql';
import { getBaseCacheConfig } from './cacheConfig';
import { MyId } from './myId';
import { ObservedCache } from './observedCache';
import { keepsNextPages } from './pagination';

const schema = buildSchema(readFileSync(join(__dirname, '../../../backend/schema.graphql'), 'utf8'));

it('has policies only for fields that the API has', () => {
  const missing = Object.entries(getBaseCacheConfig().typePolicies ?? {}).flatMap(([typeName, { fields = {} }]) => {
    const type = schema.getType(typeName);
    const known = isObjectType(type) || isInterfaceType(type) ? type.getFields() : {};
    return Object.keys(fields)
      .filter(field => !(field in known))
      .map(field => `${typeName}.${field}`);
  });

  expect(missing).toEqual([]);
});

const FAVORITES = graphql(`
  query favorites($limit: Int!, $offset: Int!) { myFavoriteContents(limit: $limit, offset: $offset) { id } }
`);

const write = (cache: ObservedCache, ids: string, offset: number, limit = 2) =>
  cache.writeQuery({
    extensions: keepsNextPages,
    query: FAVORITES,
    variables: { limit, offset },
    data: { myFavoriteContents: [...ids].map(id => ({ __typename: 'Content', id })) },
  });

const read = (cache: ObservedCache, limit = 2) =>
  cache
    .readQuery({ query: FAVORITES, variables: { limit, offset: 0 } })
    ?.myFavoriteContents.map(({ id }) => id)
    .join('');

it.each([
  ['appends a page', 'abc', 'de', 3, 'abcde'],
  ['drops what it already has', 'abc', 'cd', 3, 'abcd'],
  ['writes over what was there', 'abcd', 'xy', 2, 'abxy'],
  ['ends with a page that isn’t full', 'abcd', 'x', 1, 'ax'],
  ['leaves no gap', 'ab', 'c', 5, 'abc'],
  ['keeps what follows a first page that comes again', 'abcd', 'xa', 0, 'xacd'],
])('a paged list %s', (_, stored, page, offset, expected) => {
  const cache = new ObservedCache();
  write(cache, stored, 0);
  write(cache, page, offset);

  expect(read(cache)).toBe(expected);
});

it('replaces a paged list that no screen shows, or that is written by hand, as a whole', () => {
  const cache = new ObservedCache();
  write(cache, 'abc', 0);
  cache.writeQuery({
    query: FAVORITES,
    variables: { limit: 2, offset: 0 },
    data: { myFavoriteContents: [...'xa'].map(id => ({ __typename: 'Content', id })) },
  });
  expect(read(cache)).toBe('xa');
});

it('counts entries as its readers do, who don’t see evicted ones', () => {
  const cache = new ObservedCache();
  write(cache, 'abcd', 0);
  cache.evict({ id: 'Content:b' });
  expect(read(cache)).toBe('acd');
  write(cache, 'ef', 3);

  expect(read(cache)).toBe('acdef');
});

it('keeps the same list with another limit apart', () => {
  const cache = new ObservedCache();
  write(cache, 'ab', 0, 2);
  write(cache, 'abc', 0, 3);

  expect([read(cache, 2), read(cache, 3)]).toEqual(['ab', 'abc']);
});

const SEARCH = graphql(`
  query search($limit: Float!, $offset: Float!) {
    contentsWithCountAndRank(contentType: PROGRAM, searchParams: {}, limit: $limit, offset: $offset) {
      count
      results { rank content { id } }
    }
  }
`);

it('merges pages of ranked contents by their content and keeps the newest count', () => {
  const cache = new ObservedCache();
  const writePage = (offset: number, count: number, ids: string) => {
    const results = [...ids].map((id, rank) => ({
      __typename: 'RankedContent',
      rank,
      content: { __typename: 'Content', id },
    }));
    const data = { contentsWithCountAndRank: { __typename: 'ContentsWithCountAndRank', count, results } };
    cache.writeQuery({ query: SEARCH, variables: { limit: 2, offset }, data });
  };
  writePage(0, 3, 'ab');
  writePage(2, 4, 'bc');

  const result = cache.readQuery({ query: SEARCH, variables: { limit: 2, offset: 0 } })?.contentsWithCountAndRank;
  expect(result?.count).toBe(4);
  expect(result?.results.map(({ content }) => content.id)).toEqual(['a', 'b', 'c']);
});

it('keeps what is known of a progress without an id when less of it is asked for', () => {
  const cache = new ObservedCache();
  const variables = { id: 'light' };
  const ALL = graphql(
    `query all($id: ID!) { mealPlan(id: $id) { id myProgress { totalDaysCount remainingDaysCount } } }`,
  );
  const LEFT = graphql(`query left($id: ID!) { mealPlan(id: $id) { id myProgress { remainingDaysCount } } }`);
  const toData = <Counts extends object>(counts: Counts) => ({
    mealPlan: { __typename: 'MealPlan', id: 'light', myProgress: { __typename: 'MealPlanProgress', ...counts } },
  });
  cache.writeQuery({ query: ALL, variables, data: toData({ totalDaysCount: 7, remainingDaysCount: 5 }) });
  cache.writeQuery({ query: LEFT, variables, data: toData({ remainingDaysCount: 4 }) });

  const myProgress = cache.readQuery({ query: ALL, variables })?.mealPlan?.myProgress;
  expect(myProgress).toMatchObject({ totalDaysCount: 7, remainingDaysCount: 4 });
});

it('reads lists that a recipe lacks as empty, but not those that were never asked for', () => {
  const cache = new ObservedCache();
  const variables = { id: '7' };
  const STEPS = graphql(`query steps($id: String!) { recipeById(recipeId: $id) { id instructionSteps { id } } }`);
  cache.restore({ 'Recipe:7': { __typename: 'Recipe', id: '7' } });
  expect(cache.readQuery({ query: STEPS, variables })).toBeNull();

  cache.restore({ 'Recipe:7': { __typename: 'Recipe', id: '7', instructionSteps: null } });
  expect(cache.readQuery({ query: STEPS, variables })).toMatchObject({ recipeById: { instructionSteps: [] } });
});

describe('a detail query', () => {
  const CATEGORY = graphql(`query category($id: ID!) { category(input: { id: $id }) { id } }`);
  const ME = graphql(`query me { me { id } }`);
  afterEach(() => MyId.set(undefined));

  it('is answered from an entity that a list has loaded', () => {
    const cache = new ObservedCache();
    const variables = { id: '7' };
    expect(cache.readQuery({ query: CATEGORY, variables })).toBeNull();

    cache.restore({ 'Category:7': { __typename: 'Category', id: '7' } });
    expect(cache.readQuery({ query: CATEGORY, variables })).toMatchObject({ category: { id: '7' } });
  });

  it('keeps the answer that there is no such entity', () => {
    const cache = new ObservedCache();
    const variables = { id: '7' };
    cache.writeQuery({ query: CATEGORY, variables, data: { category: null } });

    expect(cache.readQuery({ query: CATEGORY, variables })).toEqual({ category: null });
  });

  it('reads `me` as the user whose id the server last gave', () => {
    const cache = new ObservedCache();
    cache.restore({ 'User:7': { __typename: 'User', id: '7' } });
    MyId.set('7');

    expect(cache.readQuery({ query: ME })).toMatchObject({ me: { id: '7' } });
  });
});
