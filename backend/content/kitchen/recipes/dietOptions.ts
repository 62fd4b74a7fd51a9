/** Diets that a recipe also fits without its optional ingredients, or with the change that its last step names. */
export const dietOptions: Record<string, string[]> = {
  shakshuka: ['gluten-free', 'lactose-free'],
  'spaghetti-bolognese': ['vegetarian', 'lactose-free'],
  'thai-chicken-curry': ['vegetarian', 'vegan'],
};
