import type { IncomingMessage, ServerResponse } from 'node:http';
import { iconSvg } from '../content/onboarding/icons';

/** Answers requests for `/icons/<name>.svg`. The app reads them as text, to recolour them. */
export function handleIcon({ url = '' }: IncomingMessage, response: ServerResponse) {
  const [, name] = /^\/icons\/([\w-]+)\.svg$/.exec(url) ?? [];
  if (!name) return false;
  const svg = iconSvg(name);
  if (svg) response.writeHead(200, { 'content-type': 'image/svg+xml', 'access-control-allow-origin': '*' }).end(svg);
  else response.writeHead(404).end();
  return true;
}
