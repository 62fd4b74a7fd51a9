/*
 * Fills the roles of `createTheme` with white and pale greys under near-black text, once, when the
 * module loads.
 */
import { createTheme } from './createTheme';
import { ThemeVariant } from './ThemeVariant';

const colors = {
  white100: '#FFFFFF',
  grey96Smoke: '#F5F5F5',
  grey91Whisper: '#E9E9E9',
  grey81Light: '#D0D0D0',
  grey75Silver: '#C1C1C1',
  grey73Mercury: '#BBBBBB',
  grey65Quick: '#A6A6A6',
  grey57Star: '#929292',
  grey40Dim: '#666666',
  grey10Nero: '#1C1C1C',
};

/**
 * `muted`, '#666666', also lies on `well`, '#E9E9E9', at about 4.7 to 1, so there is little room
 * to lighten the one or darken the other.
 */
export const lightTheme = createTheme(ThemeVariant.LIGHT, 'light', {
  page: colors.grey96Smoke,
  card: colors.white100,
  feature: colors.white100,
  splashscreen: colors.white100,
  well: colors.grey91Whisper,
  selected: colors.grey81Light,
  chip: colors.grey40Dim,
  bodyArea: colors.grey75Silver,

  main: colors.grey10Nero,
  emphasis: colors.grey10Nero,
  overMain: colors.white100,
  secondaryButton: colors.white100,
  outline: colors.grey65Quick,

  ink: colors.grey10Nero,
  muted: colors.grey40Dim,
  secondary: colors.grey57Star,
  disabled: colors.grey73Mercury,
  icon: colors.grey10Nero,
  separator: colors.grey75Silver,
  headerShadow: 'rgba(0,0,0,0.02)',
});
