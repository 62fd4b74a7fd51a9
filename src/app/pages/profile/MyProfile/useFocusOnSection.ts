import { useCallback, useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';
import type { ListSection } from '~/app/atoms/ListViewability/useFlatListItemsViewability';
import type { TabParams } from '~/navigation/routes';

const sectionKeys = {
  myActivity: 'MyActivitySection',
  myEvolution: 'MyEvolutionSection',
  myTransformation: 'MyTransformationSection',
} as const;

/** Px that stay free above the section. */
const VIEW_OFFSET = 100;

/** How long the sections above may take to load and grow, and how soon to look for one that isn't there yet, in ms. */
const SETTLING_TIME = 5000;
const RETRY_DELAY = 100;

type Options = { hasLoadedViewableItems: boolean; sections: ListSection[]; params: TabParams['MyProfile'] };

/**
 * Scrolls to the section that the page was opened for: once, as soon as the list stands. Follows it while the sections
 * above still grow, until the user touches the list.
 */
export function useFocusOnSection({ hasLoadedViewableItems, sections, params }: Options) {
  const scrollViewRef = useRef<FlatList<ListSection>>(null);
  const hasFocused = useRef(false);
  const target = useRef<{ index: number; end: number }>(undefined);
  const focusOn = params?.focusOn;

  const scrollToTarget = useCallback(() => {
    if (!target.current || Date.now() > target.current.end) return;
    scrollViewRef.current?.scrollToIndex({ index: target.current.index, viewOffset: VIEW_OFFSET });
  }, []);

  useEffect(() => {
    if (!hasLoadedViewableItems || !focusOn || hasFocused.current) return;
    hasFocused.current = true;
    const index = sections.findIndex(({ key }) => key === sectionKeys[focusOn]);
    if (index < 0) return;
    target.current = { index, end: Date.now() + SETTLING_TIME };
    scrollToTarget();
  }, [hasLoadedViewableItems, focusOn, sections, scrollToTarget]);

  return {
    scrollViewRef,
    focusProps: {
      onContentSizeChange: scrollToTarget,
      // The list hasn't drawn the section yet.
      onScrollToIndexFailed: () => void setTimeout(scrollToTarget, RETRY_DELAY),
      onTouchStart: () => {
        target.current = undefined;
      },
    },
  };
}
