/*
 * Fills the roles of `createTheme` with warm beiges under near-black text, once, when the module
 * loads.
 */
import { createTheme } from './createTheme';
import { ThemeVariant } from './ThemeVariant';

const colors = {
  white100: '#FFFFFF',
  yellow96Linen: '#F6F1ED',
  yellow95Almond: '#F3E5DA',
  yellow91Oat: '#E9DFD6',
  yellow86Swirl: '#DDD4CE',
  yellow83Sand: '#D6CBC0',
  yellow76Tea: '#C4B7AA',
  yellow69Khaki: '#B09F8F',
  yellow54Cocoa: '#8A7561',
  yellow43Walnut: '#6F5D4D',
  red76Pebble: '#C3BAB9',
  grey75Silver: '#C1C1C1',
  grey10Nero: '#1C1C1C',
};

/**
 * `main`, '#C4B7AA', stays below 2 to 1 against the page, too pale for text. The darker '#6F5D4D'
 * therefore stands in wherever small text is involved: as `emphasis` and `chip` under white, and
 * as `mainOutlineText` and `muted` on the light surfaces.
 */
export const lightBeigeTheme = createTheme(ThemeVariant.LIGHT_BEIGE, 'light', {
  page: colors.yellow96Linen,
  card: colors.white100,
  feature: colors.yellow95Almond,
  splashscreen: colors.white100,
  well: colors.yellow91Oat,
  selected: colors.yellow86Swirl,
  chip: colors.yellow43Walnut,
  bodyArea: colors.grey75Silver,

  main: colors.yellow76Tea,
  emphasis: colors.yellow43Walnut,
  overMain: colors.white100,
  secondaryButton: colors.white100,
  outline: colors.yellow86Swirl,
  mainOutlineText: colors.yellow43Walnut,

  ink: colors.grey10Nero,
  muted: colors.yellow43Walnut,
  secondary: colors.yellow69Khaki,
  disabled: colors.yellow83Sand,
  icon: colors.yellow54Cocoa,
  separator: colors.red76Pebble,
  headerShadow: 'rgba(0,0,0,0.02)',
});
