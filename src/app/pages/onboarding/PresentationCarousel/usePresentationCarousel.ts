/*
 * Waits for the remote configuration and the campaign attribution, fetches the slides for the
 * resulting variant and picks the ones to show. The page is left through finish, either when the
 * user presses the button or by the effect when loading ends with an error or without slides.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import { useCampaignAttribution } from '~/analytics/attribution/useCampaignAttribution';
import { useLogVisit } from '~/analytics/useLogVisit';
import { useRemoteConfigContext } from '~/core/remoteConfig/RemoteConfigContext';
import { choosePresentationSlides } from '~/features/onboarding/choosePresentationSlides';
import { useGetPresentationSlides } from '~/features/onboarding/useGetPresentationSlides';
import { useHasFinishedPreSignUpOnboarding } from '~/features/user/useHasFinishedPreSignUpOnboarding';

/** The slides of this installation. Without any the page leaves by itself. */
export function usePresentationCarousel() {
  const navigation = useNavigation();
  const { config, isLoading: isConfigLoading } = useRemoteConfigContext();
  const { campaignAttribution, isLoading: isAttributionLoading } = useCampaignAttribution();
  const { setHasFinishedPreSignUpOnboarding } = useHasFinishedPreSignUpOnboarding();
  const isFinished = useRef(false);
  useLogVisit({
    logVisit: analytics.logPresentationCarouselVisit,
    logLeave: analytics.logPresentationCarouselLeave,
  });

  // The configured variant wins over the campaign. With || a blank value also falls through, so
  // the result is a non-empty name or undefined.
  const marketingVariant = config.PRESENTATION_SLIDE_MARKETING_VARIANT || campaignAttribution?.campaign || undefined;
  // The query is skipped until both are known, as it would otherwise ask for the wrong variant
  // first.
  const isWaiting = isConfigLoading || isAttributionLoading;
  const { presentationSlides, loading, error } = useGetPresentationSlides({
    platform: 'APP',
    marketingVariant,
    skip: isWaiting,
  });
  const slides = choosePresentationSlides(presentationSlides, {
    marketingVariant,
    indexes: config.PRESENTATION_SLIDE_INDEXES,
  });
  const isLoading = isWaiting || loading;

  function finish() {
    if (isFinished.current) return;
    // Set before leaving, so a second press or a late automatic skip can't reset the navigation
    // again.
    isFinished.current = true;
    void setHasFinishedPreSignUpOnboarding(true);
    navigation.reset({ index: 0, routes: [{ name: 'Auth', params: { modalContent: 'SignUp' } }] });
  }

  const skip = useEffectEvent(() => {
    if (isFinished.current) return;
    // An error with slides at hand also ends the page, but isn't logged as an automatic skip.
    if (!slides?.length) void analytics.logPresentationCarouselSkipAutomatically();
    finish();
  });
  const isOver = !isLoading && (error !== undefined || !slides?.length);
  useEffect(() => {
    if (isOver) skip();
  }, [isOver]);

  // Still loading while isOver, so that no empty carousel shows before the effect has left the
  // page.
  return { slides, isLoading: isLoading || isOver, finish };
}
