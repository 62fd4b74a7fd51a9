import { createHeaderLink } from './headerLink';

/** Lets the server recognise a change that comes twice. */
export const idempotencyKeyLink = createHeaderLink(({ idempotencyKey }) =>
  idempotencyKey ? { 'Idempotency-Key': idempotencyKey } : {},
);
