/** The subscriptions that the user switched, by their id. The others are as offered. */
export type Communications = Record<string, boolean>;

export const newCommunications = (): Communications => ({});
