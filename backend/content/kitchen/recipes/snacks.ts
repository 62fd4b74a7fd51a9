/*
 * Holds the snack recipes as plain data in English and French, built once when the module loads.
 * Each entry calls picture with a first name followed by two or three more, and step with the
 * English text followed by the French, so swapping the two step arguments would show the wrong
 * language without a type error if both are strings. The finished array is spread into the full
 * recipe list, where the entries keep the order they have here. The French texts use the curly
 * apostrophe, since a straight one would end the single-quoted string.
 */
import { picture } from '../../pictures';
import type { Recipe } from '../../types';
import { step } from './step';

/**
 * Nutrition fits 100 g, not a portion: a date ball of 26 g at 401 calories gives about 104.
 * Servings times portionMass is the whole batch, here 14 × 26 = 364 g, so new quantities mean
 * revising these figures too. Times are in minutes: the brownies' cookingTime of 25 is 5 for
 * melting plus 20 for baking. Steps repeat servings in both languages, as in 14 balls or 16
 * squares. Item amounts carry no unit: chickpeas 400 is a weight, lemons 1 a count, and salt has
 * none. PIECE and GLASS entries have a portionName; PORTION and PERSON ones omit it.
 */
export const snackRecipes: Recipe[] = [
  {
    key: 'hummus',
    displayName: { en: 'Smooth hummus with carrot sticks', fr: 'Houmous onctueux et bâtonnets de carotte' },
    description: {
      en: 'Ice-cold water is the trick that makes it light.',
      fr: 'L’eau glacée, c’est l’astuce qui le rend si léger.',
    },
    picture: picture('sand', 'falafel', 'carrot'),
    preparationTime: 15,
    servings: 6,
    servingType: 'PORTION',
    portionMass: 150,
    nutrition: { calories: 137, protein: 4.9, carbohydrate: 10.5, fat: 7.7 },
    tags: [
      'snack',
      'vegetarian',
      'vegan',
      'gluten-free',
      'lactose-free',
      'middle-eastern',
      'quick',
      'no-cook',
      'budget',
      'high-fibre',
    ],
    ingredients: [
      {
        items: [
          ['chickpeas', 400],
          ['tahini', 4],
          ['lemons', 1],
          ['garlic', 1],
          ['cumin', 0.5],
          ['olive-oil', 2],
          ['salt'],
          ['carrots', 4],
        ],
      },
    ],
    utensils: ['food-processor', 'sieve', 'sharp-knife'],
    steps: [
      step(
        'Blend the tahini with the lemon juice for 1 minute: it thickens and turns pale.',
        'Mixe le tahini avec le jus de citron pendant 1 minute : il épaissit et blanchit.',
      ),
      step(
        'Add the rinsed chickpeas, garlic, cumin, salt and 4 tablespoons of ice-cold water. Blend for 4 minutes, until perfectly smooth.',
        'Ajoute les pois chiches rincés, l’ail, le cumin, du sel et 4 cuillères à soupe d’eau glacée. Mixe 4 minutes, jusqu’à ce que ce soit parfaitement lisse.',
      ),
      step(
        'Spoon into a bowl, drizzle with the oil and serve with the carrots cut into sticks.',
        'Verse dans un bol, arrose d’huile et sers avec les carottes taillées en bâtonnets.',
      ),
    ],
  },
  {
    key: 'date-energy-balls',
    displayName: { en: 'Date and cocoa energy balls', fr: 'Energy balls dattes-cacao' },
    description: {
      en: 'Two of them an hour before training, and off you go.',
      fr: 'Deux boules une heure avant l’entraînement, et c’est parti.',
    },
    picture: picture('peach', 'chestnut', 'chocolate-bar'),
    preparationTime: 15,
    restingTime: 30,
    servings: 14,
    servingType: 'PIECE',
    portionName: { en: '1 ball', fr: '1 boule' },
    portionMass: 26,
    nutrition: { calories: 401, protein: 10.8, carbohydrate: 44.3, fat: 18.4 },
    tags: [
      'snack',
      'vegetarian',
      'vegan',
      'lactose-free',
      'no-cook',
      'make-ahead',
      'lunch-box',
      'high-fibre',
      'eat-for-energy',
    ],
    ingredients: [
      {
        items: [
          ['dates', 180],
          ['almonds', 100],
          ['oats', 50],
          ['cocoa', 2],
          ['peanut-butter', 1],
          ['salt'],
          ['desiccated-coconut', 20, { isOptional: true }],
        ],
      },
    ],
    utensils: ['food-processor'],
    steps: [
      step(
        'Blend the almonds and the oats to a coarse powder, about 30 seconds.',
        'Mixe les amandes et les flocons d’avoine en poudre grossière, environ 30 secondes.',
      ),
      step(
        'Add the dates, cocoa, peanut butter and a pinch of salt and blend for 1 minute, until the dough holds when you press it. If it crumbles, add a spoonful of water.',
        'Ajoute les dattes, le cacao, le beurre de cacahuète et une pincée de sel et mixe 1 minute, jusqu’à ce que la pâte se tienne quand tu la presses. Si elle s’émiette, ajoute une cuillère d’eau.',
      ),
      step(
        'Roll into 14 balls, coat them in coconut if you like, and chill for 30 minutes.',
        'Forme 14 boules, roule-les dans la noix de coco si tu veux, et laisse au frais 30 minutes.',
      ),
    ],
    isPublic: true,
  },
  {
    key: 'courgette-brownies',
    displayName: { en: 'Courgette brownies', fr: 'Brownies à la courgette' },
    description: {
      en: 'Courgette takes the place of most of the butter. Say nothing and wait for the compliments.',
      fr: 'La courgette remplace presque tout le beurre. Ne dis rien et attends les compliments.',
    },
    picture: picture('sage', 'chocolate-bar', 'cucumber'),
    preparationTime: 15,
    cookingTime: 25,
    restingTime: 20,
    servings: 16,
    servingType: 'PIECE',
    portionName: { en: '1 brownie', fr: '1 brownie' },
    portionMass: 42,
    nutrition: { calories: 347, protein: 7, carbohydrate: 33.5, fat: 19.7 },
    tags: ['snack', 'dessert', 'vegetarian', 'american', 'freezer-friendly', 'summer'],
    ingredients: [
      {
        items: [
          ['dark-chocolate', 200],
          ['butter', 40],
          ['courgettes', 1],
          ['eggs', 3],
          ['sugar', 90],
          ['flour', 80],
          ['baking-powder', 1],
          ['salt'],
          ['walnuts', 50, { isOptional: true }],
        ],
      },
    ],
    utensils: ['square-tin', 'baking-paper', 'grater', 'saucepan', 'mixing-bowl', 'whisk'],
    steps: [
      step(
        'Heat the oven to 180°C and line the tin. Melt the chocolate with the butter over a pan of simmering water for 5 minutes.',
        'Préchauffe le four à 180 °C et chemise le moule. Fais fondre le chocolat et le beurre 5 minutes au bain-marie.',
      ),
      step(
        'Peel the courgette and grate it finely. Do not squeeze it: its water keeps the brownies moist.',
        'Épluche la courgette et râpe-la finement. Ne la presse pas : son eau garde les brownies fondants.',
      ),
      step(
        'Whisk the eggs with the sugar for 2 minutes. Stir in the chocolate and the courgette, then the flour, baking powder and a pinch of salt.',
        'Fouette les œufs et le sucre 2 minutes. Ajoute le chocolat et la courgette, puis la farine, la levure et une pincée de sel.',
      ),
      step(
        'Pour into the tin, add the walnuts and bake for 20 minutes. The middle should still tremble.',
        'Verse dans le moule, ajoute les noix et enfourne pour 20 minutes. Le centre doit encore trembler.',
      ),
      step(
        'Leave to cool for 20 minutes, then cut into 16 squares.',
        'Laisse refroidir 20 minutes, puis coupe en 16 carrés.',
      ),
    ],
  },
  {
    key: 'guacamole',
    displayName: { en: 'Guacamole with tortilla chips', fr: 'Guacamole et chips de tortilla' },
    description: {
      en: 'Chunky, full of lime, with crisps baked instead of fried.',
      fr: 'Des morceaux, beaucoup de citron vert, et des chips cuites au four plutôt que frites.',
    },
    picture: picture('lagoon', 'avocado', 'hot-pepper', 'taco'),
    preparationTime: 15,
    cookingTime: 8,
    servings: 4,
    servingType: 'PORTION',
    portionMass: 160,
    nutrition: { calories: 161, protein: 2.9, carbohydrate: 11.7, fat: 10.6 },
    tags: ['snack', 'vegetarian', 'vegan', 'lactose-free', 'mexican', 'quick', 'high-fibre', 'summer'],
    ingredients: [
      {
        items: [
          ['avocados', 2],
          ['limes', 1],
          ['tomatoes', 1],
          ['red-onions', 0.5],
          ['coriander', 10],
          ['chilli-flakes', 0.5, { isOptional: true }],
          ['tortillas', 2],
          ['olive-oil', 1],
          ['salt'],
        ],
      },
    ],
    utensils: ['mixing-bowl', 'baking-tray', 'sharp-knife'],
    steps: [
      step(
        'Heat the oven to 190°C. Brush the tortillas with the oil, salt them, cut each into eight and bake for 8 minutes.',
        'Préchauffe le four à 190 °C. Badigeonne les tortillas d’huile, sale-les, coupe chacune en huit et enfourne pour 8 minutes.',
      ),
      step(
        'Chop the onion and the coriander. Dice the tomato without its seeds.',
        'Hache l’oignon et la coriandre. Coupe la tomate épépinée en petits dés.',
      ),
      step(
        'Mash the avocados roughly with the lime juice and some salt, then fold in the rest.',
        'Écrase grossièrement les avocats avec le jus de citron vert et du sel, puis ajoute le reste.',
      ),
    ],
  },
  {
    key: 'mango-chia-pudding',
    displayName: { en: 'Mango chia pudding', fr: 'Pudding de chia à la mangue' },
    description: {
      en: 'A creamy coconut layer under a sunny one.',
      fr: 'Une couche crémeuse à la coco sous une couche de soleil.',
    },
    picture: picture('honey', 'mango', 'coconut', 'custard'),
    preparationTime: 10,
    restingTime: 240,
    servings: 4,
    servingType: 'GLASS',
    portionName: { en: '1 glass', fr: '1 verre' },
    portionMass: 180,
    nutrition: { calories: 100, protein: 2.4, carbohydrate: 7.1, fat: 6.1 },
    tags: [
      'snack',
      'breakfast',
      'dessert',
      'vegetarian',
      'vegan',
      'gluten-free',
      'lactose-free',
      'make-ahead',
      'no-cook',
      'omega-3',
      'high-fibre',
    ],
    ingredients: [
      {
        items: [
          ['chia-seeds', 6],
          ['almond-drink', 300],
          ['coconut-milk', 100],
          ['maple-syrup', 1],
          ['vanilla-extract', 1],
          ['mangoes', 1],
          ['limes', 0.5],
        ],
      },
    ],
    utensils: ['mixing-bowl', 'whisk', 'blender'],
    steps: [
      step(
        'Whisk the chia seeds with the almond drink, coconut milk, maple syrup and vanilla. Wait for 10 minutes and whisk again, so that no lumps form.',
        'Fouette les graines de chia avec la boisson à l’amande, le lait de coco, le sirop d’érable et la vanille. Attends 10 minutes et fouette à nouveau, pour éviter les paquets.',
      ),
      step(
        'Pour into four glasses and chill for 4 hours, or overnight.',
        'Verse dans quatre verres et laisse au frais 4 heures, ou toute une nuit.',
      ),
      step(
        'Blend the mango with the lime juice and spoon it over the puddings.',
        'Mixe la mangue avec le jus de citron vert et verse-la sur les puddings.',
      ),
    ],
  },
  {
    key: 'golden-milk',
    displayName: { en: 'Golden milk', fr: 'Lait d’or' },
    description: {
      en: 'Turmeric, cinnamon and ginger, for evenings when you want to slow down.',
      fr: 'Curcuma, cannelle et gingembre, pour les soirs où tu as envie de ralentir.',
    },
    picture: picture('honey', 'hot-beverage', 'ginger-root'),
    preparationTime: 3,
    cookingTime: 5,
    servings: 2,
    servingType: 'GLASS',
    portionName: { en: '1 cup', fr: '1 tasse' },
    portionMass: 250,
    nutrition: { calories: 30, protein: 0.6, carbohydrate: 3.9, fat: 1.2 },
    tags: ['snack', 'vegetarian', 'gluten-free', 'lactose-free', 'indian', 'quick', 'eat-lighter', 'winter'],
    ingredients: [
      {
        items: [
          ['almond-drink', 500],
          ['turmeric', 1],
          ['cinnamon', 0.5],
          ['ginger', 10],
          ['honey', 1],
          ['black-pepper'],
        ],
      },
    ],
    utensils: ['saucepan', 'whisk', 'sieve'],
    steps: [
      step(
        'Warm the almond drink with the spices, the sliced ginger and a turn of the pepper mill, which helps your body to absorb the turmeric.',
        'Fais chauffer la boisson à l’amande avec les épices, le gingembre en lamelles et un tour de moulin à poivre, qui aide ton corps à absorber le curcuma.',
      ),
      step('Keep it just below the boil for 5 minutes.', 'Maintiens juste sous l’ébullition pendant 5 minutes.'),
      step(
        'Strain, add the honey and whisk briskly until frothy.',
        'Filtre, ajoute le miel et fouette vivement pour faire mousser.',
      ),
    ],
  },
  {
    key: 'frozen-yoghurt-bark',
    displayName: { en: 'Strawberry frozen yoghurt bark', fr: 'Éclats de yaourt glacé à la fraise' },
    description: {
      en: 'Snap off a piece whenever summer gets too hot.',
      fr: 'Casses-en un morceau dès que l’été chauffe trop.',
    },
    picture: picture('rose', 'strawberry', 'shaved-ice'),
    preparationTime: 10,
    restingTime: 180,
    servings: 8,
    servingType: 'PORTION',
    portionMass: 95,
    nutrition: { calories: 122, protein: 4.1, carbohydrate: 9.6, fat: 7.2 },
    tags: ['snack', 'dessert', 'vegetarian', 'gluten-free', 'no-cook', 'make-ahead', 'eat-lighter', 'summer'],
    ingredients: [
      {
        items: [
          ['greek-yoghurt', 500],
          ['honey', 2],
          ['vanilla-extract', 1],
          ['strawberries', 200],
          ['dark-chocolate', 30],
          ['pumpkin-seeds', 15, { isOptional: true }],
        ],
      },
    ],
    utensils: ['baking-tray', 'baking-paper', 'mixing-bowl'],
    steps: [
      step(
        'Mix the yoghurt with the honey and the vanilla and spread it 1 cm thick on a lined tray.',
        'Mélange le yaourt avec le miel et la vanille et étale-le sur 1 cm d’épaisseur sur une plaque couverte de papier cuisson.',
      ),
      step(
        'Cover with sliced strawberries, chopped chocolate and the seeds.',
        'Couvre de fraises en lamelles, de chocolat haché et de graines.',
      ),
      step(
        'Freeze for 3 hours, then break into pieces. Take them out 2 minutes before eating.',
        'Laisse au congélateur 3 heures, puis casse en morceaux. Sors-les 2 minutes avant de les manger.',
      ),
    ],
  },
  {
    key: 'oat-cookies',
    displayName: { en: 'Three-ingredient oat cookies', fr: 'Cookies à l’avoine en trois ingrédients' },
    description: {
      en: 'Bananas, oats and chocolate: you know the recipe already.',
      fr: 'Bananes, avoine et chocolat : tu connais déjà la recette.',
    },
    picture: picture('sand', 'cookie', 'banana'),
    preparationTime: 10,
    cookingTime: 15,
    servings: 12,
    servingType: 'PIECE',
    portionName: { en: '1 cookie', fr: '1 cookie' },
    portionMass: 31,
    nutrition: { calories: 310, protein: 7.7, carbohydrate: 43.9, fat: 10.1 },
    tags: ['snack', 'vegetarian', 'vegan', 'lactose-free', 'quick', 'budget', 'lunch-box', 'eat-for-energy'],
    ingredients: [
      {
        items: [
          ['bananas', 2],
          ['oats', 160],
          ['dark-chocolate', 60],
        ],
      },
    ],
    utensils: ['mixing-bowl', 'baking-tray', 'baking-paper'],
    steps: [
      step(
        'Heat the oven to 180°C. Mash the bananas to a purée and stir in the oats and the chopped chocolate. Wait for 5 minutes while the oats soften.',
        'Préchauffe le four à 180 °C. Réduis les bananes en purée et ajoute les flocons d’avoine et le chocolat haché. Attends 5 minutes que l’avoine ramollisse.',
      ),
      step(
        'Shape 12 flat cookies on a lined tray: they will not spread.',
        'Forme 12 cookies plats sur une plaque couverte de papier cuisson : ils ne s’étaleront pas.',
      ),
      step(
        'Bake for 15 minutes, until golden underneath, and leave to cool on the tray.',
        'Enfourne pour 15 minutes, jusqu’à ce que le dessous soit doré, et laisse refroidir sur la plaque.',
      ),
    ],
  },
  {
    key: 'honey-walnut-skyr',
    displayName: { en: 'Skyr, honey, walnuts', fr: 'Skyr, miel, noix' },
    description: { en: 'Faster than a biscuit.', fr: 'Plus rapide qu’un biscuit.' },
    picture: picture('honey', 'honey-pot', 'bowl-with-spoon'),
    preparationTime: 2,
    servings: 1,
    servingType: 'PERSON',
    portionMass: 180,
    nutrition: { calories: 139, protein: 10.1, carbohydrate: 11.6, fat: 5.8 },
    tags: ['snack', 'vegetarian', 'gluten-free', 'quick', 'no-cook'],
    ingredients: [
      {
        items: [
          ['skyr', 150],
          ['honey', 1],
          ['walnuts', 15],
        ],
      },
    ],
    utensils: [],
    steps: [
      step(
        'Spoon the skyr into a bowl, pour over the honey and crumble the walnuts on top.',
        'Verse le skyr dans un bol, ajoute le miel et émiette les noix par-dessus.',
      ),
    ],
  },
];
