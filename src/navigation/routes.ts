/*
 * Describes the app's screens twice: as types, which say what parameters each one takes, and as
 * tables, which give its group, address and identity. The tables are typed by the names in the
 * parameter lists, so a name added to `RootStackParams` or `TabParams` doesn't compile until
 * `routes` or `tabRoutes` has a row for it. The order of the tabs is a plain array instead, and a
 * tab left out of it is no type error. The imports are types only, so reading these tables loads
 * no other module at run time.
 */
import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import type { FilterableFavoriteContentType, Gender, SearchContentType } from '~/core/schemaEnums';
import type { SocialCredential } from '~/platform/identity/types';
import type { NavigationTabRef } from './NavigationTabRef';

/**
 * Every screen of the app: its parameters, who can reach it, its address and what tells two of its entries apart.
 * The stack, the links and `navigate` all read it. It imports no screen, so that everything may import it.
 */

type Content = { id: string; pageContext: NavigationTabRef; categoryId?: string };

/** A flag as code passes it, or the text "true" or "false" from a link. */
type Flag = boolean | 'true' | 'false';

/**
 * Where `undefined` is part of the type, the tab can be opened without parameters; `Nutrition`
 * takes none at all. From the stack they are passed through `BottomTabNavigator`, for example `{
 * screen: 'Training', params: { focusOn: 'recommendations' } }`.
 */
export type TabParams = {
  MySpace: { focusOn?: 'planner' } | undefined;
  Training: { focusOn?: 'recommendations' | 'subsequentPrograms'; hasJustAnsweredRecoForm?: boolean } | undefined;
  Nutrition: undefined;
  MyProfile: { focusOn?: 'myTransformation' | 'myActivity' | 'myEvolution' } | undefined;
};

/**
 * Taken from the keys, so that a new tab makes `tabRoutes` and `tabScreens` incomplete until each
 * has an entry for it.
 */
export type TabName = keyof TabParams;

/**
 * These types hold for callers in code. They are gone at run time, so they don't check what an
 * address brings. The order of the keys means nothing here, unlike in `routes`.
 */
