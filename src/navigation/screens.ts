/*
 * Ties the names in `routes` to the components that draw them, in one map for the stack and one
 * for the tabs. `openLater` is given a function that imports the page's module and the name of the
 * export to take from it. As the `import()` stands inside that function, the module isn't asked
 * for until the function is called. `AuthPage` and the four tab pages are imported at the top
 * instead, so they load together with this module. Both maps are typed by name, so a screen
 * without a page doesn't compile, and the three names in `OwnScreenName` are left out on purpose.
 */
import type { ComponentType } from 'react';
import { AuthPage } from '~/app/pages/auth/Auth/AuthPage';
import { MySpacePage } from '~/app/pages/mySpace/MySpace/MySpacePage';
import { NutritionPage } from '~/app/pages/nutrition/Nutrition/NutritionPage';
import { MyProfilePage } from '~/app/pages/profile/MyProfile/MyProfilePage';
import { TrainingPage } from '~/app/pages/training/Training/TrainingPage';
import { openLater } from './openLater';
import type { ScreenName, ScreenProps, TabName, TabScreenProps } from './routes';

/** Drawn by the navigation itself. */
type OwnScreenName = 'AuthenticatedSwitch' | 'BottomTabNavigator' | 'UnauthenticatedSwitch';

/**
 * The page of each screen of the stack. No other file names them. Pages that aren't shown at start are loaded when first
 * opened.
 */
