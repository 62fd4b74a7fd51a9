import { createHash } from 'node:crypto';
import { type ExecutionArgs, GraphQLError, getOperationAST, print } from 'graphql';
import type { Plugin } from 'graphql-yoga';
import type { Answer } from '../database';
import type { Faults } from '../faults';
import { ApiError } from './ApiError';
import type { Context } from './context';

type HttpFault = { isNetworkCut?: boolean; httpStatus?: number };

/** Makes the faults that were asked for happen. */
export function faultsPlugin(faults: Faults): Plugin {
  const httpFaults = new WeakMap<Request, HttpFault>();

  return {
    async onParams({ params, request, setResult }) {
      const fault = faults.take(params.operationName);
      if (!fault) return;
      if (fault.delayInMilliseconds) await new Promise(resolve => setTimeout(resolve, fault.delayInMilliseconds));
      if (fault.isNetworkCut || fault.httpStatus) {
        httpFaults.set(request, fault);
        setResult({ data: null });
      } else if (fault.isAnswerLost) {
        httpFaults.set(request, { isNetworkCut: true });
      } else if (fault.code) {
        setResult({ errors: [new ApiError(fault.code, { status: fault.status })] });
      }
    },
    onResponse({ request, serverContext, setResponse, fetchAPI }) {
      const fault = httpFaults.get(request);
      if (fault?.isNetworkCut) {
        if (hasNodeResponse(serverContext)) serverContext.res.destroy();
        throw new TypeError('Network request failed');
      }
      if (!fault?.httpStatus) return;
      // Otherwise a browser would take it for a cut network.
      const headers = { 'access-control-allow-origin': '*' };
      setResponse(new fetchAPI.Response(null, { status: fault.httpStatus, headers }));
    },
  };
}

function hasNodeResponse(context: object): context is { res: { destroy(): void } } {
  return 'res' in context;
}

const REMEMBERED_MUTATIONS = 500;

/** Runs a mutation that comes again with the same key only once, and gives its first answer again. */
export function idempotencyPlugin(answers: Map<string, Answer>): Plugin<Context> {
  const running = new Map<string, Promise<Answer>>();

  return {
    onExecute({ args, context, executeFn, setExecuteFn }) {
      const idempotencyKey = context.request.headers.get('idempotency-key');
      if (!idempotencyKey || !isMutation(args)) return;
      const operation = [idempotencyKey, print(args.document), args.variableValues];
      // The user stands before it, whose answers go with the account.
      const key = `${context.identity?.uid} ${createHash('sha256').update(JSON.stringify(operation, withoutFiles)).digest('base64')}`;

      async function run(executionArgs: ExecutionArgs) {
        const answer: Answer = await executeFn(executionArgs);
        // Whoever met a fault of ours tries again.
        if (answer.errors && !answer.errors.every(hasCode)) return answer;
        answers.set(key, answer);
        const [oldest] = answers.keys();
        if (answers.size > REMEMBERED_MUTATIONS && oldest) answers.delete(oldest);
        return answer;
      }

      setExecuteFn(executionArgs => {
        const known = answers.get(key) ?? running.get(key);
        if (known) return known;
        const answer = run(executionArgs).finally(() => running.delete(key));
        running.set(key, answer);
        return answer;
      });
    },
  };
}

/** Any other error was not foreseen. */
const hasCode = (error: unknown) => error instanceof GraphQLError && !!error.extensions.code;

/** A file that is sent again arrives as another one, made at another time. */
const withoutFiles = (_: string, value: unknown) =>
  typeof value === 'object' && value !== null && 'arrayBuffer' in value ? undefined : value;

/** Only mutations change data, so this is the one place that has to think of saving it. */
export function savingPlugin(save: () => void): Plugin {
  return {
    onExecute: ({ args }) => ({
      onExecuteDone() {
        if (isMutation(args)) save();
      },
    }),
  };
}

function isMutation({ document, operationName }: ExecutionArgs) {
  return getOperationAST(document, operationName)?.operation === 'mutation';
}
