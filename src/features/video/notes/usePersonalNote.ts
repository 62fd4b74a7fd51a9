import { useDispatch, useSelector } from 'react-redux';
import { userSelector } from '~/features/user/userSlice';
import { getPersonalNoteSelector, removeVideoPersonalNote, setVideoPersonalNote } from './personalNotesSlice';

/** The signed-in user's note about a content or video; empty without one. */
export function usePersonalNote(noteId: string) {
  const dispatch = useDispatch();
  const userId = useSelector(userSelector)?.id;
  return {
    note: useSelector(getPersonalNoteSelector(noteId, userId))?.note ?? '',
    saveNote: (note: string) => dispatch(setVideoPersonalNote(noteId, { id: noteId, note, userId })),
    removeNote: () => dispatch(removeVideoPersonalNote(noteId, userId)),
  };
}
