import { i18n } from '~/core/translations/i18n';
import { isVersionAtLeast } from '~/core/utils/isVersionAtLeast';
import { showAlert } from '~/platform/alert';
import { appVersion } from '~/platform/appVersion';
import type { DynamicLink } from '~/platform/dynamicLinks';
import { os } from '~/platform/os';

function isAppRecentEnough({ minimumAppVersion }: DynamicLink) {
  if (!minimumAppVersion) return true;
  return os === 'android'
    ? typeof minimumAppVersion === 'number' && appVersion.build >= minimumAppVersion
    : typeof minimumAppVersion === 'string' && isVersionAtLeast(appVersion.version, minimumAppVersion);
}

/** Uses the link, unless it needs a newer app: then the user is told so. */
export function handleDynamicLink<Result>(link: DynamicLink, use: (link: DynamicLink) => Result) {
  if (isAppRecentEnough(link)) return use(link);
  showAlert({ title: i18n._('Incompatible version'), message: i18n._('Please update the app') });
  return undefined;
}
