import { useLingui } from '@lingui/react';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { ProgramListIcon } from '~/app/atoms/icons/contentIcons';
import { RightArrowIcon } from '~/app/atoms/icons/interfaceIcons';
import { NO_LIST_CONTENT_FOUND_ICON_SIZE, NoListContentFound } from '~/app/atoms/NoListContentFound/NoListContentFound';
import { ThumbnailTemplates } from '~/core/schemaEnums';
import { ContentComponent } from '~/features/catalogue/cards/ContentComponent';
import { CardSurface } from '~/features/catalogue/cards/cardSurface';
import { getContentInfo } from '~/features/catalogue/contentInfo';
import { MySpaceSection } from '~/features/catalogue/MySpaceSection';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { TabScreenProps } from '~/navigation/routes';
import startPicture from './noReco.webp';
import { ResetMyRecommendationsButton } from './ResetMyRecommendationsButton';
import type { MyRecommendation } from './useMyRecommendations';

type MyRecommendationsSectionProps = ViewProps & {
  myRecommendations?: MyRecommendation[];
  /** The user comes from the questionnaire. */
  hasJustAnsweredRecoForm: boolean;
  placeholderImageUrl?: string;
};

const openForm = () => navigate('RecommendationForm', { trigger: 'manual' });

/** The programs that fit what the user has told, or the way to tell it. */
export function MyRecommendationsSection({
  myRecommendations = [],
  hasJustAnsweredRecoForm,
  placeholderImageUrl = '',
  ...props
}: MyRecommendationsSectionProps) {
  const { i18n } = useLingui();
  const navigation = useNavigation<TabScreenProps<'Training'>['navigation']>();
  useEffect(() => {
    // Only then: new parameters draw the whole page again, while another one opens.
    if (!hasJustAnsweredRecoForm) return;
    return navigation.addListener('blur', () => navigation.setParams({ hasJustAnsweredRecoForm: false }));
  }, [navigation, hasJustAnsweredRecoForm]);
  const hasPrograms = myRecommendations.length > 0;

  return (
    <MySpaceSection
      label={i18n._('Based on your preferences')}
      labelRightNode={<ResetMyRecommendationsButton hasPrograms={hasPrograms} />}
      {...props}
    >
      {hasPrograms && <MyRecommendationsSectionList myRecommendations={myRecommendations} />}
      {!hasPrograms && hasJustAnsweredRecoForm && (
        <NoListContentFound
          title={i18n._('You have already done all programs corresponding to your criteria.')}
          subtitle={i18n._('Retake the form!')}
          imageUrl={placeholderImageUrl}
          cta={{ title: i18n._("Let's go"), onPress: openForm, IconComponent: SmallProgramIcon }}
        />
      )}
      {!hasPrograms && !hasJustAnsweredRecoForm && <StartRecommendationFormButton />}
    </MySpaceSection>
  );
}

const SmallProgramIcon = ({ color }: { color: string }) => (
  <ProgramListIcon size={NO_LIST_CONTENT_FOUND_ICON_SIZE} color={color} />
);

/** A handful of cards, so they need no list that draws them bit by bit. Another number of them starts at the first. */
function MyRecommendationsSectionList({ myRecommendations }: { myRecommendations: MyRecommendation[] }) {
  const { margins } = useTheme();
  return (
    <ScrollView
      key={myRecommendations.length}
      {...horizontalScroll}
      onScrollEndDrag={() => void analytics.logListScroll({ listName: 'recommendations', listType: 'recommendations' })}
      // The cards' shadows need the room.
      style={{ marginVertical: -margins.x4 }}
      contentContainerStyle={{ paddingVertical: margins.x4, paddingLeft: margins.x4 }}
    >
      {myRecommendations.map(recommendation => (
        <MyRecommendationCard key={recommendation.id} myRecommendation={recommendation} />
      ))}
    </ScrollView>
  );
}

function MyRecommendationCard({ myRecommendation: { content } }: { myRecommendation: MyRecommendation }) {
  const info = useMemo(() => getContentInfo({ content, pageContext: NavigationTabRef.Training }), [content]);
  return <ContentComponent template={ThumbnailTemplates.BigImage} categoryOrContentOrSessionInfo={info} />;
}

function StartRecommendationFormButton() {
  const { i18n } = useLingui();
  const { overMedia } = useTheme().colors.text;
  const title = i18n._('Find your custom program thanks to our algorithm');
  return (
    <StartCard accessibilityLabel={title} onPress={openForm}>
      <AppImage source={startPicture} contentPosition="top right" style={StyleSheet.absoluteFill} />
      <Veil />
      <StartTitle>{title}</StartTitle>
      <View>
        <RightArrowIcon color={overMedia} />
      </View>
    </StartCard>
  );
}

const StartCard = styled(CardSurface)`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  min-height: 96px;
  margin: 0 ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px;
  overflow: hidden;
`;

const Veil = styled.View`
  position: absolute;
  inset: 0;
  background-color: #00000050;
`;

const StartTitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.overMedia};
  text-shadow: 0 0 6px rgba(0, 0, 0, 0.6);
`;
