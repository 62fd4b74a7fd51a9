/*
 * Holds the weekly meal plans, written as compact rows of recipe keys that `week` expands into
 * titled meals. Each row is a day and each position in it a meal, which keeps a whole week
 * readable at a glance. Tips that several plans share are constants, the others are written beside
 * the day they belong to. Recipes and the additional category are named by key and not imported:
 * the categories already import these plans, so importing them back would make a cycle.
 */
import { picture } from '../pictures';
import type { MealPlan, Text } from '../types';

/** What is eaten at a meal: one recipe, or several. */
type Dishes = string | string[];

/**
 * The position decides the meal, and the four have the same type, so swapping lunch and dinner
 * compiles and simply shows the dishes under the wrong title. Tips are named instead, which lets a
 * day give one for dinner alone; a day without tips leaves the fifth element out. An empty array
 * is a valid value for a meal with no dishes.
 */
type Day = [
  breakfast: Dishes,
  lunch: Dishes,
  snack: Dishes,
  dinner: Dishes,
  tips?: { breakfast?: Text; lunch?: Text; snack?: Text; dinner?: Text },
];

/**
 * Writes the meal titles once for all plans, and returns one day for each row without checking
 * that there are seven. Wrapping a value and flattening it by one level turns both forms of
 * `Dishes` into a list: 'hummus' becomes ['hummus'], ['carrot-ginger-soup', 'hummus'] stays a list
 * of two, and [] stays empty. A meal without a tip gets `tips: undefined`, whether the day has no
 * tips at all or only tips for other meals. The rows are read and not changed, so a constant such
 * as `stillToCome` can be shared between plans.
 */
const week = (days: Day[]): MealPlan['days'] =>
  days.map(([breakfast, lunch, snack, dinner, tips]) => ({
    meals: [
      { title: { en: 'Breakfast', fr: 'Petit-déjeuner' }, tips: tips?.breakfast, recipes: [breakfast].flat() },
      { title: { en: 'Lunch', fr: 'Déjeuner' }, tips: tips?.lunch, recipes: [lunch].flat() },
      { title: { en: 'Snack', fr: 'Collation' }, tips: tips?.snack, recipes: [snack].flat() },
      { title: { en: 'Dinner', fr: 'Dîner' }, tips: tips?.dinner, recipes: [dinner].flat() },
    ],
  }));

/**
 * Fills the place of a day whose dishes are not chosen. `week` still gives it four titled meals,
 * each with an empty list of recipes, so code that reads a plan must accept a meal without
 * recipes. It closes 'light-and-quick-week', which thereby keeps the seven days that its
 * `duration` announces.
 */
const stillToCome: Day = [[], [], [], []];

/**
 * Belongs on a dinner that returns as the next day's lunch, so the two rows have to move together.
 * In 'balanced-week' the second day ends with 'red-lentil-dal' and the third has it for lunch.
 * Nothing checks this pairing, and on the last day of a plan the tip would point to a lunch that
 * the plan does not have.
 */
const leftovers: Text = {
  en: 'Cook a double quantity: it is tomorrow’s lunch.',
  fr: 'Double les quantités : c’est aussi ton déjeuner de demain.',
};

/**
 * Goes with 'vegetable-pizza', the dinner of the sixth day in both plans that use it. Another dish
 * in that place needs the tip removed or replaced.
 */
const threeSlices: Text = { en: 'Count three slices for each person.', fr: 'Compte trois parts par personne.' };

/**
 * The texts make promises about the days below them, and no test compares the two. 'balanced-week'
 * announces fish twice, which is 'salmon-traybake' on day one and 'tuna-avocado-sandwich' on day
 * four, and meat three times: 'greek-chicken-wraps', 'spaghetti-bolognese' and
 * 'thai-chicken-curry'. Swapping one of these dishes means counting again, in both languages. In
 * the same way, a new dish in 'vegetarian-week' must be free of meat and fish. `duration` is plain
 * text too and does not follow the number of rows.
 */
