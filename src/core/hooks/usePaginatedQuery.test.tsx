import type { ApolloCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { sendChange } from '~/core/client/sendChange';
import { graphql, type ResultOf, type VariablesOf } from '~/core/graphql';
import { ZumoModuleName } from '~/core/schemaEnums';
import { wait } from '~/core/utils/promises';
import { createTestClient } from '~/test/createTestClient';
import { usePaginatedQuery } from './usePaginatedQuery';
import { usePaginatedQueryWithInitialData } from './usePaginatedQueryWithInitialData';

const CONTENTS = graphql(`
  query contents($module: ZumoModuleName!, $limit: Int!, $offset: Int!) {
    contentsByModuleWithCount(moduleName: $module, limit: $limit, offset: $offset) { results { id } }
  }
`);

const TAKE_AWAY = graphql(`mutation takeAway($id: String!) { markAsFavorite(contentId: $id, isFavorite: false) }`);

type Data = ResultOf<typeof CONTENTS>;
const getContents = (data: Data) => data.contentsByModuleWithCount.results;

/** Waits for the action and for what the cache tells after it. */
const settle = <Result,>(action: () => Promise<Result>) =>
  act(async () => {
    const result = await action();
    await wait(0);
    return result;
  });

beforeEach(() => void jest.spyOn(console, 'warn').mockReturnValue());

type Asked = { id?: string; module: 'KALSA' | 'MIREN'; offset: number; limit: number };

/** A server with so many contents, and what it was asked. */
function start(count: number) {
  const getIds = (module: string) => Array.from({ length: count }, (_, index) => `${module}${index}`);
  const server = {
    ids: { KALSA: getIds('KALSA'), MIREN: getIds('MIREN') },
    asked: [] as string[],
    isDown: false,
    delay: 0,
    /** Between a row's end and the answer that tells of it. */
    changeDelay: 0,
  };

  async function answer({ id, module, offset, limit }: Asked) {
    if (id) {
      server.ids.KALSA = server.ids.KALSA.filter(other => other !== id);
      await wait(server.changeDelay);
      return { data: { markAsFavorite: true } };
    }
    server.asked.push(`${offset}+${limit}`);
    const results = server.ids[module].slice(offset, offset + limit).map(id => ({ __typename: 'Content', id }));
    return { data: { contentsByModuleWithCount: { __typename: 'ContentsWithCount', results } } };
  }
  const client = createTestClient({
    async fetch(_, { body }) {
      await wait(server.delay);
      const operations: { variables: Asked }[] = JSON.parse(String(body));
      const answers = await Promise.all(operations.map(({ variables }) => answer(variables)));
      if (server.isDown) throw new TypeError('down');
      return Response.json(answers);
    },
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  );
  return { server, client, wrapper };
}

type Variables = Pick<VariablesOf<typeof CONTENTS>, 'module'>;

async function showList(count: number, app = start(count)) {
  const list = renderHook(
    (variables: Variables) =>
      usePaginatedQuery(CONTENTS, {
        variables,
        pagination: { limit: 4, getDataCount: data => getContents(data).length },
      }),
    { wrapper: app.wrapper, initialProps: { module: ZumoModuleName.Kalsa } },
  );
  await waitFor(() => expect(list.result.current.loading).toBe(false));
  // What the hook learns from the answer shows one render later.
  await settle(async () => {});
  const getIds = () => list.result.current.data && getContents(list.result.current.data).map(({ id }) => id);
  const loadMore = () => settle(() => list.result.current.loadMore());
  return { ...app, ...list, getIds, loadMore };
}

it('loads page after page until one is short', async () => {
  const { server, result, getIds, loadMore } = await showList(7);
  expect(result.current.hasMoreData).toBe(true);

  const [page, second] = await settle(() => Promise.all([result.current.loadMore(), result.current.loadMore()]));

  expect([page, second]).toEqual([{ dataCount: 3 }, undefined]);
  expect(result.current).toMatchObject({ hasMoreData: false, isLoadingMore: false });
  expect(getIds()).toHaveLength(7);
  expect(await loadMore()).toBeUndefined();
  expect(server.asked).toEqual(['0+4', '4+4']);
});

it('shows at once what changes while it asks again', async () => {
  const app = await showList(3);
  app.unmount();
  app.server.delay = 500;
  const { result } = renderHook(
    () =>
      usePaginatedQuery(CONTENTS, {
        variables: { module: ZumoModuleName.Kalsa },
        pagination: { limit: 4, getDataCount: data => getContents(data).length },
      }),
    { wrapper: app.wrapper },
  );
  app.client.cache.modify({ fields: { contentsByModuleWithCount: (list: object) => ({ ...list, results: [] }) } });
  await settle(async () => {});
  expect(result.current).toMatchObject({ loading: true, data: { contentsByModuleWithCount: { results: [] } } });
});

it.each([0, 3])('has no more after a first answer of %i', async count => {
  const { server, result, loadMore } = await showList(count);

  expect(result.current.hasMoreData).toBe(false);
  await loadMore();
  expect(server.asked).toEqual(['0+4']);
});

it.each([
  ['one is gone from the first page', ['KALSA1'], 10],
  ['one is gone further on', ['KALSA9'], 10],
  ['two whole pages are gone', ['KALSA2', 'KALSA3', 'KALSA4', 'KALSA5', 'KALSA6', 'KALSA7', 'KALSA8', 'KALSA9'], 3],
  ['none is left', Array.from({ length: 11 }, (_, index) => `KALSA${index}`), 0],
])('keeps its rows while it is asked again, page by page: %s', async (_, gone, left) => {
  const { server, result, getIds, loadMore, client } = await showList(11);
  for (const length of [8, 11]) {
    await loadMore();
    expect(getIds()).toHaveLength(length);
  }
  server.ids.KALSA = server.ids.KALSA.filter(id => !gone.includes(id));
  const lengths: number[] = [];
  const variables = { module: ZumoModuleName.Kalsa, limit: 4, offset: 0 };
  const subscription = client
    .watchQuery({ query: CONTENTS, variables, fetchPolicy: 'cache-only' })
    .subscribe(shown => shown.dataState === 'complete' && lengths.push(getContents(shown.data).length));

  await settle(() => result.current.refetch());
  await waitFor(() => expect(getIds()).toEqual(server.ids.KALSA));
  await waitFor(() => expect(result.current.hasMoreData).toBe(false));
  subscription.unsubscribe();
  expect(Math.min(...lengths)).toBe(left);
});

it('finds what has been added behind its end', async () => {
  const { server, result, getIds, loadMore } = await showList(7);
  await loadMore();
  server.ids.KALSA.push('new1', 'new2');
  await settle(() => result.current.refetch());
  await waitFor(() => expect(result.current.hasMoreData).toBe(true));
  await loadMore();
  expect(getIds()).toEqual(server.ids.KALSA);
});

it.each([
  ['before', 0],
  ['while', 40],
])('misses no row when another is taken away %s the next page is asked for', async (when, delay) => {
  const { server, result, getIds, client } = await showList(11);
  const id = 'KALSA1';
  const update = (cache: ApolloCache) => cache.evict({ id: `Content:${id}` });
  const takeAway = () =>
    sendChange(client, TAKE_AWAY, { id }, { optimisticResponse: { markAsFavorite: true }, update });
  const actions = [takeAway, () => result.current.loadMore()];
  const [first, second] = when === 'before' ? actions : actions.reverse();
  // The page comes without the row, and before the answer that tells of it.
  Object.assign(server, { delay, changeDelay: 30 });
  await settle(async () => {
    const end = first();
    // Sent at the same time, both would be answered together.
    await wait(15);
    server.delay = 0;
    await Promise.all([end, second()]);
  });
  await waitFor(() => expect(getIds()).toEqual(server.ids.KALSA.slice(0, 8)));
});

it('hears of a row that a slow change takes away after the list was asked for', async () => {
  const { server, result, getIds, client } = await showList(11);
  server.delay = 40;
  await settle(async () => {
    const end = sendChange(client, TAKE_AWAY, { id: 'KALSA1' });
    await wait(15);
    server.delay = 0;
    await Promise.all([result.current.refetch(), end]);
  });
  await waitFor(() => expect(getIds()).toEqual(server.ids.KALSA.slice(0, 4)));
});

it('misses no row when one comes while the list is asked again and grows', async () => {
  const { server, result, getIds, loadMore } = await showList(11);
  await loadMore();
  server.delay = 20;
  server.ids.KALSA.unshift('new');
  await settle(() => Promise.all([result.current.refetch(), result.current.loadMore()]));
  await waitFor(() => expect(getIds()).toEqual(server.ids.KALSA));
});

it('keeps its place when it is opened again, and still finds its end', async () => {
  const { server, loadMore, unmount, ...app } = await showList(11);
  await loadMore();
  unmount();

  const again = await showList(11, { server, ...app });
  expect(again.getIds()).toHaveLength(8);
  await again.loadMore();
  expect(again.getIds()).toHaveLength(11);
  expect(again.result.current.hasMoreData).toBe(false);
});

it('asks once for a page that fails, until the user wants it again', async () => {
  const { server, result, getIds, loadMore } = await showList(7);
  server.isDown = true;
  await loadMore();
  await loadMore();
  expect(server.asked).toEqual(['0+4', '4+4']);
  expect(result.current).toMatchObject({ hasMoreData: true, isLoadingMore: false });

  server.isDown = false;
  act(() => result.current.retryLoadMore?.());
  await waitFor(() => expect(getIds()).toHaveLength(7));
  expect(result.current.retryLoadMore).toBeUndefined();
});

it('starts afresh for other variables, whatever arrives for the old ones', async () => {
  const { result, getIds, rerender } = await showList(7);

  let oldPage: ReturnType<typeof result.current.loadMore> | undefined;
  act(() => {
    oldPage = result.current.loadMore();
  });
  expect(result.current.isLoadingMore).toBe(true);
  rerender({ module: ZumoModuleName.Miren });
  expect(result.current).toMatchObject({ hasMoreData: false, isLoadingMore: false });

  await act(() => oldPage);
  await waitFor(() => expect(result.current.hasMoreData).toBe(true));
  expect(getIds()?.[0]).toBe('MIREN0');
});

/** A list whose first page has come with something else. */
async function showSeededList(count: number, { server, client, wrapper } = start(count)) {
  const { data } = await client.query({
    query: CONTENTS,
    variables: { module: ZumoModuleName.Kalsa, limit: 4, offset: 0 },
  });
  const initialData = data ? getContents(data) : [];
  server.asked = [];
  const onEndReached = jest.fn();
  const list = renderHook(
    () =>
      usePaginatedQueryWithInitialData(CONTENTS, {
        variables: { module: ZumoModuleName.Kalsa },
        pagination: { limit: 4, initialData, getData: getContents, onEndReached },
      }),
    { wrapper },
  );
  expect(list.result.current.data).toHaveLength(initialData.length);

  async function reachEnd() {
    await settle(() => list.result.current.loadMore());
    await waitFor(() => expect(list.result.current.isLoadingMore).toBe(false));
  }
  return { ...list, server, onEndReached, reachEnd };
}

it.each([
  ['a short first page', 3, [], 1],
  ['an empty second page', 4, ['4+4'], 1],
  ['a short second page', 6, ['4+4'], 2],
  ['an empty last page', 12, ['4+4', '8+4', '12+4'], 3],
])('goes on from items that are already there, up to %s', async (_, count, asked, endedAt) => {
  const { server, result, onEndReached, reachEnd } = await showSeededList(count);

  const ends = [];
  for (let reached = 0; reached < 5; reached += 1) {
    await reachEnd();
    ends.push(onEndReached.mock.calls.length);
  }

  expect(server.asked).toEqual(asked);
  expect(ends.indexOf(1) + 1).toBe(endedAt);
  expect(onEndReached).toHaveBeenCalledTimes(1);
  expect(result.current.data).toHaveLength(count);
});

it('doesn’t take a failed page for the end of such a list', async () => {
  const { server, result, onEndReached, reachEnd } = await showSeededList(10);
  server.isDown = true;
  await reachEnd();
  await reachEnd();
  server.isDown = false;
  act(() => result.current.retryLoadMore?.());
  await waitFor(() => expect(result.current.data).toHaveLength(8));
  expect(onEndReached).not.toHaveBeenCalled();
});

it('asks again for what an earlier run has loaded behind the first page', async () => {
  const { server, client, wrapper, ...first } = await showList(11);
  await first.loadMore();
  first.unmount();
  server.ids.KALSA.splice(5, 1);

  const { result } = await showSeededList(11, { server, client, wrapper });
  await waitFor(() => expect(result.current.data.map(({ id }) => id)).toEqual(server.ids.KALSA.slice(0, 8)));
});
