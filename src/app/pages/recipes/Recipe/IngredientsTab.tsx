import styled from 'styled-components/native';
import type { AppRecipe } from '~/features/recipes/documents';
import { IngredientsSubSection } from '~/features/recipes/ingredients/IngredientsSubSection';
import { ToBePublished } from './ToBePublished';

export function IngredientsTab({ recipe }: { recipe: AppRecipe }) {
  if (!recipe.ingredientsGroups.length && !recipe.recipeUtensils.length) return <ToBePublished recipe={recipe} />;
  return (
    <Margins>
      <IngredientsSubSection recipe={recipe} />
    </Margins>
  );
}

const Margins = styled.View`
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;
