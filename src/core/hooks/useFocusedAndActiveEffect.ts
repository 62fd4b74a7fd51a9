import { useFocusEffect } from '@react-navigation/native';
import { type EffectCallback, useCallback } from 'react';
import { AppState } from 'react-native';

/**
 * Runs the effect while the screen has focus and the app is in the foreground, and its cleanup as soon as either ends.
 * Keep the effect's identity with `useCallback`: a new one starts anew.
 */
export function useFocusedAndActiveEffect(effect: EffectCallback) {
  useFocusEffect(
    useCallback(() => {
      let isActive = AppState.currentState === 'active';
      let cleanup = isActive ? effect() : undefined;

      const subscription = AppState.addEventListener('change', state => {
        const wasActive = isActive;
        isActive = state === 'active';
        if (isActive === wasActive) return;
        cleanup?.();
        cleanup = isActive ? effect() : undefined;
      });

      return () => {
        subscription.remove();
        cleanup?.();
      };
    }, [effect]),
  );
}
