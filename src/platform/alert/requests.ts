import { createRequestQueue } from '../createRequestQueue';
import type { AlertRequest } from './types';

/** Alerts that the app draws itself, in `AlertHost`. Empty on phones, which have their own. */
export const alertRequests = createRequestQueue<AlertRequest>();
