import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Banner } from '~/app/atoms/Banner/Banner';
import { BottomSheet } from '~/app/atoms/BottomSheet/BottomSheet';
import { useAnimatedScroll } from '~/app/atoms/HeaderAnimation/useAnimatedScroll';
import { useHeaderAnimation } from '~/app/atoms/HeaderAnimation/useHeaderAnimation';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageList } from '~/app/atoms/PageList/PageList';
import { StickyHolder } from '~/app/atoms/PageScrollView/StickyHolder';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { TabBar } from '~/app/atoms/TabBar/TabBar';
import { TabBarContent } from '~/app/atoms/TabBar/TabBarContent';
import { TabBarProvider } from '~/app/atoms/TabBar/TabBarProvider';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { picture } from './picture';

const nothing = () => undefined;
const back = <HeaderNavigationButton overriddenGoBack={nothing} />;

/** A second of waiting for a server. */
const fetchAgain = () => new Promise(resolve => setTimeout(resolve, 1000));

const rows = Array.from({ length: 40 }, (_, index) => `Row ${index + 1}`);
const tabs = [' about', ' steps'].map(key => ({ key, title: key }));

function useBannerHeader() {
  const { onScroll, scrollAnimatedValue } = useAnimatedScroll();
  const headerAnimation = useHeaderAnimation({
    isHeaderScrollAnimated: true,
    isHeaderAnimatedBanner: true,
    scrollAnimatedValue,
  });
  return { onScroll, headerAnimation };
}

function ListUnderBanner() {
  const { onScroll, headerAnimation } = useBannerHeader();
  const [refresh, isRefreshing] = useLoadingCallback(fetchAgain);
  return (
    <PageWithHeader customTitle="Category" headerAnimation={headerAnimation} headerLeftNode={back}>
      <PageList
        data={rows}
        keyExtractor={row => row}
        renderItem={({ item, index }) => <RowText $isTitle={index === 2}>{item}</RowText>}
        ListHeaderComponent={<Banner thumbnailUrl={picture} />}
        stickyHeaderIndices={[3]}
        onScroll={onScroll}
        onRefresh={refresh}
        refreshing={isRefreshing}
      />
    </PageWithHeader>
  );
}

function ListWithHidingHeader() {
  const { colors } = useTheme();
  return (
    <PageWithHeader customTitle="Results" headerLeftNode={back} withHeaderBottomShadow>
      <RefreshView refetch={fetchAgain} hasError={false} withoutScrollView>
        <PageList
          data={rows}
          keyExtractor={row => row}
          renderItem={({ item }) => <RowText>{item}</RowText>}
          ListHeaderComponent={SearchHeader}
          stickyHeaderIndices={[0]}
          stickyHeaderHiddenOnScroll
          topBounceBackgroundColor={colors.background.card}
        />
      </RefreshView>
    </PageWithHeader>
  );
}

const searchLabel = 'Search';
const SearchHeader = () => <RowText $isTitle>{searchLabel}</RowText>;

function TabsInPage() {
  const { margins } = useTheme();
  const { onScroll, headerAnimation } = useBannerHeader();
  const [index, setIndex] = useState(0);
  const [tabBarHeight, setTabBarHeight] = useState(0);
  const shared = { tabs, horizontalScrolling: useSharedValue(0), setRouteKeyIndex: setIndex };
  return (
    <PageWithHeader withQRNLOGO headerAnimation={headerAnimation} headerLeftNode={back} shouldMeasureHeaderLayout>
      <TabBarProvider>
        <RefreshView
          refetch={fetchAgain}
          hasError={false}
          onScroll={onScroll}
          stickyFooter={
            <BottomSheet smallPadding>
              <AppButton title="Join" onPress={nothing} />
            </BottomSheet>
          }
        >
          <Banner thumbnailUrl={picture} />
          <StickyHolder>
            <TabBar
              {...shared}
              marginHorizontal={margins.x4}
              onLayout={({ nativeEvent }) => setTabBarHeight(nativeEvent.layout.height)}
            />
          </StickyHolder>
          <TabBarContent
            {...shared}
            currentRouteIndex={index}
            tabBarHeight={tabBarHeight}
            renderScene={({ route }) => rows.map(row => <RowText key={row}>{row + route.title}</RowText>)}
          />
        </RefreshView>
      </TabBarProvider>
    </PageWithHeader>
  );
}

export const pieces: { title: string; render: () => ReactNode }[] = [
  { title: 'List under a banner', render: () => <Screen>{<ListUnderBanner />}</Screen> },
  { title: 'List whose header hides', render: () => <Screen>{<ListWithHidingHeader />}</Screen> },
  { title: 'Tabs that stay in sight', render: () => <Screen>{<TabsInPage />}</Screen> },
];

const Screen = styled(View)`
  height: 600px;
  margin: 0 -${({ theme }) => theme.margins.x4}px;
`;

const RowText = styled(AppText)<{ $isTitle?: boolean }>`
  ${({ theme, $isTitle }) => ($isTitle ? theme.fonts.title_L : theme.fonts.body_M).css}
  padding: ${({ theme }) => theme.margins.x4}px;
  background-color: ${({ theme, $isTitle }) => ($isTitle ? theme.colors.background.card : theme.colors.background.page)};
`;
