import {
  findFocusedRoute,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
  type PathConfigMap,
} from '@react-navigation/native';
import { os } from '~/platform/os';
import {
  bottomTabNavigatorOrder,
  type RootStackParams,
  routes,
  type ScreenName,
  type TabName,
  tabRoutes,
} from '../routes';
import { getInitialURL, subscribe } from './incomingLinks';
import { linkingPrefixes } from './prefixes';
import { readLinkParameters } from './readLinkParameters';
import { transformToNewPath } from './transformToNewPath';

type Options = Parameters<typeof getStateFromPath>[1];
type State = NavigationState | PartialState<NavigationState>;

/** The tab that a linked screen belongs to, where its parameters don't say so. */
const tabs: Partial<Record<string, TabName>> = {
  MyAccount: 'MyProfile',
  MyTheme: 'MyProfile',
  MyCommunications: 'MyProfile',
  ReferralProgram: 'MyProfile',
  RecipeStepByStep: 'Nutrition',
  MyShoppingList: 'Nutrition',
  RecommendationForm: 'Training',
} satisfies Partial<Record<ScreenName, TabName>>;

/** What signs somebody in has no place in the browser's address and history. */
const secretNames = ['email', 'password', 'authCredential'];
const secretScreen: ScreenName = 'LoginWithCustomToken';

/** How links and the browser's addresses lead to screens. Those that the user can't reach have no address. */
export function createLinkingConfig(isAuthenticated: boolean) {
  return {
    prefixes: linkingPrefixes,
    getInitialURL,
    subscribe: (listener: (url: string) => void) => subscribe(listener, isAuthenticated),
    config: {
      screens: getPaths(isAuthenticated),
      // Going back from a linked screen leads to the tabs.
      initialRouteName: isAuthenticated ? 'BottomTabNavigator' : undefined,
    },
    getStateFromPath: getLinkedState,
    getPathFromState: getAddress,
  } satisfies LinkingOptions<RootStackParams>;
}

function getPaths(isAuthenticated: boolean): PathConfigMap<RootStackParams> {
  const groups = ['common', isAuthenticated ? 'signedIn' : 'signedOut'];
  const tabPaths = Object.fromEntries(Object.entries(tabRoutes).map(([name, { path }]) => [name, path]));
  return Object.fromEntries(
    Object.entries(routes)
      .filter(([, { group, path }]) => path !== undefined && groups.includes(group))
      .map(([name, { path }]) => [name, path || { path, screens: tabPaths }]),
  );
}

/** The screen that a path leads to, with its tab beneath. Nothing leaves the app where it is. */
function getLinkedState(path: string, options?: Options) {
  const newPath = transformToNewPath(path);
  // Without a path a link only brings the app forward, which chooses its first screen itself.
  const state = /^\/*($|[?#])/.test(newPath) ? undefined : getStateFromPath(newPath, options);
  const route = state && findFocusedRoute(state);
  if (!route) return undefined;

  const params = readLinkParameters(route.name, route.params);
  const tab = getTab(route.name, params);
  if (!params) return options?.initialRouteName ? getStateFromPath(tabRoutes[tab].path, options) : undefined;
  // Left in place, the path as it came would stay in the browser's address.
  Object.assign(route, { params, path: undefined });
  const [beneath, linked] = state.routes;
  return linked ? { ...state, routes: [{ ...beneath, state: { routes: [{ name: tab }] } }, linked] } : state;
}

function getTab(name: string, params?: object): TabName {
  const { pageContext } = { pageContext: undefined, ...params };
  return bottomTabNavigatorOrder.find(tab => tabRoutes[tab].tabRef === pageContext) ?? tabs[name] ?? 'MySpace';
}

/** The address of the screen in front or, when it has none, of the nearest one below that has. */
function getAddress(state: State, options?: Options) {
  const open = state.routes.slice(0, (state.index ?? state.routes.length - 1) + 1);
  const index = open.findLastIndex(({ name }) => name !== secretScreen && name in (options?.screens ?? {}));
  if (index === -1) return '/';

  const [path, query] = getPathFromState({ ...state, index }, options).split('?');
  const values = new URLSearchParams(query);
  for (const name of secretNames) values.delete(name);
  // A reload keeps the phone system that the app behaves as.
  if (os === 'android') values.set('os', os);
  return values.size > 0 ? `${path}?${values}` : path;
}
