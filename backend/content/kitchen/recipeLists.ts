/*
 * Groups recipes by occasion, each list with its own introduction and a hand-picked set of recipe
 * keys. The 'recipe-lists' category takes the keys of these lists in the order of this array, so
 * moving a list here moves it there. The way to a recipe has two steps: the category names a list,
 * and the list names the recipes.
 */
import { picture } from '../pictures';
import type { RecipeList } from '../types';

/**
 * Tags play no part in these lists, so tagging a recipe does not add it: 'spinach-egg-muffins'
 * carries 'lunch-box' and appears in the category of that tag, but not in 'lunches-to-take-away'.
 * A recipe may belong to several lists, as 'soba-noodle-salad' does to the lunches and to the
 * plant proteins. What an introduction promises holds for each of its recipes, so a newcomer to
 * 'sunday-batch-cooking' has to keep for three days or freeze. Recipe keys must exist, which the
 * content test checks.
 */
export const recipeLists: RecipeList[] = [
  {
    key: 'sunday-batch-cooking',
    displayName: { en: 'Sunday batch cooking', fr: 'Le batch cooking du dimanche' },
    description: {
      en: 'Two hours in the kitchen, and most of the week is done. Everything here keeps for three days or freezes.',
      fr: 'Deux heures en cuisine, et la semaine est presque prête. Tout se garde trois jours ou se congèle.',
    },
    picture: picture('peach', 'pot-of-food', 'spiral-calendar'),
    recipes: [
      'chilli-sin-carne',
      'red-lentil-dal',
      'ratatouille',
      'carrot-ginger-soup',
      'spaghetti-bolognese',
      'spinach-egg-muffins',
      'almond-granola',
    ],
  },
  {
    key: 'lunches-to-take-away',
    displayName: { en: 'Lunches to take with you', fr: 'Des déjeuners à emporter' },
    description: {
      en: 'They travel well, taste good cold and make your colleagues jealous.',
      fr: 'Ils voyagent bien, se mangent froids et font des jaloux au bureau.',
    },
    picture: picture('sky', 'bento-box', 'fork-and-knife'),
    recipes: [
      'greek-chicken-wraps',
      'quinoa-tabbouleh',
      'soba-noodle-salad',
      'tuna-avocado-sandwich',
      'goats-cheese-quiche',
      'lentil-goats-cheese-salad',
      'prawn-summer-rolls',
    ],
  },
  {
    key: 'around-your-training',
    displayName: { en: 'Before and after training', fr: 'Avant et après l’entraînement' },
    description: {
      en: 'Carbohydrates to set off with, protein to recover.',
      fr: 'Des glucides pour partir, des protéines pour récupérer.',
    },
    picture: picture('lilac', 'flexed-biceps', 'banana', 'high-voltage'),
    recipes: [
      'date-energy-balls',
      'oat-cookies',
      'banana-bread',
      'green-smoothie',
      'berry-smoothie-bowl',
      'spinach-egg-muffins',
    ],
  },
  {
    key: 'plant-protein',
    displayName: { en: 'Protein from plants', fr: 'Des protéines végétales' },
    description: {
      en: 'Lentils, beans, tofu: full plates without meat or fish.',
      fr: 'Lentilles, haricots, tofu : des assiettes complètes sans viande ni poisson.',
    },
    picture: picture('sage', 'seedling', 'beans', 'pea-pod'),
    recipes: [
      'tofu-scramble',
      'soba-noodle-salad',
      'chickpea-buddha-bowl',
      'red-lentil-dal',
      'chilli-sin-carne',
      'hummus',
    ],
  },
  {
    key: 'summer-table',
    displayName: { en: 'The summer table', fr: 'La table d’été' },
    description: {
      en: 'Ripe tomatoes, fresh herbs and everything that fills the market stalls in July.',
      fr: 'Des tomates mûres, des herbes fraîches et tout ce qui déborde des étals en juillet.',
    },
    picture: picture('honey', 'sun', 'tomato', 'watermelon'),
    recipes: [
      'nicoise-salad',
      'quinoa-tabbouleh',
      'salmon-poke-bowl',
      'ratatouille',
      'turkey-stuffed-peppers',
      'guacamole',
      'frozen-yoghurt-bark',
    ],
  },
];
