import { useEffect } from 'react';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { identity } from '~/platform/identity';
import type { IdentityUser } from '~/platform/identity/types';

export function logUserId({ uid, email }: Pick<IdentityUser, 'email'> & { uid: string | null }) {
  errorReporting.setUserId(uid);
  void analytics.setUserId(uid);
  if (email) void analytics.setEmail(email);
}

/** Tells of each newly signed-in user, and when nobody is left. */
export function useLogUserId() {
  useEffect(() => {
    let lastId: string | null = null;
    return identity.onStateChange(user => {
      const id = user?.uid ?? null;
      if (id === lastId) return;
      lastId = id;
      logUserId(user ?? { uid: null, email: null });
    });
  }, []);
}
