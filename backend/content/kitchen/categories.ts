import { picture } from '../pictures';
import type { Category } from '../types';
import { mealPlans } from './mealPlans';
import { recipeLists } from './recipeLists';
import { breakfastRecipes } from './recipes/breakfast';
import { dinnerRecipes } from './recipes/dinner';
import { lunchRecipes } from './recipes/lunch';
import { videos } from './videos';

const keys = (entries: { key: string }[]) => entries.map(({ key }) => key);

export const categories: Category[] = [
  {
    key: 'recipes-of-the-week',
    displayName: { en: 'This week’s recipes', fr: 'Les recettes de la semaine' },
    picture: picture('peach', 'fork-and-knife-with-plate', 'sparkles'),
    template: 'BIG_IMAGE',
    promotionalLabel: { en: 'New', fr: 'Nouveau' },
    kind: 'RECIPE',
    contents: [
      'salmon-poke-bowl',
      'fluffy-pancakes',
      'thai-chicken-curry',
      'quinoa-tabbouleh',
      'vegetable-pizza',
      'frozen-yoghurt-bark',
    ],
  },
  {
    key: 'meal-plans',
    displayName: { en: 'A week of meals, all planned', fr: 'Ta semaine de repas, déjà planifiée' },
    description: {
      en: '<p>Breakfast, lunch, snack and dinner for seven days. You only have to shop and cook.</p>',
      fr: '<p>Petit-déjeuner, déjeuner, collation et dîner pendant sept jours. Il ne te reste qu’à faire les courses et à cuisiner.</p>',
    },
    picture: picture('sage', 'spiral-calendar', 'green-salad'),
    template: 'SMALL_IMAGE',
    kind: 'MEAL_PLAN',
    contents: keys(mealPlans),
  },
  {
    key: 'fifteen-minute-recipes',
    displayName: { en: 'Ready in 15 minutes', fr: 'Prêt en 15 minutes' },
    picture: picture('sky', 'timer-clock', 'sandwich'),
    template: 'COMPACT',
    kind: 'RECIPE',
    contents: [
      'tuna-avocado-sandwich',
      'green-smoothie',
      'avocado-egg-toast',
      'berry-smoothie-bowl',
      'hummus',
      'golden-milk',
    ],
  },
  {
    key: 'flavours-of-the-world',
    displayName: { en: 'Flavours of the world', fr: 'Saveurs du monde' },
    picture: picture('lagoon', 'globe-showing-europe-africa', 'chopsticks'),
    template: 'THREE_IMAGES',
    kind: 'CATEGORY',
    children: ['flavours-of-the-mediterranean', 'flavours-of-asia', 'flavours-of-the-americas'],
  },
  {
    key: 'flavours-of-the-mediterranean',
    displayName: { en: 'Around the Mediterranean', fr: 'Autour de la Méditerranée' },
    picture: picture('sky', 'olive', 'tomato', 'sun'),
    template: 'BIG_IMAGE',
    kind: 'RECIPE',
    contents: [
      'greek-chicken-wraps',
      'nicoise-salad',
      'ratatouille',
      'chicken-apricot-tagine',
      'shakshuka',
      'mushroom-risotto',
      'turkey-stuffed-peppers',
      'hummus',
    ],
  },
  {
    key: 'flavours-of-asia',
    displayName: { en: 'From India to Japan', fr: 'De l’Inde au Japon' },
    picture: picture('rose', 'steaming-bowl', 'chopsticks'),
    template: 'BIG_IMAGE',
    kind: 'RECIPE',
    contents: [
      'red-lentil-dal',
      'thai-chicken-curry',
      'salmon-poke-bowl',
      'prawn-summer-rolls',
      'soba-noodle-salad',
      'prawn-stir-fry-noodles',
    ],
  },
  {
    key: 'flavours-of-the-americas',
    displayName: { en: 'American classics', fr: 'Classiques d’Amérique' },
    picture: picture('honey', 'ear-of-corn', 'taco', 'hot-pepper'),
    template: 'BIG_IMAGE',
    kind: 'RECIPE',
    contents: ['chilli-sin-carne', 'guacamole', 'fluffy-pancakes', 'banana-bread', 'courgette-brownies'],
  },
  {
    key: 'lunch-and-dinner',
    displayName: { en: 'Lunch and dinner', fr: 'Pour midi et pour le soir' },
    picture: picture('sand', 'shallow-pan-of-food', 'fork-and-knife'),
    template: 'SMALL_IMAGE',
    kind: 'RECIPE',
    contents: keys([...dinnerRecipes, ...lunchRecipes]),
  },
  {
    key: 'cooking-lessons',
    displayName: { en: 'Cook with Elsa', fr: 'Cuisine avec Elsa' },
    description: {
      en: '<p>Short lessons by our dietitian, to do at your own stove.</p>',
      fr: '<p>Des leçons courtes par notre diététicienne, à suivre devant tes fourneaux.</p>',
    },
    picture: picture('slate', 'woman-cook', 'cooking'),
    template: 'BIG_IMAGE',
    presentationVideo: 'cooking-basics',
    kind: 'VIDEO',
    contents: keys(videos),
  },
  {
    key: 'breakfasts',
    displayName: { en: 'Start the day well', fr: 'Bien commencer la journée' },
    picture: picture('honey', 'croissant', 'hot-beverage'),
    template: 'SMALL_IMAGE',
    kind: 'RECIPE',
    contents: keys(breakfastRecipes),
  },
  {
    key: 'recipe-lists',
    displayName: { en: 'Recipes for every occasion', fr: 'Des recettes pour chaque occasion' },
    picture: picture('lilac', 'basket', 'herb'),
    template: 'THREE_IMAGES',
    kind: 'RECIPE_LIST',
    contents: keys(recipeLists),
  },
  {
    key: 'sweet-treats',
    displayName: { en: 'Something sweet', fr: 'Une petite douceur' },
    picture: picture('rose', 'cookie', 'strawberry'),
    template: 'FOUR_IMAGES',
    kind: 'RECIPE',
    contents: [
      'courgette-brownies',
      'mango-chia-pudding',
      'oat-cookies',
      'frozen-yoghurt-bark',
      'banana-bread',
      'date-energy-balls',
    ],
  },
];

/** The rows of the Nutrition page, from top to bottom. */
export const nutritionPageCategories = [
  'recipes-of-the-week',
  'meal-plans',
  'fifteen-minute-recipes',
  'flavours-of-the-world',
  'lunch-and-dinner',
  'cooking-lessons',
  'breakfasts',
  'recipe-lists',
  'sweet-treats',
];