export type RootStackParams = {
  AuthenticatedSwitch: undefined;
  /**
   * `Partial` makes the nested target optional: a caller may name only the tab to begin with, or a
   * `screen` with its `params`, or pass nothing.
   */
  BottomTabNavigator: ({ initialRouteName?: TabName } & Partial<NavigatorScreenParams<TabParams>>) | undefined;
  /**
   * Takes the user's values themselves and not just an id. An object like this suits a screen
   * without a path, as it has no place in an address.
   */
  ModifyProfile: { me: { id: string; firstName: string | null; gender: Gender | null } };
  MyAccount: undefined;
  SignUpInfo: undefined;
  MyFavorites: {
    contentType: FilterableFavoriteContentType;
    pageContext: NavigationTabRef;
    fromPage?: 'shoppingList' | 'planner';
  };
  MyFavoritesPlanner: undefined;
  MyCommunications: { verifiedEmail?: string } | undefined;
  MyTheme: undefined;
  ProgramsHistory: { period: number | 'global' };
  VideosHistory: { period: number | 'global' };
  Program: Content & { focusOn?: 'bottom'; autoEnroll?: string };
  MealPlan: Content & { analyticsOrigin?: string };
  /**
   * A link has to bring `mealPlanId`, which is a fixed part of the path, but code may leave it
   * out, so the page can't count on it. No identity is set for this screen, unlike for `MealPlan`.
   */
  MealPlanDay: Content & { mealPlanId?: string; mealPlanName?: string; dayNumberLabel?: string; isLastDay?: Flag };
  Article: Content;
  ArticleList: Content & { thumbnailUrl?: string };
  /**
   * Only `id` is the identity. The same session opened with another `programId` counts as the same
   * entry.
   */
  Session: Content & { programId: string };
  Category: { categoryId: string; pageContext: NavigationTabRef; categoryName?: string };
  /**
   * The identity is `contentId` alone: content "a" opened from category "1" and then from category
   * "2" is one entry, not two. The category may be missing from the path as well as from the type.
   */
  Player: { contentId: string; pageContext: NavigationTabRef; categoryId?: string; autoplay?: Flag };
  RecipeList: { id: string; categoryId?: string };
  Recipe: Content & { shouldDisplayShareBottomSheet?: Flag };
  ReferralProgram: { focusOn?: 'referrals' } | undefined;
  ReferralReward: { referralId: string };
  ProgramSuccess: { programId: string; pageContext: NavigationTabRef; nextStep: 'back' | 'seeProgram' };
  BodyEvolution: undefined;
  ProgramsInProgress: undefined;
  ProgramsInProgressPlanner: undefined;
  MarketingFeed: undefined;
  Planner: { addEvent?: Flag } | undefined;
  ContentSearch: { contentType: SearchContentType; fromPage?: 'planner' | 'shoppingList' };
  PlannerSetting: undefined;
  /**
   * The path holds only `recipeId`, so a link can bring `currentServings` only as a query value.
   */
  RecipeStepByStep: { recipeId: string; currentServings?: number };
  /**
   * The path holds only `id`. The required `videoId` has to come as a query value, as in
   * `room/7?videoId=3`, and no type checks that a link has it.
   */
  Room: { id: string; videoId: string; initiator?: Flag; publicInviteToken?: string; senderFirstName?: string };
  MyShoppingList: { origin?: 'header' | 'add-recipe-toast' | 'update-full-shopping-list-modal' } | undefined;
  PlannerRecipes: undefined;
  /**
   * `searchId` is this screen's identity but may be missing. Entries opened without it have no
   * value that tells them apart.
   */
  Filters: {
    filtersType: 'videosAndPrograms' | 'programs' | 'videos' | 'recipes' | 'favoriteVideos' | 'favoriteRecipes';
    pageContext: NavigationTabRef;
    categoryId?: string;
    categoryDisplayName?: { id: string; localized: string | null };
    redirectionOnSubmit: 'PageRootResults' | 'GoBack';
    /** What is refined. Without it the page begins a search of its own. */
    searchId?: string;
  };
  DownloadableFileAsset: Content & { analyticsOrigin?: string };
  /**
   * Told apart by `searchId` too, so that the results of searches "s1" and "s2" can both lie on
   * the stack, each as its own entry.
   */
  SearchAndFiltersResults: {
    type: SearchContentType;
    pageContext: NavigationTabRef;
    categoryId?: string;
    categoryName?: string;
    /** What has found them. Without it the page begins a search of its own. */
    searchId?: string;
  };
  RecommendationFormIntroPage: undefined;
  RecommendationForm: { trigger?: 'manual' } | undefined;
  RecommendationFormResults: undefined;
  WelcomeVideo: { videoType?: string } | undefined;
  UserDiscoverySourceForm: undefined;

  /**
   * From here to `LoginWithCustomToken`, the screens belong to the `signedOut` group.
   */
  UnauthenticatedSwitch: undefined;
  Landing: undefined;
  /**
   * The path takes one more segment at most: `auth/signup` opens this screen with `modalContent`
   * "signup", while `auth/signup/x` has the shape of `SignUpForm`'s path.
   */
  Auth: { modalContent?: string; email?: string; password?: string } | undefined;
  /**
   * Code may open it without parameters, but its path needs `authProviderKind`.
   */
  SignUpForm:
    | { authProviderKind?: string; authCredential?: SocialCredential; firstName?: string; gender?: Gender }
    | undefined;
  /**
   * The parameters of `SignUpForm`, except that `firstName` is required: whoever opens this screen
   * must know the name already.
   */
  SignUpGenderForm: {
    firstName: string;
    authProviderKind?: string;
    authCredential?: SocialCredential;
    gender?: Gender;
  };
  PasswordSignIn: { email?: string; password?: string } | undefined;
  PresentationCarousel: undefined;
  LoginWithCustomToken: { token: string };

  /**
   * From here on the screens are `common`, so one of them may be open when the user signs in or
   * out. `stackRules` then replaces the stack by the switch page of the new group, as such a
   * screen would otherwise stay.
   */
  OnboardingPushNotifications: undefined;
  PushNotifications: { title?: string; description?: string } | undefined;
  OfflineVideos: { isActuallyOffline?: Flag } | undefined;
  OfflinePlayer: { videoId: string; isActuallyOffline?: Flag };
  Debug: { optInTestGroup?: string; optInBetaTest?: string; optOutTestGroup?: string } | undefined;
};

