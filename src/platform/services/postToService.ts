import { env } from '~/platform/env';

const TIMEOUT_MS = 5000;

async function request<T>(path: string, options?: RequestInit): Promise<T> {
  const signal = AbortSignal.timeout(TIMEOUT_MS);
  const response = await fetch(`${env.SERVICES_BASE_URL}/${path}`, { ...options, signal });
  if (!response.ok) throw new Error(`The service "${path}" answered ${response.status}`);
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

export function getFromService<T>(path: string) {
  return request<T>(path);
}
