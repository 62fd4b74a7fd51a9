import { createRequestQueue } from '../createRequestQueue';
import type { CropRequest } from './types';

export const cropRequests = createRequestQueue<CropRequest>();
