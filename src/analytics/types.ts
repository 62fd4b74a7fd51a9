export type EventProperties = Record<string, string | number | boolean | null | undefined>;

/** Null clears a property. */
export type UserProperties = Record<string, string | null>;

export type CampaignDetails = { campaign: string; source: string; medium: string; content?: string; term?: string };

export type EventOptions = {
  /** At most once in a run of the app. */
  logOnce?: boolean;
  /** Gather equal calls for this long, then send one event with their number as `batchCount`. */
  batchDelayMs?: number;
};
