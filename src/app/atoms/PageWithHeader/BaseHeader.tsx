import type { ReactNode } from 'react';
import type { StyleProp, ViewProps, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { QRNLogo } from '~/app/atoms/QRNLogo/QRNLogo';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { useAnimatedHeader } from './AnimatedHeaderProvider';
import { getHeaderTopSpacing } from './getHeaderTopSpacing';
import { PlainHeaderTitle } from './PlainHeaderTitle';
import { useBaseHeader } from './useBaseHeader';
import { useSafeSpaces } from './useSafeSpaces';
import { WithHeaderAnimatedSvg } from './WithHeaderAnimatedSvg';

/** What stands in the header's centre: the first that is given, else the title of the page's tab. */
export type HeaderCenterProps = {
  headerCenterNode?: ReactNode;
  withQRNLOGO?: boolean;
  customTitle?: string;
  withoutTitle?: boolean;
};

type BaseHeaderProps = HeaderCenterProps & {
  navigationTabRef?: NavigationTabRef | null;
  leftNode?: ReactNode;
  rightNode?: ReactNode;
  /** Room that a centre node leaves to the right one, in px. */
  rightNodeWidth?: number;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  shouldMeasureHeaderLayout?: boolean;
  onLayout?: ViewProps['onLayout'];
};

export function BaseHeader({
  leftNode,
  rightNode,
  rightNodeWidth = 0,
  style,
  contentContainerStyle,
  shouldMeasureHeaderLayout,
  onLayout,
  ...center
}: BaseHeaderProps) {
  const theme = useTheme();
  const { top } = useSafeAreaInsets();
  const { hasTopNotch } = useSafeSpaces();
  const { animatedOpacity, withHeaderBottomShadow } = useAnimatedHeader();
  const { opacity } = animatedOpacity;
  // A shared value inside a plain style would be lost when the page renders again.
  const backgroundStyle = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Header $topInset={top} style={style} onLayout={shouldMeasureHeaderLayout ? onLayout : undefined}>
      <HeaderBackgroundColoredContainer $withBottomShadow={withHeaderBottomShadow} style={backgroundStyle} />
      <Content $topSpacing={getHeaderTopSpacing(theme, hasTopNotch)} style={contentContainerStyle}>
        <LeftSlot>{leftNode}</LeftSlot>
        {center.headerCenterNode ? (
          <CenterNode $rightMargin={!leftNode && rightNode ? rightNodeWidth : 0}>{center.headerCenterNode}</CenterNode>
        ) : (
          <HeaderCenter {...center} />
        )}
        <TitleLine />
        <RightSlot>{rightNode}</RightSlot>
      </Content>
    </Header>
  );
}

const HeaderLogo = WithHeaderAnimatedSvg(QRNLogo);

function HeaderCenter({ withQRNLOGO, navigationTabRef, ...titleOptions }: Omit<BaseHeaderProps, 'headerCenterNode'>) {
  const { title, isPressable, onPress } = useBaseHeader(titleOptions, navigationTabRef);
  if (withQRNLOGO) return <HeaderLogo />;
  if (!title) return null;
  const titlePart = <PlainHeaderTitle title={title} />;
  return isPressable ? <PressableTitle onPress={onPress}>{titlePart}</PressableTitle> : titlePart;
}

const Header = styled.View<{ $topInset: number }>`
  width: 100%;
  padding-top: ${({ $topInset }) => $topInset}px;
  z-index: 1;
`;

export const HeaderBackgroundColoredContainer = styled(Animated.View)<{ $withBottomShadow: boolean }>`
  position: absolute;
  inset: 0;
  background-color: ${({ theme }) => theme.colors.background.header};
  opacity: 0;
  ${({ theme, $withBottomShadow }) => $withBottomShadow && getShadowStyle('delimiter', theme)}
`;

const Content = styled.View<{ $topSpacing: number }>`
  flex-direction: row;
  align-items: center;
  justify-content: center;
  padding-top: ${({ theme }) => theme.margins.x2}px;
  margin-top: ${({ theme, $topSpacing }) => $topSpacing - theme.margins.x2}px;
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
`;

const CenterNode = styled.View<{ $rightMargin: number }>`
  flex: 1;
  margin-right: ${({ $rightMargin }) => $rightMargin}px;
`;

const PressableTitle = styled(AppPressable)`
  flex-shrink: 1;
`;

/** Gives the header its height before a title has come. It has no width. */
const TitleLine = styled(AppText).attrs({ children: '\u200b', 'aria-hidden': true })`
  ${({ theme }) => theme.fonts.header_title.css}
`;

/** As high as the row, so that buttons of any height are level with the title; above it, since the title is wide. */
const Slot = styled.View.attrs({ pointerEvents: 'box-none' })`
  position: absolute;
  top: 0;
  bottom: 0;
  z-index: 1;
  flex-direction: row;
  align-items: center;
  padding-top: ${({ theme }) => theme.margins.x2}px;
`;

const LeftSlot = styled(Slot)`
  left: ${({ theme }) => theme.margins.x4}px;
`;

const RightSlot = styled(Slot)`
  right: ${({ theme }) => theme.margins.x4}px;
`;
