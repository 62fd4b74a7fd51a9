/*
 * Lays out the app's icons in wrapping rows, grouped by use, so that they can be compared at a
 * glance. An icon with several states appears once per state, side by side, with the default form
 * usually first. Apart from the gears, icons are given no colour, so what shows is their own
 * default. The render functions hold no state and call no hooks themselves; the gears, which need
 * the theme, do so in a component of their own.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { AnimatedBell, BellIcon } from '~/app/atoms/icons/bellIcons';
import * as body from '~/app/atoms/icons/bodyIcons';
import * as content from '~/app/atoms/icons/contentIcons';
import * as ui from '~/app/atoms/icons/interfaceIcons';
import { ReferralIcon } from '~/app/atoms/icons/referralIcons';
import { AppleIcon, EmailIcon, FacebookIcon, GoogleIcon } from '~/app/atoms/icons/signInIcons';
import { DropIcon, HomeIcon, ProfileIcon } from '~/app/atoms/icons/tabIcons';

/**
 * Sets no size on its children, so icons keep their own dimensions and are only centred against
 * the tallest in their line.
 */
const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 }}>{children}</View>
);

/**
 * Reads the theme in a component, which keeps the hook out of the "Tools" render function. It
 * returns a fragment, so both gears become direct children of the Row and get the same gap as
 * their neighbours.
 */
function Gears() {
  const { colors } = useTheme();
  return (
    <>
      <ui.GearIcon color={colors.text.overPage} />
      <ui.GearIcon color={colors.text.overPage} type="filled" />
    </>
  );
}

export const pieces: { title: string; render: () => ReactNode }[] = [
  {
    title: 'Arrows, ticks and signs',
    render: () => (
      <Row>
        <ui.DownArrowIcon />
        <ui.UpArrowIcon />
        <ui.ToggableArrowIcon />
        <ui.LeftArrowIcon />
        <ui.RightArrowIcon />
        <ui.LeftArrowFilterIcon />
        <ui.DoneIcon />
        <ui.DoneIcon done />
        <ui.CheckIcon />
        <ui.SuccessCheckIcon />
        <ui.RoundCheckIcon />
        <ui.RadioIcon />
        <ui.RadioIcon isDone />
        <ui.CrossIcon />
        <ui.PlusIcon />
        <ui.EraseTextIcon />
        <ui.WarningIcon />
        <ui.WarningIcon type="filled" />
        <ui.FailIcon />
        <ui.InfoIcon />
        <ui.InfoIcon filled />
      </Row>
    ),
  },
  {
    title: 'Tools',
    // The progress pie takes a fraction and not a percentage: 0.3 draws a part and 1 the complete
    // pie. The eye has two forms of closing, a "closed" type on EyeIcon and an isClosed flag on
    // EyeIconBarred, so both are shown.
    render: () => (
      <Row>
        <ui.TrashIcon />
        <ui.TrashIcon outline />
        <Gears />
        <ui.MagnifyingGlassIcon />
        <ui.MagnifyingGlassIcon type="filled" />
        <ui.FilterIcon />
        <ui.FilterIcon type="filled" />
        <ui.ResetIcon />
        <ui.ReloadIcon />
        <ui.CameraIcon />
        <ui.CameraIcon type="filled" />
        <ui.ImageLibraryIcon />
        <ui.EyeIcon />
        <ui.EyeIcon type="filled" />
        <ui.EyeIcon type="closed" />
        <ui.EyeIconBarred />
        <ui.EyeIconBarred isClosed />
        <ui.PlayIcon isPaused />
        <ui.PlayIcon />
        <ui.StarIcon />
        <ui.AlarmIcon />
        <ui.AlarmIcon enabled />
        <ui.FlagIcon />
        <ui.ProgressPieIcon progressInPortion={0.3} />
        <ui.ProgressPieIcon progressInPortion={1} />
      </Row>
    ),
  },
  {
    title: 'Content',
    render: () => (
      <Row>
        <content.ShoppingListIcon />
        <content.ShoppingListIcon solid />
        <content.ListIcon />
        <content.ListIcon type="filled" />
        <content.CalendarIcon />
        <content.MealPlanListIcon />
        <content.ProgramListIcon />
        <content.ProgramListIcon type="filled" />
        <content.FavoriteIcon />
        <content.FavoriteIcon favorite />
        <content.FoodStepPrepareIcon />
        <content.FoodStepCookIcon />
        <content.HourglassIcon />
        <content.RecipeChefHatIcon />
        <content.TimerIcon />
        <content.LevelIcon />
        <content.TargetIcon />
        <content.ToolIcon />
      </Row>
    ),
  },
  {
    title: 'Tabs and sign-in',
    // The chef's hat is imported with the content icons but is placed here among the tabs. The
    // flag for the filled form differs by icon: some take solid, others type="filled".
    render: () => (
      <Row>
        <HomeIcon />
        <HomeIcon solid />
        <DropIcon />
        <DropIcon solid />
        <content.NutritionChefHatIcon />
        <content.NutritionChefHatIcon type="filled" />
        <ProfileIcon />
        <ProfileIcon solid />
        <ReferralIcon />
        <ReferralIcon type="filled" />
        <body.SideBySideIcon />
        <body.SideBySideIcon type="filled" />
        <body.SliderIcon />
        <body.SliderIcon type="filled" />
        <body.SingleIcon />
        <body.SingleIcon type="filled" />
        <body.PhotoIcon />
        <GoogleIcon />
        <AppleIcon />
        <FacebookIcon />
        <EmailIcon />
      </Row>
    ),
  },
  {
    title: 'Bell: still, filled, ringing once',
    // AnimatedBell gets no prop that starts or stops it, so its movement is its own affair. The
    // second one differs only in its size of 60.
    render: () => (
      <Row>
        <BellIcon />
        <BellIcon filled />
        <AnimatedBell />
        <AnimatedBell size={60} />
      </Row>
    ),
  },
];
