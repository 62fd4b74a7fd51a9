/*
 * Draws the share button of a category: a press calls the given `shareLink`, and the button shows
 * as loading while `isLoadingShortLink` is true. The icon takes its colour from the button.
 */
import { useLingui } from '@lingui/react';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { ShareIcon } from '~/app/atoms/icons/interfaceIcons';

type ShareCategoryButtonProps = { shareLink: () => void; isLoadingShortLink: boolean };

export function ShareCategoryButton({ shareLink, isLoadingShortLink }: ShareCategoryButtonProps) {
  const { i18n } = useLingui();
  return (
    <IconButton
      accessibilityLabel={i18n._('Share')}
      variant="secondary"
      loading={isLoadingShortLink}
      onPress={shareLink}
    >
      {({ color }) => <ShareIcon size={22} color={color} />}
    </IconButton>
  );
}
