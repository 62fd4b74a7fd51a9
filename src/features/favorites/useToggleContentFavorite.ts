import { useApolloClient } from '@apollo/client/react';
import { useToggle } from '~/core/client/useToggle';
import { errorReporting } from '~/core/errors/errorReporting';
import type { FilterableFavoriteContentType } from '~/core/schemaEnums';
import { MARK_CONTENT_FAVORITE, UPDATED_FAVORITE_CONTENT_FRAGMENT } from './documents';
import { useFavoritesQueryData } from './favoritesLists';

type Options = {
  contentId: string;
  isFavorite: boolean;
  contentType: FilterableFavoriteContentType;
  /** The server has accepted the change. */
  onChange?: (isFavorite: boolean) => void;
};

/** Gives the function that bookmarks a content or takes it back, on every screen at once. */
export function useToggleContentFavorite({ contentId, isFavorite, contentType, onChange }: Options) {
  const client = useApolloClient();
  const list = useFavoritesQueryData(contentType);
  const { toggle } = useToggle(MARK_CONTENT_FAVORITE, {
    isOn: isFavorite,
    getVariables: isOn => ({ isFavorite: isOn, contentId }),
    update(cache, isOn) {
      cache.writeFragment({
        id: `Content:${contentId}`,
        fragment: UPDATED_FAVORITE_CONTENT_FRAGMENT,
        data: { __typename: 'Content', id: contentId, isFavorite: isOn },
      });
      list.update(client, cache, contentId, isOn);
    },
  });

  return async () => {
    errorReporting.recordLog('Mark content favorite', { context: 'useToggleContentFavorite' });
    const isOn = await toggle();
    if (isOn === undefined) return;
    if (isOn && !list.canShow(client.cache, contentId)) list.refetch(client);
    onChange?.(isOn);
  };
}
