/*
 * Renders icons inside the light theme and checks the properties that arrive at the drawing
 * surface and its paths, rather than comparing pictures. Most cases are rows of one table, run
 * through `draw`, which boils a rendered icon down to its size, view box, paths and main colour.
 * The remaining tests cover the choice of a drawing, an unknown type, and the bell, whose
 * animation is driven by fake timers.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import Svg, { Path } from 'react-native-svg';
import { ThemeProvider } from 'styled-components/native';
import { lightTheme } from '~/core/theme/lightTheme';
import { AnimatedBell } from './bellIcons';
import { FavoriteIcon, ListIcon, MealPlanListIcon, RecipeChefHatIcon, ShoppingListIcon } from './contentIcons';
import { DoneIcon as DoneIconAdapter } from './DoneIconAdapter';
import {
  AlarmIcon,
  DoneIcon,
  EyeIcon,
  FlagIcon,
  GearIcon,
  LeftArrowIcon,
  RightArrowIcon,
  RoundCheckIcon,
  StarIcon,
  ToggableArrowIcon,
  TrashIcon,
  WarningIcon,
} from './interfaceIcons';

const { colors } = lightTheme;
const action = colors.deprecated_actionColor;

/**
 * Returns plain data, so a result stays usable after the next render. The colour is that of the
 * first path alone: for the star this is its yellow area, not the edge drawn over it, and a
 * `Circle` isn't counted. It throws when no surface or no path is drawn, so it can't serve for an
 * icon that renders nothing.
 */
function draw(icon: ReactElement) {
  render(<ThemeProvider theme={lightTheme}>{icon}</ThemeProvider>);
  const { width, height, viewBox } = screen.UNSAFE_getByType(Svg).props;
  const paths = screen.UNSAFE_getAllByType(Path).map(({ props }) => props);
  return {
    size: `${Math.round(width * 10) / 10} x ${height}`,
    viewBox,
    paths,
    color: paths[0].fill ?? paths[0].stroke,
  };
}

// Sizes read width by height. A closed eye is 19 high in a box of 20 by 11, so 19 × 20 / 11 =
// 34.5, which is rounded up to 35. The flag's box alone would give 20 by 24, but its square
// surface makes it 24 by 24. `MealPlanListIcon` drops the width of 30 and keeps to its size.
it.each([
  {
    is: 'as tall as its size, in its box’s proportions',
    icon: <LeftArrowIcon size={32} />,
    size: '20 x 32',
    color: action,
  },
  { is: 'of its own size and colour', icon: <WarningIcon />, size: '24 x 24', color: colors.text.warning },
  {
    is: 'in its own colour when given null',
    icon: <WarningIcon color={null} />,
    size: '24 x 24',
    color: colors.text.warning,
  },
  { is: 'with a box for one drawing', icon: <EyeIcon type="closed" />, size: '35 x 19', color: action },
  { is: 'on a square surface', icon: <FlagIcon size={24} color="red" />, size: '24 x 24', color: 'red' },
  {
    is: 'in a size that the caller forces',
    icon: <RightArrowIcon width={22} height={22} />,
    size: '22 x 22',
    color: action,
  },
  { is: 'yellow', icon: <StarIcon width={20} height={20} />, size: '20 x 20', color: '#ffd000' },
  {
    is: 'in its own colour when given an empty one',
    icon: <ToggableArrowIcon color="" />,
    size: '14 x 9',
    color: action,
  },
  { is: 'paler when off', icon: <AlarmIcon />, size: '23 x 23', color: colors.deprecated_mono04 },
  { is: 'in the given colour when off', icon: <AlarmIcon color="red" />, size: '23 x 23', color: 'red' },
  {
    is: 'done, whatever the colour of what isn’t',
    icon: <DoneIcon done color="red" />,
    size: '32 x 32',
    color: action,
  },
  { is: 'not done', icon: <DoneIcon color="red" />, size: '32 x 32', color: 'red' },
  {
    is: 'by its adapter, where 0 is no size',
    icon: <DoneIconAdapter isDone={false} size={0} />,
    size: '24 x 24',
    color: action,
  },
  { is: 'sized by iconSize', icon: <ShoppingListIcon iconSize={46} />, size: '42 x 46', color: action },
  { is: 'narrower as an outline', icon: <ListIcon size={22} />, size: '20 x 22', color: action },
  { is: 'square when filled', icon: <ListIcon size={22} type="filled" />, size: '22 x 22', color: action },
  {
    is: 'favorite, without its colour',
    icon: <FavoriteIcon favorite notFavoriteColor="red" />,
    size: '24 x 24',
    color: colors.text.overPage,
  },
  { is: 'not favorite', icon: <FavoriteIcon notFavoriteColor="red" />, size: '24 x 24', color: 'red' },
  {
    is: 'in no size that the caller forces',
    icon: <MealPlanListIcon width={30} size={24} />,
    size: '24 x 24',
    color: action,
  },
  { is: 'centred in a square', icon: <RecipeChefHatIcon size={36} />, size: '36 x 36', color: action },
])('is drawn $is', ({ icon, size, color }) => {
  expect(draw(icon)).toMatchObject({ size, color });
});

it('draws the round tick one unit to a pixel, whatever its size', () => {
  // Without a view box one unit is one pixel, so a larger surface leaves the disc as it was.
  expect(draw(<RoundCheckIcon size={50} />)).toMatchObject({ size: '50 x 50', viewBox: undefined });
});

it('chooses the drawing by the icon’s own property, which the surface never gets', () => {
  // Drawn first and kept, because `screen` shows only the latest render: the last check below is
  // about the outlined icon.
  const solid = draw(<TrashIcon />);
  const outlined = draw(<TrashIcon outline />);
  expect(outlined.paths).not.toEqual(solid.paths);
  expect(screen.UNSAFE_getByType(Svg).props).not.toHaveProperty('outline');
});

it('draws nothing for a type that it doesn’t know', () => {
  render(
    <ThemeProvider theme={lightTheme}>
      {/* @ts-expect-error: a value from outside may be any text. */}
      <GearIcon type="dotted" />
    </ThemeProvider>,
  );
  // The whole tree is empty, surface included, since an unknown value finds no shapes.
  expect(screen.toJSON()).toBeNull();
});

it('rings the bell once each time it is told to', () => {
  // Must come before the first render, so that the bell's timers are fake from the start and five
  // seconds pass at once.
  jest.useFakeTimers();
  const onFinish = jest.fn();
  const bell = (play: number) => (
    <ThemeProvider theme={lightTheme}>
      <AnimatedBell play={play} onFinish={onFinish} />
    </ThemeProvider>
  );
  render(bell(0));
  act(() => jest.advanceTimersByTime(5000));
  expect(onFinish).not.toHaveBeenCalled();

  // Rerendering keeps the same bell mounted, so it is the change of `play` from 0 to 1 that rings
  // it. The calls add up, which is why the next round expects 2.
  screen.rerender(bell(1));
  act(() => jest.advanceTimersByTime(5000));
  expect(onFinish).toHaveBeenCalledTimes(1);

  screen.rerender(bell(2));
  act(() => jest.advanceTimersByTime(5000));
  expect(onFinish).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
