import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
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

/** A bar of tabs over full-size pages. A page is built when it is first opened. */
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
  const [openedKeys, setOpenedKeys] = useState<readonly string[]>([]);
  if (!openedKeys.includes(openKey)) setOpenedKeys([...openedKeys, openKey]);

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
          <Scene key={route.key}>{openedKeys.includes(route.key) && renderScene({ route })}</Scene>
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
