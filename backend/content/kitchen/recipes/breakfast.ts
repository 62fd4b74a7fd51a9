/*
 * Defines the breakfast recipes as plain data, with each text in English and French side by side.
 * The 'breakfasts' category shows them in the order of this array, while tag categories, recipe
 * lists and meal plans pick single ones by tag or key. Ingredients, utensils, tags and videos are
 * themselves only keys, defined in their own files. Renaming a recipe therefore means following
 * its key through the plans, the lists and the handwritten categories.
 */
import { picture } from '../../pictures';
import type { Recipe } from '../../types';
import { step } from './step';

/**
 * Times are in minutes (`restingTime: 480` is the 8 hours of the oats) and follow the steps:
 * 'shakshuka' cooks 8 + 1 + 10 + 6 = 25. Ingredient quantities serve all `servings` together,
 * while `nutrition` is per 100 g: 'berry-smoothie-bowl' has 5 g of protein and portions of 380 g,
 * so 19 g each, the "nearly 20 g" of its description. Portions other than 'PERSON' carry a
 * `portionName`. 'shakshuka' has 'gluten-free' and 'lactose-free' as `optionTags` because its
 * bread and feta are optional; making either compulsory ends that.
 */
export const breakfastRecipes: Recipe[] = [
  {
    key: 'fluffy-pancakes',
    displayName: { en: 'Fluffy blueberry pancakes', fr: 'Pancakes moelleux aux myrtilles' },
    description: {
      en: 'Thick, tender pancakes for slow Sunday mornings, with just a little sugar in the batter.',
      fr: 'Des pancakes épais et tendres pour les dimanches sans réveil, avec juste un peu de sucre dans la pâte.',
    },
    picture: picture('honey', 'pancakes', 'blueberries'),
    preparationTime: 10,
    cookingTime: 15,
    restingTime: 10,
    servings: 10,
    servingType: 'PIECE',
    portionName: { en: '1 pancake', fr: '1 pancake' },
    portionMass: 65,
    nutrition: { calories: 203, protein: 6.4, carbohydrate: 29.5, fat: 6.2 },
    tags: ['breakfast', 'vegetarian', 'american', 'freezer-friendly', 'eat-for-energy'],
    ingredients: [
      {
        name: { en: 'For the batter', fr: 'Pour la pâte' },
        items: [
          ['flour', 200],
          ['baking-powder', 2],
          ['sugar', 20],
          ['salt'],
          ['eggs', 2],
          ['milk', 250],
          ['butter', 30],
        ],
      },
      {
        name: { en: 'To serve', fr: 'Pour servir' },
        items: [
          ['blueberries', 125],
          ['maple-syrup', 4, { isOptional: true }],
        ],
      },
    ],
    utensils: ['mixing-bowl', 'whisk', 'frying-pan', 'ladle'],
    steps: [
      step(
        'Whisk the flour, baking powder, sugar and a pinch of salt. Add the eggs, then the milk little by little, and finish with the melted butter. A few lumps are fine.',
        'Mélange la farine, la levure, le sucre et une pincée de sel. Ajoute les œufs, puis le lait petit à petit, et termine par le beurre fondu. Quelques grumeaux, ce n’est pas grave.',
        { en: 'The batter', fr: 'La pâte' },
      ),
      step(
        'Leave the batter to rest for 10 minutes: the pancakes will rise better.',
        'Laisse reposer la pâte 10 minutes : les pancakes gonfleront mieux.',
        { en: 'Rest', fr: 'Le repos' },
      ),
      step(
        'Heat a non-stick pan over medium heat. Pour in half a ladle of batter per pancake and cook for 2 minutes, until bubbles burst on top. Flip and cook for 1 minute more.',
        'Fais chauffer une poêle antiadhésive à feu moyen. Verse une demi-louche de pâte par pancake et laisse cuire 2 minutes, jusqu’à ce que des bulles éclatent à la surface. Retourne et poursuis 1 minute.',
        { en: 'Cooking', fr: 'La cuisson' },
      ),
      step(
        'Stack the pancakes, scatter over the blueberries and add a drizzle of maple syrup if you like.',
        'Empile les pancakes, parsème de myrtilles et ajoute un filet de sirop d’érable si tu en as envie.',
        { en: 'Serving', fr: 'Le dressage' },
      ),
    ],
    preparationVideo: 'cooking-breakfast',
    isPublic: true,
  },
  {
    key: 'apple-overnight-oats',
    displayName: { en: 'Apple and cinnamon overnight oats', fr: 'Overnight oats pomme-cannelle' },
    description: {
      en: 'Five minutes in the evening, and breakfast is waiting in the fridge.',
      fr: 'Cinq minutes le soir, et le petit-déjeuner t’attend au frigo.',
    },
    picture: picture('sand', 'red-apple', 'bowl-with-spoon'),
    preparationTime: 5,
    restingTime: 480,
    servings: 2,
    servingType: 'PERSON',
    portionMass: 320,
    nutrition: { calories: 146, protein: 5.3, carbohydrate: 14.9, fat: 6.7 },
    tags: ['breakfast', 'vegetarian', 'make-ahead', 'no-cook', 'high-fibre', 'eat-balanced', 'autumn', 'winter'],
    ingredients: [
      {
        items: [
          ['oats', 100],
          ['milk', 250],
          ['greek-yoghurt', 100],
          ['apples', 1],
          ['chia-seeds', 1],
          ['cinnamon', 1],
          ['walnuts', 30],
          ['honey', 1, { isOptional: true }],
        ],
      },
    ],
    utensils: ['mixing-bowl', 'grater', 'jar'],
    steps: [
      step(
        'Grate the apple with its skin. Mix it with the oats, milk, yoghurt, chia seeds and cinnamon.',
        'Râpe la pomme avec sa peau. Mélange-la avec les flocons d’avoine, le lait, le yaourt, les graines de chia et la cannelle.',
      ),
      step(
        'Divide between two jars, close them and leave in the fridge for 8 hours.',
        'Répartis dans deux bocaux, ferme-les et laisse au frigo pendant 8 heures.',
      ),
      step(
        'In the morning, loosen with a splash of milk and top with the chopped walnuts, and honey if you like it sweeter.',
        'Le matin, détends avec un peu de lait et ajoute les noix concassées, et du miel si tu aimes plus sucré.',
      ),
    ],
    isPublic: true,
  },
  {
    key: 'shakshuka',
    displayName: { en: 'Shakshuka', fr: 'Chakchouka' },
    description: {
      en: 'Eggs poached in a spiced tomato and pepper sauce, to be mopped up with good bread.',
      fr: 'Des œufs pochés dans une sauce tomate-poivron épicée, à saucer avec du bon pain.',
    },
    picture: picture('peach', 'cooking', 'tomato'),
    preparationTime: 10,
    cookingTime: 25,
    servings: 2,
    servingType: 'PERSON',
    portionMass: 390,
    nutrition: { calories: 80, protein: 4.5, carbohydrate: 4.6, fat: 4.5 },
    tags: [
      'breakfast',
      'vegetarian',
      'middle-eastern',
      'one-pan',
      'budget',
      'high-protein',
      'vitamin-c',
      'eat-lighter',
    ],
    optionTags: ['gluten-free', 'lactose-free'],
    ingredients: [
      {
        items: [
          ['eggs', 4],
          ['chopped-tomatoes', 400],
          ['red-peppers', 1],
          ['onions', 1],
          ['garlic', 2],
          ['cumin', 1],
          ['paprika', 1],
          ['olive-oil', 1],
          ['salt'],
          ['coriander', 10],
          ['feta', 50, { isOptional: true }],
          ['bread', 2, { isOptional: true }],
        ],
      },
    ],
    utensils: ['chopping-board', 'sharp-knife', 'frying-pan'],
    steps: [
      step(
        'Slice the onion and the pepper and soften them in the oil over medium heat for 8 minutes.',
        'Émince l’oignon et le poivron et fais-les fondre dans l’huile à feu moyen pendant 8 minutes.',
      ),
      step(
        'Add the chopped garlic, cumin and paprika, stir for 1 minute, then pour in the tomatoes. Season and simmer for 10 minutes, until the sauce thickens.',
        'Ajoute l’ail haché, le cumin et le paprika, remue 1 minute, puis verse les tomates. Sale et laisse mijoter 10 minutes, le temps que la sauce épaississe.',
      ),
      step(
        'Make four wells with a spoon and break an egg into each. Cover and cook for 6 minutes: the whites should be set and the yolks still runny.',
        'Creuse quatre puits à la cuillère et casse un œuf dans chacun. Couvre et laisse cuire 6 minutes : le blanc doit être pris et le jaune encore coulant.',
      ),
      step(
        'Scatter over the coriander and the crumbled feta, and serve straight from the pan with toasted bread.',
        'Parsème de coriandre et de feta émiettée, et sers directement dans la poêle avec du pain grillé.',
      ),
    ],
  },
  {
    key: 'green-smoothie',
    displayName: { en: 'Mango and spinach smoothie', fr: 'Smoothie mangue-épinards' },
    description: {
      en: 'It looks like spinach and tastes like mango.',
      fr: 'La couleur des épinards, le goût de la mangue.',
    },
    picture: picture('sage', 'cup-with-straw', 'mango', 'leafy-green'),
    preparationTime: 5,
    servings: 2,
    servingType: 'GLASS',
    portionName: { en: '1 glass', fr: '1 verre' },
    portionMass: 350,
    nutrition: { calories: 42, protein: 0.9, carbohydrate: 7.9, fat: 0.7 },
    tags: [
      'breakfast',
      'snack',
      'vegetarian',
      'vegan',
      'gluten-free',
      'lactose-free',
      'quick',
      'no-cook',
      'vitamin-c',
      'summer',
    ],
    ingredients: [
      {
        items: [
          ['mangoes', 1],
          ['bananas', 1],
          ['spinach', 50],
          ['almond-drink', 300],
          ['limes', 0.5],
          ['ginger', 5, { isOptional: true }],
        ],
      },
    ],
    utensils: ['blender', 'chopping-board', 'sharp-knife'],
    steps: [
      step(
        'Peel the mango and the banana and cut them into chunks. Rinse the spinach.',
        'Épluche la mangue et la banane et coupe-les en morceaux. Rince les épinards.',
      ),
      step(
        'Blend the spinach with the almond drink for 30 seconds, until no leaf is left.',
        'Mixe les épinards avec la boisson à l’amande pendant 30 secondes, jusqu’à ce qu’il ne reste plus de feuilles.',
      ),
      step(
        'Add the fruit, the lime juice and the ginger. Blend for 1 minute more and drink it cold.',
        'Ajoute les fruits, le jus de citron vert et le gingembre. Mixe encore 1 minute et bois-le bien frais.',
      ),
    ],
    isPublic: true,
  },
  {
    key: 'avocado-egg-toast',
    displayName: { en: 'Avocado toast with soft-boiled egg', fr: 'Avocado toast et œuf mollet' },
    description: {
      en: 'Crisp bread, lemony avocado and a yolk that runs: the classic, done well.',
      fr: 'Du pain croustillant, de l’avocat citronné et un jaune bien coulant : le classique, en version réussie.',
    },
    picture: picture('lagoon', 'avocado', 'egg', 'bread'),
    preparationTime: 8,
    cookingTime: 6,
    servings: 2,
    servingType: 'PERSON',
    portionMass: 190,
    nutrition: { calories: 160, protein: 6.5, carbohydrate: 11.2, fat: 9.1 },
    tags: ['breakfast', 'vegetarian', 'lactose-free', 'quick', 'high-fibre', 'eat-balanced', 'spring'],
    ingredients: [
      {
        items: [
          ['bread', 2],
          ['avocados', 1],
          ['eggs', 2],
          ['lemons', 0.5],
          ['rocket', 20],
          ['chilli-flakes', 0.5, { isOptional: true }],
          ['salt'],
          ['black-pepper'],
        ],
      },
    ],
    utensils: ['saucepan', 'chopping-board', 'sharp-knife'],
    steps: [
      step(
        'Lower the eggs into boiling water and cook for 6 minutes. Cool them under the cold tap and peel gently.',
        'Plonge les œufs dans l’eau bouillante et laisse cuire 6 minutes. Passe-les sous l’eau froide et écale-les délicatement.',
      ),
      step(
        'Meanwhile, toast the bread. Mash the avocado with the lemon juice, salt and pepper.',
        'Pendant ce temps, fais griller le pain. Écrase l’avocat avec le jus de citron, du sel et du poivre.',
      ),
      step(
        'Spread the avocado on the toast, add the rocket and the halved eggs, and finish with the chilli flakes.',
        'Étale l’avocat sur le pain, ajoute la roquette et les œufs coupés en deux, et termine par le piment.',
      ),
    ],
  },
  {
    key: 'almond-granola',
    displayName: { en: 'Almond and coconut granola', fr: 'Granola amande-coco' },
    description: {
      en: 'Golden clusters that keep for three weeks, with half the sugar of the ones in a box.',
      fr: 'Des pépites dorées qui se gardent trois semaines, avec deux fois moins de sucre que celles du commerce.',
    },
    picture: picture('sand', 'jar', 'sheaf-of-rice', 'chestnut'),
    preparationTime: 10,
    cookingTime: 25,
    restingTime: 30,
    servings: 16,
    servingType: 'PORTION',
    portionName: { en: '1 handful', fr: '1 poignée' },
    portionMass: 40,
    nutrition: { calories: 468, protein: 12.3, carbohydrate: 47.5, fat: 23.9 },
    tags: ['breakfast', 'snack', 'vegetarian', 'lactose-free', 'make-ahead', 'high-fibre', 'eat-for-energy'],
    ingredients: [
      {
        name: { en: 'To bake', fr: 'À faire dorer' },
        items: [
          ['oats', 300],
          ['almonds', 100],
          ['pumpkin-seeds', 50],
          ['cinnamon', 1],
          ['honey', 4],
          ['olive-oil', 3],
          ['salt'],
        ],
      },
      {
        name: { en: 'To add afterwards', fr: 'À ajouter ensuite' },
        items: [
          ['desiccated-coconut', 30],
          ['raisins', 80],
        ],
      },
    ],
    utensils: ['mixing-bowl', 'baking-tray', 'baking-paper', 'jar'],
    steps: [
      step(
        'Heat the oven to 150°C. Roughly chop the almonds and mix them with the oats, seeds, cinnamon and a pinch of salt.',
        'Préchauffe le four à 150 °C. Concasse les amandes et mélange-les avec les flocons d’avoine, les graines, la cannelle et une pincée de sel.',
      ),
      step(
        'Warm the honey with the oil, pour over and stir until everything shines. Press flat onto a lined tray.',
        'Fais tiédir le miel avec l’huile, verse sur le mélange et remue jusqu’à ce que tout brille. Tasse sur une plaque couverte de papier cuisson.',
      ),
      step(
        'Bake for 25 minutes, turning the tray halfway. The edges brown first, so keep an eye on them.',
        'Enfourne pour 25 minutes, en tournant la plaque à mi-cuisson. Les bords dorent en premier, garde un œil dessus.',
      ),
      step(
        'Leave to cool for 30 minutes without touching it, so that clusters form. Stir in the coconut and raisins and store in a jar.',
        'Laisse refroidir 30 minutes sans y toucher, pour que des pépites se forment. Ajoute la noix de coco et les raisins, puis conserve en bocal.',
      ),
    ],
  },
  {
    key: 'berry-smoothie-bowl',
    displayName: { en: 'Berry and skyr smoothie bowl', fr: 'Smoothie bowl fruits rouges et skyr' },
    description: {
      en: 'As thick as ice cream, with nearly 20 g of protein to start the day.',
      fr: 'Aussi épais qu’une glace, avec près de 20 g de protéines pour bien démarrer.',
    },
    picture: picture('lilac', 'bowl-with-spoon', 'strawberry', 'blueberries'),
    publication: -2,
    preparationTime: 10,
    servings: 2,
    servingType: 'PERSON',
    portionMass: 380,
    nutrition: { calories: 77, protein: 5, carbohydrate: 8.2, fat: 2.2 },
    tags: ['breakfast', 'vegetarian', 'gluten-free', 'quick', 'no-cook', 'high-protein', 'vitamin-c', 'eat-for-muscle'],
    ingredients: [
      {
        name: { en: 'For the base', fr: 'Pour la base' },
        items: [
          ['frozen-berries', 250],
          ['bananas', 1],
          ['skyr', 250],
          ['almond-drink', 50],
        ],
      },
      {
        name: { en: 'On top', fr: 'Par-dessus' },
        items: [
          ['blueberries', 60],
          ['almonds', 20],
          ['chia-seeds', 1],
          ['desiccated-coconut', 10, { isOptional: true }],
        ],
      },
    ],
    utensils: ['blender', 'sharp-knife'],
    steps: [
      step(
        'Take the berries out of the freezer 5 minutes before you start, so that your blender copes.',
        'Sors les fruits rouges du congélateur 5 minutes avant de commencer, ton blender te remerciera.',
      ),
      step(
        'Blend the berries, banana, skyr and almond drink for 1 minute. Stop and push down the sides once or twice: it should stay very thick.',
        'Mixe les fruits rouges, la banane, le skyr et la boisson à l’amande pendant 1 minute. Arrête-toi une ou deux fois pour racler les bords : le mélange doit rester très épais.',
      ),
      step(
        'Pour into two bowls, arrange the toppings in rows and eat at once.',
        'Verse dans deux bols, dispose les garnitures en lignes et déguste aussitôt.',
      ),
    ],
    preparationVideo: 'cooking-bowls',
  },
  {
    key: 'banana-bread',
    displayName: { en: 'Walnut banana bread', fr: 'Banana bread aux noix' },
    description: {
      en: 'The best end that three spotty bananas can hope for.',
      fr: 'La plus belle fin possible pour trois bananes tachetées.',
    },
    picture: picture('honey', 'banana', 'bread'),
    preparationTime: 15,
    cookingTime: 50,
    restingTime: 15,
    servings: 10,
    servingType: 'SLICE',
    portionName: { en: '1 slice', fr: '1 tranche' },
    portionMass: 80,
    nutrition: { calories: 317, protein: 6, carbohydrate: 36.2, fat: 16 },
    tags: ['breakfast', 'snack', 'vegetarian', 'american', 'freezer-friendly', 'make-ahead', 'eat-for-energy'],
    ingredients: [
      {
        items: [
          ['bananas', 3],
          ['eggs', 2],
          ['butter', 80],
          ['sugar', 60],
          ['flour', 200],
          ['baking-powder', 2],
          ['cinnamon', 1],
          ['walnuts', 60],
          ['salt'],
          ['olive-oil', 0.5, { isFixed: true, displayName: { en: 'Oil for the tin', fr: 'Huile pour le moule' } }],
        ],
      },
    ],
    utensils: ['mixing-bowl', 'whisk', 'loaf-tin'],
    steps: [
      step(
        'Heat the oven to 180°C and oil the loaf tin. Mash the bananas with a fork.',
        'Préchauffe le four à 180 °C et huile le moule à cake. Écrase les bananes à la fourchette.',
      ),
      step(
        'Whisk the melted butter with the sugar and the eggs, then add the bananas.',
        'Fouette le beurre fondu avec le sucre et les œufs, puis ajoute les bananes.',
      ),
      step(
        'Fold in the flour, baking powder, cinnamon and a pinch of salt, just until no flour shows. Stir in most of the walnuts.',
        'Incorpore la farine, la levure, la cannelle et une pincée de sel, juste assez pour ne plus voir de farine. Ajoute presque toutes les noix.',
      ),
      step(
        'Pour into the tin, scatter over the other walnuts and bake for 50 minutes. A knife should come out dry.',
        'Verse dans le moule, parsème du reste des noix et enfourne pour 50 minutes. La lame d’un couteau doit ressortir sèche.',
      ),
      step(
        'Leave in the tin for 15 minutes before turning out and slicing.',
        'Laisse tiédir 15 minutes dans le moule avant de démouler et de trancher.',
      ),
    ],
    preparationVideo: 'cooking-baking',
  },
  {
    key: 'spinach-egg-muffins',
    displayName: { en: 'Spinach and feta egg muffins', fr: 'Muffins aux œufs, épinards et feta' },
    description: {
      en: 'Little omelettes to bake on Sunday and grab on your way out all week.',
      fr: 'Des mini-omelettes à cuire le dimanche et à attraper en partant toute la semaine.',
    },
    picture: picture('sage', 'egg', 'leafy-green', 'cheese-wedge'),
    preparationTime: 10,
    cookingTime: 20,
    servings: 6,
    servingType: 'PIECE',
    portionName: { en: '1 muffin', fr: '1 muffin' },
    portionMass: 90,
    nutrition: { calories: 140, protein: 10.2, carbohydrate: 1.9, fat: 10.2 },
    tags: [
      'breakfast',
      'snack',
      'vegetarian',
      'gluten-free',
      'make-ahead',
      'lunch-box',
      'high-protein',
      'eat-for-muscle',
    ],
    ingredients: [
      {
        items: [
          ['eggs', 6],
          ['spinach', 100],
          ['feta', 80],
          ['cherry-tomatoes', 100],
          ['milk', 50],
          ['black-pepper'],
          ['olive-oil', 0.5, { isFixed: true, displayName: { en: 'Oil for the tin', fr: 'Huile pour le moule' } }],
        ],
      },
    ],
    utensils: ['muffin-tin', 'mixing-bowl', 'whisk', 'frying-pan'],
    steps: [
      step(
        'Heat the oven to 180°C and oil six holes of the muffin tin. Wilt the spinach in a dry pan for 2 minutes, then squeeze out the water and chop.',
        'Préchauffe le four à 180 °C et huile six alvéoles du moule. Fais tomber les épinards 2 minutes dans une poêle sans matière grasse, puis presse-les et hache-les.',
      ),
      step(
        'Whisk the eggs with the milk and plenty of pepper. The feta is salty enough for everything.',
        'Fouette les œufs avec le lait et beaucoup de poivre. La feta sale déjà le tout.',
      ),
      step(
        'Share the spinach, quartered tomatoes and crumbled feta between the holes, then pour in the eggs.',
        'Répartis les épinards, les tomates coupées en quatre et la feta émiettée dans les alvéoles, puis verse les œufs.',
      ),
      step(
        'Bake for 18 minutes, until puffed and just set. They keep for three days in the fridge.',
        'Enfourne pour 18 minutes, jusqu’à ce que les muffins soient gonflés et tout juste pris. Ils se gardent trois jours au frigo.',
      ),
    ],
  },
  {
    key: 'tofu-scramble',
    displayName: { en: 'Golden tofu scramble', fr: 'Tofu brouillé au curcuma' },
    description: {
      en: 'All the comfort of scrambled eggs, made from plants.',
      fr: 'Tout le réconfort des œufs brouillés, en version végétale.',
    },
    picture: picture('honey', 'shallow-pan-of-food', 'seedling'),
    preparationTime: 10,
    cookingTime: 10,
    servings: 2,
    servingType: 'PERSON',
    portionMass: 300,
    nutrition: { calories: 131, protein: 8.8, carbohydrate: 8.8, fat: 6.4 },
    tags: [
      'breakfast',
      'vegetarian',
      'vegan',
      'lactose-free',
      'quick',
      'one-pan',
      'high-protein',
      'iron',
      'eat-for-muscle',
    ],
    ingredients: [
      {
        items: [
          ['firm-tofu', 300],
          ['spring-onions', 2],
          ['cherry-tomatoes', 150],
          ['spinach', 80],
          ['turmeric', 0.5],
          ['soy-sauce', 1],
          ['olive-oil', 1],
          ['black-pepper'],
          ['bread', 2],
        ],
      },
    ],
    utensils: ['chopping-board', 'sharp-knife', 'frying-pan'],
    steps: [
      step(
        'Pat the tofu dry and crumble it with your fingers, keeping some larger pieces. Slice the spring onions and halve the tomatoes.',
        'Éponge le tofu et émiette-le du bout des doigts, en gardant quelques gros morceaux. Émince les oignons nouveaux et coupe les tomates en deux.',
      ),
      step(
        'Fry the tofu in the oil over high heat for 5 minutes. Add the turmeric and the soy sauce and stir until it is yellow all over.',
        'Fais dorer le tofu dans l’huile à feu vif pendant 5 minutes. Ajoute le curcuma et la sauce soja et remue jusqu’à ce qu’il soit bien jaune.',
      ),
      step(
        'Add the tomatoes, spring onions and spinach and cook for 3 minutes. Season with pepper and serve on toasted bread.',
        'Ajoute les tomates, les oignons nouveaux et les épinards et poursuis la cuisson 3 minutes. Poivre et sers sur du pain grillé.',
      ),
    ],
  },
];
