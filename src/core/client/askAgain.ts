import type { ApolloClient, DocumentNode } from '@apollo/client';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';
import { isConnectionBroken, onConnectionBack } from './links/connectionLink';
import { isWithoutAnswer } from './storedRequests';

/** They are no queries of screens, so whoever must know of them asks here. */
const running = new Set<Promise<unknown>>();

/** What was asked again and isn't answered yet. */
export const getAskedAgain = () => [...running];

/** Notes a query of no screen whose answer will be written into the cache. */
export function noteAsked<Answer>(end: Promise<Answer>): Promise<Answer> {
  running.add(end);
  return end.finally(() => running.delete(end));
}

/**
 * Fetches what screens are showing anew: all of it, or the given queries. For when the server may have changed without
 * the app's knowledge. The user isn't told of a failure: what is shown stays. Tells whether the server has answered.
 */
export function askAgain(client: ApolloClient, documents?: DocumentNode[]) {
  const turn: Turn = turns.get(client) ?? { last: Promise.resolve() };
  turns.set(client, turn);
  if (turn.waiting) return turn.waiting;
  const end: Promise<boolean> = turn.last.then(() => {
    if (turn.waiting === end) turn.waiting = undefined;
    return askNow(client, documents);
  });
  turn.last = end.catch(() => undefined);
  if (!documents) turn.waiting = end;
  return end;
}

/** One after the other, or an older answer might come last. Who finds one waiting that asks for everything joins it. */
type Turn = { last: Promise<unknown>; waiting?: Promise<boolean> };
const turns = new WeakMap<ApolloClient, Turn>();

async function askNow(client: ApolloClient, documents?: DocumentNode[]) {
  const names = documents?.map(getQueryNameFromDocumentNode);
  // An answer that is on its way already may be older.
  const context = { ignoreNetworkError: true, silentErrorHandling: true, queryDeduplication: false };

  async function ask({ query, variables }: Pick<Parameters<typeof client.query>[0], 'query' | 'variables'>) {
    const end = client.query({ query, variables, fetchPolicy: 'network-only', context }).then(
      () => true,
      error => !isWithoutAnswer(error),
    );
    return noteAsked(end);
  }

  // Their answers may be older, and would come last.
  await Promise.all(running);
  const shown = [...client.getObservableQueries()].filter(({ queryName }) => !names || names.includes(queryName));
  const answers = await Promise.all(shown.map(ask));
  return answers.every(Boolean);
}

const waitingClients = new WeakSet<ApolloClient>();

/**
 * After a change without an answer: the server may have it all the same, and is asked as soon as it can be reached. Or
 * after one that only the server can complete, for the queries that show it.
 */
export async function makeSure(client: ApolloClient, documents?: DocumentNode[]) {
  if (await askAgain(client, documents)) return;
  // It may be back already, and then nothing would tell.
  if (!isConnectionBroken() && (await askAgain(client))) return;
  if (waitingClients.has(client)) return;
  waitingClients.add(client);
  const stop = onConnectionBack(() => {
    stop();
    waitingClients.delete(client);
    void makeSure(client);
  });
}
