import type { ApolloClient } from '@apollo/client';
import { waitFor } from '@testing-library/react-native';
import { graphql } from '~/core/graphql';
import { createTestClient } from '~/test/createTestClient';
import { createBackend } from '../../../backend/createBackend';
import { signUp } from '../../../backend/testing/sendTo';
import { makeSure } from './askAgain';
import { ObservedCache } from './observedCache';
import { createCachePersistence } from './persistCache';
import { sendChange } from './sendChange';

const ME = graphql('query shownMe { me { id firstName } }');
const RENAME = graphql('mutation rename($name: String!) { updateUser(updateUserData: { firstName: $name }) { id } }');

type Backend = ReturnType<typeof createBackend>;

/** What a run of the app does: it finds the last copy, and works with it. */
async function startRun(backend: Backend) {
  const cache = new ObservedCache();
  const { restore, save } = createCachePersistence(cache);
  await restore();
  return { client: createTestClient(backend, undefined, cache), save };
}

/** A screen that asks only for what isn't known. */
function show(client: ApolloClient) {
  const names: unknown[] = [];
  const query = client.watchQuery({ query: ME, fetchPolicy: 'cache-first' });
  const subscription = query.subscribe(({ data }) => data && names.push(data.me?.firstName));
  return { names, close: () => subscription.unsubscribe() };
}

beforeEach(() => void jest.spyOn(console, 'warn').mockReturnValue());
afterEach(() => jest.restoreAllMocks());

type Run = Awaited<ReturnType<typeof startRun>> & { backend: Backend };

it.each([
  ['nothing has happened', 'Ada', ({ save }: Run) => save()],
  [
    'the app ended before its copy held all changes',
    'Eve',
    ({ client }: Run) => sendChange(client, RENAME, { name: 'Eve' }),
  ],
  [
    'the answer to a change was lost',
    'Eve',
    async ({ client, backend, save }: Run) => {
      backend.faults.add({ operation: 'rename', isAnswerLost: true, isLasting: true });
      await sendChange(client, RENAME, { name: 'Eve' });
      await save();
    },
  ],
  [
    'the language has changed',
    'Eve',
    async ({ client, backend, save }: Run) => {
      Object.assign(backend.database.users.get('ada') ?? {}, { firstName: 'Eve' });
      await makeSure(client);
      await save();
    },
  ],
])('when %s, a screen of the next run ends with %s', async (_, expected, happen) => {
  const backend = createBackend();
  await signUp(backend, 'ada');
  Object.assign(backend.database.users.get('ada') ?? {}, { firstName: 'Ada' });
  const run = await startRun(backend);
  await run.client.query({ query: ME });
  await run.save();
  await happen({ ...run, backend });

  backend.faults.clear();
  const fetch = jest.spyOn(backend, 'fetch');
  const { client } = await startRun(backend);
  const screen = show(client);
  await waitFor(() => expect(screen.names.at(-1)).toBe(expected));
  expect(screen.names[0]).toBe('Ada');
  screen.close();

  const again = show(client);
  await waitFor(() => expect(again.names).toEqual([expected]));
  again.close();
  expect(fetch).toHaveBeenCalledTimes(expected === 'Ada' ? 0 : 1);
});
