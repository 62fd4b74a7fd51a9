/*
 * Renders recipe cards inside a test page and checks which buttons each origin offers, how date
 * and duration read, and how a quick second tap is treated. The first test runs once per row of
 * its table; the second drives presses with made-up timestamps and counts the screens opened.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { openPage } from '~/test/openPage';
import { getRecipeCardButtonType, RecipeCard } from './RecipeCard';

/**
 * The cooking time of 75 minutes is what shows as "1h15"; the null resting time shows nothing.
 */
const recipe = {
  id: 'dal',
  displayName: { id: 'dal', localized: 'Dal' },
  thumbnail: { id: 'dal', url: 'dal.webp', appListUrl: null },
  preparationTime: 10,
  cookingTime: 75,
  restingTime: null,
  defaultServings: 4,
  recipeTags: [],
};

// With 0 servings no row offers a shopping list button, and the planner offers none even with 4.
it.each([
  [undefined, 4, ['Dal', 'Favorite', 'Plan', 'Shopping', 'Share']],
  [undefined, 0, ['Dal', 'Favorite', 'Plan', 'Share']],
  ['shoppingList', 4, ['Dal', 'Add', 'Favorite', 'Plan', 'Share']],
  ['shoppingList', 0, ['Dal', 'Favorite', 'Plan', 'Share']],
  ['planner', 4, ['Dal', 'Favorite', 'Plan', 'Share']],
] as const)('opened from %s, with %i servings, offers %j', async (fromPage, defaultServings, names) => {
  await openPage({
    name: 'RecipeList',
    params: { id: 'list' },
    page: () => (
      <RecipeCard
        recipe={{ ...recipe, defaultServings }}
        content={{ id: 'RECIPE-dal', isFavorite: false }}
        pageContext="NUTRITION"
        buttonType={getRecipeCardButtonType(fromPage)}
        date="2025-03-03"
      />
    ),
  });
  // The order counts too: "Add" precedes "Favorite" because its section is drawn above the row of
  // actions.
  expect(screen.getAllByRole('button').map(button => button.props.accessibilityLabel)).toEqual(names);
  expect(screen.getByText('Mon 3 March 2025')).toBeVisible();
  expect(screen.getByText('1h15')).toBeVisible();
  // Only the full-width section announces the feature; elsewhere the button is simply left out.
  const isAnnounced = screen.queryByText('Recipe will soon be addable to shopping list') !== null;
  expect(isAnnounced).toBe(fromPage === 'shoppingList' && defaultServings === 0);
});

it('stays closed when the second tap of a double one hits it between its buttons', async () => {
  const { getScreens } = await openPage({
    name: 'RecipeList',
    params: { id: 'list' },
    page: () => (
      <>
        <AppButton title="Close" onPress={() => {}} />
        <RecipeCard recipe={recipe} pageContext="NUTRITION" />
      </>
    ),
  });
  // The area between the buttons has no label or role to search by, so it is found by its tab
  // index.
  const [freeArea] = screen.UNSAFE_getAllByProps({ tabIndex: -1 });
  // The position stays the same, so only the time tells the taps apart.
  const tap = (timestamp: number) => ({ nativeEvent: { pageX: 100, pageY: 600, timestamp } });
  fireEvent.press(screen.getByText('Close'), tap(0));
  // 150 ms after "Close" the press is ignored and only the list is open; at 500 ms it counts and a
  // second screen opens.
  fireEvent.press(freeArea, tap(150));
  expect(getScreens()).toHaveLength(1);
  fireEvent.press(freeArea, tap(500));
  expect(getScreens()).toHaveLength(2);
});
