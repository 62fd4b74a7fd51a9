/*
 * Asks for the scroll by setting the route param focusOn when the tab has focus, and remembers in
 * storage that it did.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import type { TabScreenProps } from '~/navigation/routes';
import { storage } from '~/platform/storage';

const KEY = AsyncStorageKey.hasAlreadyScrolledToMyRecommendations;

/** Shows the user's first recommendations by itself, unless something else has led to them before. */
export function useScrollToRecommendationsOnce(
  { route, navigation }: TabScreenProps<'Training'>,
  hasRecommendations: boolean,
) {
  const focusOn = route.params?.focusOn;

  useFocusEffect(
    useCallback(() => {
      async function scrollOnce() {
        // Without focusOn it waits for recommendations. Being led to another row than the
        // subsequent programs uses up the one scroll, too.
        if (focusOn === 'subsequentPrograms' || (!focusOn && !hasRecommendations)) return;
        if ((await storage.getItem(KEY)) !== null) return;
        // Stored before setParams, which changes focusOn and so runs the effect again.
        await storage.setItem(KEY, 'true');
        if (!focusOn) navigation.setParams({ focusOn: 'recommendations' });
      }
      scrollOnce().catch(recordSilently('Scrolling to the recommendations'));
    }, [navigation, focusOn, hasRecommendations]),
  );
}
