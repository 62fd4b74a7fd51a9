/*
 * Offers four ways to find something to plan: recipes, videos, programs in progress and favorites.
 * Each action logs its own name and then opens its screen. Whether the menu is open is decided by
 * the parent, which passes isOpen and setIsOpen through to the button, so that the parent can open
 * the menu as well.
 */
import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { FloatingActionButton } from '~/app/atoms/FloatingActionButton/FloatingActionButton';
import { FavoriteIcon, ProgramListIcon, RecipeChefHatIcon } from '~/app/atoms/icons/contentIcons';
import { PlayIcon } from '~/app/atoms/icons/interfaceIcons';
import { SearchContentType } from '~/core/schemaEnums';
import { navigate } from '~/navigation/navigate';

type PlannerFloatingActionButtonProps = {
  isOpen: boolean;
  /**
   * Takes a function from the old state to the new one, which a React state setter accepts as it
   * is.
   */
  setIsOpen: (update: (isOpen: boolean) => boolean) => void;
};

/** Leads to what can be planned. */
export function PlannerFloatingActionButton(props: PlannerFloatingActionButtonProps) {
  const { i18n } = useLingui();
  const color = useTheme().colors.text.components.IconButtonPrimary;
  // Called without its object, so this function must not rely on "this".
  const log = analytics.logClickOnPlannerPlusButton;
  const actions = [
    {
      label: i18n._('Recipes'),
      icon: <RecipeChefHatIcon size={22} color={color} />,
      onPress() {
        // The log isn't awaited, so navigation doesn't wait for it.
        void log('recipe');
        navigate('ContentSearch', { contentType: SearchContentType.Recipe, fromPage: 'planner' });
      },
    },
    {
      label: i18n._('Videos'),
      icon: <PlayIcon isPaused size={19} color={color} />,
      onPress() {
        void log('video');
        navigate('ContentSearch', { contentType: SearchContentType.Video });
      },
    },
    {
      label: i18n._('Programs in progress'),
      icon: <ProgramListIcon size={21.7} color={color} />,
      onPress() {
        void log('program');
        navigate('ProgramsInProgressPlanner');
      },
    },
    {
      label: i18n._('My favorites'),
      icon: <FavoriteIcon size={21} notFavoriteColor={color} />,
      onPress() {
        void log('favorites');
        navigate('MyFavoritesPlanner');
      },
    },
  ];
  return <FloatingActionButton {...props} actions={actions} />;
}
