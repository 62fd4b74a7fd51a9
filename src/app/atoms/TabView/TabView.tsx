import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import styled from 'styled-components/native';
import { Pager, type PagerHandle } from '~/app/atoms/Pager/Pager';

/** A title that isn't text is drawn as it is. */
export type TabRoute = { key: string; title: ReactNode };

/** What the bar of a tab view is given. */
export type TabViewBarProps = {
  navigationState: { index: number; routes: readonly TabRoute[] };
  /** Follows the finger, in pages. */
  position: SharedValue<number>;
  jumpTo: (key: string) => void;
};

type TabViewProps<Route extends TabRoute> = {
  navigationState: { index: number; routes: readonly Route[] };
  onIndexChange: (index: number) => void;
  renderScene: (scene: { route: Route }) => ReactNode;
  renderTabBar: (props: TabViewBarProps) => ReactNode;
};

/** Where a page counts as at rest, in pages: a browser's pixels may lie beside a page's edge. */
const REST = 0.01;

/** A bar of tabs over full-size pages. A page is built when it is first opened, or comes into view under a finger. */
export function TabView<Route extends TabRoute>({
  navigationState,
  onIndexChange,
  renderScene,
  renderTabBar,
}: TabViewProps<Route>) {
  const { index, routes } = navigationState;
  const pager = useRef<PagerHandle>(null);
  const position = useSharedValue(index);

  const openKey = routes[index].key;
  const [builtKeys, setBuiltKeys] = useState<readonly string[]>([]);
  if (!builtKeys.includes(openKey)) setBuiltKeys([...builtKeys, openKey]);

  const buildNeighbour = (side: number) => {
    const key = routes[index + side]?.key;
    if (key && !builtKeys.includes(key)) setBuiltKeys([...builtKeys, key]);
  };
  // A press on a distant tab makes the pages between fly past. They are never left from rest, and stay unbuilt.
  useAnimatedReaction(
    () => {
      const distance = position.value - index;
      if (Math.abs(distance) < REST) return 'rest';
      return Math.abs(distance) < 1 ? Math.sign(distance) : 'away';
    },
    (place, previous) => {
      if (previous === 'rest' && typeof place === 'number') scheduleOnRN(buildNeighbour, place);
    },
  );

  useEffect(() => pager.current?.setPage(index), [index]);

  return (
    <Container>
      {renderTabBar({
        navigationState,
        position,
        jumpTo: key => onIndexChange(routes.findIndex(route => route.key === key)),
      })}
      <Pager
        ref={pager}
        initialPage={index}
        position={position}
        onPageSelected={page => page !== index && onIndexChange(page)}
      >
        {routes.map(route => (
          <Scene key={route.key}>{builtKeys.includes(route.key) && renderScene({ route })}</Scene>
        ))}
      </Pager>
    </Container>
  );
}

const Container = styled.View`
  flex: 1;
`;

const Scene = styled.View`
  flex: 1;
`;
