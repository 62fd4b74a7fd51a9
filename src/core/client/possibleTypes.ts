/** The members of the API's abstract types: fragments written on one of these match them. */
export const possibleTypes = {
  EligibleReward: ['EligibleShopDiscountReward'],
  GenericFilterSection: ['CoachFilterSection', 'MultipleChoicesFilterSection', 'SingleCheckboxFilterSection'],
  GenericHomeSuggestion: ['HomeCategorySuggestion', 'HomeContentSuggestion'],
  GenericPlannerEvent: ['PlannerProgramEvent', 'PlannerRecipeEvent', 'PlannerVideoEvent'],
  GenericRecommendationFormQuestionChoice: [
    'RecommendationFormQuestionConstantChoice',
    'RecommendationFormQuestionTagChoice',
  ],
  GenericSuggestion: ['CategorySuggestion', 'ContentSuggestion', 'HomeCategorySuggestion', 'HomeContentSuggestion'],
  Recommendation: ['ContentRecommendation'],
  Reward: ['ShopDiscountReward'],
  UserReward: ['UserShopDiscountReward'],
};
