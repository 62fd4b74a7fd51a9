import { findFocusedRoute } from '@react-navigation/native';
import { routes, tabRoutes } from '../routes';
import { createLinkingConfig } from './createLinkingConfig';
import { getLinkPath } from './prefixes';

jest.mock('./incomingLinks', () => ({}));
jest.mock('./prefixes', () => {
  const { env } = jest.requireActual('~/platform/env');
  Object.assign(env, {
    DEEPLINK_SIMPLE_SCHEME: 'halvora',
    FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN: 'link.halvora.example',
  });
  return jest.requireActual('./prefixes');
});

const signedIn = createLinkingConfig(true);
const signedOut = createLinkingConfig(false);

/** What the navigator does with a link. */
function resolve(link: string, { getStateFromPath, config } = signedIn) {
  const path = getLinkPath(link);
  return path === undefined ? undefined : getStateFromPath(path, config);
}

function getFocused(link: string, config = signedIn) {
  const state = resolve(link, config);
  const route = state && findFocusedRoute(state);
  return route && [route.name, route.params ?? {}];
}

const inTraining = { pageContext: 'TRAINING' };
const inNutrition = { pageContext: 'NUTRITION' };

const table: [path: string, screen: string, params?: object][] = [
  ['debug?optInTestGroup=slides', 'Debug', { optInTestGroup: 'slides' }],
  ['mySpace?focusOn=planner', 'MySpace', { focusOn: 'planner' }],
  ['training', 'Training'],
  ['/nutrition/', 'Nutrition'],
  ['myProfile?focusOn=myActivity', 'MyProfile', { focusOn: 'myActivity' }],
  ['room/7?videoId=3&initiator=true', 'Room', { id: '7', videoId: '3', initiator: 'true' }],
  ['room/7?videoId=3', 'Room', { id: '7', videoId: '3', initiator: 'false' }],
  ['page/TRAINING/program/1?focusOn=bottom', 'Program', { ...inTraining, id: '1', focusOn: 'bottom' }],
  ['page/TRAINING/program/3/session/9', 'Session', { ...inTraining, programId: '3', id: '9' }],
  ['page/MYSPACE/article/5?categoryId=2', 'Article', { pageContext: 'MYSPACE', id: '5', categoryId: '2' }],
  ['page/NUTRITION/recipe/12', 'Recipe', { pageContext: 'NUTRITION', id: '12' }],
  ['page/NUTRITION/mealPlan/4', 'MealPlan', { pageContext: 'NUTRITION', id: '4' }],
  ['page/NUTRITION/mealPlan/4/day/2', 'MealPlanDay', { pageContext: 'NUTRITION', mealPlanId: '4', id: '2' }],
  [
    'page/NUTRITION/mealPlan/4/day/2?isLastDay=true',
    'MealPlanDay',
    { ...inNutrition, mealPlanId: '4', id: '2', isLastDay: 'true' },
  ],
  ['page/TRAINING/downloadableFileAsset/6', 'DownloadableFileAsset', { ...inTraining, id: '6' }],
  ['page/TRAINING/category/8', 'Category', { ...inTraining, categoryId: '8' }],
  ['page/nutrition/category/8', 'Category', { ...inNutrition, categoryId: '8' }],
  ['player/page/TRAINING/category/5/content/77', 'Player', { ...inTraining, categoryId: '5', contentId: '77' }],
  ['player/page/TRAINING/category/content/77', 'Player', { ...inTraining, contentId: '77' }],
  ['planner?addEvent=true', 'Planner', { addEvent: 'true' }],
  ['myAccount', 'MyAccount'],
  ['myTheme', 'MyTheme'],
  ['recipeStepByStep/12?currentServings=6', 'RecipeStepByStep', { recipeId: '12', currentServings: 6 }],
  ['myShoppingList', 'MyShoppingList'],
  ['referralProgram?focusOn=referrals', 'ReferralProgram', { focusOn: 'referrals' }],
  ['pushNotifications?title=Stay%20tuned', 'PushNotifications', { title: 'Stay tuned' }],
  ['communicationPreferences?verifiedEmail=true', 'MyCommunications', { verifiedEmail: 'true' }],
  ['recommendationForm', 'RecommendationForm'],
  ['news', 'MarketingFeed'],
  ['discoverySourceForm', 'UserDiscoverySourceForm'],
  ['welcomeVideo?videoType=postSignUp', 'WelcomeVideo', { videoType: 'postSignUp' }],

  // Older ones name a module.
  ['module/KALSA/recipe/12', 'Recipe', { pageContext: 'NUTRITION', id: '12' }],
  ['module/FEROL/program/3/session/9', 'Session', { ...inTraining, programId: '3', id: '9' }],
  ['player/module/MIREN/category/5/content/77', 'Player', { ...inTraining, categoryId: '5', contentId: '77' }],
  [
    'module/KALSA/recipe/12?newNavLink=page%2FNUTRITION%2FmealPlan%2F4',
    'MealPlan',
    { pageContext: 'NUTRITION', id: '4' },
  ],
  ['page/TRAINING/program/1?newNavLink=planner', 'Program', { ...inTraining, id: '1' }],

  // What makes no sense is left out, or leads to the nearest screen that does.
  ['page/KITCHEN/recipe/12', 'Recipe', { pageContext: 'NUTRITION', id: '12' }],
  ['recipeStepByStep/12?currentServings=1e9', 'RecipeStepByStep', { recipeId: '12' }],
  ['mySpace?focusOn=planner&focusOn=planner', 'MySpace'],
  ['training?hasJustAnsweredRecoForm=false&screen=Nutrition&params=1', 'Training'],
  ['room/7', 'MySpace'],
];

