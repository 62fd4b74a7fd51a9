import { useLingui } from '@lingui/react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { navigate, openTab } from '~/navigation/navigate';
import programsPicture from './programs.webp';

/** Invites a new user to the questionnaire. The remote configuration decides whether it is shown. */
export function RecommendationFormIntroPage() {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  useLogVisit({
    logVisit: analytics.logRecommendationFormIntroVisit,
    logLeave: analytics.logRecommendationFormIntroLeave,
  });

  function goToRecommendationForm() {
    void analytics.logRecommendationFormIntroContinueToForm();
    navigate('RecommendationForm');
  }

  function skip() {
    void analytics.logRecommendationFormIntroSkip();
    openTab('Training');
  }

  return (
    <PageWithHeader withHeaderBottomShadow withQRNLOGO headerLeftNode={<HeaderNavigationButton />}>
      <Content $bottomInset={bottom}>
        <Title accessibilityRole="header">{i18n._("You don't know how to start?")}</Title>
        <Subtitle>{i18n._('Let us find the best programs for you!')}</Subtitle>
        <Picture source={programsPicture} contentFit="cover" />
        <AppButton title={i18n._("Let's go!")} onPress={goToRecommendationForm} />
        <AppLinkTouchable text={i18n._('Later')} color={colors.text.overPage} onPress={skip} />
      </Content>
    </PageWithHeader>
  );
}

const Content = styled.View<{ $bottomInset: number }>`
  flex: 1;
  padding: 0 ${({ theme }) => theme.margins.x4}px ${({ $bottomInset }) => $bottomInset}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  margin-top: ${({ theme }) => theme.margins.x6}px;
  text-align: center;
`;

const Subtitle = styled(AppText)`
  ${({ theme }) => theme.fonts.body_L.css}
  margin-top: ${({ theme }) => theme.margins.x2}px;
  text-align: center;
`;

const Picture = styled(AppImage)`
  flex: 1;
  margin: ${({ theme }) => theme.margins.x4}px -${({ theme }) => theme.margins.x4}px;
`;
