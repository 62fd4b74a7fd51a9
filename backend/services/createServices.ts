/*
 * Plays several outside services under one path prefix, keeping their state in memory for as long
 * as the process runs. `handle` sets the shared headers and calls `answer`, which finds a route by
 * method and path, reads the body and runs the route. What the route returns decides the response:
 * a buffer is sent as a picture, undefined becomes 404 and the rest is sent as JSON. A `Refusal`
 * thrown on the way becomes its status.
 */
import { randomBytes } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { getContentCards, renderCardPicture } from './contentCards';

/**
 * A body of exactly this size is still accepted.
 */
const MAX_BODY_BYTES = 1_000_000;
/**
 * Counted over all the services together, so a busy one can push out the entries of a quiet one.
 */
const MAX_RECEIVED = 10_000;
const MAX_LINKS = 1000;

/** Services that only take lists of entries. */
const COLLECTORS = ['appAnalytics', 'socialEvents', 'attribution', 'crashReports', 'engagement'];

/** Where an installation may have come from. */
const ATTRIBUTIONS = new Map([
  ['organic', { network: 'Organic' }],
  ['campaign', { network: 'Social ads', campaign: 'four-week-challenge', adgroup: 'runners', creative: 'video-15s' }],
  // A friend's link. Its code goes with `?code=`.
  ['invitation', { network: 'referral', adgroup: 'WELCOME20' }],
]);

type Values = Record<string, string | boolean | null>;
type Received = { service: string; entry: unknown };
/**
 * `body` is undefined when nothing was sent. `id` is the last part of the path, filled in even for
 * routes without `:id`.
 */
type Call = { query: URLSearchParams; body: unknown; origin: string; id: string };

/**
 * Ends a request with a status and no content. Other errors are passed on to whoever called
 * `handle`.
 */
class Refusal extends Error {
  constructor(readonly status: number) {
    super(`Refused with ${status}`);
  }
}

/**
 * `typeof` says "object" for null and lists as well, so both are ruled out by hand.
 */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Numbers, lists and nested objects are refused.
 */
const isValues = (value: unknown): value is Values =>
  isRecord(value) &&
  Object.values(value).every(one => one === null || typeof one === 'string' || typeof one === 'boolean');

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  let size = 0;
  // Leaving the loop early would by default destroy the request, and its connection with it,
  // before the 413 could be sent.
  for await (const chunk of request.iterator({ destroyOnReturn: false })) {
    size += chunk.length;
    if (size > MAX_BODY_BYTES) throw new Refusal(413);
    chunks.push(chunk);
  }
  try {
    // An empty body is not an error here, as GET requests have none. Routes that need one refuse
    // undefined themselves.
    return size === 0 ? undefined : JSON.parse(Buffer.concat(chunks).toString());
  } catch {
    throw new Refusal(400);
  }
}

/**
 * The outside services that the app talks to while no vendor's account is configured. They keep what they get, so that
 * a test or a curious developer can read it: `GET /services/received?service=appAnalytics`.
 */
