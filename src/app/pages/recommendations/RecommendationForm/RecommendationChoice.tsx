import { memo, useCallback, useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ImageOrSvg } from '~/app/atoms/ImageOrSvg/ImageOrSvg';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import type { RecommendationChoice as Choice, RecommendationQuestion } from '~/features/recommendations/documents';
import { useRecommendationQuestionChoice } from '~/features/recommendations/recommendationFormState';
import { RECOMMENDATION_FORM_BUTTON_HEIGHT_PX, RECOMMENDATION_FORM_BUTTON_WIDTH_PX } from './tileSize';

type RecommendationChoiceProps = {
  question: RecommendationQuestion;
  choice: Choice;
  /** Without one the choice is a row of text. */
  iconUrl?: string | null;
};

export const RecommendationChoice = memo(({ question, choice, iconUrl }: RecommendationChoiceProps) => {
  const { isSelected, isDisabled, onSelect } = useRecommendationQuestionChoice(question, choice.id);
  const Shape = iconUrl ? Tile : Row;

  return (
    <Shape
      accessibilityRole={question.maxChoices === 1 ? 'radio' : 'checkbox'}
      aria-checked={isSelected}
      disabled={isDisabled}
      onPress={onSelect}
      $isSelected={isSelected}
    >
      {iconUrl && <RecommendationFormIcon isSelected={isSelected} uri={iconUrl} />}
      <LabelArea $isInTile={Boolean(iconUrl)}>
        <Label
          maxFontSizeMultiplier={iconUrl ? TILE_MAX_FONT_SCALE : undefined}
          $isSelected={isSelected}
          $isLarge={!iconUrl}
        >
          {getLabel(choice)}
        </Label>
      </LabelArea>
    </Shape>
  );
});

function getLabel(choice: Choice) {
  if (choice.__typename === 'RecommendationFormQuestionConstantChoice') return choice.displayName.localized;
  return (choice.tag.longDisplayName ?? choice.tag.displayName)?.localized;
}

/** The drawing has one colour for lines and one for surfaces. The theme's take their place. */
function RecommendationFormIcon({ isSelected, uri }: { isSelected: boolean; uri: string }) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  const colors = useTheme().colors.svg.components;
  const stroke = isSelected ? colors.RecoFormChoiceStrokeSelected : colors.RecoFormChoiceStrokeUnselected;
  const fill = isSelected ? colors.RecoFormChoiceFillSelected : colors.RecoFormChoiceFillUnselected;
  const modifySvgXml = useCallback(
    (xml?: string) => xml?.replace(/="#fff"/gi, `="${stroke}"`).replace(/="#c1c1c1"/gi, `="${fill}"`),
    [stroke, fill],
  );

  return (
    <IconArea onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}>
      {size && <ImageOrSvg key={uri} uri={uri} {...size} modifySvgXml={modifySvgXml} />}
    </IconArea>
  );
}

const Button = styled(AppPressable)<{ $isSelected: boolean }>`
  margin: 0 ${({ theme }) => theme.margins.x2}px ${({ theme }) => theme.margins.x6}px;
  border-width: 1.5px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  border-color: ${({ theme: { colors }, $isSelected }) =>
    $isSelected
      ? colors.background.components.RecoFormChoiceSelected
      : colors.text.components.RecoFormChoiceUnselected};
  background-color: ${({ theme: { colors }, $isSelected }) =>
    $isSelected ? colors.background.components.RecoFormChoiceSelected : colors.background.page};
  opacity: ${({ disabled }) => (disabled ? 0.5 : 1)};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

/** The longest words still fit into a tile, whose width is fixed. */
const TILE_MAX_FONT_SCALE = 1.3;

const Tile = styled(Button)`
  width: ${RECOMMENDATION_FORM_BUTTON_WIDTH_PX}px;
  min-height: ${RECOMMENDATION_FORM_BUTTON_HEIGHT_PX}px;
  align-items: center;
  justify-content: space-between;
  padding: ${({ theme }) => theme.margins.x2}px ${({ theme }) => theme.margins.x1}px;
`;

const Row = styled(Button)`
  flex: 1 0 90%;
  padding: ${({ theme }) => theme.margins.x5}px 0;
`;

const IconArea = styled.View`
  flex: 1;
  width: 100%;
  align-items: center;
  justify-content: center;
  margin-bottom: ${({ theme }) => theme.margins.x2}px;
`;

/** Two lines high in a tile, so that the icons beside each other have one size. */
const LabelArea = styled.View<{ $isInTile: boolean }>`
  min-height: ${({ $isInTile }) => ($isInTile ? 44 : 30)}px;
  justify-content: center;
`;

const Label = styled(AppText)<{ $isSelected: boolean; $isLarge: boolean }>`
  ${({ theme, $isLarge }) => theme.fonts[$isLarge ? 'body_L' : 'body_M'].css}
  text-align: center;
  color: ${({ theme, $isSelected }) => theme.colors.text[$isSelected ? 'overButtonMain' : 'overPage']};
`;
