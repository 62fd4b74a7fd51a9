/*
 * Loads the sources, sends the chosen one and calls navigateToPostSignUp at most once. A choice, a
 * skip and a form without anything to ask all end in leave, where the shared hasLeft ref lets the
 * first one through.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { recordSilently } from '~/core/errors/recordSilently';
import { useAvailableDiscoverySources } from '~/features/onboarding/useAvailableDiscoverySources';

/** Every way out of the form, taken once. */
export function useUserDiscoverySourceForm({ navigateToPostSignUp }: { navigateToPostSignUp: () => void }) {
  const { setMyDiscoverySources, isSubmitting, availableDiscoverySources, loading, refetch, error } =
    useAvailableDiscoverySources();
  const [selectedId, setSelectedId] = useState<string>();
  const hasLeft = useRef(false);
  useLogVisit({
    logVisit: analytics.logUserDiscoverySourceFormVisit,
    logLeave: analytics.logUserDiscoverySourceFormLeave,
  });

  // A ref changes at once, without waiting for a render, so an answer that arrives after a skip
  // finds it already set.
  function leave() {
    if (hasLeft.current) return;
    hasLeft.current = true;
    navigateToPostSignUp();
  }

  const leaveByItself = useEffectEvent(leave);
  // Sources that are already there don't keep the form open when there is also an error.
  const hasNothingToAsk = !loading && (error !== undefined || !availableDiscoverySources?.length);
  useEffect(() => {
    if (hasNothingToAsk) leaveByItself();
  }, [hasNothingToAsk]);

  async function onSelectSource(id: string) {
    if (selectedId) return;
    setSelectedId(id);
    const { data, error } = await setMyDiscoverySources({ input: { discoverySourceIds: [id] } });
    // A refused answer gives up its selection, yet the user still moves on: the error is recorded
    // and leave follows in both cases.
    if (!data) setSelectedId(undefined);
    if (error) recordSilently('When setting discovery source')(error);
    leave();
  }

  function onPressSkip() {
    void analytics.logClickSkipUserDiscoverySourceForm();
    leave();
  }

  return {
    selectedId,
    isSubmitting,
    availableDiscoverySources,
    loading: !availableDiscoverySources?.length,
    refetch,
    onSelectSource,
    onPressSkip,
  };
}
