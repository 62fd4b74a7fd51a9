import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { ACTION_LIST_ICON_SIZE } from '~/app/atoms/ActionList/actionButtonWidth';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { useModal } from '~/app/atoms/Modal/useModal';
import { useReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { NoteIcon } from './NoteIcon';
import { PersonalNoteModal } from './PersonalNoteModal';
import { usePersonalNote } from './usePersonalNote';

type PersonalNoteButtonProps = {
  /** The content's id or, for an exercise, its video's. */
  noteId: string;
  videoName?: string;
  /** Outside a row of actions. */
  hideLabel?: boolean;
  iconSize?: number;
};

/** Opens the user's note about a video. */
export function PersonalNoteButton({
  noteId,
  videoName,
  hideLabel = false,
  iconSize = ACTION_LIST_ICON_SIZE,
}: PersonalNoteButtonProps) {
  const { i18n } = useLingui();
  const { overPage } = useTheme().colors.text;
  const { isAvailable } = useReduxPersistAvailability();
  const { note } = usePersonalNote(noteId);
  const { isModalVisible, showModal, hideModal } = useModal();
  if (!isAvailable) return null;

  function open() {
    void analytics.logShowVideoNoteModal();
    showModal();
  }

  const label = i18n._('Notes');
  const drawIcon = ({ color }: { color: string }) => (
    <NoteIcon size={iconSize} color={color} alreadyHasNotes={!!note} />
  );
  return (
    <>
      {hideLabel ? (
        <IconButton accessibilityLabel={label} variant="secondary" onPress={open}>
          {drawIcon}
        </IconButton>
      ) : (
        <ActionIconButtonWithLabel label={label} variant="secondary" textColor={overPage} onPress={open}>
          {drawIcon}
        </ActionIconButtonWithLabel>
      )}
      <PersonalNoteModal visible={isModalVisible} noteId={noteId} videoName={videoName} hideModal={hideModal} />
    </>
  );
}
