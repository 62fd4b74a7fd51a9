/*
 * Fills the roles of `createTheme` with blue-grey surfaces under white text, once, when the module
 * loads.
 */
import { createTheme } from './createTheme';
import { ThemeVariant } from './ThemeVariant';

const colors = {
  white100: '#FFFFFF',
  blue94Solitude: '#E6E9F1',
  blue88Mist: '#D5D9E1',
  grey76Silver: '#C3C3C3',
  grey75Silver: '#C1C1C1',
  grey56Suva: '#909090',
  blue61Manatee: '#8A8F9C',
  blue60Slate: '#848C9B',
  blue50Storm: '#6B7180',
  blue43Comet: '#60646F',
  blue37River: '#51565F',
  blue34Iron: '#4B4F57',
  blue29Steel: '#41454C',
  blue23Ink: '#34373D',
  grey10Nero: '#1C1C1C',
};

/**
 * Surfaces get lighter as they rise: `well` '#34373D', `page` '#41454C', `card` '#51565F'.
 * `selected`, '#6B7180', is the lightest one under `ink`, at about 4.9 to 1, so lightening it soon
 * breaks the 4.5 that the readability test asks for.
 */
export const darkBlueTheme = createTheme(ThemeVariant.DARK_BLUE, 'dark', {
  page: colors.blue29Steel,
  card: colors.blue37River,
  feature: colors.blue43Comet,
  splashscreen: colors.grey10Nero,
  well: colors.blue23Ink,
  selected: colors.blue50Storm,
  chip: colors.blue23Ink,
  bodyArea: colors.grey75Silver,

  main: colors.blue94Solitude,
  emphasis: colors.blue94Solitude,
  overMain: colors.grey10Nero,
  secondaryButton: colors.blue34Iron,
  outline: colors.blue60Slate,
  mainOutlineText: colors.white100,

  ink: colors.white100,
  muted: colors.blue88Mist,
  secondary: colors.grey76Silver,
  disabled: colors.grey56Suva,
  icon: colors.white100,
  separator: colors.blue61Manatee,
  headerShadow: 'rgba(0,0,0,0.1)',
});
