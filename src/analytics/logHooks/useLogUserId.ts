/*
 * Passes the signed-in user's id to error reports and analytics, from two sources: the identity
 * platform gives the user, the store tells whether the session still counts as authenticated.
 */
import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { isAuthenticatedSelector } from '~/features/user/userSlice';
import { identity } from '~/platform/identity';
import type { IdentityUser } from '~/platform/identity/types';

export function logUserId({ uid, email }: Pick<IdentityUser, 'email'> & { uid: string | null }) {
  errorReporting.setUserId(uid);
  void analytics.setUserId(uid);
  if (email) void analytics.setEmail(email);
}

/** Tells of each newly signed-in user, and when nobody is left. */
export function useLogUserId() {
  const [user, setUser] = useState<IdentityUser | null>(null);
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  // A ref, since changing it must not cause a render. It starts as null, so a start without a user
  // logs nothing.
  const lastId = useRef<string | null>(null);

  useEffect(() => identity.onStateChange(setUser), []);

  useEffect(() => {
    const id = user?.uid ?? null;
    // The visits that a logout ends are still the user's.
    if (id === lastId.current || (!user && isAuthenticated)) return;
    // Set before logging, so that a later run with the same id stops above.
    lastId.current = id;
    logUserId(user ?? { uid: null, email: null });
  }, [user, isAuthenticated]);
}
