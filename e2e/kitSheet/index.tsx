/**
 * Every piece of the UI kit in its telling states: `npm run kit`, then open the address with `?theme=dark`,
 * `&locale=fr`, `&lot=controls` or `&os=android`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import styled, { ThemeProvider } from 'styled-components/native';
import { ActionSheetProvider } from '~/app/atoms/ActionSheet/ActionSheetProvider';
import { AlertHost } from '~/app/atoms/AlertHost/AlertHost';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ConfettiContextProvider } from '~/app/atoms/Confetti/ConfettiContextProvider';
import { PhotoCropperHost } from '~/app/atoms/PhotoCropper/PhotoCropperHost';
import { ScrollViewDisablerProvider } from '~/app/atoms/ScrollViewDisabler/ScrollViewDisablerProvider';
import { SnackbarHost } from '~/app/atoms/SnackbarHost/SnackbarHost';
import { ios_setSnackBarReady } from '~/core/errors/toast';
import { useMarkSplashScreenHiddenForGood } from '~/core/splash/splashScreenState';
import { inferTheme } from '~/core/theme/inferTheme';
import { useAppFonts } from '~/core/theme/useAppFonts';
import { I18nProvider } from '~/core/translations/I18nProvider';
import { i18n } from '~/core/translations/i18n';
import { importAndActivateLocale } from '~/core/translations/importAndActivateLocale';
import { isValidLocale } from '~/core/translations/locale';
import { behaveAsPhone } from '~/platform/layout';
import * as calendars from './kitCalendars';
import * as controls from './kitControls';
import * as frame from './kitFrame';
import * as icons from './kitIcons';
import * as media from './kitMedia';
import * as pages from './kitPages';
import * as video from './kitVideo';

/**
 * Sheet mounts render as a component, so it may use hooks, and the state of each piece is its own.
 */
type Piece = { title: string; render: () => ReactNode };

/**
 * The keys are what `lot` in the address may name, and their order is the order on the sheet.
 */
const lots: Record<string, { pieces: Piece[] }> = { icons, controls, calendars, media, video, frame, pages };

/**
 * Read once, when the module loads. Another theme, locale or lot therefore takes a new load of the
 * page, and nothing below has to react to a change.
 */
const address = new URLSearchParams(location.search);
const theme = inferTheme(address.get('theme') ?? 'light');
const locale = address.get('locale');
const lot = address.get('lot');

const Stack = createStackNavigator();

function Sheet() {
  // Without a lot every piece is shown; a name that is not in lots leaves the sheet empty.
  const shown = Object.entries(lots).filter(([name]) => !lot || name === lot);
  // The pieces of several lots end up in one list with their titles as keys, so a title must not
  // occur twice, even in different lots. Render is written with a capital because JSX would take a
  // lower-case name for a built-in element.
  return (
    <ScrollView style={{ backgroundColor: theme.colors.background.page }}>
      {shown.flatMap(([, { pieces }]) =>
        pieces.map(({ title, render: Render }) => (
          <Section key={title}>
            <Title>{title}</Title>
            <Render />
          </Section>
        )),
      )}
    </ScrollView>
  );
}

/**
 * Sets up around the sheet what the pieces expect from the app: theme, translations, navigation
 * and the providers of sheets, scrolling and confetti. The hosts of cropper, alerts and snackbars
 * come after the navigation, so they are drawn over it, yet inside ThemeProvider, whose theme they
 * can read.
 */
function KitSheet() {
  const [isReady, setIsReady] = useState(false);
  const hasFonts = useAppFonts();
  const markSplashScreenHiddenForGood = useMarkSplashScreenHiddenForGood();

  // A missing locale, or one that isValidLocale turns down, becomes English. The sheet waits for
  // the import, so no piece is drawn before its texts are there.
  useEffect(() => {
    markSplashScreenHiddenForGood();
    ios_setSnackBarReady();
    void importAndActivateLocale(isValidLocale(locale) ? locale : 'en', i18n).then(() => setIsReady(true));
  }, [markSplashScreenHiddenForGood]);

  // All hooks stand above this return, since React needs them in the same order on every render.
  if (!isReady || !hasFonts) return <View />;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <I18nProvider FEATURE_FLAG_I18N={false} onLocale={() => {}}>
        <ThemeProvider theme={theme}>
          <ActionSheetProvider>
            <ScrollViewDisablerProvider>
              <ConfettiContextProvider>
                <NavigationContainer>
                  <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
                    <Stack.Screen name="Sheet" component={Sheet} />
                  </Stack.Navigator>
                </NavigationContainer>
              </ConfettiContextProvider>
            </ScrollViewDisablerProvider>
          </ActionSheetProvider>
          <PhotoCropperHost />
          <AlertHost />
          <SnackbarHost />
        </ThemeProvider>
      </I18nProvider>
    </SafeAreaProvider>
  );
}

/**
 * Sheet uses this constant and the next above their declaration. That works because it is rendered
 * only after the module has run to its end.
 */
const Section = styled.View`
  padding: ${({ theme }) => theme.margins.x3}px ${({ theme }) => theme.margins.x4}px;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_S.css}
  color: ${({ theme }) => theme.colors.text.overPageSecondary};
`;

// Has to come before the app is registered, so that the first render already finds the phone's
// behaviour.
behaveAsPhone();
registerRootComponent(KitSheet);
