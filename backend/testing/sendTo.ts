/*
 * Lets tests talk to a back end through its own `fetch`, with the same JSON and headers as a real
 * request. `signUp` builds on `sendTo` to create the account that a uid needs.
 */
import type { Backend } from '../createBackend';
import { makeUnsignedToken } from '../graphql/identity';

type Answer<Data = Record<string, unknown>> = {
  data?: Data | null;
  errors?: { message: string; extensions: Record<string, unknown> }[];
};

export type Request = { query: string; variables?: Record<string, unknown>; operationName?: string };

/** Gives a function that sends requests as the app does: as the given user, or signed out. */
export function sendTo(backend: Backend, uid?: string, headers: Record<string, string> = {}) {
  // Stays undefined without a uid, and then no such header is sent.
  const authorization = uid && `Bearer ${makeUnsignedToken({ uid })}`;

  // One request gives one answer, and a list gives a list.
  async function send<Data>(request: Request): Promise<Answer<Data>>;
  async function send(batch: Request[]): Promise<Answer[]>;
  async function send(body: Request | Request[]) {
    // The given headers come last, so they can replace the two set here.
    const response = await backend.fetch('http://localhost/graphql', {
      method: 'POST',
      headers: { 'content-type': 'application/json', ...(authorization && { authorization }), ...headers },
      body: JSON.stringify(body),
    });
    // The status isn't looked at: errors reach the caller inside the answer.
    return response.json();
  }
  return send;
}

/** An account for the identity with this uid. */
export async function signUp(backend: Backend, uid: string, locale: 'en' | 'fr' = 'en') {
  const send = sendTo(backend, uid);
  const { errors } = await send({
    query: `mutation ($locale: Locale!) {
      createUser(createUserData: { firstName: "Alex", isNewsletterActivated: false, locale: $locale }) { id }
    }`,
    variables: { locale },
  });
  // Throws, so that a test doesn't go on without its account.
  if (errors) throw new Error(errors[0].message);
}
