import { useCallback, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { getCurrentQuantity } from '~/features/recipes/quantities';
import type { ShoppingListRecipeIngredient } from './documents';
import { SelectableIngredientWithQuantity } from './SelectableIngredientWithQuantity';

type OptionalRecipeIngredientsProps = {
  subtitle?: string;
  optionalRecipeIngredients: ShoppingListRecipeIngredient[];
  defaultServings: number;
  currentServings: number;
  /** At the opening. */
  currentlySelectedIngredientIds?: string[];
  onModalSubmit: (optionalIngredientsIds: string[]) => void;
  onModalClose: () => void;
  submitLabel: string;
  /** While nothing is picked. */
  emptySubmitLabel?: string;
};

type OptionalRecipeIngredientsModalProps = OptionalRecipeIngredientsProps & { title: string; isVisible: boolean };

/** Asks which of a recipe's optional ingredients are wanted, and closes itself with the answer. */
export function OptionalRecipeIngredientsModal({ title, isVisible, ...choice }: OptionalRecipeIngredientsModalProps) {
  const layout = useOptionalRecipeIngredientsLayout();
  return (
    <ModalWithTitle {...layout} title={title} visible={isVisible} onRequestClose={choice.onModalClose}>
      <OptionalRecipeIngredients {...choice} />
    </ModalWithTitle>
  );
}

/** The dialog is no higher than the screen: its list scrolls, and the button stays in sight. */
export function useOptionalRecipeIngredientsLayout() {
  const { top, bottom } = useSafeAreaInsets();
  const { margins } = useTheme();
  const { height } = useWindowDimensions();
  return {
    disableScrollView: true,
    contentContainerStyle: { maxHeight: height - 2 * Math.max(top, bottom, margins.x4) },
  };
}

/** For a dialog that asks something else before. */
export function OptionalRecipeIngredients({
  subtitle,
  optionalRecipeIngredients,
  defaultServings,
  currentServings,
  currentlySelectedIngredientIds = [],
  onModalSubmit,
  onModalClose,
  submitLabel,
  emptySubmitLabel = submitLabel,
}: OptionalRecipeIngredientsProps) {
  const [pickedIds, setPickedIds] = useState(currentlySelectedIngredientIds);
  const toggle = useCallback(
    (id: string) => setPickedIds(ids => (ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id])),
    [],
  );

  return (
    <Content>
      {subtitle && <Subtitle>{subtitle}</Subtitle>}
      <List>
        {optionalRecipeIngredients.map((recipeIngredient, index) => {
          const { ingredient, displayName } = recipeIngredient;
          return (
            <Item key={recipeIngredient.id} $isFirst={index === 0}>
              <SelectableIngredientWithQuantity
                id={ingredient.id}
                ingredientName={ingredient.displayName.localized}
                displayNameOverride={displayName?.localized}
                unit={ingredient.unit}
                quantity={getCurrentQuantity(recipeIngredient, defaultServings, currentServings)}
                isIngredientSelected={pickedIds.includes(ingredient.id)}
                toggleIngredient={toggle}
                context="forCooking"
              />
            </Item>
          );
        })}
      </List>
      <AppButton
        title={pickedIds.length > 0 ? submitLabel : emptySubmitLabel}
        onPress={() => {
          onModalSubmit(pickedIds);
          onModalClose();
        }}
      />
    </Content>
  );
}

const Content = styled.View`
  flex-shrink: 1;
  width: 100%;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Subtitle = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
`;

const List = styled.ScrollView`
  flex-grow: 0;
  flex-shrink: 1;
`;

const Item = styled.View<{ $isFirst: boolean }>`
  border-top-width: ${({ $isFirst }) => ($isFirst ? 0 : 1)}px;
  border-top-color: ${({ theme }) => theme.colors.background.separatorOverModal};
`;
