import { type ReactNode, useState } from 'react';
import type { LayoutChangeEvent, StatusBarStyle, StyleProp, ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import type { HeaderAnimation } from '~/app/atoms/HeaderAnimation/useHeaderAnimation';
import { Loading } from '~/app/atoms/Loading/Loading';
import { Page } from '~/app/atoms/Page/Page';
import { WhenFocusedStatusBar } from '~/app/atoms/WhenFocusedStatusBar/WhenFocusedStatusBar';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { os } from '~/platform/os';
import { AnimatedHeaderProvider, type HeaderColors } from './AnimatedHeaderProvider';
import { BaseHeader, type HeaderCenterProps } from './BaseHeader';
import { HeaderHeightProvider } from './HeaderHeightProvider';
import { PageContextProvider } from './PageContextProvider';

type PageWithHeaderProps = HeaderCenterProps & {
  /** The tab under which the page was opened. */
  navigationTabRef?: NavigationTabRef | null;
  headerLeftNode?: ReactNode;
  headerRightNode?: ReactNode;
  headerRightNodeWidth?: number;
  headerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  statusBarStyle?: StatusBarStyle;
  statusBarBackgroundColor?: string;
  /** Shows a spinner in place of the children. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Gives the content the header's height. */
  shouldMeasureHeaderLayout?: boolean;
  /** Lets the header follow the content's scrolling, once there is content. */
  headerAnimation?: HeaderAnimation;
  /** Floats the header over the content. */
  isHeaderScrollAnimated?: boolean;
  withHeaderBottomShadow?: boolean;
  colors?: HeaderColors;
  children?: ReactNode;
};

/** The frame of a screen: a header, and the content below or under it. */
export function PageWithHeader({
  navigationTabRef,
  headerLeftNode,
  headerRightNode,
  headerRightNodeWidth,
  headerStyle,
  statusBarStyle,
  statusBarBackgroundColor,
  loading,
  style,
  shouldMeasureHeaderLayout,
  headerAnimation: contentAnimation,
  isHeaderScrollAnimated = false,
  withHeaderBottomShadow,
  colors,
  children,
  ...headerProps
}: PageWithHeaderProps) {
  const theme = useTheme();
  const headerAnimation = loading ? undefined : contentAnimation;
  const [headerHeight, setHeaderHeight] = useState(0);
  const isFloating =
    isHeaderScrollAnimated || (headerAnimation?.isHeaderScrollAnimated && !headerAnimation.withBlockStyleHeader);
  const isHeightShared = shouldMeasureHeaderLayout || (withHeaderBottomShadow && os === 'android');

  return (
    <PageContextProvider navigationTabRef={navigationTabRef}>
      <AnimatedHeaderProvider
        colors={colors ?? headerAnimation?.colors}
        animatedOpacity={headerAnimation?.animatedHeaderOpacityStyle}
        scrollAnimatedValue={headerAnimation?.scrollAnimatedValue}
        isHeaderAnimatedBanner={headerAnimation?.isHeaderAnimatedBanner}
        withHeaderBottomShadow={withHeaderBottomShadow}
      >
        <Page style={style}>
          <WhenFocusedStatusBar
            barStyle={statusBarStyle ?? headerAnimation?.statusBarStyle ?? theme.barStyleByColor.overHeader}
            backgroundColor={statusBarBackgroundColor ?? (headerAnimation ? undefined : theme.colors.background.header)}
          />
          <BaseHeader
            {...headerProps}
            style={[headerStyle, isFloating ? floating : block]}
            leftNode={headerLeftNode}
            rightNode={headerRightNode}
            rightNodeWidth={headerRightNodeWidth}
            shouldMeasureHeaderLayout={isHeightShared || isFloating}
            onLayout={({ nativeEvent }: LayoutChangeEvent) => setHeaderHeight(nativeEvent.layout.height)}
            navigationTabRef={navigationTabRef}
          />
          {loading ? (
            <FullHeight>
              <Loading />
            </FullHeight>
          ) : (
            <HeaderHeightProvider
              headerHeight={isHeightShared ? headerHeight : 0}
              floatingHeight={isFloating ? headerHeight : 0}
            >
              {children}
            </HeaderHeightProvider>
          )}
        </Page>
      </AnimatedHeaderProvider>
    </PageContextProvider>
  );
}

const floating = { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 3 } as const;
const block = { position: 'relative' } as const;

const FullHeight = styled.View`
  flex: 1;
`;
