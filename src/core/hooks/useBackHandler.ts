import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * The phone's back button, as long as the component is mounted: also while another screen covers it, so a handler
 * checks whether its screen has the focus. It answers true when it has dealt with the press.
 */
export function useBackHandler(handler: () => boolean) {
  const answer = useEffectEvent(handler);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => answer());
    return () => subscription.remove();
  }, []);
}
