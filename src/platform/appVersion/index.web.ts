import { env } from '~/platform/env';
import type { AppVersion } from './types';

/** A page is always the newest build. */
export const appVersion: AppVersion = { version: env.VERSION, build: Number.POSITIVE_INFINITY };
