/*
 * Turns the route's focusOn parameter into a starting scroll offset, and gives back a callback
 * that clears it.
 */
import { useNavigation } from '@react-navigation/native';
import type { TabScreenProps } from '~/navigation/routes';

type Options = Pick<TabScreenProps<'MySpace'>, 'route'> & { plannerTop: number };

/** A link to the planner opens the page scrolled to it, once. */
export function useFocusOnSection({ route, plannerTop }: Options) {
  const navigation = useNavigation<TabScreenProps<'MySpace'>['navigation']>();
  const isPlannerFocused = route.params?.focusOn === 'planner';

  return {
    isPlannerFocused,
    scrollContainerInitialScroll: isPlannerFocused ? plannerTop : undefined,
    // Until this is called the parameter stays in the route, and isPlannerFocused stays true on
    // each render.
    onInitialScroll: () => navigation.setParams({ focusOn: undefined }),
  };
}