export const screens: { [Name in Exclude<ScreenName, OwnScreenName>]: ComponentType<ScreenProps<Name>> } = {
  ModifyProfile: openLater(() => import('~/app/pages/profile/ModifyProfile/ModifyProfilePage'), 'ModifyProfilePage'),
  MyAccount: openLater(() => import('~/app/pages/account/MyAccount/MyAccountPage'), 'MyAccountPage'),
  MyTheme: openLater(() => import('~/app/pages/settings/MyTheme/MyThemePage'), 'MyThemePage'),
  ProgramsHistory: openLater(
    () => import('~/app/pages/profile/ProgramsHistory/ProgramsHistoryPage'),
    'ProgramsHistoryPage',
  ),
  VideosHistory: openLater(() => import('~/app/pages/profile/VideosHistory/VideosHistoryPage'), 'VideosHistoryPage'),
  MarketingFeed: openLater(() => import('~/app/pages/marketing/MarketingFeed/MarketingFeedPage'), 'MarketingFeedPage'),
  MyFavorites: openLater(() => import('~/app/pages/favorites/MyFavorites/MyFavoritesPage'), 'MyFavoritesPage'),
  MyFavoritesPlanner: openLater(
    () => import('~/app/pages/favorites/MyFavoritesPlanner/MyFavoritesPlannerPage'),
    'MyFavoritesPlannerPage',
  ),
  Planner: openLater(() => import('~/app/pages/planner/Planner/PlannerPage'), 'PlannerPage'),
  PlannerSetting: openLater(
    () => import('~/app/pages/planner/PlannerSetting/PlannerSettingPage'),
    'PlannerSettingPage',
  ),
  ProgramsInProgressPlanner: openLater(
    () => import('~/app/pages/planner/ProgramsInProgressPlanner/ProgramsInProgressPlannerPage'),
    'ProgramsInProgressPlannerPage',
  ),
  Debug: openLater(() => import('~/app/pages/debug/Debug/DebugPage'), 'DebugPage'),
  RecommendationFormIntroPage: openLater(
    () => import('~/app/pages/recommendations/RecommendationFormIntro/RecommendationFormIntroPage'),
    'RecommendationFormIntroPage',
  ),
  RecommendationForm: openLater(
    () => import('~/app/pages/recommendations/RecommendationForm/RecommendationFormPage'),
    'RecommendationFormPage',
  ),
  Program: openLater(() => import('~/app/pages/programs/Program/ProgramPage'), 'ProgramPage'),
  ProgramsInProgress: openLater(
    () => import('~/app/pages/programs/ProgramsInProgress/ProgramsInProgressPage'),
    'ProgramsInProgressPage',
  ),
  Session: openLater(() => import('~/app/pages/programs/Session/SessionPage'), 'SessionPage'),
  ProgramSuccess: openLater(
    () => import('~/app/pages/programs/ProgramSuccess/ProgramSuccessPage'),
    'ProgramSuccessPage',
  ),
  OfflineVideos: openLater(() => import('~/app/pages/video/OfflineVideos/OfflineVideosPage'), 'OfflineVideosPage'),
  OfflinePlayer: openLater(() => import('~/app/pages/video/OfflinePlayer/OfflinePlayerPage'), 'OfflinePlayerPage'),
  Player: openLater(() => import('~/app/pages/video/Player/PlayerPage'), 'PlayerPage'),
  Category: openLater(() => import('~/app/pages/catalogue/Category/CategoryPage'), 'CategoryPage'),
  Article: openLater(() => import('~/app/pages/catalogue/Article/ArticlePage'), 'ArticlePage'),
  ArticleList: openLater(() => import('~/app/pages/catalogue/ArticleList/ArticleListPage'), 'ArticleListPage'),
  DownloadableFileAsset: openLater(
    () => import('~/app/pages/catalogue/DownloadableFileAsset/DownloadableFileAssetPage'),
    'DownloadableFileAssetPage',
  ),
  Filters: openLater(() => import('~/app/pages/search/Filters/FiltersPage'), 'FiltersPage'),
  SearchAndFiltersResults: openLater(
    () => import('~/app/pages/search/SearchAndFiltersResults/SearchAndFiltersResultsPage'),
    'SearchAndFiltersResultsPage',
  ),
  ContentSearch: openLater(() => import('~/app/pages/search/ContentSearch/ContentSearchPage'), 'ContentSearchPage'),
  RecommendationFormResults: openLater(
    () => import('~/app/pages/recommendations/RecommendationFormResults/RecommendationFormResultsPage'),
    'RecommendationFormResultsPage',
  ),
  Recipe: openLater(() => import('~/app/pages/recipes/Recipe/RecipePage'), 'RecipePage'),
  RecipeStepByStep: openLater(
    () => import('~/app/pages/recipes/RecipeStepByStep/RecipeStepByStepPage'),
    'RecipeStepByStepPage',
  ),
  RecipeList: openLater(() => import('~/app/pages/recipes/RecipeList/RecipeListPage'), 'RecipeListPage'),
  MealPlan: openLater(() => import('~/app/pages/mealPlans/MealPlan/MealPlanPage'), 'MealPlanPage'),
  MealPlanDay: openLater(() => import('~/app/pages/mealPlans/MealPlanDay/MealPlanDayPage'), 'MealPlanDayPage'),
  MyShoppingList: openLater(
    () => import('~/app/pages/shoppingList/MyShoppingList/MyShoppingListPage'),
    'MyShoppingListPage',
  ),
  PlannerRecipes: openLater(
    () => import('~/app/pages/shoppingList/PlannerRecipes/PlannerRecipesPage'),
    'PlannerRecipesPage',
  ),
  BodyEvolution: openLater(() => import('~/app/pages/profile/BodyEvolution/BodyEvolutionPage'), 'BodyEvolutionPage'),
  MyCommunications: openLater(
    () => import('~/app/pages/account/MyCommunications/MyCommunicationsPage'),
    'MyCommunicationsPage',
  ),
  ReferralProgram: openLater(
    () => import('~/app/pages/account/ReferralProgram/ReferralProgramPage'),
    'ReferralProgramPage',
  ),
  ReferralReward: openLater(
    () => import('~/app/pages/account/ReferralReward/ReferralRewardPage'),
    'ReferralRewardPage',
  ),
  Room: openLater(() => import('~/app/pages/rooms/Room/RoomPage'), 'RoomPage'),
  Auth: AuthPage,
  SignUpInfo: openLater(() => import('~/app/pages/auth/SignUpInfo/SignUpInfoPage'), 'SignUpInfoPage'),
  Landing: openLater(() => import('~/app/pages/auth/Landing/LandingPage'), 'LandingPage'),
  SignUpForm: openLater(() => import('~/app/pages/auth/SignUpForm/SignUpFormPage'), 'SignUpFormPage'),
  SignUpGenderForm: openLater(
    () => import('~/app/pages/auth/SignUpGenderForm/SignUpGenderFormPage'),
    'SignUpGenderFormPage',
  ),
  PresentationCarousel: openLater(
    () => import('~/app/pages/onboarding/PresentationCarousel/PresentationCarouselPage'),
    'PresentationCarouselPage',
  ),
  OnboardingPushNotifications: openLater(
    () => import('~/app/pages/onboarding/OnboardingPushNotifications/OnboardingPushNotificationsPage'),
    'OnboardingPushNotificationsPage',
  ),
  PushNotifications: openLater(
    () => import('~/app/pages/onboarding/PushNotifications/PushNotificationsPage'),
    'PushNotificationsPage',
  ),
  WelcomeVideo: openLater(() => import('~/app/pages/onboarding/WelcomeVideo/WelcomeVideoPage'), 'WelcomeVideoPage'),
  UserDiscoverySourceForm: openLater(
    () => import('~/app/pages/onboarding/UserDiscoverySourceForm/UserDiscoverySourceFormPage'),
    'UserDiscoverySourceFormPage',
  ),
  PasswordSignIn: openLater(() => import('~/app/pages/auth/PasswordSignIn/PasswordSignInPage'), 'PasswordSignInPage'),
  LoginWithCustomToken: openLater(
    () => import('~/app/pages/auth/LoginWithCustomToken/LoginWithCustomTokenPage'),
    'LoginWithCustomTokenPage',
  ),
};

/**
 * These pages are given as components and not through `openLater`, so no tab has to wait for its
 * module when first opened; the price is that all four load at start. Each gets `TabScreenProps`,
 * so its route carries the parameters from `TabParams`: `TrainingPage` may be given `focusOn`
 * "recommendations", and `NutritionPage` gets none. For a new tab, begin with `TabParams`: the
 * compiler then asks for an entry here and in `tabRoutes`, but not in `bottomTabNavigatorOrder`,
 * which has to be extended by hand.
 */
export const tabScreens: { [Name in TabName]: ComponentType<TabScreenProps<Name>> } = {
  MySpace: MySpacePage,
  Training: TrainingPage,
  Nutrition: NutritionPage,
  MyProfile: MyProfilePage,
};
