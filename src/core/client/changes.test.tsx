import { ApolloProvider, useQuery } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { toast } from '~/core/errors/toast';
import { graphql } from '~/core/graphql';
import { wait } from '~/core/utils/promises';
import { createTestClient } from '~/test/createTestClient';
import { identity, setIdentityUser } from '~/test/identity';
import { cards } from '../../../backend/catalogue/cards';
import { createBackend } from '../../../backend/createBackend';
import { signUp } from '../../../backend/testing/sendTo';
import { deliverOutbox } from './outbox';
import { sendChange } from './sendChange';
import { getStoredRequests } from './storedRequests';
import { useChange } from './useChange';
import { useToggle } from './useToggle';

const CONTENT = graphql(`query content($id: ID!) { content(id: $id) { id isFavorite } }`);
const CONTENT_PAGE = graphql(
  `query contentPage($id: ID!) { content(id: $id) { id isFavorite displayName { localized } } }`,
);
const SEEN = graphql(`query seen($id: ID!) { content(id: $id) { id isDone } }`);
const FAVORITE = graphql(`fragment Favorite on Content { __typename id isFavorite }`);
const MARK = graphql(`
  mutation markAsFavorite($id: String!, $isFavorite: Boolean!) { markAsFavorite(contentId: $id, isFavorite: $isFavorite) }
`);
const RENAME = graphql(`
  mutation rename($name: String!) { updateUser(updateUserData: { firstName: $name }) { __typename id firstName } }
`);
const ME = graphql(`query me { me { id firstName } }`);

const [{ id }] = cards.all;
const markPlace = JSON.stringify(['markAsFavorite', { id, isFavorite: true }]);

/** A button of the content, which notes every state that it shows. */
function useFavoriteButton(shown: boolean[]) {
  const isOn = useQuery(CONTENT, { variables: { id } }).data?.content?.isFavorite ?? undefined;
  if (isOn !== undefined && isOn !== shown.at(-1)) shown.push(isOn);
  return useToggle(MARK, {
    isOn: isOn ?? false,
    getVariables: isFavorite => ({ id, isFavorite }),
    update: (cache, isFavorite) =>
      cache.writeFragment({
        fragment: FAVORITE,
        from: { __typename: 'Content', id },
        data: { __typename: 'Content', id, isFavorite },
      }),
  });
}

type Door = {
  isHeld: boolean;
  waiting: (() => void)[];
  sent: string[];
  /** The answers of queries arrive only then. */
  answersArrive?: Promise<void>;
  /** The answer to a query arrives when this has ended. */
  onQueryAnswered?: () => Promise<void>;
};

function letIn(door: Door) {
  door.isHeld = false;
  for (const enter of door.waiting) enter();
}

/** A signed-in user's app. While `isHeld`, changes wait at the server's door until they are let in. */
async function start() {
  const backend = createBackend();
  await signUp(backend, 'ada');
  setIdentityUser({ uid: 'ada', email: null, providerIds: [] });
  const door: Door = { isHeld: false, waiting: [], sent: [] };
  const server = {
    async fetch(address: URL, options: RequestInit) {
      const body = String(options.body);
      if (body.includes('mutation')) {
        door.sent.push(body);
        if (door.isHeld) await new Promise<void>(resolve => door.waiting.push(resolve));
      }
      const { answersArrive } = door;
      const answer = await backend.fetch(address, options);
      if (!body.includes('mutation')) await (answersArrive ?? door.onQueryAnswered?.());
      return answer;
    },
  };
  const client = createTestClient(server, identity);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  );
  return { backend, client, door, wrapper };
}

