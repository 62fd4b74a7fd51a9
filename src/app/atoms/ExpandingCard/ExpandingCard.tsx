import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Collapsible } from '~/app/atoms/Collapsible/Collapsible';
import { DownArrowIcon, UpArrowIcon } from '~/app/atoms/icons/interfaceIcons';

type ExpandingCardProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  title: string;
  isCollapsibleOpen: boolean;
  toggleCollapsing: () => void;
};

/** A title on the page with what it opens below. */
export const ExpandingCard = ({
  children,
  style,
  headerStyle,
  title,
  isCollapsibleOpen,
  toggleCollapsing,
}: ExpandingCardProps) => (
  <View style={style}>
    <Header style={headerStyle} aria-expanded={isCollapsibleOpen} onPress={toggleCollapsing}>
      <Title>{title}</Title>
      <IconBox>{isCollapsibleOpen ? <UpArrowIcon /> : <DownArrowIcon />}</IconBox>
    </Header>
    <Collapsible collapsed={!isCollapsibleOpen}>{children}</Collapsible>
  </View>
);

const Header = styled(AppPressable)`
  flex-direction: row;
  justify-content: center;
  padding: ${({ theme }) => `${theme.margins.x4}px ${theme.margins.x1}px 0 0`};
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
`;

const IconBox = styled.View`
  margin-left: ${({ theme }) => theme.margins.x2}px;
  padding-top: ${({ theme }) => theme.margins.x2}px;
`;
