import { useLingui } from '@lingui/react';
import { memo } from 'react';
import { ScrollView, useWindowDimensions, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import type { RecommendationQuestion } from '~/features/recommendations/documents';
import { getIconUrl } from '~/features/recommendations/getIconUrl';
import { useRecommendationQuestion } from '~/features/recommendations/recommendationFormState';
import { myGenderSelector } from '~/features/user/userSlice';
import { RecommendationChoice } from './RecommendationChoice';
import { RECOMMENDATION_FORM_BUTTON_WIDTH_PX } from './tileSize';

type RecommendationTabProps = { question: RecommendationQuestion; scrollContainerStyle: ViewStyle };

/** One question and its choices. */
export const RecommendationTab = memo(({ question, scrollContainerStyle }: RecommendationTabProps) => {
  const { i18n } = useLingui();
  const gender = useSelector(myGenderSelector);
  const { selectedChoicesIds } = useRecommendationQuestion(question);
  const { title, choices, maxChoices } = question;
  const hasReachedMaximum = maxChoices !== null && maxChoices > 1 && selectedChoicesIds.length >= maxChoices;

  const iconUrls = choices.map(choice => getIconUrl(choice, gender));
  const hasIcons = iconUrls.every(Boolean);
  const fillerCount = Math.floor(useWindowDimensions().width / RECOMMENDATION_FORM_BUTTON_WIDTH_PX);

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={scrollContainerStyle}>
      <Title accessibilityRole="header">{title.localized}</Title>
      <Maximum accessible={hasReachedMaximum}>
        {hasReachedMaximum ? i18n._('({0} max.)', { 0: maxChoices }) : ' '}
      </Maximum>
      <Grid>
        {choices.map((choice, index) => (
          <RecommendationChoice
            key={choice.id}
            question={question}
            choice={choice}
            iconUrl={hasIcons ? iconUrls[index] : undefined}
          />
        ))}
        {Array.from({ length: fillerCount }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
          <Filler key={index} />
        ))}
      </Grid>
    </ScrollView>
  );
});

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  margin: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px 0;
  text-align: center;
`;

/** Keeps its place while there is nothing to say, so that the choices never move. */
const Maximum = styled(AppText)`
  ${({ theme }) => theme.fonts.body_L.css}
  text-align: center;
`;

const Grid = styled.View`
  flex-direction: row;
  flex-wrap: wrap;
  justify-content: space-evenly;
  padding: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x2}px 0;
`;

/** Completes the last line, so that its tiles stand in the columns of the lines above. */
const Filler = styled.View`
  width: ${RECOMMENDATION_FORM_BUTTON_WIDTH_PX}px;
  margin: 0 ${({ theme }) => theme.margins.x2}px;
`;
