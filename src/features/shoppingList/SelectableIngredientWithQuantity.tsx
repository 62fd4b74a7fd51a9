import { useLingui } from '@lingui/react';
import { memo } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ButtonTrashIcon } from '~/app/atoms/ButtonTrashIcon/ButtonTrashIcon';
import { DoneIcon } from '~/app/atoms/icons/DoneIconAdapter';
import type { IngredientUnit } from '~/core/schemaEnums';
import { getQuantityAndUnitLabel, type QuantityContext } from '~/features/recipes/quantities';

type SelectableIngredientWithQuantityProps = {
  id: string;
  ingredientName: string;
  /** The recipe's own name for it. */
  displayNameOverride?: string;
  /** A text is shown as it is. */
  quantity: number | string;
  unit?: IngredientUnit;
  isIngredientSelected: boolean;
  toggleIngredient: (id: string) => void;
  /** While shopping, what is selected is done with. Among a recipe's ingredients it is what is wanted. */
  context: QuantityContext;
  isIngredientUsedInSeveralRecipes?: boolean;
  deleteIngredient?: (id: string) => void;
};

/** A row with a tick. With callbacks that stay the same, a list draws only the row that changes. */
export const SelectableIngredientWithQuantity = memo(
  ({
    id,
    ingredientName,
    displayNameOverride,
    quantity,
    unit,
    isIngredientSelected,
    toggleIngredient,
    context,
    isIngredientUsedInSeveralRecipes = false,
    deleteIngredient,
  }: SelectableIngredientWithQuantityProps) => {
    const { i18n } = useLingui();
    const { iconOverCard } = useTheme().colors.text;
    const isBought = context === 'toBuy' && isIngredientSelected;
    const look = { $isGreyed: context === 'toBuy' ? isBought : !isIngredientSelected, $isStruckThrough: isBought };
    const quantityLabel =
      typeof quantity === 'string' ? quantity : unit && getQuantityAndUnitLabel(quantity, unit, context);

    return (
      <Row>
        <Tickable accessibilityRole="checkbox" aria-checked={isIngredientSelected} onPress={() => toggleIngredient(id)}>
          <DoneIcon isDone={isIngredientSelected} notDoneColor={iconOverCard} doneFillColor={iconOverCard} />
          <Names>
            <Label {...look}>{displayNameOverride || ingredientName}</Label>
            {isIngredientUsedInSeveralRecipes && <Note>{i18n._('Used in several recipes')}</Note>}
          </Names>
          {!!quantityLabel && <Label {...look}>{quantityLabel}</Label>}
        </Tickable>
        {deleteIngredient && (
          <ButtonTrashIcon noPaddingMargin color={iconOverCard} onPress={() => deleteIngredient(id)} />
        )}
      </Row>
    );
  },
);

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x3}px;
`;

const Tickable = styled(AppPressable)`
  flex: 1;
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme }) => theme.margins.x3}px 0;
`;

const Names = styled.View`
  flex: 1;
`;

const Label = styled(AppText)<{ $isGreyed: boolean; $isStruckThrough: boolean }>`
  color: ${({ theme, $isGreyed }) => ($isGreyed ? theme.colors.text.cardSecondary : theme.colors.text.card)};
  ${({ $isStruckThrough }) => ($isStruckThrough ? 'text-decoration-line: line-through;' : '')}
`;

const Note = styled(AppText)`
  ${({ theme }) => theme.fonts.body_XS.css}
  color: ${({ theme }) => theme.colors.text.cardSecondary};
`;
