/** What the referral program knows of one user. */
export type ReferralRecords = {
  /** The rewards that the user claimed, by the friend whose subscription earned them. */
  claims: Record<string, { rewardId: string; date: string }>;
};

export const newReferral = (): ReferralRecords => ({ claims: {} });
