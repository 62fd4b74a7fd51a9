import { useLingui } from '@lingui/react';
import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ExpandingCard } from '~/app/atoms/ExpandingCard/ExpandingCard';
import { useModal } from '~/app/atoms/Modal/useModal';
import { useReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { PersonalNoteModal } from './PersonalNoteModal';
import { usePersonalNote } from './usePersonalNote';

type PersonalNoteProps = {
  /** The content's id or, for an exercise, its video's. */
  noteId: string;
  videoName?: string;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
};

/** The user's note about a video, once there is one. A press on its text changes it. */
export function PersonalNote({ noteId, videoName, style, headerStyle }: PersonalNoteProps) {
  const { i18n } = useLingui();
  const { isAvailable } = useReduxPersistAvailability();
  const { note } = usePersonalNote(noteId);
  const card = useModal();
  const editor = useModal();
  useAutoOpenNoteAfterAdding(note, card.showModal);
  if (!note || !isAvailable) return null;

  return (
    <>
      <ExpandingCard
        title={i18n._('My note')}
        isCollapsibleOpen={card.isModalVisible}
        toggleCollapsing={card.toggleModal}
        style={style}
        headerStyle={headerStyle}
      >
        <AppPressable onPress={editor.showModal}>
          <Note>{note}</Note>
        </AppPressable>
      </ExpandingCard>
      <PersonalNoteModal
        visible={editor.isModalVisible}
        noteId={noteId}
        videoName={videoName}
        hideModal={editor.hideModal}
      />
    </>
  );
}

/** Shows what the user has just written, but nothing by itself when the page opens. */
function useAutoOpenNoteAfterAdding(note: string, open: () => void) {
  const knownNote = useRef(note);
  useEffect(() => {
    if (note && note !== knownNote.current) open();
    knownNote.current = note;
  }, [note, open]);
}

const Note = styled(AppText)`
  ${({ theme }) => theme.fonts.body_S.css}
  margin-top: ${({ theme }) => theme.margins.x4}px;
`;
