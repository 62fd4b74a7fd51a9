import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { TabScreenProps } from '~/navigation/routes';

/** A link to the planner opens the page scrolled to it, once. */
export function useFocusOnSection({ route }: Pick<TabScreenProps<'MySpace'>, 'route'>) {
  const navigation = useNavigation<TabScreenProps<'MySpace'>['navigation']>();
  const isPlannerFocused = route.params?.focusOn === 'planner';
  const [plannerTop, setPlannerTop] = useState<number>();

  return {
    isPlannerFocused,
    onPlannerLayout: ({ nativeEvent }: LayoutChangeEvent) => setPlannerTop(top => top || nativeEvent.layout.y),
    scrollContainerInitialScroll: isPlannerFocused ? plannerTop || undefined : undefined,
    onInitialScroll: () => navigation.setParams({ focusOn: undefined }),
  };
}
