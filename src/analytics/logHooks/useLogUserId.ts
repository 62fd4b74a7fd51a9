import { useEffect } from 'react';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { identity } from '~/platform/identity';
import type { IdentityUser } from '~/platform/identity/types';

export function logUserId({ uid, email }: Pick<IdentityUser, 'uid' | 'email'>) {
  errorReporting.setUserId(uid);
  void analytics.setUserId(uid);
  if (email) void analytics.setEmail(email);
}

/** Tells of each newly signed-in user. Signing out leaves the last one known. */
export function useLogUserId() {
  useEffect(() => {
    let lastId: string | undefined;
    return identity.onStateChange(user => {
      if (!user || user.uid === lastId) return;
      lastId = user.uid;
      logUserId(user);
    });
  }, []);
}