export function createServices({ now, remoteValues = {} }: { now: () => number; remoteValues?: Values }) {
  const startedAt = now();
  // Also handed out to the caller, so it has to be emptied and trimmed in place: a new list would
  // leave the caller with the old one.
  const received: Received[] = [];
  const links = new Map<string, Record<string, unknown>>();
  // Holds promises, not finished pictures, so requests that arrive during the drawing share it.
  const pictures = new Map<string, Promise<Buffer>>();
  let values = remoteValues;
  let attribution = ATTRIBUTIONS.get('organic');

  function clear() {
    received.length = 0;
  }

  function collect(service: string, entries: unknown) {
    if (!Array.isArray(entries)) throw new Refusal(400);
    received.push(...entries.map(entry => ({ service, entry })));
    // Drops the oldest: with 10,003 entries the first 3 go. Below the limit the count is negative,
    // and `splice` then removes nothing.
    received.splice(0, received.length - MAX_RECEIVED);
    return {};
  }

  /** By method and path; `:id` stands for one last part. Each gives the answer, or nothing for what isn't there. */
  const routes: Record<string, (call: Call) => unknown> = {
    'GET received': ({ query }) => {
      const service = query.get('service');
      return received.filter(one => !service || one.service === service);
    },
    'DELETE received': () => {
      clear();
      return {};
    },
    ...Object.fromEntries(COLLECTORS.map(name => [`POST ${name}`, ({ body }: Call) => collect(name, body)])),

    'GET remoteConfiguration': () => values,
    /** Changes the values given; null gives one back to the app's own default. */
    'POST remoteConfiguration': ({ body }) => {
      if (!isValues(body)) throw new Refusal(400);
      // Makes a new object, which leaves the caller's `remoteValues` as they were.
      values = { ...values, ...body };
      return values;
    },

    'GET attribution': () => attribution,
    /** Chooses what the next ones are told: "organic", "campaign" or "invitation". */
    'POST attribution/:id': ({ id, query }) => {
      const chosen = ATTRIBUTIONS.get(id);
      const code = query.get('code');
      // `invitation` with `?code=ABC` gives the network `referral` and the adgroup `ABC`. The copy
      // keeps the code out of the shared map.
      if (chosen) attribution = code ? { ...chosen, adgroup: code } : chosen;
      // An unknown id gives undefined, hence 404, and the earlier choice stands.
      return chosen && attribution;
    },

    'GET engagement/cards': ({ query, origin }) =>
      getContentCards({ language: query.get('locale') === 'en' ? 'en' : 'fr', startedAt, now: now(), origin }),
    'GET engagement/pictures/:id': ({ id }) => {
      const picture = pictures.get(id) ?? renderCardPicture(id);
      if (picture) pictures.set(id, picture);
      return picture;
    },

    'POST links': ({ body }) => {
      if (!isRecord(body) || typeof body.link !== 'string') throw new Refusal(400);
      const id = randomBytes(4).toString('hex');
      links.set(id, body);
      // A map keeps the order of insertion, so its first key is the oldest link. The 1001st link
      // pushes out the first.
      const [oldest] = links.keys();
      if (links.size > MAX_LINKS && oldest) links.delete(oldest);
      return { shortLink: `${body.domainUriPrefix}/l/${id}` };
    },
    'GET links/:id': ({ id }) => links.get(id),
  };

  async function answer(request: IncomingMessage) {
    const { pathname, searchParams } = new URL(request.url ?? '', 'http://localhost');
    const path = `${request.method} ${pathname.slice('/services/'.length)}`;
    const lastSlash = path.lastIndexOf('/');
    // An exact route goes first. Otherwise the last part is taken as the id: `GET links/1a2b3c4d`
    // is looked up as `GET links/:id`.
    const route = routes[path] ?? routes[`${path.slice(0, lastSlash)}/:id`];
    // When there is no route, `?.` skips the arguments too, so the body isn't read.
    return route?.({
      query: searchParams,
      body: await readBody(request),
      origin: `http://${request.headers.host}`,
      id: path.slice(lastSlash + 1),
    });
  }

  return {
    received,
    clear,

    /** Answers requests under `/services/`. Tells whether this was one. */
    async handle(request: IncomingMessage, response: ServerResponse) {
      // The response is still untouched here, so the caller can answer it in another way.
      if (!request.url?.startsWith('/services/')) return false;
      response.setHeader('Access-Control-Allow-Origin', '*');
      response.setHeader('Access-Control-Allow-Methods', 'GET, POST, DELETE');
      response.setHeader('Access-Control-Allow-Headers', 'Content-Type');
      // A browser's preflight request, which needs only the headers set above.
      if (request.method === 'OPTIONS') {
        response.writeHead(204).end();
        return true;
      }
      try {
        const content = await answer(request);
        // Must be tested before the JSON case, which would write the bytes out as text.
        if (Buffer.isBuffer(content)) response.writeHead(200, { 'Content-Type': 'image/jpeg' }).end(content);
        else if (content === undefined) response.writeHead(404).end();
        else response.writeHead(200, { 'Content-Type': 'application/json' }).end(JSON.stringify(content));
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        // The body may be only half read, so the connection isn't kept for another request.
        response.writeHead(error.status, { Connection: 'close' }).end();
      }
      return true;
    },
  };
}