beforeEach(() => {
  jest.spyOn(toast, 'showError').mockReturnValue();
  jest.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => jest.restoreAllMocks());

describe('useChange', () => {
  async function open() {
    const app = await start();
    const { result } = renderHook(() => ({ name: useQuery(ME).data?.me?.firstName, change: useChange(RENAME) }), {
      wrapper: app.wrapper,
    });
    await waitFor(() => expect(result.current.name).toBe('Alex'));
    const rename = (options?: Parameters<(typeof result.current.change)[0]>[1]) =>
      result.current.change[0]({ name: 'Ada' }, options);
    app.door.isHeld = true;
    return { ...app, result, rename };
  }

  it.each([
    ['a refusal', { code: 'REFUSED' }],
    ['a refusal that callers answer', { code: 'TOO_MANY_ATTEMPTS_TRY_LATER' }],
    ['the end of the session', { code: 'EXPIRED_SESSION', status: 401 }],
    ['a network failure', { isNetworkCut: true, isLasting: true }],
    ['a proxy’s failure', { httpStatus: 502, isLasting: true }],
  ])('ends quietly after %s, which the user hears of once, and takes back what was shown', async (_, fault) => {
    const { backend, door, result, rename } = await open();
    backend.faults.add({ operation: 'rename', ...fault });
    const update = jest.fn();
    const user = { __typename: 'User', id: 'ada', firstName: 'Ada' } as const;

    let change: ReturnType<typeof rename> | undefined;
    await act(async () => {
      change = rename({ optimisticResponse: { updateUser: user }, update });
      await wait(0);
    });
    expect(result.current).toMatchObject({ name: 'Ada', change: [expect.anything(), { isLoading: true }] });

    letIn(door);
    await act(async () => expect(await change).toEqual({ error: expect.any(Error) }));
    expect(result.current).toMatchObject({ name: 'Alex', change: [expect.anything(), { isLoading: false }] });
    expect(update).toHaveBeenCalledTimes(1);
    expect(toast.showError).toHaveBeenCalledTimes(1);
  });

  it('fails loudly when the caller is at fault', async () => {
    const { client, door, rename, result } = await open();
    letIn(door);
    const updateUser = { id: 'ada', firstName: 'Ada' };
    // @ts-expect-error: the compiler finds this one too.
    const optimistic: Parameters<typeof rename>[0] = { optimisticResponse: { updateUser } };
    await act(() => expect(rename(optimistic)).rejects.toThrow('__typename at "updateUser"'));

    const update = () => void client.writeQuery({ query: ME, data: { me: updateUser } });
    await act(() => expect(rename({ update })).rejects.toThrow('__typename at "me"'));
    expect(result.current.change[1].isLoading).toBe(false);
  });
});

it('lets no older answer stay, however many changes follow one another', async () => {
  const { client, wrapper, door } = await start();
  const { result } = renderHook(() => useQuery(ME).data?.me?.firstName, { wrapper });
  await waitFor(() => expect(result.current).toBe('Alex'));

  const names = ['Ada', 'Bea', 'Cleo', 'Dana', 'Eve'];
  let questionCount = 0;
  door.onQueryAnswered = async () => {
    const name = names[questionCount++];
    if (name) await sendChange(client, RENAME, { name });
  };
  await act(() => client.query({ query: ME, fetchPolicy: 'network-only' }));
  await waitFor(() => expect(questionCount).toBe(names.length + 1));
  await waitFor(() => expect(result.current).toBe('Eve'));
});

it('sends changes of one thing in the order in which they were made', async () => {
  const { backend, client, door } = await start();
  door.isHeld = true;
  const ends = ['Ada', 'Bea', 'Cleo'].map(name => sendChange(client, RENAME, { name }, { place: 'name' }));
  await waitFor(() => expect(door.waiting).toHaveLength(1));
  await wait(50);
  expect(door.waiting).toHaveLength(1);

  letIn(door);
  await Promise.all(ends);
  expect(backend.database.users.get('ada')?.firstName).toBe('Cleo');
});

describe('useToggle', () => {
  async function open() {
    const app = await start();
    const shown: boolean[][] = [[], []];
    const { result } = renderHook(() => shown.map(useFavoriteButton), { wrapper: app.wrapper });
    await waitFor(() => expect(shown).toEqual([[false], [false]]));
    app.door.isHeld = true;

    /** Presses the buttons in turn before the server answers, then lets it answer whatever comes. */
    async function press(count: number) {
      const ends: Promise<boolean | undefined>[] = [];
      for (let index = 0; index < count; index++) {
        await act(async () => {
          ends.push(result.current[index % 2].toggle());
          await wait(0);
        });
        // From then on, further presses wait.
        await waitFor(() => expect(app.door.waiting).not.toEqual([]));
      }
      letIn(app.door);
      return act(async () => {
        const states = await Promise.all(ends);
        await wait(0);
        return states;
      });
    }
    const isSaved = () => app.backend.database.users.get('ada')?.favoriteContentIds.includes(id);
    return { ...app, shown, press, isSaved, result };
  }

  it.each([
    [1, 1, [false, true], [true]],
    [2, 2, [false, true, false], [undefined, false]],
    [3, 1, [false, true, false, true], [undefined, undefined, true]],
  ])(
    'ends in the last state of %i quick presses, after %i requests and without a flicker',
    async (count, requestCount, states, ends) => {
      const { door, shown, press, isSaved } = await open();

      expect(await press(count)).toEqual(ends);
      expect(shown).toEqual([states, states]);
      expect(isSaved()).toBe(states.at(-1));
      expect(door.sent).toHaveLength(requestCount);
    },
  );

  it.each([
    ['takes back a refused press', { code: 'REFUSED' }, 1, 1, [undefined]],
    [
      'sends nothing more when the state before a refusal is wanted again',
      { code: 'REFUSED' },
      2,
      1,
      [undefined, false],
    ],
    ['makes sure of it when no answer came', { isAnswerLost: true }, 2, 3, [undefined, false]],
  ])('%s', async (_, fault, count, requestCount, ends) => {
    const { backend, door, shown, press, isSaved } = await open();
    // The second one is for a repeated attempt.
    for (const operation of ['markAsFavorite', 'markAsFavorite']) backend.faults.add({ operation, ...fault });

    expect(await press(count)).toEqual(ends);
    expect(shown).toEqual([
      [false, true, false],
      [false, true, false],
    ]);
    expect(isSaved()).toBe(false);
    expect(door.sent).toHaveLength(requestCount);
  });

  it('outlasts an answer that was on its way before the press', async () => {
    const { backend, client, door, shown, press } = await open();
    let arrive = () => {};
    door.answersArrive = new Promise(resolve => {
      arrive = resolve;
    });
    const fetch = jest.spyOn(backend, 'fetch');
    const older = client.refetchQueries({ include: [CONTENT] });
    await waitFor(() => expect(fetch).toHaveBeenCalled());
    await act(() => fetch.mock.results[0].value);

    expect(await press(1)).toEqual([true]);
    arrive();
    await act(async () => {
      await older;
      await wait(0);
    });
    await waitFor(() => expect(shown.map(states => states.at(-1))).toEqual([true, true]));
  });

  it('hears of a lost answer by asking again', async () => {
    const { backend, door, shown, press, isSaved } = await open();
    backend.faults.add({ operation: 'markAsFavorite', isAnswerLost: true });
    const fetch = jest.spyOn(backend, 'fetch');

    expect(await press(1)).toEqual([true]);
    // What is shown, once.
    const expectQuestion = () => expect(fetch).toHaveBeenCalledTimes(door.sent.length + 1);
    await waitFor(expectQuestion);
    await act(() => wait(50));
    expectQuestion();
    expect(shown).toEqual([
      [false, true],
      [false, true],
    ]);
    expect(isSaved()).toBe(true);
    expect(door.sent).toHaveLength(2);
    expect(toast.showError).not.toHaveBeenCalled();
  });

  it('shows what the server has when it answers to no attempt', async () => {
    const { backend, shown, press } = await open();
    backend.faults.add({ operation: 'markAsFavorite', isAnswerLost: true, isLasting: true });

    expect(await press(1)).toEqual([undefined]);
    await waitFor(() => expect(shown[0]).toEqual([false, true, false, true]));
    expect(toast.showError).toHaveBeenCalledTimes(1);
  });

  it('keeps the last press on the device until the server has answered', async () => {
    const { client, door, result, press } = await open();
    const getStored = async () => (await getStoredRequests()).map(({ variables }) => variables);
    for (const isFavorite of [true, false]) {
      await act(async () => void result.current[0].toggle());
      await waitFor(async () => expect(await getStored()).toEqual([{ id, isFavorite }]));
      await waitFor(() => expect(door.waiting).toHaveLength(1));
    }
    // Meanwhile nobody else sends it, or it might overtake the first press.
    void deliverOutbox(client);
    await act(() => wait(20));
    expect(door.sent).toHaveLength(1);

    await press(1);
    expect(await getStored()).toEqual([]);
  });

  it('shows the next user nothing of what the last one has pressed', async () => {
    const user = { __typename: 'User', id: 'ada', firstName: 'Ada' };
    const { client, door, wrapper } = await open();
    const { result } = renderHook(
      () =>
        [0, 1].map(index =>
          useToggle(MARK, {
            isOn: false,
            getVariables: isFavorite => ({ id: cards.all[index].id, isFavorite }),
            update: cache => cache.writeQuery({ query: ME, data: { me: user } }),
          }),
        ),
      { wrapper },
    );
    const ends = result.current.map(({ toggle }) => toggle());
    await waitFor(() => expect(door.waiting).toHaveLength(2));
    setIdentityUser({ uid: 'ben', email: null, providerIds: [] });
    await client.clearStore();

    door.waiting[0]();
    await act(() => ends[0]);
    expect(client.cache.extract(true)).toEqual({});
    door.waiting[1]();
    await act(() => ends[1]);
  });

  it.each(['favorite', 'name'])(
    'sends no %s of a user who has gone while it waited for an earlier one',
    async place => {
      const { backend, client, door, result } = await open();
      await signUp(backend, 'ben');
      const variables = { id, isFavorite: false };
      const press = () =>
        place === 'favorite' ? result.current[0].set(true) : sendChange(client, RENAME, { name: 'Ada' }, { place });
      const earlier = sendChange(client, MARK, variables, { place: place === 'name' ? place : markPlace });
      await waitFor(() => expect(door.waiting).toHaveLength(1));
      const later = press();
      await waitFor(async () => expect(await getStoredRequests()).not.toMatchObject([{ variables }]));
      setIdentityUser({ uid: 'ben', email: null, providerIds: [] });
      letIn(door);
      await act(() => Promise.all([earlier, later]));

      expect(door.sent).toHaveLength(1);
      expect(await getStoredRequests()).toEqual([expect.objectContaining({ uid: 'ada' })]);
    },
  );

  it('keeps two changes of one list, whichever the server answers first', async () => {
    const { client, door, wrapper } = await open();
    const names: (string | null | undefined)[] = [];
    const { result } = renderHook(
      () => {
        names.push(useQuery(ME).data?.me?.firstName);
        return ['A', 'l'].map((letter, index) =>
          useToggle(MARK, {
            isOn: false,
            getVariables: isFavorite => ({ id: cards.all[index].id, isFavorite }),
            update: cache =>
              cache.updateQuery(
                { query: ME },
                data => data?.me && { me: { ...data.me, firstName: data.me.firstName?.replace(letter, '') ?? null } },
              ),
          }),
        );
      },
      { wrapper },
    );
    await waitFor(() => expect(names.at(-1)).toBe('Alex'));
    const ends = result.current.map(({ toggle }) => toggle());
    await waitFor(() => expect(door.waiting).toHaveLength(2));
    expect(names.at(-1)).toBe('ex');

    const [first, second] = door.waiting;
    second();
    await act(() => ends[1]);
    expect(names.at(-1)).toBe('ex');
    first();
    await act(() => ends[0]);
    expect(client.readQuery({ query: ME })?.me?.firstName).toBe('ex');
    expect(new Set(names)).toEqual(new Set([undefined, 'Alex', 'ex']));
  });

  it('shows what the server has changed while two changes were on their way', async () => {
    const { backend, client, door, result, wrapper } = await open();
    const { result: isSeen } = renderHook(() => useQuery(SEEN, { variables: { id } }).data?.content?.isDone, {
      wrapper,
    });
    await waitFor(() => expect(isSeen.current).toBe(false));
    const updateUser = { __typename: 'User', id: 'ada', firstName: 'Ada' } as const;
    const earlier = sendChange(client, RENAME, { name: 'Ada' }, { optimisticResponse: { updateUser } });
    const later = result.current[0].toggle();
    await waitFor(() => expect(door.waiting).toHaveLength(2));
    backend.database.users.get('ada')?.doneContentIds.push(id);
    await act(() => client.refetchQueries({ include: [SEEN] }));

    door.waiting[0]();
    await act(() => earlier);
    door.waiting[1]();
    await act(() => later);
    await waitFor(() => expect(isSeen.current).toBe(true));
  });

  it('shows a page that is loading nothing of a press until all of its data is there', async () => {
    const { door, press, wrapper } = await open();
    let arrive = () => {};
    door.answersArrive = new Promise(resolve => {
      arrive = resolve;
    });
    const seen: unknown[] = [];
    renderHook(() => seen.push(useQuery(CONTENT_PAGE, { variables: { id } }).data?.content), { wrapper });

    await press(1);
    await act(() => wait(20));
    expect(seen.filter(Boolean)).toEqual([]);

    arrive();
    await waitFor(() => expect(seen.at(-1)).toMatchObject({ isFavorite: true, displayName: expect.anything() }));
  });
});
