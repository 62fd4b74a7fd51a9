import type { ComponentType } from 'react';
import { MySpacePage } from '~/app/pages/mySpace/MySpace/MySpacePage';
import { NutritionPage } from '~/app/pages/nutrition/Nutrition/NutritionPage';
import { MyProfilePage } from '~/app/pages/profile/MyProfile/MyProfilePage';
import { TrainingPage } from '~/app/pages/training/Training/TrainingPage';
import { openLater } from './openLater';
import type { ScreenName, ScreenProps, TabName, TabScreenProps } from './routes';

/**
 * The page of each screen of the stack. No other file names them. Pages that aren't shown at start are loaded when first
 * opened: `MyTheme: openLater(() => import('~/app/pages/account/MyTheme/MyThemePage'), 'MyThemePage')`.
 */
export const screens: { [Name in ScreenName]?: ComponentType<ScreenProps<Name>> } = {
  MyAccount: openLater(() => import('~/app/pages/account/MyAccount/MyAccountPage'), 'MyAccountPage'),
  RecommendationFormIntroPage: openLater(
    () => import('~/app/pages/recommendations/RecommendationFormIntro/RecommendationFormIntroPage'),
    'RecommendationFormIntroPage',
  ),
  RecommendationForm: openLater(
    () => import('~/app/pages/recommendations/RecommendationForm/RecommendationFormPage'),
    'RecommendationFormPage',
  ),
};

export const tabScreens: { [Name in TabName]: ComponentType<TabScreenProps<Name>> } = {
  MySpace: MySpacePage,
  Training: TrainingPage,
  Nutrition: NutritionPage,
  MyProfile: MyProfilePage,
};
