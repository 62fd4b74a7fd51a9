/*
 * Turns a piece of content into a short link and hands it to the share sheet. The long link is
 * worked out at each render, while the short one is created only on a press. That press logs the
 * click, waits for the short link, opens the sheet with it and, once the sheet reports a share,
 * logs that too. A failure at any awaited step ends in handleError and does not reach the caller.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { analytics } from '~/analytics/analytics';
import { adaptLabelForAnalytics } from '~/analytics/labels';
import { handleError } from '~/core/errors/handleError';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { i18n } from '~/core/translations/i18n';
import { dynamicLinks } from '~/platform/dynamicLinks';
import { env } from '~/platform/env';
import { share } from '~/platform/share';
import {
  getShareLink,
  type SharedContentType,
  type ShareLink,
  type ShareParams,
  toSocialDescription,
} from './shareLinks';

type Options = {
  /** Put before the link. */
  messagePrefix?: string;
};

type Shared<Type extends SharedContentType> = (ShareParams<Type> & Options) | { skip: true };

/** Gives the action that shares a content, or null while there is nothing to share. */
export function useShareLink<Type extends SharedContentType>(contentType: Type, params: Shared<Type>) {
  const link = 'skip' in params ? undefined : getShareLink(contentType, params);

  // Without a navigation in the context this is undefined, and the focus test below then lets the
  // sharing go on.
  const navigation = useContext(NavigationContext);
  const [buildLink, isLoadingShortLink] = useLoadingCallback(generateNativeShortDynamicLink);

  async function shareLink() {
    if (!link || 'skip' in params) return;
    // Both events are built from this object, so a click and the share that follows it carry the
    // same name and type.
    const shared = { contentName: adaptLabelForAnalytics(link.label ?? link.name, 30), contentType };
    void analytics.logClickOnShareContent(shared);
    // Declared outside the try so that the catch can tell the steps apart: still unset, the link
    // was not created; set, the sheet or what follows it failed.
    let shortLink: string | undefined;
    try {
      shortLink = await buildLink(link, params);
      // The sheet would lie over the page to which the user has gone on.
      if (!shortLink || navigation?.isFocused() === false) return;
      // A missing or empty prefix is dropped before the join, so the link then stands alone
      // without a leading space.
      const message = [params.messagePrefix, shortLink].filter(Boolean).join(' ');
      const { isShared, isCopied, activityType } = await share.open({ title: link.title, message });
      if (isCopied) toast.showSuccess(i18n._('The link is in your clipboard'));
      if (isShared) void analytics.logShareContent({ ...shared, activityType });
    } catch (error) {
      const errorMessageKey = shortLink ? 'UNKNOWN' : 'NETWORK';
      handleError({ record: { error, context: `Sharing ${contentType}` }, errorMessageKey });
    }
  }

  return { shareLink: link ? shareLink : null, isLoadingShortLink };
}

/** A short address that opens the content in the app or, on other devices, in the web app. */
function generateNativeShortDynamicLink(
  { deeplinkPath, webPath, name }: ShareLink,
  { socialDescription, socialImage }: ShareParams<SharedContentType>,
) {
  const domainUriPrefix = `https://${env.FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN}`;
  return dynamicLinks.createShortLink({
    domainUriPrefix,
    link: `${domainUriPrefix}/${deeplinkPath}`,
    androidPackageName: env.ANDROID_APP_ID,
    iosBundleId: env.IOS_APP_ID,
    iosAppStoreId: env.IOS_APP_STORE_ID,
    fallbackUrl: `${env.WEB_URL}/${webPath}`,
    social: {
      title: name,
      descriptionText: toSocialDescription(socialDescription),
      imageUrl: socialImage ?? undefined,
    },
  });
}
