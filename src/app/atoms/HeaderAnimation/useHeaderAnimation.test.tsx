import { act, renderHook } from '@testing-library/react-native';
import { makeMutable } from 'react-native-reanimated';
import { ThemeProvider } from 'styled-components/native';
import type { AppTheme } from '~/core/theme/createTheme';
import { darkTheme } from '~/core/theme/darkTheme';
import { lightTheme } from '~/core/theme/lightTheme';
import { useHeaderAnimation } from './useHeaderAnimation';

const plain = { isHeaderScrollAnimated: true };
const banner = { ...plain, isHeaderAnimatedBanner: true };
const fadeIn = { ...plain, isFadeInAnimation: true };
const over200 = { ...fadeIn, headerHeight: 200 };

it.each([
  // Light texts on the status bar mean that the header's parts are white.
  [plain, -300, 1, 'dark-content'],
  [plain, -150, 0.5, 'dark-content'],
  [plain, 0, 0, 'light-content'],
  [plain, 37.5, 0.5, 'dark-content'],
  [plain, 200, 1, 'dark-content'],
  [banner, -150, 0, 'light-content'],
  [banner, 37, 37 / 75, 'light-content'],
  [banner, 37.5, 0.5, 'dark-content'],
  [{ isHeaderScrollAnimated: false, isHeaderAnimatedBanner: true }, 0, 1, 'dark-content'],
])('%j at %d px is opaque by %d with %s', async (options, offset, opacity, statusBarStyle) => {
  await expectHeader(options, offset, lightTheme, opacity, statusBarStyle);
});

it.each([
  // In the dark theme the parts are white over an opaque header, and dark grey before.
  [over200, 166, 0, 'dark-content'],
  [over200, 199, 0.5, 'dark-content'],
  [over200, 232, 1, 'light-content'],
  [fadeIn, 18, 18 / 75, 'dark-content'],
  [fadeIn, 20, 20 / 75, 'light-content'],
  [fadeIn, 37.5, 0.5, 'dark-content'],
])('in the dark theme %j at %d px is opaque by %d with %s', async (options, offset, opacity, statusBarStyle) => {
  await expectHeader(options, offset, darkTheme, opacity, statusBarStyle);
});

type Options = Omit<Parameters<typeof useHeaderAnimation>[0], 'scrollAnimatedValue'>;

/** The page is first drawn at its top, and then scrolls. */
async function expectHeader(options: Options, offset: number, theme: AppTheme, opacity: number, statusBar: string) {
  const scrollAnimatedValue = makeMutable(0);
  const { result } = renderHook(() => useHeaderAnimation({ ...options, scrollAnimatedValue }), {
    wrapper: ({ children }) => <ThemeProvider theme={theme}>{children}</ThemeProvider>,
  });
  await act(async () => {
    scrollAnimatedValue.value = offset;
    await new Promise(requestAnimationFrame);
  });
  const { animatedHeaderOpacityStyle, statusBarStyle } = result.current;
  expect(animatedHeaderOpacityStyle.opacity.value).toBeCloseTo(opacity);
  expect(statusBarStyle).toBe(statusBar);
}
