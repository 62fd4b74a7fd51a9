import { DEMO_EMAIL } from '../content/demoAccount';
import { DEMO_REFERRAL_CODES } from '../content/onboarding/referralCodes';
import { type CampaignAttribution, type Database, newUser, type User } from '../database';
import { ApiError } from '../graphql/ApiError';
import type { Identity } from '../graphql/identity';
import { createReferral } from '../referral/records';
import { fillDemoAccount } from './fillDemoAccount';

type SignUp = Pick<User, 'locale' | 'isNewsletterActivated'> &
  Partial<Pick<User, 'firstName' | 'gender' | 'timezone' | 'campaignAttribution'>>;

/** What concerns more than the caller's own data: signing up, and finding out how an address signs in. */
export function createAccounts({ users, findByEmail, refusedInvitations }: Database, now: () => number) {
  const findInviter = (code: string) => [...users.values()].find(({ referralCode }) => referralCode === code);
  const isReferralCodeKnown = (code: string) => DEMO_REFERRAL_CODES.includes(code) || !!findInviter(code);

  /** Refuses an unknown code once: the same person may then sign up without it. */
  function checkInvitation(email: string, code: string | null) {
    if (!code || isReferralCodeKnown(code)) return code;
    if (refusedInvitations.delete(email)) return null;
    refusedInvitations.add(email);
    throw new ApiError('INVALID_REFERRAL_CODE');
  }

  return {
    create({ uid, email, isEmailVerified, provider }: Identity, signUp: SignUp) {
      if (users.has(uid)) throw new ApiError('USER_ALREADY_EXISTS');
      const user = newUser({
        ...signUp,
        id: uid,
        email,
        isEmailVerified,
        authProvider: provider,
        createdAt: new Date(now()).toISOString(),
        invitationCode: checkInvitation(email, readInvitation(signUp.campaignAttribution)),
      });
      if (email === DEMO_EMAIL) fillDemoAccount(user, now());
      const inviter = user.invitationCode ? findInviter(user.invitationCode) : undefined;
      inviter?.referral.referrals.unshift(createReferral({ friendId: uid }));
      users.set(uid, user);
      return user;
    },
    findAuthProvider: (email: string) => findByEmail(email)?.authProvider,
    findFirstName: (id: string) => users.get(id)?.firstName ?? null,
  };
}

export type Accounts = ReturnType<typeof createAccounts>;

/** A referral link reaches the app as a campaign: its source is "referral", its content the code. */
function readInvitation(attribution: CampaignAttribution | null | undefined) {
  return (attribution?.source === 'referral' && attribution.content) || null;
}
