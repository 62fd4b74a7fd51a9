import styled from 'styled-components/native';
import { ActionList } from '~/app/atoms/ActionList/ActionList';
import { BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX } from '~/app/atoms/Banner/Banner';
import { FavoriteContentType } from '~/features/favorites/FavoriteContentType';
import { ListFavoriteButton } from '~/features/favorites/ListFavoriteButton';
import { PlanButton } from '~/features/planner/planning/PlanButton';
import type { AppRecipe } from '~/features/recipes/documents';
import { ShareRecipeButton } from '~/features/recipes/ShareRecipeButton';
import { ShoppingListButton } from '~/features/shoppingList/ShoppingListButton';

export function RecipeActions({ recipe }: { recipe: AppRecipe }) {
  const { id, displayName, description, thumbnail, ingredientsGroups, content } = recipe;
  return (
    <Actions>
      {content && (
        <ListFavoriteButton
          contentId={content.id}
          contentType={FavoriteContentType.Recipe}
          isFavorite={content.isFavorite}
          withActionLabel
        />
      )}
      {ingredientsGroups.length > 0 && <ShoppingListButton recipe={recipe} />}
      {content && <PlanButton type="PlannerRecipeEvent" contentId={content.id} />}
      <ShareRecipeButton
        recipeId={id}
        recipeName={displayName.localized}
        socialDescription={description?.localized}
        socialImage={thumbnail.url}
      />
    </Actions>
  );
}

/** Lies over the banner's lower edge. */
const Actions = styled(ActionList)`
  margin-top: -${BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX}px;
  padding-top: ${({ theme }) => theme.margins.x4}px;
  border-top-left-radius: ${BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX}px;
  border-top-right-radius: ${BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX}px;
  background-color: ${({ theme }) => theme.colors.background.page};
`;
