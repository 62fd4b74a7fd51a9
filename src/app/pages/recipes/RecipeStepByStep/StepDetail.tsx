import { useLingui } from '@lingui/react';
import { ScrollView, useWindowDimensions } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HTMLText } from '~/app/atoms/HTMLText/HTMLText';
import { getIconButtonSizePixels } from '~/app/atoms/IconButton/iconButtonSizes';
import type { AppRecipe } from '~/features/recipes/documents';

/** Here the round buttons would cover too much of a step: they stand below it. */
export const useIsNarrow = () => useWindowDimensions().width < 360;

type StepDetailProps = { instructionsStep: AppRecipe['instructionSteps'][number]; stepIndex: number };

/** One step, in letters that can be read from the other side of the worktop. */
export function StepDetail({ instructionsStep: { title, description }, stepIndex }: StepDetailProps) {
  const { i18n } = useLingui();
  const { fonts, fontSizes, margins } = useTheme();
  const paddingBottom = useIsNarrow() ? margins.x4 : SPACE_FOR_BUTTONS;
  return (
    <ScrollView contentContainerStyle={{ padding: margins.x4, paddingBottom, gap: margins.x3 }}>
      <Heading accessibilityRole="header">
        {i18n._('Step {stepDisplayedNumber}', { stepDisplayedNumber: stepIndex + 1 })}
      </Heading>
      {!!title?.localized && <Title>{title.localized}</Title>}
      {!!description?.localized && (
        <HTMLText baseStyle={{ ...fonts.body_L.textStyle, fontSize: fontSizes.s6, lineHeight: 34 }}>
          {description.localized}
        </HTMLText>
      )}
    </ScrollView>
  );
}

/** Text never ends under the two round buttons. */
const SPACE_FOR_BUTTONS = 2 * getIconButtonSizePixels('big').total + 64;

const Heading = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.overPageSecondary};
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  font-size: 28px;
  line-height: 34px;
`;
