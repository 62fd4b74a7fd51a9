import type { IncomingMessage, ServerResponse } from 'node:http';
import { json } from 'node:stream/consumers';

/** What shall go wrong, on purpose. */
export type Fault = {
  /** Name of the GraphQL operation. Without it any operation. */
  operation?: string;
  /** Stays until cleared. Otherwise it happens once. */
  isLasting?: boolean;
  delayInMilliseconds?: number;
  /** Then, one of: the connection ends without an answer, */
  isNetworkCut?: boolean;
  /** the same, but after the operation was carried out, */
  isAnswerLost?: boolean;
  /** the whole request is answered with this HTTP status and no body, */
  httpStatus?: number;
  /** the operation is refused with this error code, and its status when given: `{ code: 'UNAUTHENTICATED', status: 401 }`. */
  code?: string;
  status?: number;
};

/** The faults that wait to happen. */
export function createFaults() {
  let faults: Fault[] = [];

  return {
    add(fault: Fault) {
      faults.push(fault);
    },
    clear() {
      faults = [];
    },
    /** The oldest fault meant for this operation. */
    take(operation: string | undefined) {
      const fault = faults.find(candidate => !candidate.operation || candidate.operation === operation);
      if (fault && !fault.isLasting) faults = faults.filter(other => other !== fault);
      return fault;
    },
  };
}

export type Faults = ReturnType<typeof createFaults>;

/** POST /faults adds one, DELETE /faults clears them all. */
export async function handleFaultRequest(faults: Faults, request: IncomingMessage, response: ServerResponse) {
  if (request.url !== '/faults') return false;
  if (request.method === 'POST') {
    const fault = await json(request).catch(() => undefined);
    if (!isFault(fault)) {
      response.writeHead(400).end('Send the fault as a JSON object');
      return true;
    }
    faults.add(fault);
  } else if (request.method === 'DELETE') {
    faults.clear();
  }
  response.writeHead(204).end();
  return true;
}

/** Every field is optional, and a wrong one only makes nothing happen. */
function isFault(value: unknown): value is Fault {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
