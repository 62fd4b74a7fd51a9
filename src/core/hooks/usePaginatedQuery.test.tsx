import { ApolloClient, ApolloLink, Observable } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ObservedCache } from '~/core/client/observedCache';
import { graphql, type ResultOf, type VariablesOf } from '~/core/graphql';
import { ZumoModuleName } from '~/core/schemaEnums';
import { wait } from '~/core/utils/promises';
import { usePaginatedQuery } from './usePaginatedQuery';
import { usePaginatedQueryWithInitialData } from './usePaginatedQueryWithInitialData';

const CONTENTS = graphql(`
  query contents($module: ZumoModuleName!, $limit: Int!, $offset: Int!) {
    contentsByModuleWithCount(moduleName: $module, limit: $limit, offset: $offset) { results { id } }
  }
`);

type Data = ResultOf<typeof CONTENTS>;
const getContents = (data: Data) => data.contentsByModuleWithCount.results;

/** Waits for the action and for what the cache tells after it. */
const settle = <Result,>(action: () => Promise<Result>) =>
  act(async () => {
    const result = await action();
    await wait(0);
    return result;
  });

/** A server with so many contents, and what it was asked. */
function start(count: number) {
  const server = { count, asked: [] as string[], isDown: false, delay: 0 };
  const link = new ApolloLink(
    ({ variables: { limit, offset, module } }) =>
      new Observable(observer => {
        server.asked.push(`${offset}+${limit}`);
        const ids = Array.from({ length: server.count }, (_, index) => `${module}${index}`);
        const results = ids.slice(offset, offset + limit).map(id => ({ __typename: 'Content', id }));
        setTimeout(() => {
          if (server.isDown) return observer.error(new Error('down'));
          observer.next({ data: { contentsByModuleWithCount: { __typename: 'ContentsWithCount', results } } });
          observer.complete();
        }, server.delay);
      }),
  );
  const client = new ApolloClient({
    cache: new ObservedCache(),
    link,
    defaultOptions: { watchQuery: { fetchPolicy: 'cache-and-network' } },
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

it('has more again after a refresh has cut the list back', async () => {
  const { result, getIds, loadMore } = await showList(7);
  await loadMore();

  await settle(() => result.current.refetch());

  expect(result.current.hasMoreData).toBe(true);
  expect(getIds()).toHaveLength(4);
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

it('can try a failed page again', async () => {
  const { server, result, loadMore } = await showList(7);

  server.isDown = true;
  await act(() => expect(result.current.loadMore()).rejects.toThrow('down'));
  expect(result.current).toMatchObject({ hasMoreData: true, isLoadingMore: false });

  server.isDown = false;
  expect(await loadMore()).toEqual({ dataCount: 3 });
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
async function showSeededList(count: number) {
  const { server, client, wrapper } = start(count);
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
    await settle(() => list.result.current.loadMore().catch(() => {}));
    await waitFor(() => expect(list.result.current.isLoadingMore).toBe(false));
  }
  const refresh = () =>
    settle(() =>
      client
        .watchQuery({ query: CONTENTS, variables: { module: ZumoModuleName.Kalsa, limit: 4, offset: 0 } })
        .refetch(),
    );
  return { ...list, server, onEndReached, reachEnd, refresh };
}

it.each([
  ['a short first page', 3, [], 1],
  ['an empty second page', 4, ['4+4', '4+4'], 2],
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

  for (const length of [8, 10]) {
    server.isDown = true;
    await reachEnd();
    server.isDown = false;
    await reachEnd();
    expect(result.current.data).toHaveLength(length);
  }
  expect(onEndReached).not.toHaveBeenCalled();
});

it('goes on again after a refresh at its end', async () => {
  const { result, reachEnd, refresh } = await showSeededList(12);
  for (let reached = 0; reached < 4; reached += 1) await reachEnd();
  await refresh();
  expect(result.current.data).toHaveLength(4);

  for (let reached = 0; reached < 3; reached += 1) await reachEnd();
  expect(result.current.data).toHaveLength(12);
});
