import { useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { adaptLabelForAnalytics } from '~/analytics/labels';
import { usePersonalNote } from './usePersonalNote';

export type VideoNoteModalOptions = {
  noteId: string;
  videoName?: string;
  hideModal: () => void;
};

/** The text being written, and what becomes of it. It follows the stored note, which other editors change too. */
export function useVideoNoteModal({ noteId, videoName = '', hideModal }: VideoNoteModalOptions) {
  const { note, saveNote, removeNote } = usePersonalNote(noteId);
  const [temporaryNote, setTemporaryNote] = useState(note);
  const [followedNote, setFollowedNote] = useState(note);
  if (followedNote !== note) {
    setFollowedNote(note);
    setTemporaryNote(note);
  }

  /** What was typed for a first note is still there next time. */
  function cancelNote() {
    void analytics.logHideVideoNoteModal();
    if (note) setTemporaryNote(note);
    hideModal();
  }

  function deleteNote() {
    removeNote();
    setTemporaryNote('');
    hideModal();
  }

  function validateNote() {
    const name = adaptLabelForAnalytics(videoName, 50);
    if (!temporaryNote) {
      void analytics.logDeleteVideoNote({ videoName: name });
      deleteNote();
      return;
    }
    saveNote(temporaryNote);
    void analytics.logCreateVideoNote({ videoName: name, noteLength: temporaryNote.length });
    hideModal();
  }

  return { hasNote: !!note, temporaryNote, setTemporaryNote, cancelNote, validateNote, deleteNote };
}
