import { I18nProvider } from '@lingui/react';
import { render } from '@testing-library/react-native';
import { type ReactElement, type ReactNode, useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ThemeProvider } from 'styled-components/native';
import { useMarkSplashScreenHiddenForGood } from '~/core/splash/splashScreenState';
import { lightTheme } from '~/core/theme/lightTheme';
import { i18n } from '~/core/translations/i18n';

const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 47, bottom: 34, left: 0, right: 0 } };

/** Renders an element of the UI kit with what it reads: theme, texts and safe area, after the splash screen. */
export const renderInKit = (element: ReactElement) => render(element, { wrapper: Kit });

export function Kit({ children }: { children: ReactNode }) {
  const markSplashScreenHiddenForGood = useMarkSplashScreenHiddenForGood();
  useEffect(markSplashScreenHiddenForGood, [markSplashScreenHiddenForGood]);
  return (
    <I18nProvider i18n={i18n}>
      <SafeAreaProvider initialMetrics={metrics}>
        <ThemeProvider theme={lightTheme}>{children}</ThemeProvider>
      </SafeAreaProvider>
    </I18nProvider>
  );
}
