import { useLingui } from '@lingui/react';
import {
  ANDROID_ACTION_SHEET_DESTRUCTIVE_COLOR,
  ANDROID_ACTION_SHEET_REGULAR_COLOR,
  useActionSheet,
} from '~/app/atoms/ActionSheet/useActionSheet';
import { CalendarIcon } from '~/app/atoms/icons/contentIcons';
import { TrashIcon } from '~/app/atoms/icons/interfaceIcons';
import { os } from '~/platform/os';

const ICON_SIZE = 18;

export function useMiniaturePhotoActionSheet(askForDeletion: () => void, askForDate: () => void) {
  const { i18n } = useLingui();
  return useActionSheet({
    choices: [
      {
        label: i18n._('Change the date'),
        icon: <CalendarIcon size={ICON_SIZE} color={ANDROID_ACTION_SHEET_REGULAR_COLOR} />,
        onPress: askForDate,
      },
      {
        label: i18n._('Delete the picture'),
        isDestructive: true,
        icon: <TrashIcon size={ICON_SIZE} color={ANDROID_ACTION_SHEET_DESTRUCTIVE_COLOR} />,
        onPress: askForDeletion,
      },
      os === 'ios' && { label: i18n._('Cancel'), isCancellation: true },
    ],
  });
}
