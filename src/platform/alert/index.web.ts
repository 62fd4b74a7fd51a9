import { alertRequests } from './requests';

/** The browser's toolkit shows no alerts, so the app draws them. */
export const showAlert = alertRequests.add;