export const mealPlans: MealPlan[] = [
  {
    key: 'balanced-week',
    title: { en: 'The balanced week', fr: 'La semaine équilibrée' },
    description: {
      en: '<p>A little of everything, in the right amounts: <b>fish twice</b>, meat three times, and vegetables at every lunch and dinner.</p><p>Most dinners ask for less than half an hour of your time: the oven or the casserole does the rest.</p>',
      fr: '<p>Un peu de tout, en bonne quantité : <b>deux fois du poisson</b>, trois fois de la viande, et des légumes à chaque déjeuner et dîner.</p><p>La plupart des dîners te prendront moins d’une demi-heure : le four ou la cocotte s’occupe du reste.</p>',
    },
    objective: { en: 'Eat a balanced diet', fr: 'Manger équilibré' },
    duration: { en: '7 days', fr: '7 jours' },
    season: { en: 'All year round', fr: 'Toute l’année' },
    picture: picture('sage', 'green-salad', 'balance-scale'),
    extraPictures: [picture('honey', 'fish', 'lemon', 'broccoli'), picture('peach', 'shallow-pan-of-food', 'tomato')],
    enrolledUserCount: 8412,
    file: 'shopping-guide',
    additionalCategory: 'cooking-lessons',
    days: week([
      ['apple-overnight-oats', 'lentil-goats-cheese-salad', 'hummus', 'salmon-traybake'],
      ['avocado-egg-toast', 'greek-chicken-wraps', 'oat-cookies', 'red-lentil-dal', { dinner: leftovers }],
      ['almond-granola', 'red-lentil-dal', 'green-smoothie', 'spaghetti-bolognese'],
      [
        'spinach-egg-muffins',
        'tuna-avocado-sandwich',
        'banana-bread',
        'ratatouille',
        {
          breakfast: { en: 'Two muffins make a full breakfast.', fr: 'Deux muffins font un petit-déjeuner complet.' },
          dinner: {
            en: 'Add a fried egg and a bowl of rice to make it a complete meal.',
            fr: 'Ajoute un œuf au plat et un bol de riz pour en faire un repas complet.',
          },
        },
      ],
      ['apple-overnight-oats', 'quinoa-tabbouleh', 'date-energy-balls', 'thai-chicken-curry'],
      [
        'fluffy-pancakes',
        ['carrot-ginger-soup', 'hummus'],
        'green-smoothie',
        'vegetable-pizza',
        { dinner: threeSlices },
      ],
      [
        'shakshuka',
        'goats-cheese-quiche',
        'courgette-brownies',
        'mushroom-risotto',
        {
          snack: {
            en: 'Enjoy it sitting down, without a screen: pleasure is part of the balance.',
            fr: 'Savoure-le à table, sans écran : le plaisir fait partie de l’équilibre.',
          },
        },
      ],
    ]),
  },
  {
    key: 'vegetarian-week',
    title: { en: 'The vegetarian week', fr: 'La semaine végétarienne' },
    description: {
      en: '<p>Seven days without meat or fish, and without going hungry. Lentils, chickpeas, tofu and eggs take turns to give you <b>enough protein</b> every day.</p>',
      fr: '<p>Sept jours sans viande ni poisson, et sans avoir faim. Lentilles, pois chiches, tofu et œufs se relaient pour t’apporter <b>assez de protéines</b> chaque jour.</p>',
    },
    objective: { en: 'Eat more plants', fr: 'Manger plus végétal' },
    duration: { en: '7 days', fr: '7 jours' },
    season: { en: 'Autumn and winter', fr: 'Automne et hiver' },
    picture: picture('lagoon', 'seedling', 'eggplant', 'beans'),
    extraPictures: [picture('sage', 'pot-of-food', 'carrot')],
    promotionalLabel: { en: 'Season’s favourite', fr: 'Le favori de la saison' },
    enrolledUserCount: 5138,
    days: week([
      ['tofu-scramble', 'chickpea-buddha-bowl', 'oat-cookies', 'red-lentil-dal', { dinner: leftovers }],
      ['apple-overnight-oats', 'red-lentil-dal', 'hummus', 'mushroom-risotto'],
      ['shakshuka', 'soba-noodle-salad', 'green-smoothie', 'goats-cheese-quiche', { dinner: leftovers }],
      ['berry-smoothie-bowl', 'goats-cheese-quiche', 'date-energy-balls', ['chilli-sin-carne', 'guacamole']],
      [
        'avocado-egg-toast',
        'lentil-goats-cheese-salad',
        'mango-chia-pudding',
        ['carrot-ginger-soup', 'goats-cheese-quiche'],
        {
          lunch: {
            en: 'Eat a fruit rich in vitamin C afterwards: it helps you to absorb the iron in the lentils.',
            fr: 'Termine par un fruit riche en vitamine C : il t’aide à absorber le fer des lentilles.',
          },
        },
      ],
      ['spinach-egg-muffins', 'chilli-sin-carne', 'banana-bread', 'vegetable-pizza', { dinner: threeSlices }],
      ['fluffy-pancakes', 'quinoa-tabbouleh', 'golden-milk', 'chickpea-buddha-bowl'],
    ]),
  },
  {
    key: 'high-protein-week',
    title: { en: 'The high-protein week', fr: 'La semaine riche en protéines' },
    description: {
      en: '<p>For weeks of strength training. The protein is spread over four meals, because your muscles make better use of it that way:</p><ul><li>around 20 g at breakfast</li><li>around 30 g at lunch and dinner</li><li>a snack within two hours of your session</li></ul>',
      fr: '<p>Pour les semaines de renforcement. Les protéines sont réparties sur quatre repas, tes muscles les utilisent mieux ainsi :</p><ul><li>environ 20 g au petit-déjeuner</li><li>environ 30 g au déjeuner et au dîner</li><li>une collation dans les deux heures après ta séance</li></ul>',
    },
    objective: { en: 'Build muscle', fr: 'Prendre du muscle' },
    duration: { en: '7 days', fr: '7 jours' },
    season: { en: 'All year round', fr: 'Toute l’année' },
    picture: picture('slate', 'flexed-biceps', 'poultry-leg', 'egg'),
    publication: -3,
    enrolledUserCount: 6720,
    days: week([
      ['tofu-scramble', 'greek-chicken-wraps', 'spinach-egg-muffins', 'salmon-traybake'],
      ['berry-smoothie-bowl', 'nicoise-salad', 'hummus', 'spaghetti-bolognese', { dinner: leftovers }],
      ['spinach-egg-muffins', 'spaghetti-bolognese', 'frozen-yoghurt-bark', 'prawn-stir-fry-noodles'],
      [
        'shakshuka',
        'tuna-avocado-sandwich',
        ['green-smoothie', 'date-energy-balls'],
        'thai-chicken-curry',
        {
          breakfast: {
            en: 'Keep the optional feta: it adds 4 g of protein.',
            fr: 'Garde la feta, même facultative : elle apporte 4 g de protéines.',
          },
        },
      ],
      ['tofu-scramble', 'salmon-poke-bowl', 'spinach-egg-muffins', 'turkey-stuffed-peppers'],
      ['berry-smoothie-bowl', 'greek-chicken-wraps', 'hummus', 'chicken-apricot-tagine', { dinner: leftovers }],
      ['shakshuka', 'chicken-apricot-tagine', 'banana-bread', 'prawn-stir-fry-noodles'],
    ]),
  },
  {
    key: 'light-and-quick-week',
    title: { en: 'The light and quick week', fr: 'La semaine légère et rapide' },
    description: {
      en: '<p>Fresh plates with few calories and <b>never more than half an hour</b> of work. For busy weeks, and for the days after the feasts.</p>',
      fr: '<p>Des assiettes fraîches, peu caloriques et <b>jamais plus d’une demi-heure</b> de travail. Pour les semaines chargées, et pour les lendemains de fête.</p>',
    },
    objective: { en: 'Lose weight gently', fr: 'Perdre du poids en douceur' },
    duration: { en: '7 days', fr: '7 jours' },
    season: { en: 'Spring and summer', fr: 'Printemps et été' },
    picture: picture('sky', 'timer-clock', 'cucumber', 'leafy-green'),
    enrolledUserCount: 9975,
    days: week([
      [
        ['green-smoothie', 'spinach-egg-muffins'],
        'tuna-avocado-sandwich',
        'oat-cookies',
        'carrot-ginger-soup',
        { dinner: leftovers },
      ],
      ['berry-smoothie-bowl', 'carrot-ginger-soup', 'hummus', 'prawn-stir-fry-noodles'],
      ['avocado-egg-toast', 'quinoa-tabbouleh', 'frozen-yoghurt-bark', 'tofu-scramble'],
      [
        'spinach-egg-muffins',
        'prawn-summer-rolls',
        ['green-smoothie', 'date-energy-balls'],
        'shakshuka',
        {
          lunch: {
            en: 'Three rolls make a light lunch, four a hearty one.',
            fr: 'Trois rouleaux font un déjeuner léger, quatre un déjeuner copieux.',
          },
        },
      ],
      ['berry-smoothie-bowl', 'nicoise-salad', 'golden-milk', 'prawn-stir-fry-noodles'],
      ['avocado-egg-toast', 'soba-noodle-salad', 'frozen-yoghurt-bark', ['carrot-ginger-soup', 'hummus']],
      stillToCome,
    ]),
  },
];
