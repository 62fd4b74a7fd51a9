/*
 * Wraps the screens in the contexts that they read. The client, the config and its loading state
 * come as props from `App`, which mounts this only when client and config exist; `env` is
 * imported. A context reaches only what is nested inside it, so a provider can use those around it
 * but not those within it, and moving one means checking what it reads. The hosts for alerts,
 * snackbars and the photo cropper stand outside in `App` and get none of these contexts.
 */
import type { ApolloClient } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import type { ReactNode } from 'react';
import { PortalProvider } from 'react-native-teleport';
import { DidomiConsentsProvider } from '~/analytics/consent/DidomiConsentsProvider';
import { ActionSheetProvider } from '~/app/atoms/ActionSheet/ActionSheetProvider';
import { ConfettiContextProvider } from '~/app/atoms/Confetti/ConfettiContextProvider';
import { ScrollViewDisablerProvider } from '~/app/atoms/ScrollViewDisabler/ScrollViewDisablerProvider';
import { EnvironmentContextProvider } from '~/core/EnvironmentContext';
import { RemoteConfigContextProvider } from '~/core/remoteConfig/RemoteConfigContext';
import { MultipleTimersContextProvider } from '~/core/timers/MultipleTimersContext';
import { PlannerViewProvider } from '~/features/planner/PlannerViewContext';
import { ThirdPartyAppInstallCheckContextProvider } from '~/features/sharing/achievement/instagram';
import { ShoppingListContextProvider } from '~/features/shoppingList/ShoppingListContext';
import { GoogleCastProvider } from '~/features/video/cast/GoogleCastProvider';
import { PushNotificationsContextProvider } from '~/notifications/PushNotificationsContext';
import { env, type RemoteConfig } from '~/platform/env';

/**
 * `client` and `config` are required, so the caller must wait for both. `isLoadingConfig` can
 * still be true beside a config, and travels with it to `RemoteConfigContextProvider`.
 */
type AppProvidersProps = { client: ApolloClient; config: RemoteConfig; isLoadingConfig: boolean; children: ReactNode };

/** What every screen may ask for, outermost first. */
export function AppProviders({ client, config, isLoadingConfig, children }: AppProvidersProps) {
  // `PortalProvider` sits innermost, right around the screens, with all the other contexts above
  // it. Apollo's provider is outermost, so the client is within reach of the other providers too.
  return (
    <ApolloProvider client={client}>
      <ActionSheetProvider>
        <ScrollViewDisablerProvider>
          <RemoteConfigContextProvider remoteConfig={config} isLoading={isLoadingConfig}>
            <EnvironmentContextProvider env={env}>
              <DidomiConsentsProvider>
                <ConfettiContextProvider>
                  <MultipleTimersContextProvider>
                    <PlannerViewProvider>
                      <PushNotificationsContextProvider>
                        <GoogleCastProvider>
                          <ThirdPartyAppInstallCheckContextProvider>
                            <ShoppingListContextProvider>
                              <PortalProvider>{children}</PortalProvider>
                            </ShoppingListContextProvider>
                          </ThirdPartyAppInstallCheckContextProvider>
                        </GoogleCastProvider>
                      </PushNotificationsContextProvider>
                    </PlannerViewProvider>
                  </MultipleTimersContextProvider>
                </ConfettiContextProvider>
              </DidomiConsentsProvider>
            </EnvironmentContextProvider>
          </RemoteConfigContextProvider>
        </ScrollViewDisablerProvider>
      </ActionSheetProvider>
    </ApolloProvider>
  );
}
