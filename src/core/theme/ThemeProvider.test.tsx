/*
 * Changes the theme through `useThemeVariant` and checks that the styled-components context and
 * `getTheme` both follow.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { useThemeVariant } from '~/core/localSettings/useThemeVariant';
import { store } from '~/store';
import { getTheme } from './getTheme';
import { ThemeProvider } from './ThemeProvider';

it('applies a newly chosen theme at once, inside and outside components', () => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <ThemeProvider>{children}</ThemeProvider>
    </Provider>
  );
  const { result } = renderHook(() => ({ theme: useTheme(), ...useThemeVariant() }), { wrapper });

  // `act` flushes the updates and effects, so `result.current` below is already the new render.
  act(() => result.current.changeThemeVariant('light-beige'));

  expect(result.current.theme.themeVariant).toBe('light-beige');
  // `toBe` compares identity: both ways must give the same object, not equal copies.
  expect(getTheme()).toBe(result.current.theme);
});
