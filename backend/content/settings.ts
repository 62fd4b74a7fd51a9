import type { Picture } from './types';

/** Pictures of the app's own sections, by the name that the app asks for. */
export const settings: { key: string; picture: Picture }[] = [
  {
    key: 'HOME_MY_ENROLLED_PROGRAMS_IMAGE',
    picture: { icons: ['trophy', 'seedling'], colors: ['#DCE8D2', '#739878'] },
  },
  {
    key: 'HOME_MY_FAVORITE_RECIPES_IMAGE',
    picture: { icons: ['pot-of-food', 'red-heart'], colors: ['#FCDCC8', '#CF7F62'] },
  },
  {
    key: 'HOME_MY_FAVORITE_VIDEOS_IMAGE',
    picture: { icons: ['clapper-board', 'red-heart'], colors: ['#F8D7D6', '#BD6F7C'] },
  },
  {
    key: 'HOME_MY_OFFLINE_VIDEOS_IMAGE',
    picture: { icons: ['airplane', 'headphone'], colors: ['#D2E7F4', '#5D90B5'] },
  },
  { key: 'HOME_MY_RECOMMENDATIONS_IMAGE', picture: { icons: ['compass', 'sparkles'], colors: ['#E6DCF3', '#8E78B5'] } },
  { key: 'HOME_SHOPPING_LIST_IMAGE', picture: { icons: ['shopping-cart', 'carrot'], colors: ['#CFE9E4', '#4F9390'] } },
];

/** Where the Training page puts the sections made for the user: after this many categories. */
export const TRAINING_PERSONALIZED_SECTIONS_INDEX = 1;
