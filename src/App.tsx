/*
 * Starts the app and decides when its screens may show. The hooks feed each other: the locale lets
 * the consent question begin, the consent state goes to the remote config, and the Apollo client
 * to its cache migration. `isReady` joins the results and swaps the boot splash for the navigator
 * inside its providers. The hosts for alerts, snackbars and photo cropping stand beside that
 * switch, so they are there in both states. Analytics is flushed once neither consent nor config
 * is pending.
 */
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { analytics } from '~/analytics/analytics';
import { ConsentNotice } from '~/analytics/consent/ConsentNotice';
import { useGDPRConsent } from '~/analytics/consent/useGDPRConsent';
import { useLogAppState } from '~/analytics/logHooks/useLogAppState';
import { useLogCodePushVersion } from '~/analytics/logHooks/useLogCodePushVersion';
import { useLogRecentInstall } from '~/analytics/logHooks/useLogRecentInstall';
import { useLogUserId } from '~/analytics/logHooks/useLogUserId';
import { AlertHost } from '~/app/atoms/AlertHost/AlertHost';
import { ErrorBoundary } from '~/app/atoms/ErrorBoundary/ErrorBoundary';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { PhotoCropperHost } from '~/app/atoms/PhotoCropper/PhotoCropperHost';
import { SnackbarHost } from '~/app/atoms/SnackbarHost/SnackbarHost';
import { OutboxSender } from '~/core/client/OutboxSender';
import { useApolloClient } from '~/core/client/useApolloClient';
import { useApolloHeavyCacheFlush } from '~/core/client/useApolloHeavyCacheFlush';
import { useCacheMigration } from '~/core/client/useCacheMigration';
import { recordSilently } from '~/core/errors/recordSilently';
import { useForceUpdateOnFeatureFlagsChanged } from '~/core/remoteConfig/useForceUpdateOnFeatureFlagsChanged';
import { useSetupRemoteConfig } from '~/core/remoteConfig/useSetupRemoteConfig';
import { BootSplashWithLoader } from '~/core/splash/BootSplashWithLoader';
import { SplashScreenModal } from '~/core/splash/SplashScreenModal';
import { ThemeProvider } from '~/core/theme/ThemeProvider';
import { useAppFonts } from '~/core/theme/useAppFonts';
import { alarm } from '~/core/timers/alarm';
import { I18nProvider } from '~/core/translations/I18nProvider';
import { useSetupLocale } from '~/core/translations/useSetupLocale';
import { useUpdateOnResume } from '~/core/updates/useUpdateOnResume';
import { PendingActivitySaver } from '~/features/activity/PendingActivitySaver';
import { useDebugLinking } from '~/features/developerTools/useDebugLinking';
import { RootNavigator } from '~/navigation/RootNavigator';
import { env } from '~/platform/env';
import { lockPortrait } from '~/platform/orientation';
import { AppProviders } from './AppProviders';
import { withRedux } from './withRedux';

/**
 * Works ahead of the declaration because function declarations are hoisted; a `const` component
 * would still be uninitialised here.
 */
export const App = withRedux(AppComponent);

/** The start, step by step. The boot splash shows until all that the screens need is there. */
function AppComponent() {
  // `void` makes the effect return undefined; React would take a returned promise for a cleanup
  // function.
  useEffect(() => void lockPortrait().catch(recordSilently('Lock portrait')), []);
  useUpdateOnResume();
  useLogCodePushVersion();
  useLogAppState();
  useLogUserId();
  useLogRecentInstall();
  useForceUpdateOnFeatureFlagsChanged();

  const hasFonts = useAppFonts();
  const { loading: isLoadingLocale } = useSetupLocale();
  // `ConsentNotice` is mounted only once the locale has loaded, so the question is skipped until
  // then.
  const { isConsenting } = useGDPRConsent({ skip: isLoadingLocale });
  const { config, isLoading: isLoadingConfig } = useSetupRemoteConfig({ isConsenting });
  useFlushAnalyticsQueue({ isWaiting: isConsenting || isLoadingConfig });

  // The client can be missing on early renders. The two hooks below are called all the same, as
  // hooks can't be conditional.
  const client = useApolloClient();
  useApolloHeavyCacheFlush(client);
  const { finished: hasMigratedCache } = useCacheMigration(client);

  useDebugLinking({
    apolloClient: !!client,
    finishedMigrating: hasMigratedCache,
    isRemoteConfigInitialized: !!config,
    isConsenting,
  });

  // A config that is there is enough, even while `isLoadingConfig` is true. Testing `config` and
  // `client` themselves lets TypeScript pass them on as present. If one of these conditions falls
  // back, the providers and the navigator unmount and lose their state.
  const isReady = hasFonts && !isLoadingLocale && !isConsenting && config && client && hasMigratedCache;
  // `ConsentNotice` has to stay outside the `isReady` branch: that branch waits for the end of
  // `isConsenting`, so a notice within it could never be answered.
  return (
    <GestureHandlerRootView style={{ flex: 1 }} {...touches}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <I18nProvider FEATURE_FLAG_I18N={env.FEATURE_FLAG_I18N && !isLoadingLocale} onLocale={logLocale}>
          <ThemeProvider>
            {isReady ? (
              <ErrorBoundary renderError={retry => <ErrorPage hideCheckConnectionText refetch={retry} />}>
                <AppProviders client={client} config={config} isLoadingConfig={isLoadingConfig}>
                  <SplashScreenModal />
                  <PendingActivitySaver />
                  <OutboxSender />
                  <RootNavigator />
                </AppProviders>
              </ErrorBoundary>
            ) : (
              <BootSplashWithLoader />
            )}
            {!isLoadingLocale && <ConsentNotice />}
            <PhotoCropperHost />
            <AlertHost />
            <SnackbarHost />
          </ThemeProvider>
        </I18nProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

/** Any touch silences a cooking timer that rings. Fingers touch, mice point, and Android's screen reader clicks. */
const touches = {
  onTouchStart: alarm.stopOnceHeard,
  onPointerDown: alarm.stopOnceHeard,
  onClickCapture: alarm.stopOnceHeard,
};

/** What was logged before the user's choice leaves once that choice holds. */
function useFlushAnalyticsQueue({ isWaiting }: { isWaiting: boolean }) {
  // Runs when `isWaiting` changes. If the user answers while the config still loads, nothing
  // changes yet; the timer starts when the config has finished too.
  useEffect(() => {
    if (isWaiting) return;
    setTimeout(() => {
      analytics.flushQueue().catch(recordSilently('Flush analytics queue after consenting'));
    }, 100);
  }, [isWaiting]);
}

/**
 * Declared outside the component, so that `I18nProvider` gets the same function on every render.
 */
const logLocale = (locale: string) => void analytics.setUserProperty('qrn_locale', locale);
