import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { getReadableDuration } from '~/core/dates/getReadableDuration';
import type { AppRecipe } from '~/features/recipes/documents';
import { useRecipeContext } from '~/features/recipes/RecipeContext';
import { navigate } from '~/navigation/navigate';

/** Leads to the cooking mode, with the servings that are chosen. */
export function StepByStepLauncher({ recipe }: { recipe: AppRecipe }) {
  const { i18n } = useLingui();
  const { servingsNumber } = useRecipeContext();
  const { id, preparationTime, cookingTime, restingTime } = recipe;
  const minutes = (preparationTime ?? 0) + (cookingTime ?? 0) + (restingTime ?? 0);

  function launch() {
    void analytics.logStartRecipeStepByStep();
    navigate('RecipeStepByStep', { recipeId: id, currentServings: servingsNumber });
  }
  return (
    <Launcher>
      {minutes > 0 && <Title>{i18n._('Ready in {0}', { 0: getReadableDuration(minutes * 60) })}</Title>}
      <AppButton title={i18n._('Launch step by step')} onPress={launch} />
    </Launcher>
  );
}

const Launcher = styled(Card)`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.card};
  text-align: center;
`;
