import { type ReactNode, useCallback, useState } from 'react';
import type { ViewToken } from 'react-native';

export type ListSection = {
  key: string;
  render: (isOnScreen: boolean) => ReactNode;
};

const viewabilityConfig = { itemVisiblePercentThreshold: 20, minimumViewTime: 50 };

/** Properties of a vertical list whose sections know whether they are on screen. */
export function useFlatListItemsViewability() {
  const [visibleKeys, setVisibleKeys] = useState<readonly string[]>();

  const onViewableItemsChanged = useCallback(({ viewableItems }: { viewableItems: ViewToken<ListSection>[] }) => {
    setVisibleKeys(viewableItems.filter(({ isViewable }) => isViewable).map(({ item }) => item.key));
  }, []);

  const renderItem = useCallback(
    ({ item }: { item: ListSection }) => <>{item.render(!!visibleKeys?.includes(item.key))}</>,
    [visibleKeys],
  );

  return { onViewableItemsChanged, renderItem, viewabilityConfig, hasLoadedViewableItems: !!visibleKeys };
}
