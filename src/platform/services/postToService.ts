import { env } from '~/platform/env';

/** Milliseconds after which an answer is no longer waited for. */
type Limit = { timeout?: number };

class ServiceError extends Error {
  constructor(
    path: string,
    readonly status: number,
  ) {
    super(`The service "${path}" answered ${status}`);
  }
}

/** The service has understood the request and will never take it. Any other failure may pass. */
export const isRefusal = (error: unknown) =>
  error instanceof ServiceError && error.status >= 400 && error.status < 500 && error.status !== 429;

async function request<T>(path: string, { timeout = 30_000, ...options }: RequestInit & Limit = {}): Promise<T> {
  const signal = AbortSignal.timeout(timeout);
  const response = await fetch(`${env.SERVICES_BASE_URL}/${path}`, { ...options, signal });
  if (!response.ok) throw new ServiceError(path, response.status);
  return response.json();
}

/** Both give the service's answer, and fail when it is away, slow or refuses. */
export function postToService<T>(path: string, body: unknown) {
  return request<T>(path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
}

export function getFromService<T>(path: string, limit?: Limit) {
  return request<T>(path, limit);
}
