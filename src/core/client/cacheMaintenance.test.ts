import { ApolloClient, ApolloLink } from '@apollo/client';
import { renderHook, waitFor } from '@testing-library/react-native';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { storage } from '~/platform/storage';
import { ObservedCache } from './observedCache';
import { useApolloHeavyCacheFlush } from './useApolloHeavyCacheFlush';
import { useCacheMigration } from './useCacheMigration';

const DAY_IN_MS = 86_400_000;

function createFilledClient() {
  const cache = new ObservedCache();
  cache.restore({
    ROOT_QUERY: {
      __typename: 'Query',
      me: { __ref: 'User:1' },
      'contentsWithCountAndRank:{"limit":20}': { results: [{ content: { __ref: 'Content:1' } }] },
      'contentsWithCountAndRank:{"limit":50}': { results: [] },
    },
    'User:1': { __typename: 'User', id: '1' },
    'Content:1': { __typename: 'Content', id: '1' },
  });
  return { cache, client: new ApolloClient({ cache, link: ApolloLink.empty() }) };
}

it.each([
  ['no earlier flush', null, true],
  ['a flush two days ago', 2, false],
  ['a flush three days ago', 3, true],
])('with %s, drops search results: %s → %s', async (_, daysAgo, isFlushed) => {
  const key = AsyncStorageKey.lastApolloCachePartialFlush;
  const mark = daysAgo && new Date(Date.now() - daysAgo * DAY_IN_MS).toISOString();
  if (mark) await storage.setItem(key, JSON.stringify(mark));
  const { cache, client } = createFilledClient();
  const { rerender } = renderHook(() => useApolloHeavyCacheFlush(client), {});
  await waitFor(async () => expect(await storage.getItem(key)).not.toBe('null'));
  rerender({});

  const { ROOT_QUERY, ...entities } = cache.extract();
  expect(Object.keys(ROOT_QUERY ?? {})).toHaveLength(isFlushed ? 2 : 4);
  expect(Object.keys(entities)).toEqual(isFlushed ? ['User:1'] : ['User:1', 'Content:1']);
  expect((await storage.getItem(key)) === JSON.stringify(mark)).toBe(!isFlushed);
});

it.each([
  ['an installation without a mark', null, 0],
  ['an older mark', '2020-01-01_1', 0],
  ['the current mark', '2021-06-17_1', 3],
])('migration: %s', async (_, mark, remaining) => {
  if (mark) await storage.setItem('lastApolloCacheMigration', mark);
  const { cache, client } = createFilledClient();
  const { result } = renderHook(() => useCacheMigration(client));
  expect(result.current.finished).toBe(false);
  await waitFor(() => expect(result.current.finished).toBe(true));

  expect(Object.keys(cache.extract())).toHaveLength(remaining);
  expect(await storage.getItem('lastApolloCacheMigration')).toBe('2021-06-17_1');
});
