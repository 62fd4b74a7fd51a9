import { useLingui } from '@lingui/react';
import { useEffect, useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Carousel } from '~/app/atoms/Carousel/Carousel';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { HourglassLoader } from '~/app/atoms/HourglassLoader/HourglassLoader';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { SkipButton } from '~/app/atoms/SkipButton/SkipButton';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { goToContent } from '~/features/catalogue/goToContent';
import { CarouselProgramCard } from '~/features/catalogue/home/CarouselProgramCard';
import { useCarouselConfig } from '~/features/catalogue/home/useCarouselConfig';
import { useMyProfile } from '~/features/profile/useMyProfile';
import { navigateToRecommendations } from '~/features/recommendations/navigateToRecommendations';
import { type MyRecommendation, useMyRecommendations } from '~/features/recommendations/useMyRecommendations';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { storage } from '~/platform/storage';

/** Long enough to be seen as work. */
const SHORTEST_ANALYSIS_IN_MS = 2000;

const leave = () => navigateToRecommendations({ focusOn: undefined });

/** What the questionnaire after a sign-up has led to. */
export function RecommendationFormResultsPage() {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const {
    myRecommendations,
    isLoading: isQueryLoading,
    error,
    refetch,
  } = useMyRecommendations({
    withPlaceholder: false,
  });
  const isLoading = useIsAnalysing() || (isQueryLoading && !myRecommendations);
  useLogVisit({
    logVisit: analytics.logMySuggestionsFormResultsVisit,
    logLeave: analytics.logMySuggestionsFormResultsLeave,
  });
  useEffect(() => {
    storage.setItem(AsyncStorageKey.hasAlreadySeenFormRecommendationsResults, 'true').catch(() => {});
  }, []);

  function skip() {
    void analytics.logSkipMySuggestionsFormResults();
    leave();
  }

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      withQRNLOGO
      withHeaderBottomShadow
      headerLeftNode={!isLoading && <HeaderNavigationButton />}
      headerRightNode={!isLoading && <SkipButton color={colors.text.overHeader} onPress={skip} />}
    >
      {isLoading ? (
        <Analysis>
          <AnalysisTitle accessibilityLiveRegion="polite">{i18n._('Analyzing...')}</AnalysisTitle>
          <HourglassLoader height={130} color={colors.text.overPage} />
        </Analysis>
      ) : (
        <RefreshView
          refetch={refetch}
          hasError={Boolean(error) && !myRecommendations}
          contentContainerStyle={{ flexGrow: 1 }}
        >
          {!!myRecommendations?.length && <RecommendationFormResultsContent myRecommendations={myRecommendations} />}
        </RefreshView>
      )}
    </PageWithHeader>
  );
}

function useIsAnalysing() {
  const [isAnalysing, setIsAnalysing] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsAnalysing(false), SHORTEST_ANALYSIS_IN_MS);
    return () => clearTimeout(timer);
  }, []);
  return isAnalysing;
}

function RecommendationFormResultsContent({ myRecommendations }: { myRecommendations: MyRecommendation[] }) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const firstName = useMyProfile().data?.me?.firstName;
  const focusedIndex = useRef(0);
  const scrollX = useSharedValue(0);
  const config = useCarouselConfig({
    scrollX,
    data: myRecommendations,
    onFocusedItemIndexChange(index) {
      focusedIndex.current = index;
    },
    renderItem: ({ item: { content }, index }) => (
      <CarouselProgramCard content={content} index={index} scrollX={scrollX} />
    ),
  });

  function discover() {
    const focused = myRecommendations[focusedIndex.current];
    if (focused) goToContent({ content: focused.content, pageContext: NavigationTabRef.Training });
  }
  function postpone() {
    void analytics.logClickOtherContentsMySuggestionsFormResults({ contentType: 'program' });
    leave();
  }

  return (
    <Content>
      <Title accessibilityRole="header" numberOfLines={2}>
        {firstName ? i18n._('{0}, training can begin', { 0: firstName }) : i18n._('Training can begin')}
      </Title>
      <Subtitle>{i18n._('Discover our selection of programs based on your preferences')}</Subtitle>
      <Carousel {...config} />
      <Actions $bottomInset={bottom}>
        <AppButton title={i18n._('Discover the program')} onPress={discover} />
        <AppLinkTouchable text={i18n._('Later')} color={colors.text.overPageSecondary} onPress={postpone} />
      </Actions>
    </Content>
  );
}

const Analysis = styled.View`
  flex: 1;
  align-items: center;
  justify-content: center;
`;

const AnalysisTitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  position: absolute;
  top: ${({ theme }) => theme.margins.x16}px;
  color: ${({ theme }) => theme.colors.text.overPage};
`;

const Content = styled.View`
  flex: 1;
  padding-top: ${({ theme }) => theme.margins.x6}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  padding: 0 ${({ theme }) => theme.margins.x4}px;
  color: ${({ theme }) => theme.colors.text.overPage};
  text-align: center;
`;

const Subtitle = styled(AppText)`
  ${({ theme }) => theme.fonts.body_L.css}
  padding: ${({ theme }) => theme.margins.x2}px ${({ theme }) => theme.margins.x4}px 0;
  color: ${({ theme }) => theme.colors.text.overPage};
  text-align: center;
`;

const Actions = styled.View<{ $bottomInset: number }>`
  margin-top: auto;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
  padding-bottom: ${({ theme, $bottomInset }) => $bottomInset + theme.margins.x2}px;
`;
