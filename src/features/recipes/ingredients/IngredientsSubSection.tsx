/*
 * Lists the ingredients, utensils and closing remark of a recipe. The servings come from the
 * recipe context rather than from props, so a press in the settings panel changes the context, and
 * each ingredients group then works out its labels again from the default and current numbers.
 * Utensils and remark do not depend on the servings.
 */
import { useLingui } from '@lingui/react';
import { useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HTMLText } from '~/app/atoms/HTMLText/HTMLText';
import type { AppRecipe } from '../documents';
import { getServingTypeLabel } from '../quantities';
import { useRecipeContext } from '../RecipeContext';
import { getRecipeIngredientLabel } from './getRecipeIngredientLabel';
import { RecipeItemsList } from './RecipeItemsList';
import { ServingsSettingsPanel } from './ServingsSettingsPanel';

/**
 * Only the fields read here, so that a caller need not have the whole recipe.
 */
type Recipe = Pick<
  AppRecipe,
  'servingType' | 'cookingTime' | 'ingredientsGroups' | 'recipeUtensils' | 'ingredientsAdditionalText'
>;

type IngredientsSubSectionProps = {
  recipe: Recipe;
  /**
   * Replaces the panel with a line of text. The quantities still follow the number in the context.
   */
  isServingSettingsReadOnly?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Everything that an open recipe needs, for the servings chosen. */
export function IngredientsSubSection({
  recipe,
  isServingSettingsReadOnly = false,
  containerStyle,
}: IngredientsSubSectionProps) {
  const { i18n } = useLingui();
  // `settings` keeps the two handlers and their enabled flags for the panel. Without a provider
  // above, the numbers are 1 and 1 and the handlers do nothing.
  const { servingsNumber, defaultServings, ...settings } = useRecipeContext();
  const { servingType, cookingTime, ingredientsGroups, recipeUtensils } = recipe;
  // May be undefined or empty. The `!!` below matters for the empty string, which React Native
  // would otherwise try to render outside a text element.
  const remark = recipe.ingredientsAdditionalText?.localized;
  // A missing serving label leaves "For: 4 ", which is trimmed. A cooking time of null or 0 both
  // mean that the panel is told none is needed. For utensils, the recipe's own wording wins, and
  // an empty one falls back to the utensil's general name.
  return (
    <Column style={containerStyle}>
      {isServingSettingsReadOnly ? (
        <Servings>
          {`${i18n._('For:')} ${servingsNumber} ${getServingTypeLabel(servingsNumber, servingType) ?? ''}`.trim()}
        </Servings>
      ) : (
        <ServingsSettingsPanel
          {...settings}
          servingsNumber={servingsNumber}
          defaultServingsNumber={defaultServings}
          servingType={servingType}
          needsCookingTime={!!cookingTime}
        />
      )}
      {ingredientsGroups.map(group => (
        <IngredientsGroup
          key={group.id}
          ingredientsGroup={group}
          defaultServings={defaultServings}
          currentServings={servingsNumber}
        />
      ))}
      {recipeUtensils.length > 0 && (
        <RecipeItemsList
          title={i18n._('Utensils')}
          itemsLabels={recipeUtensils.map(
            ({ displayName, utensil }) => displayName?.localized || utensil.displayName.localized,
          )}
        />
      )}
      {!!remark && (
        <RemarkPanel>
          <HTMLText>{['<b>', i18n._('NB:'), '</b> ', remark].join('')}</HTMLText>
        </RemarkPanel>
      )}
    </Column>
  );
}

type IngredientsGroupProps = {
  ingredientsGroup: Recipe['ingredientsGroups'][number];
  defaultServings: number;
  currentServings: number;
};

/**
 * With a default of 4 and 6 chosen, each label is made from the pair 4 and 6; the stored
 * quantities stay as they are, so repeated changes do not add up rounding errors.
 */
function IngredientsGroup({
  ingredientsGroup: { displayName, recipeIngredients },
  defaultServings,
  currentServings,
}: IngredientsGroupProps) {
  // The hook renders the group again when the language changes, and the locale among the
  // dependencies then discards the labels in the old one.
  const { i18n } = useLingui();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the labels are in the app's language
  const labels = useMemo(
    () => recipeIngredients.map(ingredient => getRecipeIngredientLabel(ingredient, defaultServings, currentServings)),
    [recipeIngredients, defaultServings, currentServings, i18n.locale],
  );
  // A group without a name gives an undefined title, and the list then leaves out its heading.
  return <RecipeItemsList title={displayName?.localized} itemsLabels={labels} />;
}

/**
 * The gap separates only the parts that are rendered, so absent utensils or remark leave no hole.
 */
const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x6}px;
  padding: ${({ theme }) => theme.margins.x4}px 0;
`;

const Servings = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
`;

const RemarkPanel = styled.View`
  padding: ${({ theme }) => `${theme.margins.x3}px ${theme.margins.x4}px`};
  border: 1.5px solid ${({ theme }) => theme.colors.background.separatorOverPage};
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
`;