const signedOutTable: typeof table = [
  ['auth', 'Auth'],
  ['auth/SignIn?email=ada%40halvora.example', 'Auth', { modalContent: 'SignIn', email: 'ada@halvora.example' }],
  ['auth/login/password', 'PasswordSignIn'],
  ['auth/signup/google.com?gender=OTHER', 'SignUpForm', { authProviderKind: 'google.com' }],
  ['loginWithCustomToken/a.b%2Fc', 'LoginWithCustomToken', { token: 'a.b/c' }],
  ['debug', 'Debug'],
  ['pushNotifications', 'PushNotifications'],
];

it.each(table)('opens %s on %s', (path, screen, params = {}) => {
  expect(getFocused(`halvora://${path}`)).toEqual([screen, params]);
  expect(getFocused(`https://link.halvora.example/${path}`)).toEqual([screen, params]);
});

it.each(signedOutTable)('opens %s on %s for whoever is signed out', (path, screen, params = {}) => {
  expect(getFocused(`halvora:///${path}`, signedOut)).toEqual([screen, params]);
});

it('has a case for every address', () => {
  const linked = Object.entries(routes).flatMap(([name, { path }]) => (path ? [name] : []));
  const tested = new Set([...table, ...signedOutTable].map(([, screen]) => screen));
  expect([...linked, ...Object.keys(tabRoutes)].filter(name => !tested.has(name))).toEqual([]);
});

it('puts the tabs beneath a linked screen, with its own in front', () => {
  expect(resolve('halvora://page/NUTRITION/recipe/12')).toMatchObject({
    index: 1,
    routes: [{ name: 'BottomTabNavigator', state: { routes: [{ name: 'Nutrition' }] } }, { name: 'Recipe' }],
  });
  expect(resolve('halvora://auth', signedOut)?.routes).toHaveLength(1);
});

it.each([
  ['halvora://', signedIn],
  ['https://link.halvora.example?os=android', signedIn],
  ['halvora://module/kalsa/recipe/12', signedIn],
  ['halvora://page/TRAINING/program/', signedIn],
  ['halvora://auth', signedIn],
  ['halvora://page/TRAINING/program/1', signedOut],
  ['https://link.halvora.example.evil.example/planner', signedIn],
  ['https://evil.example/planner', signedIn],
])('stays where it is for %s', (link, config) => {
  expect(resolve(link, config)).toBeUndefined();
});

it('survives whatever is thrown at it', () => {
  let seed = 1;
  const random = (limit: number) => {
    seed = (seed * 48_271) % 2_147_483_647;
    return seed % limit;
  };
  const parts = [
    '%',
    '%E0%A4%A',
    '//',
    '?',
    '&',
    '=',
    '#',
    ':',
    '..',
    '__proto__',
    'constructor',
    '\0',
    '\uD800',
    '💪',
  ];
  const paths = table.map(([path]) => path);

  for (let count = 0; count < 500; count++) {
    const path = paths[random(paths.length)];
    const bytes = Array.from({ length: random(12) }, () =>
      random(2) ? parts[random(parts.length)] : String.fromCharCode(random(256)),
    ).join('');
    const at = random(path.length + 1);
    const link = `halvora://${path.slice(0, at)}${bytes.repeat(count % 50 ? 1 : 2000)}${path.slice(at)}`;
    for (const config of [signedIn, signedOut]) {
      const screen = getFocused(link, config)?.[0];
      if (screen !== undefined) expect({ ...routes, ...tabRoutes }).toHaveProperty([String(screen)]);
    }
  }
});

it('shows an address in the browser that leads back, and no secrets', () => {
  const getAddress = ({ getPathFromState, config }: typeof signedIn, ...names: [string, object?][]) =>
    getPathFromState({ routes: names.map(([name, params]) => ({ name, params })) }, config);

  expect(getAddress(signedIn, ['BottomTabNavigator'], ['Program', { id: '1', ...inTraining, focusOn: 'bottom' }])).toBe(
    '/page/TRAINING/program/1?focusOn=bottom',
  );
  // A screen without an address has that of the one beneath.
  expect(getAddress(signedIn, ['Planner'], ['PlannerSetting'])).toBe('/planner');
  expect(getAddress(signedOut, ['Auth', { modalContent: 'SignIn', email: 'ada@mail.example', password: 'x' }])).toBe(
    '/auth/SignIn',
  );
  expect(getAddress(signedOut, ['LoginWithCustomToken', { token: 'x' }])).toBe('/');
});
