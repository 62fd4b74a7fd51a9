import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { DisableNetworkFetches } from '~/core/client/disableNetworkFetches';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { useHasFinishedPreSignUpOnboarding } from '~/features/user/useHasFinishedPreSignUpOnboarding';
import { hasDownloadedVideosSelector } from '~/features/video/downloads/videoDownloadSlice';
import { storage } from '~/platform/storage';
import type { InitialRoute } from './InitialRoute';

/** Without an answer the device counts as new. */
const readLastLoginDate = () => storage.getItem(AsyncStorageKey.lastLoginDate).catch(() => null);

/** Sends whoever isn't signed in to the slides, once, then to the page where they sign in or up. */
export function UnauthenticatedSwitch({ onRoute }: { onRoute: (route: InitialRoute) => void }) {
  const { hasFinishedPreSignUpOnboarding, isHasFinishedPreSignUpOnboardingLoading: isLoading } =
    useHasFinishedPreSignUpOnboarding();
  const hasDownloadedVideos = useSelector(hasDownloadedVideosSelector);

  useEffect(() => {
    // A logout that has led here is over.
    DisableNetworkFetches.whenLoggingOut = false;
  }, []);

  useEffect(() => {
    if (isLoading) return;
    let isOutdated = false;

    async function choose(): Promise<InitialRoute> {
      if (!hasFinishedPreSignUpOnboarding) return { name: 'PresentationCarousel' };
      // Without a network the app doesn't know its user, who can watch them all the same.
      if (hasDownloadedVideos) return { name: 'Landing' };
      return { name: 'Auth', params: { modalContent: (await readLastLoginDate()) ? 'SignIn' : 'SignUp' } };
    }

    void choose().then(route => !isOutdated && onRoute(route));
    return () => {
      isOutdated = true;
    };
  }, [isLoading, hasFinishedPreSignUpOnboarding, hasDownloadedVideos, onRoute]);

  return null;
}
