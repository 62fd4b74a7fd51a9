import { useLingui } from '@lingui/react';
import { useDidomiConsent } from '~/analytics/consent/useDidomiConsents';
import { checkAndOpenUrl } from '~/navigation/checkAndOpenUrl';
import { videoSite } from '~/platform/videoSite';
import { PlaceholderBanner } from './PlaceholderBanner';

/** Whether the user accepts what the video site does with the data. A choice that can't be kept holds all the same. */
export function useAcceptYoutubeCookie() {
  const { isEnabled, enable } = useDidomiConsent('c:youtube', true);
  return { hasAccepted: isEnabled, accept: enable };
}

/** Comes before the first video of the video site. The words lead to its terms. */
export function AcceptYoutubeCookieCard() {
  const { i18n } = useLingui();
  return (
    <PlaceholderBanner onPress={() => checkAndOpenUrl(videoSite.terms)}>
      {i18n._('This video is hosted by YouTube. By playing it, you accept the terms and conditions of youtube.com.')}
    </PlaceholderBanner>
  );
}
