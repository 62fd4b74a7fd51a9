import { screen, userEvent } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { setThemeVariant } from '~/core/localSettings/localSettingsSlice';
import type { ThemeVariant } from '~/core/theme/ThemeVariant';
import { openPage } from '~/test/openPage';
import { MyThemePage } from './MyThemePage';

let mockSystem: 'light' | 'dark' = 'light';
jest.mock('~/core/hooks/useSafeColorScheme', () => ({ useSafeColorScheme: () => mockSystem }));

async function openMyTheme(stored: ThemeVariant, system: typeof mockSystem) {
  mockSystem = system;
  const { store } = await openPage({
    name: 'MyTheme',
    page: MyThemePage,
    prepare: app => app.store.dispatch(setThemeVariant(stored)),
  });
  return { getChosen: () => store.getState().localSettings.themeVariant };
}

const getMarked = () => screen.getByRole('radio', { checked: true });

afterEach(() => jest.restoreAllMocks());

it.each<[stored: ThemeVariant, system: 'light' | 'dark', next: ThemeVariant]>([
  ['automatic-blue-beige', 'dark', 'dark-blue'],
  ['automatic', 'light', 'light'],
  ['light', 'dark', 'automatic'],
  ['dark-blue', 'light', 'automatic-blue-beige'],
])('the switch turns %s under a %s system into %s', async (stored, system, next) => {
  const log = jest.spyOn(analytics, 'logChangeMyTheme').mockResolvedValue();
  const { getChosen } = await openMyTheme(stored, system);
  await userEvent.press(screen.getByRole('switch'));
  expect(getChosen()).toBe(next);
  expect(log.mock.calls).toEqual([[{ themeVariant: next }]]);
});

it('takes a theme by its picture, unless the system decides', async () => {
  const { getChosen } = await openMyTheme('automatic', 'light');
  expect(getMarked()).toHaveAccessibleName('Light');
  await userEvent.press(screen.getByRole('radio', { name: 'Steel blue' }));
  expect(getChosen()).toBe('automatic');

  await userEvent.press(screen.getByRole('switch'));
  await userEvent.press(screen.getByRole('radio', { name: 'Steel blue' }));
  expect(getChosen()).toBe('dark-blue');
  expect(getMarked()).toHaveAccessibleName('Steel blue');
});
