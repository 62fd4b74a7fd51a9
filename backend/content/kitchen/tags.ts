/*
 * Holds the kitchen's tags as one flat array, in which the type of an entry tells its group and
 * the key identifies it. Entries of one type stand together, and the groups follow the
 * alphabetical order of their type, from DIET to SEASON. Each tag has a short name in English and
 * French; some groups add a second wording for places where the short one says too little. The
 * list is plain data, built once when the module loads.
 */
import type { Tag } from '../types';

/**
 * Keys are unique across the whole list, not just within a type, so a key alone is enough to find
 * a tag. The Tag[] annotation checks the shape of an entry but not this rule, so look for the key
 * before adding one. Only the DIET tags have an optionDisplayName, for a dish that can be adapted:
 * "Vegan" becomes "Vegan option". Only NUTRITION_OBJECTIVE and OTHER tags have a longDisplayName:
 * 'ready-in-15-minutes' is "15 minutes" in short and "Ready in 15 minutes" in full. Meals follow
 * the day, with dessert last, and seasons follow the year, so sorting those groups by key would
 * lose a meaningful order.
 */
export const tags: Tag[] = [
  {
    key: 'vegetarian',
    type: 'DIET',
    displayName: { en: 'Vegetarian', fr: 'Végétarien' },
    optionDisplayName: { en: 'Vegetarian option', fr: 'Option végétarienne' },
  },
  {
    key: 'vegan',
    type: 'DIET',
    displayName: { en: 'Vegan', fr: 'Vegan' },
    optionDisplayName: { en: 'Vegan option', fr: 'Option vegan' },
  },
  {
    key: 'gluten-free',
    type: 'DIET',
    displayName: { en: 'Gluten-free', fr: 'Sans gluten' },
    optionDisplayName: { en: 'Gluten-free option', fr: 'Option sans gluten' },
  },
  {
    key: 'lactose-free',
    type: 'DIET',
    displayName: { en: 'Lactose-free', fr: 'Sans lactose' },
    optionDisplayName: { en: 'Lactose-free option', fr: 'Option sans lactose' },
  },

  { key: 'quick', type: 'DISH_ADVANTAGE', displayName: { en: 'Quick', fr: 'Rapide' } },
  { key: 'budget', type: 'DISH_ADVANTAGE', displayName: { en: 'Low budget', fr: 'Petit budget' } },
  { key: 'make-ahead', type: 'DISH_ADVANTAGE', displayName: { en: 'Make ahead', fr: 'À préparer à l’avance' } },
  { key: 'lunch-box', type: 'DISH_ADVANTAGE', displayName: { en: 'Lunch box', fr: 'À emporter' } },
  { key: 'freezer-friendly', type: 'DISH_ADVANTAGE', displayName: { en: 'Freezes well', fr: 'Se congèle bien' } },
  { key: 'one-pan', type: 'DISH_ADVANTAGE', displayName: { en: 'One pan', fr: 'Un seul plat' } },
  { key: 'no-cook', type: 'DISH_ADVANTAGE', displayName: { en: 'No cooking', fr: 'Sans cuisson' } },

  { key: 'high-protein', type: 'DISH_INTEREST', displayName: { en: 'High in protein', fr: 'Riche en protéines' } },
  { key: 'high-fibre', type: 'DISH_INTEREST', displayName: { en: 'High in fibre', fr: 'Riche en fibres' } },
  { key: 'omega-3', type: 'DISH_INTEREST', displayName: { en: 'Source of omega-3', fr: 'Source d’oméga-3' } },
  { key: 'iron', type: 'DISH_INTEREST', displayName: { en: 'Source of iron', fr: 'Source de fer' } },
  { key: 'vitamin-c', type: 'DISH_INTEREST', displayName: { en: 'Full of vitamin C', fr: 'Plein de vitamine C' } },

  { key: 'american', type: 'DISH_REGION', displayName: { en: 'American', fr: 'Américain' } },
  { key: 'french', type: 'DISH_REGION', displayName: { en: 'French', fr: 'Français' } },
  { key: 'greek', type: 'DISH_REGION', displayName: { en: 'Greek', fr: 'Grec' } },
  { key: 'indian', type: 'DISH_REGION', displayName: { en: 'Indian', fr: 'Indien' } },
  { key: 'italian', type: 'DISH_REGION', displayName: { en: 'Italian', fr: 'Italien' } },
  { key: 'japanese', type: 'DISH_REGION', displayName: { en: 'Japanese', fr: 'Japonais' } },
  { key: 'mexican', type: 'DISH_REGION', displayName: { en: 'Mexican', fr: 'Mexicain' } },
  { key: 'middle-eastern', type: 'DISH_REGION', displayName: { en: 'Middle Eastern', fr: 'Moyen-Orient' } },
  { key: 'north-african', type: 'DISH_REGION', displayName: { en: 'North African', fr: 'Maghreb' } },
  { key: 'south-east-asian', type: 'DISH_REGION', displayName: { en: 'South-East Asian', fr: 'Asie du Sud-Est' } },

  { key: 'breakfast', type: 'MEAL', displayName: { en: 'Breakfast', fr: 'Petit-déjeuner' } },
  { key: 'lunch', type: 'MEAL', displayName: { en: 'Lunch', fr: 'Déjeuner' } },
  { key: 'snack', type: 'MEAL', displayName: { en: 'Snack', fr: 'Collation' } },
  { key: 'dinner', type: 'MEAL', displayName: { en: 'Dinner', fr: 'Dîner' } },
  { key: 'dessert', type: 'MEAL', displayName: { en: 'Dessert', fr: 'Dessert' } },

  {
    key: 'eat-balanced',
    type: 'NUTRITION_OBJECTIVE',
    displayName: { en: 'Balance', fr: 'Équilibre' },
    longDisplayName: { en: 'Eat a balanced diet', fr: 'Manger équilibré' },
  },
  {
    key: 'eat-lighter',
    type: 'NUTRITION_OBJECTIVE',
    displayName: { en: 'Weight loss', fr: 'Perte de poids' },
    longDisplayName: { en: 'Eat lighter to lose weight', fr: 'Manger plus léger pour perdre du poids' },
  },
  {
    key: 'eat-for-muscle',
    type: 'NUTRITION_OBJECTIVE',
    displayName: { en: 'Muscle gain', fr: 'Prise de muscle' },
    longDisplayName: { en: 'Eat to build muscle', fr: 'Manger pour prendre du muscle' },
  },
  {
    key: 'eat-for-energy',
    type: 'NUTRITION_OBJECTIVE',
    displayName: { en: 'Energy', fr: 'Énergie' },
    longDisplayName: { en: 'Fuel up before training', fr: 'Faire le plein avant l’entraînement' },
  },

  {
    key: 'ready-in-15-minutes',
    type: 'OTHER',
    displayName: { en: '15 minutes', fr: '15 minutes' },
    longDisplayName: { en: 'Ready in 15 minutes', fr: 'Prêt en 15 minutes' },
  },
  {
    key: 'ready-in-30-minutes',
    type: 'OTHER',
    displayName: { en: '30 minutes', fr: '30 minutes' },
    longDisplayName: { en: 'Ready in 30 minutes', fr: 'Prêt en 30 minutes' },
  },

  { key: 'spring', type: 'SEASON', displayName: { en: 'Spring', fr: 'Printemps' } },
  { key: 'summer', type: 'SEASON', displayName: { en: 'Summer', fr: 'Été' } },
  { key: 'autumn', type: 'SEASON', displayName: { en: 'Autumn', fr: 'Automne' } },
  { key: 'winter', type: 'SEASON', displayName: { en: 'Winter', fr: 'Hiver' } },
];