/**
 * A new screen widens this union, and the compiler then asks for its row in `routes` and, unless
 * it is listed as drawn by the navigation, for its page in `screens`.
 */
export type ScreenName = keyof RootStackParams;

/** What a screen's component is given. */
export type ScreenProps<Name extends ScreenName> = StackScreenProps<RootStackParams, Name>;
/**
 * Built from `TabParams` alone, so the `navigation` that a tab's page is given is typed for the
 * tabs and doesn't know the stack's screens.
 */
export type TabScreenProps<Name extends TabName> = BottomTabScreenProps<TabParams, Name>;

/**
 * React Navigation takes its default list of screens from this global interface. It has to be an
 * interface, since a type alias can't merge with the library's own declaration.
 */
declare global {
  namespace ReactNavigation {
    /** Types `useNavigation()`. */
    interface RootParamList extends RootStackParams {}
  }
}

/**
 * Works through a union member by member and drops `undefined`: `{ verifiedEmail?: string } |
 * undefined` gives "verifiedEmail", and `undefined` alone gives `never`, so such a screen can have
 * no identity. A plain `keyof` on the union would give `never` for both, as `undefined` shares no
 * key with the object.
 */
type ParamNames<Params> = Params extends undefined ? never : keyof Params & string;

/**
 * Generic in the name, so that `identity` is checked against the screen's own parameters:
 * "contentId" fits `Player` but not `Recipe`. The path is plain text, and a misspelt `:name` in it
 * is no type error.
 */
type Route<Name extends ScreenName> = {
  group: 'signedIn' | 'signedOut' | 'common';
  /** The address. `:name` is a parameter, `:name?` one that may be missing; query values join them. */
  path?: string;
  /** The parameter that tells two entries apart: opening the same value again returns to the open entry. */
  identity?: ParamNames<RootStackParams[Name]>;
};

