import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { ACTION_LIST_ICON_SIZE } from '~/app/atoms/ActionList/actionButtonWidth';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { FavoriteIcon } from '~/app/atoms/icons/contentIcons';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { useMarkMySpaceFilled } from '~/navigation/firstScreen/useMarkMySpaceFilled';
import { type FavoriteContentType, getFilterableFavoriteContentTypeFromContentType } from './FavoriteContentType';
import { useToggleContentFavorite } from './useToggleContentFavorite';

type ListFavoriteButtonProps = {
  contentId: string;
  isFavorite: boolean;
  contentType: FavoriteContentType;
  onPress?: () => void;
  iconSize?: number;
  /** For a row of actions. */
  withActionLabel?: boolean;
};

/** Bookmarks a recipe or a video, or takes the bookmark back. */
export function ListFavoriteButton({
  contentId,
  isFavorite,
  contentType,
  onPress,
  iconSize = ACTION_LIST_ICON_SIZE,
  withActionLabel,
}: ListFavoriteButtonProps) {
  const { i18n } = useLingui();
  const { onPressFavoriteContent } = useFavoriteContentButton({ contentId, isFavorite, contentType, onPress });
  const drawIcon = ({ color }: { color: string }) => (
    <FavoriteIcon favorite={isFavorite} size={iconSize} favoriteColor={color} notFavoriteColor={color} />
  );
  const label = i18n._('Favorite');
  const { overPage } = useTheme().colors.text;

  return withActionLabel ? (
    <ActionIconButtonWithLabel
      label={label}
      textColor={overPage}
      variant="secondary"
      aria-pressed={isFavorite}
      onPress={onPressFavoriteContent}
    >
      {drawIcon}
    </ActionIconButtonWithLabel>
  ) : (
    <IconButton
      accessibilityLabel={label}
      aria-pressed={isFavorite}
      variant="secondary"
      onPress={onPressFavoriteContent}
    >
      {drawIcon}
    </IconButton>
  );
}

type Options = Pick<ListFavoriteButtonProps, 'contentId' | 'isFavorite' | 'contentType' | 'onPress'>;

export function useFavoriteContentButton({ contentId, isFavorite, contentType, onPress }: Options) {
  const markMySpaceFilled = useMarkMySpaceFilled();
  const toggleFavorite = useToggleContentFavorite({
    contentId,
    isFavorite,
    contentType: getFilterableFavoriteContentTypeFromContentType(contentType),
    onChange: isAdded => {
      if (isAdded) toast.showSuccess(i18n._('Added to favorites'));
    },
  });

  return {
    onPressFavoriteContent() {
      void toggleFavorite();
      markMySpaceFilled();
      onPress?.();
    },
  };
}
