/** The consent platform's ids of the services that the user accepts or refuses. */
export const ConsentVendor = {
  ADJUST: 'c:adjustgmb-pccNdJBQ',
  FIREBASE_ANALYTICS: 'c:qrn_firebase_analytics',
  BRAZE: 'c:qrn_braze',
  FACEBOOK: 'facebook',
} as const;

export type ConsentVendor = (typeof ConsentVendor)[keyof typeof ConsentVendor];

/** What the news feed needs. */
export const marketingFeedVendors: string[] = [ConsentVendor.BRAZE, ConsentVendor.FIREBASE_ANALYTICS];
