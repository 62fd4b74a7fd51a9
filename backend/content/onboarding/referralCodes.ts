/** Codes of people who invite friends in the demo. Users who join the referral program get their own. */
export const DEMO_REFERRAL_CODES = ['CAMILLE20', 'HUGO20', 'WELCOME20'];
