import { picture } from '../../pictures';
import type { Recipe } from '../../types';
import { step } from './step';

/** Not published yet: until then only their names, pictures and times are told. */
export const announcedRecipes: Recipe[] = [
  {
    key: 'lemon-prawn-spaghetti',
    displayName: { en: 'Lemon and prawn spaghetti', fr: 'Spaghettis au citron et aux crevettes' },
    description: {
      en: 'Fifteen minutes between you and a terrace by the sea.',
      fr: 'Quinze minutes te séparent d’une terrasse au bord de la mer.',
    },
    picture: picture('sky', 'spaghetti', 'shrimp', 'lemon'),
    publication: 0,
    preparationTime: 5,
    cookingTime: 10,
    servings: 2,
    servingType: 'PERSON',
    portionMass: 340,
    nutrition: { calories: 142, protein: 9.8, carbohydrate: 18.5, fat: 3.2 },
    tags: ['dinner', 'italian', 'quick', 'high-protein', 'eat-for-energy', 'lactose-free'],
    ingredients: [
      {
        items: [
          ['spaghetti', 180],
          ['prawns', 200],
          ['lemons', 1],
          ['garlic', 2],
          ['olive-oil', 2],
          ['parsley', 10],
        ],
      },
    ],
    utensils: ['saucepan', 'frying-pan'],
    steps: [
      step(
        'Cook the spaghetti in salted water. Keep a ladle of the water.',
        'Fais cuire les spaghettis dans de l’eau salée. Garde une louche de l’eau.',
      ),
      step(
        'Fry the chopped garlic and the prawns in the oil for 3 minutes, then add the juice and zest of the lemon.',
        'Fais revenir l’ail haché et les crevettes dans l’huile 3 minutes, puis ajoute le jus et le zeste du citron.',
      ),
      step(
        'Toss everything with the pasta, its water and the parsley. Eat at once.',
        'Mélange le tout avec les pâtes, leur eau et le persil. À déguster tout de suite.',
      ),
    ],
  },
  {
    key: 'baked-apples-with-walnuts',
    displayName: { en: 'Baked apples with walnuts and honey', fr: 'Pommes au four, noix et miel' },
    description: {
      en: 'The oven does the work, the kitchen smells of Sunday.',
      fr: 'Le four fait le travail, la cuisine sent le dimanche.',
    },
    picture: picture('peach', 'red-apple', 'honey-pot', 'chestnut'),
    publication: 6,
    preparationTime: 10,
    cookingTime: 35,
    servings: 4,
    servingType: 'PERSON',
    portionMass: 190,
    nutrition: { calories: 118, protein: 1.6, carbohydrate: 17.2, fat: 4.6 },
    tags: ['dessert', 'vegetarian', 'gluten-free', 'budget', 'eat-balanced'],
    ingredients: [
      {
        items: [
          ['apples', 4],
          ['walnuts', 40],
          ['raisins', 30],
          ['honey', 2],
          ['cinnamon', 1],
          ['butter', 15],
        ],
      },
    ],
    utensils: ['baking-dish', 'sharp-knife'],
    steps: [
      step(
        'Heat the oven to 180 °C. Core the apples and stand them in a dish with a splash of water.',
        'Préchauffe le four à 180 °C. Évide les pommes et pose-les dans un plat avec un fond d’eau.',
      ),
      step(
        'Fill them with the nuts, the raisins, the honey and the cinnamon, and put a little butter on top.',
        'Garnis-les de noix, de raisins secs, de miel et de cannelle, et finis par une noisette de beurre.',
      ),
      step('Bake for 35 minutes.', 'Enfourne 35 minutes.'),
    ],
  },
];