/** In the order of the stack: the first screen of a group is the one that it falls back to. */
export const routes: { [Name in ScreenName]: Route<Name> } = {
  AuthenticatedSwitch: { group: 'signedIn' },
  BottomTabNavigator: { group: 'signedIn', path: '' },
  ModifyProfile: { group: 'signedIn' },
  MyAccount: { group: 'signedIn', path: 'myAccount' },
  SignUpInfo: { group: 'signedIn' },
  MyFavorites: { group: 'signedIn' },
  MyFavoritesPlanner: { group: 'signedIn' },
  MyCommunications: { group: 'signedIn', path: 'communicationPreferences' },
  MyTheme: { group: 'signedIn', path: 'myTheme' },
  ProgramsHistory: { group: 'signedIn' },
  VideosHistory: { group: 'signedIn' },
  Program: { group: 'signedIn', path: 'page/:pageContext/program/:id', identity: 'id' },
  MealPlan: { group: 'signedIn', path: 'page/:pageContext/mealPlan/:id', identity: 'id' },
  MealPlanDay: { group: 'signedIn', path: 'page/:pageContext/mealPlan/:mealPlanId/day/:id' },
  Article: { group: 'signedIn', path: 'page/:pageContext/article/:id', identity: 'id' },
  ArticleList: { group: 'signedIn' },
  Session: { group: 'signedIn', path: 'page/:pageContext/program/:programId/session/:id', identity: 'id' },
  Category: { group: 'signedIn', path: 'page/:pageContext/category/:categoryId', identity: 'categoryId' },
  Player: {
    group: 'signedIn',
    path: 'player/page/:pageContext/category/:categoryId?/content/:contentId',
    identity: 'contentId',
  },
  RecipeList: { group: 'signedIn' },
  Recipe: { group: 'signedIn', path: 'page/:pageContext/recipe/:id', identity: 'id' },
  ReferralProgram: { group: 'signedIn', path: 'referralProgram' },
  ReferralReward: { group: 'signedIn' },
  ProgramSuccess: { group: 'signedIn' },
  BodyEvolution: { group: 'signedIn' },
  ProgramsInProgress: { group: 'signedIn' },
  ProgramsInProgressPlanner: { group: 'signedIn' },
  MarketingFeed: { group: 'signedIn', path: 'news' },
  Planner: { group: 'signedIn', path: 'planner' },
  ContentSearch: { group: 'signedIn' },
  PlannerSetting: { group: 'signedIn' },
  RecipeStepByStep: { group: 'signedIn', path: 'recipeStepByStep/:recipeId' },
  Room: { group: 'signedIn', path: 'room/:id' },
  MyShoppingList: { group: 'signedIn', path: 'myShoppingList' },
  PlannerRecipes: { group: 'signedIn' },
  Filters: { group: 'signedIn', identity: 'searchId' },
  DownloadableFileAsset: { group: 'signedIn', path: 'page/:pageContext/downloadableFileAsset/:id' },
  SearchAndFiltersResults: { group: 'signedIn', identity: 'searchId' },
  RecommendationFormIntroPage: { group: 'signedIn' },
  RecommendationForm: { group: 'signedIn', path: 'recommendationForm' },
  RecommendationFormResults: { group: 'signedIn' },
  WelcomeVideo: { group: 'signedIn', path: 'welcomeVideo' },
  UserDiscoverySourceForm: { group: 'signedIn', path: 'discoverySourceForm' },

  UnauthenticatedSwitch: { group: 'signedOut' },
  Landing: { group: 'signedOut' },
  Auth: { group: 'signedOut', path: 'auth/:modalContent?' },
  SignUpForm: { group: 'signedOut', path: 'auth/signup/:authProviderKind' },
  SignUpGenderForm: { group: 'signedOut' },
  PasswordSignIn: { group: 'signedOut', path: 'auth/login/password' },
  PresentationCarousel: { group: 'signedOut' },
  LoginWithCustomToken: { group: 'signedOut', path: 'loginWithCustomToken/:token' },

  OnboardingPushNotifications: { group: 'common' },
  PushNotifications: { group: 'common', path: 'pushNotifications' },
  OfflineVideos: { group: 'common' },
  OfflinePlayer: { group: 'common' },
  Debug: { group: 'common', path: 'debug' },
};

/** The first tab is the default. */
export const bottomTabNavigatorOrder: TabName[] = ['MySpace', 'Training', 'Nutrition', 'MyProfile'];

/**
 * `tabRef` is written out because it doesn't follow from the name: `MySpace` in capitals would do,
 * but `MyProfile` goes with "PROFILE". The order of these rows has no effect on the order of the
 * tabs, which `bottomTabNavigatorOrder` holds.
 */
export const tabRoutes: { [Name in TabName]: { path: string; tabRef: NavigationTabRef } } = {
  MySpace: { path: 'mySpace', tabRef: 'MYSPACE' },
  Training: { path: 'training', tabRef: 'TRAINING' },
  Nutrition: { path: 'nutrition', tabRef: 'NUTRITION' },
  MyProfile: { path: 'myProfile', tabRef: 'PROFILE' },
};
