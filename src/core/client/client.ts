import { i18n } from '~/core/translations/i18n';
import { importAndActivateLocale } from '~/core/translations/importAndActivateLocale';
import { setStoredLocale } from '~/core/translations/locale';
import { env } from '~/platform/env';
import { identity } from '~/platform/identity';
import { getInstallationId } from '~/platform/installationId';
import { getRunningUpdate } from '~/platform/updates';
import { makeSure } from './askAgain';
import { createClient } from './createClient';
import { ObservedCache } from './observedCache';
import { createCachePersistence } from './persistCache';

const cache = new ObservedCache();

export const cachePersistence = createCachePersistence(cache);

/** The app's one client. Components get it from its provider. */
export const client = createClient({
  cache,
  identity,
  getInstallationId,
  getRunningUpdate,
  async onLocaleChange(locale) {
    if (!env.FEATURE_FLAG_I18N) return;
    await setStoredLocale(locale);
    await importAndActivateLocale(locale, i18n);
    await makeSure(client);
  },
});

// Whoever logs out leaves nothing behind, also when the app ends right after.
client.onClearStore(cachePersistence.save);
