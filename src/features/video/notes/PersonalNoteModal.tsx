import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { ModalAutoFocusTextInput } from '~/app/atoms/ModalWithKeyboard/ModalAutoFocusTextInput';
import { ModalWithKeyboard } from '~/app/atoms/ModalWithKeyboard/ModalWithKeyboard';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import { useVideoNoteModal, type VideoNoteModalOptions } from './useVideoNoteModal';

export const MAX_NOTE_LENGTH = 250;

/** Where the user writes down how a video went. */
export function PersonalNoteModal({ visible, ...options }: VideoNoteModalOptions & { visible: boolean }) {
  const { i18n } = useLingui();
  const { modal } = useTheme().colors.text;
  const { hasNote, temporaryNote, setTemporaryNote, cancelNote, validateNote, deleteNote } = useVideoNoteModal(options);
  const title = i18n._('Notes');
  return (
    <ModalWithKeyboard
      isVisible={visible}
      onClose={cancelNote}
      title={title}
      sidetitle={`${temporaryNote.length}/${MAX_NOTE_LENGTH}`}
    >
      <Field
        accessibilityLabel={title}
        multiline
        maxLength={MAX_NOTE_LENGTH}
        placeholder={i18n._('Add the date, your reps and weights...')}
        color={modal}
        value={temporaryNote}
        onChangeText={setTemporaryNote}
      />
      <Spacer verticalUnit={4} />
      <AppButton title={i18n._('Validate')} disabled={!temporaryNote && !hasNote} onPress={validateNote} />
      <Spacer verticalUnit={2} />
      <AppButton title={i18n._('Remove')} outline disabled={!hasNote} onPress={deleteNote} />
    </ModalWithKeyboard>
  );
}

const Field = styled(ModalAutoFocusTextInput)`
  ${({ theme }) => theme.fonts.body_M.css}
  height: 130px;
  margin-top: ${({ theme }) => theme.margins.x2}px;
  padding: ${({ theme }) => theme.margins.x3}px;
  border: 1px solid ${({ theme }) => theme.colors.text.modal};
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  text-align-vertical: top;
`;
