import type { DefaultContext } from '@apollo/client';
import { errorReporting } from '~/core/errors/errorReporting';
import { toast } from '~/core/errors/toast';
import { graphql } from '~/core/graphql';
import { i18n } from '~/core/translations/i18n';
import { deviceEvents } from '~/platform/deviceEvents';
import { createClient } from './createClient';

const PROFILE = graphql(`query profile { me { id } }`);

type Refusal = { message?: string; status?: number; [extension: string]: unknown };

const toError = ({ message = 'oops', status, ...extensions }: Refusal) => ({
  message,
  extensions: { ...extensions, response: { statusCode: status } },
});

/** Runs one operation whose every attempt ends in the same way, and tells what became of it. */
async function fail(answer: Refusal[] | Response | Error, context?: DefaultContext) {
  const showError = jest.spyOn(toast, 'showError').mockReturnValue();
  const recordError = jest.spyOn(errorReporting, 'recordError').mockReturnValue();
  jest.spyOn(errorReporting, 'recordLog').mockReturnValue();
  jest.spyOn(console, 'warn').mockReturnValue();
  const onUnauthorised = jest.fn();
  const removeListener = deviceEvents.addListener('UNAUTHORIZED_REQUEST', onUnauthorised);
  const send = jest.fn(async () => {
    if (answer instanceof Error) throw answer;
    return answer instanceof Response ? answer.clone() : Response.json([{ errors: answer.map(toError) }]);
  });
  const client = createClient({
    identity: { currentUser: null, getToken: async () => null },
    getInstallationId: async () => 'installation',
    getRunningUpdate: async () => null,
    onLocaleChange: async () => {},
    fetch: send,
  });

  await expect(client.query({ query: PROFILE, context })).rejects.toThrow();
  removeListener();
  return {
    toasts: showError.mock.calls.map(([text]) => text),
    records: recordError.mock.calls.map(([error, { context }]) => `${context}: ${error}`),
    hasSessionEnded: onUnauthorised.mock.calls.length > 0,
    attempts: send.mock.calls.length,
  };
}

beforeAll(() => i18n.loadAndActivate({ locale: 'en', messages: {} }));
afterEach(() => jest.restoreAllMocks());

const NETWORK = 'A network error occurred: you may have lost your connection or an unknown server error occurred';
const SESSION = "Your session has expired or you're not logged in, please login";
const UNKNOWN = 'An unknown error happened. Please refresh the page';

const offline = new TypeError('Network request failed');
const expired = { status: 401, reasonCode: 'EXPIRED_TOKEN' };
const refusedByStatus = Response.json({ errors: [toError({ status: 401 })] }, { status: 401 });
const brokenByStatus = Response.json({ errors: [toError({})] }, { status: 500 });
const record = 'apollo profile: Error: oops';
const badGateway = new Response('Bad gateway', { status: 502 });
const badGatewayRecord = 'network apollo profile: ServerError: Response not successful: Received status code 502';

type Outcome = Partial<Awaited<ReturnType<typeof fail>>>;

it.each<[string, Refusal[] | Response | Error, DefaultContext | undefined, Outcome]>([
  ['a network failure', offline, undefined, { toasts: [NETWORK] }],
  ['a silent network failure', offline, { silentErrorHandling: true }, { toasts: [NETWORK] }],
  ['an ignored network failure', offline, { ignoreNetworkError: true }, {}],
  ['a proxy’s failure', badGateway, undefined, { toasts: [NETWORK], records: [badGatewayRecord] }],
  ['a silent failure of a proxy', badGateway, { silentErrorHandling: true }, { records: [badGatewayRecord] }],
  ['a repeated failure', badGateway, { silentErrorHandling: true, isFailureRecorded: true }, {}],
  ['an error status with a reason', brokenByStatus, undefined, { toasts: [UNKNOWN], records: [`network ${record}`] }],
  ['a 401 as HTTP status', refusedByStatus, undefined, { toasts: [SESSION], hasSessionEnded: true }],
  ['a 403', [{ status: 403 }], undefined, { toasts: [SESSION], hasSessionEnded: true }],
  ['an ignored 401', [{ status: 401 }], { ignoreExpiredSession: true }, {}],
  ['a token that stays expired', [expired], undefined, { toasts: [SESSION], hasSessionEnded: true, attempts: 2 }],
  ['a token that stays expired, ignored', [expired], { ignoreExpiredSession: true }, { attempts: 2 }],
  [
    'an unfinished sign-up',
    [{ status: 401, message: 'INCOMPLETE_SIGNUP' }],
    undefined,
    { toasts: ["You don't have any account yet, sign up now!"], hasSessionEnded: true },
  ],
  ['an old version', [{ code: 'INCOMPATIBLE_VERSION' }], undefined, { toasts: ['Please update the app'] }],
  [
    'an old version and a 401',
    [{ code: 'INCOMPATIBLE_VERSION' }, { status: 401 }],
    undefined,
    { toasts: [SESSION], hasSessionEnded: true },
  ],
  ['an error that callers answer', [{ message: 'USER_NOT_FOUND' }], undefined, {}],
  ['errors that this caller answers', [{ code: 'A' }, { message: 'B' }], { alreadyHandledErrors: ['A', 'B'] }, {}],
  [
    'one error that this caller doesn’t answer',
    [{ code: 'A' }, { code: 'C' }],
    { alreadyHandledErrors: ['A', 'B'] },
    { toasts: [UNKNOWN], records: [record] },
  ],
  [
    'a wrong address',
    [{ code: 'BAD_USER_INPUT', message: 'email: INVALID_EMAIL_ADDRESS' }],
    undefined,
    { toasts: ['Invalid email'] },
  ],
  ['other wrong input', [{ code: 'BAD_USER_INPUT' }], undefined, { toasts: [UNKNOWN], records: [record] }],
  ['anything else', [{}], undefined, { toasts: [UNKNOWN], records: [record] }],
  ['anything else, silently', [{}], { silentErrorHandling: true }, { records: [record] }],
])('%s', async (_, answer, context, outcome) => {
  const nothing = { toasts: [], records: [], hasSessionEnded: false, attempts: 1 };

  expect(await fail(answer, context)).toEqual({ ...nothing, ...outcome });
});

it('asks once about a wrong clock', async () => {
  const showInfo = jest.spyOn(toast, 'showInfo').mockReturnValue();
  const warningsAfter: number[] = [];
  for (const serverTime of [undefined, 'noon', Date.now() + 4900, Date.now() - 6000, Date.now() - 60_000]) {
    await fail([{ ...expired, serverTime }]);
    warningsAfter.push(showInfo.mock.calls.length);
  }

  expect(warningsAfter).toEqual([0, 0, 0, 1, 1]);
});
