/*
 * Builds the flat list of categories that the Nutrition page draws on, and the order in which the
 * page shows its rows. Categories refer to recipes, videos, meal plans, recipe lists and one
 * another by key, so nothing is nested and the same recipe can sit in several of them. Some key
 * lists are derived from the imported arrays when the module loads, and follow them when an entry
 * is added or removed; others are written by hand and need an edit here when a key changes. A
 * category reaches the page through its key in the page order, or as a child of a category named
 * there.
 */
import { picture } from '../pictures';
import type { Category, Picture, Text } from '../types';
import { mealPlans } from './mealPlans';
import { recipeLists } from './recipeLists';
import { announcedRecipes } from './recipes/announced';
import { breakfastRecipes } from './recipes/breakfast';
import { dinnerRecipes } from './recipes/dinner';
import { lunchRecipes } from './recipes/lunch';
import { recipes } from './recipes/recipes';
import { videos } from './videos';

/**
 * Takes the keys in the order of the entries and drops nothing, so the order of a source array
 * becomes the order of the category made from it. With `breakfastRecipes`, the result starts with
 * 'fluffy-pancakes', then 'apple-overnight-oats'. An empty array gives empty contents.
 */
const keys = (entries: { key: string }[]) => entries.map(({ key }) => key);

/** A category of the recipes with one tag. */
const taggedRecipes = (tag: string, displayName: Text, cover: Picture): Category => ({
  key: `recipes-${tag}`,
  displayName,
  picture: cover,
  template: 'SMALL_IMAGE',
  kind: 'RECIPE',
  contents: keys(recipes.filter(({ tags }) => tags.includes(tag))),
});

/**
 * Kept apart from `categories` because it is used twice there: its keys become the children of
 * 'ways-to-eat', and the entries themselves are spread in so that those keys can be found. A new
 * line here therefore does both jobs. The tag has to match the recipes' own spelling exactly,
 * since a misspelt one filters everything out and leaves the category empty without an error. A
 * recipe can match more than once: the tags of 'shakshuka' include 'vegetarian', 'high-protein',
 * 'budget' and 'one-pan', which puts it in four of these five.
 */
const waysToEat = [
  taggedRecipes('vegetarian', { en: 'Vegetarian', fr: 'Végétarien' }, picture('sage', 'eggplant', 'leafy-green')),
  taggedRecipes('high-protein', { en: 'High in protein', fr: 'Riche en protéines' }, picture('rose', 'egg', 'fish')),
  taggedRecipes('budget', { en: 'Low budget', fr: 'Petit budget' }, picture('honey', 'potato', 'carrot')),
  taggedRecipes('lunch-box', { en: 'To take away', fr: 'À emporter' }, picture('sky', 'bento-box')),
  taggedRecipes('one-pan', { en: 'One pan', fr: 'Un seul plat' }, picture('slate', 'shallow-pan-of-food')),
];

/**
 * `kind` says what the keys of an entry point to: with 'CATEGORY' they are in `children` and name
 * other entries of this array, otherwise they are in `contents` and name recipes, videos and so
 * on. Keys must be unique here, including the generated ones: a tag called 'of-the-week' would
 * collide with 'recipes-of-the-week'. 'lunch-and-dinner' puts the announced recipes ahead of the
 * dinners and lunches because they come first in the spread. The order of the array is not the
 * order of the page: 'meal-plans' is second here and first there.
 */
export const categories: Category[] = [
  {
    key: 'recipes-of-the-week',
    displayName: { en: 'This week’s recipes', fr: 'Les recettes de la semaine' },
    picture: picture('peach', 'fork-and-knife-with-plate', 'sparkles'),
    template: 'SMALL_IMAGE',
    kind: 'RECIPE',
    contents: keys(recipes),
    arrangement: 'OF_THE_WEEK',
  },
  {
    key: 'meal-plans',
    displayName: { en: 'A week of meals, all planned', fr: 'Ta semaine de repas, déjà planifiée' },
    description: {
      en: '<p>Breakfast, lunch, snack and dinner for seven days. You only have to shop and cook.</p>',
      fr: '<p>Petit-déjeuner, déjeuner, collation et dîner pendant sept jours. Il ne te reste qu’à faire les courses et à cuisiner.</p>',
    },
    picture: picture('sage', 'spiral-calendar', 'green-salad'),
    template: 'BIG_IMAGE',
    presentationVideo: 'presentation-nutrition',
    kind: 'MEAL_PLAN',
    contents: keys(mealPlans),
    arrangement: 'POPULAR',
  },
  {
    key: 'ways-to-eat',
    displayName: { en: 'Your way of eating', fr: 'À ta façon' },
    picture: picture('sage', 'fork-and-knife-with-plate', 'leafy-green'),
    template: 'COMPACT',
    kind: 'CATEGORY',
    children: keys(waysToEat),
  },
  ...waysToEat,
  {
    key: 'fifteen-minute-recipes',
    displayName: { en: 'Ready in 15 minutes', fr: 'Prêt en 15 minutes' },
    picture: picture('sky', 'timer-clock', 'sandwich'),
    template: 'SMALL_IMAGE',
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
    contents: keys([...announcedRecipes, ...dinnerRecipes, ...lunchRecipes]),
  },
  {
    key: 'cooking-lessons',
    displayName: { en: 'Cook with Elsa', fr: 'Cuisine avec Elsa' },
    description: {
      en: '<p>Short lessons by our dietitian, to do at your own stove.</p>',
      fr: '<p>Des leçons courtes par notre diététicienne, à suivre devant tes fourneaux.</p>',
    },
    picture: picture('slate', 'woman-cook', 'cooking'),
    template: 'SMALL_IMAGE',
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
    template: 'BIG_IMAGE',
    kind: 'RECIPE_LIST',
    contents: keys(recipeLists),
  },
  {
    key: 'sweet-treats',
    displayName: { en: 'Something sweet', fr: 'Une petite douceur' },
    picture: picture('rose', 'cookie', 'strawberry'),
    template: 'SMALL_IMAGE',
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
  {
    key: 'food-and-training',
    displayName: { en: 'Eat, drink, recover', fr: 'Manger, boire, récupérer' },
    picture: picture('sky', 'droplet', 'open-book'),
    template: 'SMALL_IMAGE',
    kind: 'ARTICLE_LIST',
    contents: ['recover-well'],
  },
  {
    key: 'kitchen-files',
    displayName: { en: 'To stick on your fridge', fr: 'À coller sur ton frigo' },
    picture: picture('sage', 'page-facing-up', 'avocado'),
    template: 'SMALL_IMAGE',
    kind: 'DOWNLOADABLE_FILE_ASSET',
    contents: ['shopping-guide'],
  },
];

/** The rows of the Nutrition page, from top to bottom. */
export const nutritionPageCategories = [
  'meal-plans',
  'recipes-of-the-week',
  'ways-to-eat',
  'fifteen-minute-recipes',
  'flavours-of-the-world',
  'lunch-and-dinner',
  'cooking-lessons',
  'breakfasts',
  'recipe-lists',
  'food-and-training',
  'sweet-treats',
  'kitchen-files',
];
