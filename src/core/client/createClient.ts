import { ApolloClient } from '@apollo/client';
import { ApolloLink } from '@apollo/client/link';
import type { Locale } from '~/core/schemaEnums';
import { env } from '~/platform/env';
import type { Identity } from '~/platform/identity/types';
import { os } from '~/platform/os';
import type { GetRunningUpdate } from '~/platform/updates/types';
import { fetchAnew } from './askAgain';
import { createAskerLink } from './links/askerLink';
import { createAuthenticationLink } from './links/authenticationLink';
import { connectionLink } from './links/connectionLink';
import { createDeviceLink } from './links/deviceLink';
import { errorLink } from './links/errorLink';
import { failedAnswerLink } from './links/failedAnswerLink';
import { createFreshAnswerLink } from './links/freshAnswerLink';
import { createHttpLink } from './links/httpLink';
import { idempotencyKeyLink } from './links/idempotencyKeyLink';
import { createLocaleLink } from './links/localeLink';
import { logLink } from './links/logLink';
import { getMyInfoLink } from './links/myInfoLink';
import { createReleaseLink } from './links/releaseLink';
import { repeatLink } from './links/repeatLink';
import { shownQueryLink } from './links/shownQueryLink';
import { timeoutLink } from './links/timeoutLink';
import { ObservedCache } from './observedCache';

export type ClientOptions = {
  identity: Pick<Identity, 'currentUser' | 'getToken'>;
  getInstallationId: () => Promise<string>;
  getRunningUpdate: GetRunningUpdate;
  /** The signed-in user's language on the server differs from the app's. */
  onLocaleChange: (locale: Locale) => Promise<void>;
  /** The device's own unless given. */
  fetch?: typeof fetch;
  cache?: ObservedCache;
};

/** The client through which every operation reaches the server. Each link is one step of the way, in this order. */
export function createClient({
  identity,
  getInstallationId,
  getRunningUpdate,
  onLocaleChange,
  fetch,
  cache = new ObservedCache(),
}: ClientOptions) {
  const client = new ApolloClient({
    cache,
    link: ApolloLink.from([
      errorLink,
      repeatLink,
      getMyInfoLink({ onLocaleChange }),
      shownQueryLink,
      createAskerLink(identity),
      // Not above: what somebody has asked who is gone would be asked again as nobody.
      createFreshAnswerLink(),
      connectionLink,
      timeoutLink,
      // Before any other step that takes time: the token must be the asker's.
      createAuthenticationLink(identity),
      createReleaseLink(getRunningUpdate),
      createDeviceLink(getInstallationId),
      createLocaleLink(identity),
      idempotencyKeyLink,
      logLink,
      failedAnswerLink,
      createHttpLink(env.API_BASE_URL, fetch),
    ]),
    clientAwareness: { name: os, version: env.VERSION },
    // Asked again by the screen itself, lists keep their rows as they do otherwise.
    defaultOptions: { watchQuery: { fetchPolicy: 'cache-and-network', refetchWritePolicy: 'merge' } },
  });
  cache.onDoubtfulShown(({ query, variables }) => fetchAnew(client, query, variables));
  return client;
}
