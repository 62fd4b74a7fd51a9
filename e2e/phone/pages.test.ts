import { routes, type ScreenName, tabRoutes } from '../../src/navigation/routes';
import type { Os } from './openPhone';
import { openPhoneSignedIn } from './openPhoneSignedIn';

/** What stands in the addresses, by its name there. */
const values: Record<string, string> = {
  pageContext: 'TRAINING',
  categoryId: 'sweat',
  contentId: 'VIDEO-warm-up',
  programId: 'suitcase-gym',
  mealPlanId: 'balanced-week',
  recipeId: 'shakshuka',
};
/** And what an address calls "id". */
const ids: { [Name in ScreenName]?: string } = {
  Program: 'suitcase-gym',
  Session: 'suitcase-gym-week-1-session-1',
  MealPlan: 'balanced-week',
  MealPlanDay: 'balanced-week-day-1',
  Article: 'start-small',
  Recipe: 'shakshuka',
  DownloadableFileAsset: 'warm-up-sheet',
  Room: 'closed-long-ago',
};

/** Every page that a link can open. A new one joins by itself, and asks for its values above. */
const addresses = [
  ...Object.values(tabRoutes).map(({ path }) => path),
  ...Object.entries(routes).flatMap(([name, { group, path }]) => {
    if (!path || group === 'signedOut') return [];
    const getValue = (parameter: string) => {
      const value = parameter === 'id' ? ids[name as ScreenName] : values[parameter];
      if (!value) throw new Error(`No ${parameter} to open ${name} with`);
      return value;
    };
    return path.replace(/:(\w+)\??/g, (_, parameter) => getValue(parameter));
  }),
];

it.each<Os>(['android', 'ios'])('draws every page that has an address on %s, in styles that it can read', async os => {
  const phone = await openPhoneSignedIn(os);
  for (const address of addresses) {
    if ((await phone.open(address)).includes('Retry')) throw new Error(`${address} shows an error`);
  }
});
