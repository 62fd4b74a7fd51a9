import { ApolloProvider } from '@apollo/client/react';
import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { analytics } from '~/analytics/analytics';
import { ConsentNotice } from '~/analytics/consent/ConsentNotice';
import { DidomiConsentsProvider } from '~/analytics/consent/DidomiConsentsProvider';
import { useGDPRConsent } from '~/analytics/consent/useGDPRConsent';
import { useLogAppState } from '~/analytics/logHooks/useLogAppState';
import { useLogCodePushVersion } from '~/analytics/logHooks/useLogCodePushVersion';
import { useLogRecentInstall } from '~/analytics/logHooks/useLogRecentInstall';
import { useLogUserId } from '~/analytics/logHooks/useLogUserId';
import { useApolloClient } from '~/core/client/useApolloClient';
import { useApolloHeavyCacheFlush } from '~/core/client/useApolloHeavyCacheFlush';
import { useCacheMigration } from '~/core/client/useCacheMigration';
import { EnvironmentContextProvider, env } from '~/core/env';
import { handleError } from '~/core/errors/handleError';
import { RemoteConfigContextProvider } from '~/core/remoteConfig/RemoteConfigContext';
import { useForceUpdateOnFeatureFlagsChanged } from '~/core/remoteConfig/useForceUpdateOnFeatureFlagsChanged';
import { useSetupRemoteConfig } from '~/core/remoteConfig/useSetupRemoteConfig';
import { BootSplashWithLoader } from '~/core/splash/BootSplashWithLoader';
import { SplashScreenModal } from '~/core/splash/SplashScreenModal';
import { ThemeProvider } from '~/core/theme/ThemeProvider';
import { useAppFonts } from '~/core/theme/useAppFonts';
import { I18nProvider } from '~/core/translations/I18nProvider';
import { useSetupLocale } from '~/core/translations/useSetupLocale';
import { lockPortrait } from '~/platform/orientation';
import { withRedux } from './withRedux';

/** Consent first, then the events that waited for it. */
function useFlushAnalyticsQueue(isWaiting: boolean) {
  useEffect(() => {
    if (isWaiting) return;
    setTimeout(() => {
      analytics.flushQueue().catch(error =>
        handleError({
          record: { error, context: 'Flush analytics queue after consenting' },
          errorMessageAlreadyShown: true,
        }),
      );
    }, 100);
  }, [isWaiting]);
}

const logLocale = (locale: string) => void analytics.setUserProperty('qrn_locale', locale);

function AppComponent() {
  useEffect(() => {
    lockPortrait().catch(error =>
      handleError({ record: { error, context: 'Lock portrait' }, errorMessageAlreadyShown: true }),
    );
  }, []);
  useLogCodePushVersion();
  useLogAppState();
  useLogUserId();
  useLogRecentInstall();
  useForceUpdateOnFeatureFlagsChanged();
  const hasFonts = useAppFonts();
  const { loading } = useSetupLocale();
  const { isConsenting } = useGDPRConsent({ skip: loading });
  const { config, isLoading } = useSetupRemoteConfig({ isConsenting });
  useFlushAnalyticsQueue(isConsenting || isLoading);
  const client = useApolloClient();
  useApolloHeavyCacheFlush(client);
  const { finished } = useCacheMigration(client);

  const isReady = client && finished && config && hasFonts && !isConsenting && !loading;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <ThemeProvider>
        {isReady ? (
          <I18nProvider FEATURE_FLAG_I18N={env.FEATURE_FLAG_I18N} onLocale={logLocale}>
            <ApolloProvider client={client}>
              <RemoteConfigContextProvider remoteConfig={config} isLoading={isLoading}>
                <EnvironmentContextProvider env={env}>
                  <DidomiConsentsProvider>
                    <SplashScreenModal />
                  </DidomiConsentsProvider>
                </EnvironmentContextProvider>
              </RemoteConfigContextProvider>
            </ApolloProvider>
          </I18nProvider>
        ) : (
          <BootSplashWithLoader />
        )}
        {!loading && (
          <I18nProvider FEATURE_FLAG_I18N={false} onLocale={logLocale}>
            <ConsentNotice />
          </I18nProvider>
        )}
      </ThemeProvider>
    </SafeAreaProvider>
  );
}

export const App = withRedux(AppComponent);
