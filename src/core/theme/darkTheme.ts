/*
 * Fills the roles of `createTheme` with neutral dark greys under white text, once, when the module
 * loads.
 */
import { createTheme } from './createTheme';
import { ThemeVariant } from './ThemeVariant';

const colors = {
  white100: '#FFFFFF',
  grey75Silver: '#C0C0C0',
  grey65Quick: '#A6A6A6',
  grey60Aluminium: '#999999',
  grey53Suva: '#888888',
  grey40Dim: '#666666',
  grey35Zambezi: '#5A5A5A',
  grey23Eclipse: '#3C3C3C',
  grey17Charcoal: '#2C2C2C',
  grey13Raisin: '#222222',
  grey10Nero: '#1C1C1C',
};

/**
 * `mainOutlineText` is left out because `main` is white and reads on the page as it is. `selected`
 * and `chip` share '#666666', the lightest surface under white text here, at about 5.7 to 1.
 */
export const darkTheme = createTheme(ThemeVariant.DARK, 'dark', {
  page: colors.grey17Charcoal,
  card: colors.grey23Eclipse,
  feature: colors.grey35Zambezi,
  splashscreen: colors.grey10Nero,
  well: colors.grey13Raisin,
  selected: colors.grey40Dim,
  chip: colors.grey40Dim,
  bodyArea: colors.grey75Silver,

  main: colors.white100,
  emphasis: colors.white100,
  overMain: colors.grey10Nero,
  secondaryButton: colors.grey23Eclipse,
  outline: colors.grey53Suva,

  ink: colors.white100,
  muted: colors.grey75Silver,
  secondary: colors.grey65Quick,
  disabled: colors.grey75Silver,
  icon: colors.white100,
  separator: colors.grey60Aluminium,
  headerShadow: 'rgba(0,0,0,0.1)',
});
