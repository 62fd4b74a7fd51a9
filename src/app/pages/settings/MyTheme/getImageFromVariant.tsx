import Svg, { Rect } from 'react-native-svg';
import type { AppTheme } from '~/core/theme/createTheme';
import { inferTheme } from '~/core/theme/inferTheme';
import { ThemeVariant } from '~/core/theme/ThemeVariant';

const WIDTH = 111;
const HEIGHT = 231;

type Part = {
  x: number;
  y: number;
  width: number;
  height: number;
  radius?: number;
  color: (theme: AppTheme) => string;
};

const card = ({ colors }: AppTheme) => colors.background.card;
const title = ({ colors }: AppTheme) => colors.text.card;
const secondary = ({ colors }: AppTheme) => colors.text.cardSecondary;

/** A page with a header, a card with a picture, a card with progress, a button and the tab bar. */
const parts: Part[] = [
  { x: 0, y: 0, width: WIDTH, height: 30, color: theme => theme.colors.background.header },
  { x: 36, y: 15, width: 39, height: 5, radius: 2.5, color: theme => theme.colors.text.overHeader },

  { x: 9, y: 39, width: 93, height: 76, radius: 8, color: card },
  { x: 14, y: 44, width: 83, height: 42, radius: 5, color: theme => theme.colors.background.indicator },
  { x: 18, y: 77, width: 22, height: 5, radius: 2.5, color: theme => theme.colors.text.overMedia },
  { x: 14, y: 93, width: 54, height: 5, radius: 2.5, color: title },
  { x: 14, y: 103, width: 38, height: 4, radius: 2, color: secondary },

  { x: 9, y: 123, width: 93, height: 36, radius: 8, color: card },
  {
    x: 15,
    y: 131,
    width: 20,
    height: 20,
    radius: 10,
    color: theme => theme.colors.background.components.NumberIconNotDone,
  },
  { x: 42, y: 134, width: 44, height: 5, radius: 2.5, color: title },
  { x: 42, y: 145, width: 53, height: 4, radius: 2, color: theme => theme.colors.background.components.ProgressionBar },
  {
    x: 42,
    y: 145,
    width: 30,
    height: 4,
    radius: 2,
    color: theme => theme.colors.background.components.ProgressionBarFilling,
  },

  { x: 9, y: 168, width: 93, height: 20, radius: 10, color: theme => theme.buttonsColors.primary.backgroundColor },
  { x: 38, y: 176, width: 35, height: 4, radius: 2, color: theme => theme.buttonsColors.primary.textColor },

  { x: 0, y: 201, width: WIDTH, height: 30, color: card },
  ...[13, 38, 63, 88].map((x, index) => ({
    x,
    y: 210,
    width: 10,
    height: 10,
    radius: 3,
    color: ({ colors: { text } }: AppTheme) =>
      index === 0 ? text.components.BottomTabIconFocused : text.components.BottomTabIconNotFocused,
  })),
];

/** A small page in the theme's own colours. */
export function getImageFromVariant(themeVariant: ThemeVariant) {
  if (themeVariant === ThemeVariant.AUTOMATIC || themeVariant === ThemeVariant.AUTOMATIC_BLUE_BEIGE) {
    throw new Error('Automatic has no image');
  }
  return <MiniaturePage theme={inferTheme(themeVariant)} />;
}

const MiniaturePage = ({ theme }: { theme: AppTheme }) => (
  <Svg width={WIDTH} height={HEIGHT} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
    <Rect width={WIDTH} height={HEIGHT} fill={theme.colors.background.page} />
    {parts.map(({ radius, color, ...box }) => (
      <Rect key={`${box.x} ${box.y} ${box.width}`} {...box} rx={radius} fill={color(theme)} />
    ))}
  </Svg>
);
