import { useState } from 'react';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { usePersistedState } from '~/core/persistence/usePersistedState';
import { useFirebaseUser } from './useFirebaseUser';

/** Whether the slides before the sign-up have been seen. Whoever is signed in counts as having seen them. */
export function useHasFinishedPreSignUpOnboarding() {
  const identityUser = useFirebaseUser();
  const [wasSignedIn] = useState(identityUser !== null);
  const [hasFinishedPreSignUpOnboarding, setHasFinishedPreSignUpOnboarding, { isPersistedValueLoading }] =
    usePersistedState(AsyncStorageKey.hasFinishedPreSignUpOnboarding, wasSignedIn);

  return {
    hasFinishedPreSignUpOnboarding,
    setHasFinishedPreSignUpOnboarding,
    isHasFinishedPreSignUpOnboardingLoading: isPersistedValueLoading,
  };
}
