import type { DocumentNode, OperationVariables } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { print } from '@apollo/client/utilities';
import { randomUUID } from 'expo-crypto';
import { dateService } from '~/core/dates/dateService';
import { recordSilently } from '~/core/errors/recordSilently';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { createQueue } from '~/platform/createQueue';
import { identity } from '~/platform/identity';
import { storage } from '~/platform/storage';
import { isBreakdown, isIncompatibleVersion, isUnauthorised } from './serverErrors';

/**
 * A change as it lies on the device: whenever it is sent, the server gets the same. It goes when the server has accepted or
 * refused it, when a later change of the same thing takes its place, or, if the user waits for it, once they were told that
 * no answer came.
 */
export type StoredRequest = {
  /** The server carries out once what comes under one key. */
  key: string;
  /** The identity whose change it is. Nobody else sends it. */
  uid: string;
  /** The thing that it changes: a later change of that thing takes its place. */
  place: string;
  /** The key of a request that has to be accepted before. */
  after?: string;
  /** Its variables hold a list. When the server refuses that, each item is sent alone: one must not take the others along. */
  isBatch?: boolean;
  /** The days on which the server has broken down over it. */
  failedDays?: string[];
  /** The text of the operation, so that an update of the app doesn't change what is sent. */
  document: string;
  variables: OperationVariables;
};

export type RequestOptions = Partial<Pick<StoredRequest, 'key' | 'uid' | 'place' | 'after' | 'isBatch'>>;

export function createRequest(
  document: DocumentNode,
  variables: OperationVariables,
  { key = randomUUID(), uid = identity.currentUser?.uid, place = key, after, isBatch }: RequestOptions = {},
): StoredRequest {
  if (!uid) throw new Error('Nobody is signed in whose request it could be');
  return { key, uid, place, after, isBatch, document: print(document), variables };
}

async function read(): Promise<StoredRequest[]> {
  const text = await storage.getItem(AsyncStorageKey.outbox);
  try {
    const requests = text ? JSON.parse(text) : [];
    if (!Array.isArray(requests)) throw new Error('What is stored is no list');
    return requests;
  } catch (error) {
    recordSilently('Reading stored requests')(error);
    return [];
  }
}

/** Two changes at once would lose one. */
const inTurn = createQueue();

const change = (update: (requests: StoredRequest[]) => StoredRequest[]) =>
  inTurn(async () => storage.setItem(AsyncStorageKey.outbox, JSON.stringify(update(await read()))));

const runningByPlace = new Map<string, Promise<unknown>>();
const getOwnPlace = (place: string) => `${identity.currentUser?.uid} ${place}`;

/** Whoever changes this thing now also sends what is stored of it. */
export const isPlaceBusy = (place: string) => runningByPlace.has(getOwnPlace(place));

/** Changes of one thing reach the server in the order in which the user made them. */
export async function inPlace<Result>(place: string, send: () => Promise<Result>): Promise<Result> {
  const ownPlace = getOwnPlace(place);
  const end = Promise.resolve(runningByPlace.get(ownPlace))
    .catch(() => undefined)
    .then(send);
  runningByPlace.set(ownPlace, end);
  try {
    return await end;
  } finally {
    if (runningByPlace.get(ownPlace) === end) runningByPlace.delete(ownPlace);
  }
}

const overruledKeys = new Set<string>();

/** The user has wanted something else of the same thing since it was stored. */
export const isOverruled = (key: string) => overruledKeys.has(key);

const without = (requests: StoredRequest[], keys: string[]) =>
  requests.filter(({ key, after }) => !keys.includes(key) && !(after && keys.includes(after)));

export const getStoredRequests = () => inTurn(read);

/** Ends when they are on the device, each in place of an earlier one that changes the same. */
export const storeRequests = (added: StoredRequest[]) =>
  change(stored => {
    const replaced = stored.flatMap(({ key, uid, place, variables }) => {
      const successor = added.find(request => request.uid === uid && request.place === place);
      if (!successor) return [];
      if (JSON.stringify(successor.variables) !== JSON.stringify(variables)) overruledKeys.add(key);
      return key;
    });
    return [...without(stored, replaced), ...added];
  });

/** With what was to follow them. */
export const removeRequests = (keys: string[]) => change(stored => without(stored, keys));

const acceptRequest = (accepted: string) =>
  change(stored =>
    stored
      .filter(({ key }) => key !== accepted)
      .map(request => (request.after === accepted ? { ...request, after: undefined } : request)),
  );

/** The variables with each item of their list alone, if it has several. */
function divide(variables: OperationVariables): OperationVariables[] {
  return Object.entries(variables).flatMap(([name, value]) => {
    const parts = Array.isArray(value) ? value.map(item => [item]) : value instanceof Object ? divide(value) : [];
    return parts.length > 1 ? parts.map(part => ({ ...variables, [name]: part })) : [];
  });
}

/** What follows it will not happen either. The parts of a batch take its place in the same step. */
const refuseRequest = (refused: string) =>
  change(stored => {
    const parts = stored
      .filter(({ key, isBatch }) => key === refused && isBatch)
      .flatMap(batch => divide(batch.variables).map(variables => ({ ...batch, variables, failedDays: undefined })))
      .map(part => {
        const key = randomUUID();
        return { ...part, key, place: key };
      });
    return [...without(stored, [refused]), ...parts];
  });

/** Nothing stays for ever: what the server has failed over on so many days is taken as refused. */
const MOST_FAILED_DAYS = 7;

/** Counts days, as the phone's clock may leap over some. */
async function noteBreakdown(failed: string) {
  const { failedDays: earlierDays = [] } = (await getStoredRequests()).find(({ key }) => key === failed) ?? {};
  const failedDays = [...new Set([...earlierDays, dateService.getToday()])];
  if (failedDays.length > MOST_FAILED_DAYS) return refuseRequest(failed);
  return change(stored => stored.map(request => (request.key === failed ? { ...request, failedDays } : request)));
}

type Result = { data?: unknown; error?: unknown };

const hasBrokenDown = (error: unknown) => CombinedGraphQLErrors.is(error) && error.errors.some(isBreakdown);

/**
 * Whether the server has decided. Who isn't signed in any more, or must update the app first, has not been answered, nor
 * has anybody when the server breaks down: the same request may be accepted later.
 */
export const isAnswered = ({ data, error }: Result) =>
  !!data ||
  (CombinedGraphQLErrors.is(error) &&
    !error.errors.some(reason => isUnauthorised(reason) || isIncompatibleVersion(reason) || isBreakdown(reason)));

/** The server may have carried it out or not. */
export const isWithoutAnswer = (error: unknown) =>
  error !== undefined && (!CombinedGraphQLErrors.is(error) || hasBrokenDown(error));

async function noteResult(key: string, result: Result) {
  if (result.data) await acceptRequest(key);
  else if (isAnswered(result)) await refuseRequest(key);
  else if (hasBrokenDown(result.error)) await noteBreakdown(key);
}

/** Follows a request that may be stored: once the server has decided, it is sent no more. */
export async function followRequest<R extends Result>(key: string, end: Promise<R>): Promise<R> {
  const result = await end;
  await noteResult(key, result).catch(recordSilently('Noting an answer'));
  return result;
}
