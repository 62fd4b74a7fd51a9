import { BaseTranslationFragment } from '~/core/fragments';
import { graphql } from '~/core/graphql';

export const RecipeTagsFragment = graphql(
  `fragment RecipeTags on Recipe {
    id
    recipeTags {
      id
      tag {
        id
        displayName { id ...BaseTranslation }
        recipeTagInfo { id optionDisplayName { id ...BaseTranslation } }
      }
      isOption
    }
  }`,
  [BaseTranslationFragment],
);
