/*
 * Gives a user a fixed referral code and a list of invited friends made from the table. Every
 * friend starts as a new referral, which is then moved on by step, payment or claim, with payment
 * dates counted back from the time passed in.
 */
import type { User } from '../database';
import { createReferral, type StoredReferral, unlockRewards } from './records';

const DAY = 86_400_000;

type Friend = {
  firstName?: string;
  step?: string;
  /** Since the friend has paid. */
  daysAgo?: number;
  shopNames?: string[];
  isClaimed?: boolean;
};

/** One for every way in which a friend can be shown, the last one invited first. */
const friends: Friend[] = [
  { firstName: 'Inès' },
  { firstName: 'Hugo', step: 'WAITING_REFERRED_USER_SUBSCRIPTION_PAYMENT' },
  { firstName: 'Léa', daysAgo: 3 },
  { firstName: 'Noah', daysAgo: 12, shopNames: ['QRN Nutrition'] },
  { daysAgo: 20, shopNames: ['QRN Training', 'QRN Nutrition', 'Halvora Coaching'] },
  { firstName: 'Malik', daysAgo: 41, isClaimed: true },
  { firstName: 'Chloé', step: 'SUBSCRIPTION_PAUSED' },
  { firstName: 'Jules', daysAgo: 200 },
];

export function fillDemoReferral(user: User, now: number) {
  user.referralCode = 'CAMILLE20';
  user.referral.referrals = friends.map(friend => toReferral(friend, now));
}

function toReferral({ firstName, step, daysAgo, shopNames, isClaimed }: Friend, now: number): StoredReferral {
  const referral = createReferral({ firstName });
  if (step) referral.step = step;
  // Sets the step to SUCCESS as well. Rewards last 90 days from payment: 41 days ago leaves 49,
  // 200 days ago means they ended 110 days ago.
  if (daysAgo) unlockRewards(referral, now - daysAgo * DAY, shopNames);
  // Needs daysAgo too: without it rewards is empty and there is no first one to read an id from.
  if (isClaimed) referral.claimedRewardId = referral.rewards[0].id;
  return referral;
}
