import { useLingui } from '@lingui/react';
import { equal } from '@wry/equality';
import { memo, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { CardContentWithSmallThumbnail } from '~/app/atoms/CardContentWithSmallThumbnail/CardContentWithSmallThumbnail';
import { DeletionModal } from '~/app/atoms/DeletionModal/DeletionModal';
import { DoneLabel } from '~/app/atoms/DoneLabel/DoneLabel';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { EditIcon, TrashIcon } from '~/app/atoms/icons/interfaceIcons';
import { IngredientsBasketIcon, UpDownIcon } from '~/app/atoms/icons/kitchenIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { getServingTypeLabel } from '~/features/recipes/quantities';
import type { ShoppingListRecipe } from '~/features/shoppingList/documents';
import { OptionalRecipeIngredientsModal } from '~/features/shoppingList/OptionalRecipeIngredientsModal';
import type { PlannedRecipe } from '~/features/shoppingList/plannedIngredients';
import { ServingsSettingModal } from '~/features/shoppingList/ServingsSettingModal';
import { useShoppingListContext } from '~/features/shoppingList/ShoppingListContext';
import { getShoppingListRecipeDetailsSelector } from '~/features/shoppingList/shoppingListSelectors';
import { editShoppingListRecipe } from '~/features/shoppingList/shoppingListSlice';
import { getOptionalRecipeIngredients, useAddToShoppingList } from '~/features/shoppingList/useAddToShoppingList';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';

type Details = NonNullable<ReturnType<ReturnType<typeof getShoppingListRecipeDetailsSelector>>>;

/** On the smallest phones the buttons need some of the picture's room. */
const SMALL_WINDOW = { maxWidth: 359, imageSize: 88 };

/** A listed recipe, once it is loaded. */
export const ShoppingListRecipeCard = memo(({ recipeId }: { recipeId: string }) => {
  const { recipesById } = useShoppingListContext();
  const selector = useMemo(() => getShoppingListRecipeDetailsSelector(recipesById, recipeId), [recipesById, recipeId]);
  // A tick makes them anew for every recipe: only the cards that differ are drawn again.
  const details = useSelector(selector, equal);
  const recipe = recipesById[recipeId];
  return recipe && details && <LoadedCard recipe={recipe} details={details} />;
});

function LoadedCard({ recipe, details }: { recipe: ShoppingListRecipe; details: Details }) {
  const { i18n } = useLingui();
  const { id, displayName, thumbnail, content, servingType, defaultServings } = recipe;
  const { progression, servings, optionalIngredientsIds } = details;
  const optionalRecipeIngredients = getOptionalRecipeIngredients(recipe);
  const hasOptionalIngredients = optionalRecipeIngredients.length > 0;
  const isDone = progression.boughtIngredientsCount === progression.totalIngredientsCount;

  const dispatch = useDispatch();
  const { recipesById } = useShoppingListContext();
  const { remove } = useAddToShoppingList('shoppingList');
  const edit = (change: Partial<PlannedRecipe>) =>
    dispatch(editShoppingListRecipe({ recipeId: id, servings, optionalIngredientsIds, ...change }, recipesById));
  const openRecipe = () => content && navigate('Recipe', { id, pageContext: NavigationTabRef.Nutrition });

  const isSmall = useWindowDimensions().width <= SMALL_WINDOW.maxWidth;
  const deletion = useModal();
  const servingsEdition = useModal();
  const optionsEdition = useModal();

  return (
    <Card>
      <CardContentWithSmallThumbnail
        thumbnail={thumbnail.url}
        title={displayName.localized}
        onThumbnailPress={openRecipe}
        onTitlePress={openRecipe}
        imageSize={isSmall ? SMALL_WINDOW.imageSize : undefined}
      >
        <IngredientCount {...progression} />
        <Buttons>
          {isDone ? (
            <DoneLabel />
          ) : (
            <>
              <ServingsButton
                accessibilityLabel={`${servings} ${getServingTypeLabel(servings, servingType)}`}
                size="small"
                variant="secondary"
                onPress={servingsEdition.showModal}
              >
                {icon => (
                  <>
                    <UpDownIcon {...icon} />
                    <Servings $color={icon.color}>{servings}</Servings>
                  </>
                )}
              </ServingsButton>
              {hasOptionalIngredients && (
                <IconButton
                  accessibilityLabel={i18n._('Edit')}
                  size="small"
                  variant="secondary"
                  onPress={optionsEdition.showModal}
                >
                  {icon => <EditIcon {...icon} />}
                </IconButton>
              )}
            </>
          )}
          <IconButton
            accessibilityLabel={i18n._('Delete')}
            size="small"
            variant="secondary"
            onPress={deletion.showModal}
          >
            {icon => <TrashIcon outline {...icon} />}
          </IconButton>
        </Buttons>
      </CardContentWithSmallThumbnail>

      <ServingsSettingModal
        title={i18n._('How many {0}?', { 0: getServingTypeLabel('many', servingType) })}
        opened={servingsEdition.isModalVisible}
        onModalClose={servingsEdition.hideModal}
        defaultServings={servings}
        servingType={servingType}
        submitLabel={hasOptionalIngredients ? i18n._('Validate') : i18n._('Add')}
        onModalSubmit={chosenServings => {
          edit({ servings: chosenServings });
          servingsEdition.hideModal();
        }}
      />
      <OptionalRecipeIngredientsModal
        title={i18n._('Which optional ingredients would you want to edit?')}
        isVisible={optionsEdition.isModalVisible}
        onModalClose={optionsEdition.hideModal}
        optionalRecipeIngredients={optionalRecipeIngredients}
        defaultServings={defaultServings}
        currentServings={servings}
        currentlySelectedIngredientIds={optionalIngredientsIds}
        submitLabel={i18n._('Edit')}
        onModalSubmit={ids => edit({ optionalIngredientsIds: ids })}
      />
      <DeletionModal opened={deletion.isModalVisible} onCancel={deletion.hideModal} onSubmit={() => remove(id)} />
    </Card>
  );
}

function IngredientCount({ boughtIngredientsCount, totalIngredientsCount }: Details['progression']) {
  const { ShoppingListRecipeCardIngredientCount } = useTheme().colors.text.components;
  const label = `${boughtIngredientsCount} / ${totalIngredientsCount}`;
  return (
    <CountRow>
      <IngredientsBasketIcon size={14} color={ShoppingListRecipeCardIngredientCount} />
      <Count>{label}</Count>
    </CountRow>
  );
}

const CountRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
  margin: ${({ theme }) => theme.margins.x1}px 0 ${({ theme }) => theme.margins.x2}px;
`;

const Count = styled(AppText)`
  ${({ theme }) => theme.fonts.body_S.css}
  color: ${({ theme }) => theme.colors.text.components.ShoppingListRecipeCardIngredientCount};
`;

const Buttons = styled.View`
  flex-grow: 1;
  flex-flow: row wrap;
  align-items: center;
  align-content: flex-end;
  justify-content: flex-end;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const ServingsButton = styled(IconButton)`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x1}px;
  width: auto;
`;

const Servings = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ $color }) => $color};
`;
