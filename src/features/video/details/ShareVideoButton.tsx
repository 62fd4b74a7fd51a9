import { ShareButton } from '~/features/catalogue/presentation/ShareButton';
import type { ShareParams } from '~/features/sharing/shareLinks';
import { useShareLink } from '~/features/sharing/useShareLink';

export function ShareVideoButton(params: ShareParams<'video'>) {
  const { shareLink, isLoadingShortLink } = useShareLink('video', params);
  return shareLink && <ShareButton onPress={shareLink} isLoadingShortLink={isLoadingShortLink} />;
}
