import { Children, type ReactNode, useState } from 'react';
import { type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { ActionListProvider } from './ActionListContext';
import { getActionButtonWidth } from './actionButtonWidth';

type ActionListProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** The row of `ActionIconButtonWithLabel`s under a content. */
export function ActionList({ children, style }: ActionListProps) {
  const theme = useTheme();
  const window = useWindowDimensions();
  const [width, setWidth] = useState(window.width);
  const buttonCount = Children.toArray(children).length;
  return (
    <Scroller style={style} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Row>
        <ActionListProvider actionButtonWidth={getActionButtonWidth(buttonCount, width, theme)}>
          {children}
        </ActionListProvider>
      </Row>
    </Scroller>
  );
}

const Scroller = styled.ScrollView.attrs({
  ...horizontalScroll,
  alwaysBounceHorizontal: false,
  keyboardShouldPersistTaps: 'handled',
  contentContainerStyle: { flexGrow: 1, justifyContent: 'center' },
})`
  flex-grow: 0;
`;

const Row = styled.View`
  flex-direction: row;
`;
