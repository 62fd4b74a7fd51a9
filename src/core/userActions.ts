import { createAction } from '@reduxjs/toolkit';
import type { Gender, Locale } from './schemaEnums';

/** The signed-in user. A writer may pass a record with more fields. */
export type SignedInUser = {
  id: string;
  firstName: string | null;
  gender: Gender | null;
  createdAt: string;
  locale: Locale;
};

/**
 * The two actions of the user slice that other slices answer too. They live apart from it so that every slice can
 * import them.
 */
export const setUser = createAction('SET_USER', (user: SignedInUser) => ({ payload: { user } }));
export const resetUser = createAction('RESET_USER');
