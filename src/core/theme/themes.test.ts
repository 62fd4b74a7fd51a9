/*
 * Pins the theme that each choice leads to, then measures whether texts can be read in all four
 * themes. `readablePairs` takes text and surface colours from a finished theme, and `contrast`
 * rates each pair by way of `luminance`. Because finished themes are measured, an element mapped
 * to an unsuitable role shows up as well as a badly picked tone.
 */
import { Appearance } from 'react-native';
import type { AppTheme } from './createTheme';
import { darkBlueTheme } from './darkBlueTheme';
import { darkTheme } from './darkTheme';
import { inferTheme } from './inferTheme';
import { lightBeigeTheme } from './lightBeigeTheme';
import { lightTheme } from './lightTheme';

// The fixed variants run under the opposite system scheme, so they fail if that scheme gains any
// say.
it.each([
  ['light', 'dark', lightTheme],
  ['dark', 'light', darkTheme],
  ['dark-blue', 'light', darkBlueTheme],
  ['light-beige', 'dark', lightBeigeTheme],
  ['automatic', 'light', lightTheme],
  ['automatic', 'dark', darkTheme],
  ['automatic', undefined, darkTheme],
  ['automatic-blue-beige', 'light', lightBeigeTheme],
  ['automatic-blue-beige', undefined, darkBlueTheme],
  ['a variant of another version', 'light', lightTheme],
  [undefined, 'dark', darkTheme],
])('the choice "%s" under a %s system', (variant, colorScheme, theme) => {
  // Reached only when no scheme is passed. The answer is not 'light', so the rows with an
  // undefined scheme must end in a dark theme.
  jest.spyOn(Appearance, 'getColorScheme').mockReturnValue('unspecified');
  expect(inferTheme(variant, colorScheme)).toBe(theme);
});

/**
 * Relative luminance as WCAG defines it, from 0 for black to 1 for white. Takes '#RRGGBB' only;
 * other notations give NaN.
 */
function luminance(color: string) {
  // The offsets skip the '#': '#FF7C7C' is read as FF, 7C and 7C.
  const [red, green, blue] = [1, 3, 5].map(start => {
    const part = Number.parseInt(color.slice(start, start + 2), 16) / 255;
    // Undoes the sRGB curve, since the weights below apply to linear light: 66 in hex is 0.4 of
    // the range but only about 0.13 of the light.
    return part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function contrast(color: string, other: string) {
  // Sorting makes the order of the arguments irrelevant. The comparator is needed because a plain
  // `sort` compares numbers as strings.
  const [dark, light] = [luminance(color), luminance(other)].sort((a, b) => a - b);
  // Runs from 1 for equal colours to 1.05 / 0.05 = 21 for black and white.
  return (light + 0.05) / (dark + 0.05);
}

/** Texts with the surfaces they lie on. The faint greys and a few brand colours are paler by design, and not here. */
function readablePairs({ colors: { background, text, ...colors }, buttonsColors }: AppTheme) {
  // An outlined main button is measured with the fallback that `ButtonColorSet` describes: its own
  // outline text, else the background colour.
  const { secondary, tertiary, primary, overMedia } = buttonsColors;
  return {
    page: [text.overPage, background.page],
    card: [text.card, background.card],
    training: [text.overTraining, background.training],
    nutrition: [text.overNutrition, background.nutrition],
    splashscreen: [text.overSplashscreen, background.splashscreen],
    'second line of a header': [text.secondaryOverHeader, background.header],
    'tab in a page': [text.tabBarLabelInactiveInPage, background.page],
    'bottom tab': [text.components.BottomTabLabelNotFocused, colors.deprecated_mono01],
    'segment, not chosen': [text.buttonTabListItemLabel, background.buttonTabListContainer],
    'segment, chosen': [text.buttonTabListItemLabelSelected, background.buttonTabListItemSelected],
    'banner without its picture': [text.overMedia, background.components.BannerPlaceholder],
    error: [text.overError, background.error],
    success: [text.overSuccess, background.success],
    info: [text.overInfo, background.info],
    'chosen day': [text.card, background.components.CalendarDaySelected],
    'search button': [text.components.FilterSearchBarWhenButton, background.components.FilterSearchBarWhenButton],
    'search field': [text.components.FilterSearchBarWhenField, background.components.FilterSearchBarWhenField],
    'icon button': [text.components.IconButtonPrimary, background.components.IconButtonPrimary],
    'quiet icon button': [text.components.IconButtonSecondary, background.components.IconButtonSecondary],
    'number, done': [text.components.NumberIconDone, background.components.NumberIconDone],
    'number, to do': [text.components.NumberIconNotDone, background.components.NumberIconNotDone],
    'number, disabled': [text.components.NumberIconNotDoneDisabled, background.components.NumberIconNotDoneDisabled],
    greeting: [text.components.MyProfileHelloText, background.page],
    'ingredient count': [text.components.ShoppingListRecipeCardIngredientCount, background.card],
    'chosen answer': [text.overButtonMain, background.components.RecoFormChoiceSelected],
    'call button': [text.components.StreamActionButtonEnabled, background.components.StreamActionButton],
    'call button, on': [text.components.StreamActionButton, background.components.StreamActionButtonEnabled],
    'tag on a card': [text.components.TagOverCard, background.components.TagOverCard],
    'outlined tag on a card': [text.components.TagOverCardInverted, background.card],
    'tag on a page': [text.components.TagOverPage, background.components.TagOverPage],
    'secondary button': [secondary.textColor, secondary.backgroundColor],
    'outlined quiet button': [tertiary.outlineTextColor ?? '', background.page],
    'outlined main button': [primary.outlineTextColor ?? primary.backgroundColor, background.page],
    'button on a picture': [overMedia.textColor, overMedia.backgroundColor],
  };
}

it.each([lightTheme, lightBeigeTheme, darkTheme, darkBlueTheme])('texts are readable in $themeVariant', theme => {
  // 4.5 is the WCAG AA minimum for normal text. The negated test also catches NaN, which `contrast
  // < 4.5` would let through.
  const tooPale = Object.entries(readablePairs(theme))
    .map(([name, [color, surface]]) => ({ name, contrast: contrast(color, surface) }))
    .filter(pair => !(pair.contrast >= 4.5));
  // Comparing with an empty list makes a failure print the names and ratios of the pale pairs.
  expect(tooPale).toEqual([]);
});

// Only the light themes use the darker set of names.
it.each([lightTheme, lightBeigeTheme])('the names of body parts are readable in $themeVariant', ({ colors }) => {
  const names = Object.entries(colors.text.components).filter(([name]) => name.startsWith('BodyEvolution'));
  // Without this count, a renamed prefix would leave nothing to check and the next line would
  // pass.
  expect(names).toHaveLength(7);
  // On a white card '#8F6A00' reaches about 5 to 1, where the dark themes' '#F2C14B' would stay
  // below 2.
  expect(names.filter(([, color]) => contrast(color, colors.background.card) < 4.5)).toEqual([]);
});
