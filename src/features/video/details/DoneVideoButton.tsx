import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { ACTION_LIST_ICON_SIZE } from '~/app/atoms/ActionList/actionButtonWidth';
import { DoneIcon } from '~/app/atoms/icons/DoneIconAdapter';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { useNullableShareBottomSheetContext } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { useToggleContentDone } from './useToggleContentDone';

export function DoneVideoButton({ contentId, isDone }: { contentId: string; isDone: boolean }) {
  const { i18n: texts } = useLingui();
  const { overPage } = useTheme().colors.text;
  const { toggle } = useToggleContentDone({ contentId, isDone });
  const shareSheet = useNullableShareBottomSheetContext();

  async function press() {
    if (!(await toggle())) return;
    toast.showSuccess(i18n._('Seen'));
    shareSheet?.showShareBottomSheet();
  }

  return (
    <ActionIconButtonWithLabel
      label={texts._('Seen')}
      variant="secondary"
      textColor={overPage}
      aria-pressed={isDone}
      onPress={press}
    >
      {({ color }) => (
        <DoneIcon isDone={isDone} size={ACTION_LIST_ICON_SIZE} notDoneColor={color} doneFillColor={color} />
      )}
    </ActionIconButtonWithLabel>
  );
}
