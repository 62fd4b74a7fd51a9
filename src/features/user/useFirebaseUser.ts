import { useEffect, useState } from 'react';
import { identity } from '~/platform/identity';

/** Who the identity service holds as signed in, or null. */
export function useFirebaseUser() {
  const [user, setUser] = useState(identity.currentUser);
  useEffect(() => identity.onStateChange(setUser), []);
  return user;
}
