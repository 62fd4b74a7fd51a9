import { randomUUID } from 'node:crypto';

const DAY = 86_400_000;
const DAYS_TO_CHOOSE = 90;

export type OfferedReward = {
  id: string;
  shopName: string;
  /** ISO 8601. Null for a reward that doesn't end. */
  expirationDate: string | null;
};

/** A friend whom the user invited, and what that earns the user. */
export type StoredReferral = {
  id: string;
  /** The friend's account, whose name is shown. */
  friendId?: string;
  /** Of a friend without an account here. */
  firstName?: string;
  step: string;
  /** To choose one from, once the friend has paid. */
  rewards: OfferedReward[];
  claimedRewardId: string | null;
};

/** What the referral program knows of one user. */
export type ReferralRecords = {
  /** The last one invited first. */
  referrals: StoredReferral[];
};

export const newReferral = (): ReferralRecords => ({ referrals: [] });

/** A friend has signed up. */
export const createReferral = (friend: Pick<StoredReferral, 'friendId' | 'firstName'>): StoredReferral => ({
  ...friend,
  id: randomUUID(),
  step: 'WAITING_REFERRED_USER_SUBSCRIPTION',
  rewards: [],
  claimedRewardId: null,
});

/** The friend has paid. */
export function unlockRewards(referral: StoredReferral, now: number, shopNames = ['QRN Training', 'QRN Nutrition']) {
  const expirationDate = new Date(now + DAYS_TO_CHOOSE * DAY).toISOString();
  referral.step = 'SUCCESS';
  referral.rewards = shopNames.map(shopName => ({ id: randomUUID(), shopName, expirationDate }));
}
