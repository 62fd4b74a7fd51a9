import { useEffect, useRef } from 'react';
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

type Options = { hasLoadedViewableItems: boolean; sections: ListSection[]; params: TabParams['MyProfile'] };

/** Scrolls to the section that the page was opened for: once, as soon as the list stands. */
export function useFocusOnSection({ hasLoadedViewableItems, sections, params }: Options) {
  const scrollViewRef = useRef<FlatList<ListSection>>(null);
  const hasFocused = useRef(false);
  const focusOn = params?.focusOn;

  useEffect(() => {
    if (!hasLoadedViewableItems || !focusOn || hasFocused.current) return;
    hasFocused.current = true;
    const index = sections.findIndex(({ key }) => key === sectionKeys[focusOn]);
    if (index >= 0) scrollViewRef.current?.scrollToIndex({ index, viewOffset: VIEW_OFFSET });
  }, [hasLoadedViewableItems, focusOn, sections]);

  return { scrollViewRef };
}
