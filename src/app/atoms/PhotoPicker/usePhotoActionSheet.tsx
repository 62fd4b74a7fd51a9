import { useLingui } from '@lingui/react';
import { type ReactNode, useMemo } from 'react';
import {
  ANDROID_ACTION_SHEET_DESTRUCTIVE_COLOR,
  ANDROID_ACTION_SHEET_REGULAR_COLOR,
  useActionSheet,
} from '~/app/atoms/ActionSheet/useActionSheet';
import { CameraIcon, ImageLibraryIcon, TrashIcon } from '~/app/atoms/icons/interfaceIcons';
import { os } from '~/platform/os';

const ICON_SIZE = 18;

type Options = { canDeletePicture?: boolean; onCancel?: () => void; renderTitle?: () => ReactNode };

/** Offers the ways to a photo and, where there is one, to be rid of it. */
export function usePhotoActionSheet(
  takePhoto: () => void,
  chooseFromGallery: () => void,
  deletePicture?: () => void,
  { canDeletePicture = false, onCancel, renderTitle }: Options = {},
) {
  const { i18n } = useLingui();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts change with the language
  const choices = useMemo(
    () => [
      {
        label: i18n._('Take photo'),
        icon: <CameraIcon type="filled" size={ICON_SIZE} color={ANDROID_ACTION_SHEET_REGULAR_COLOR} />,
        onPress: takePhoto,
      },
      {
        label: i18n._('Select from gallery'),
        icon: <ImageLibraryIcon size={ICON_SIZE} color={ANDROID_ACTION_SHEET_REGULAR_COLOR} />,
        onPress: chooseFromGallery,
      },
      canDeletePicture && {
        label: i18n._('Delete the picture'),
        isDestructive: true,
        icon: <TrashIcon size={ICON_SIZE} color={ANDROID_ACTION_SHEET_DESTRUCTIVE_COLOR} />,
        onPress: deletePicture,
      },
      os === 'ios' && { label: i18n._('Cancel'), isCancellation: true },
    ],
    [i18n, i18n.locale, canDeletePicture, takePhoto, chooseFromGallery, deletePicture],
  );
  return useActionSheet({ choices, onCancel, renderTitle });
}
