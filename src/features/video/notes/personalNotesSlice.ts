import { createAction, createSlice } from '@reduxjs/toolkit';

export type PersonalNote = {
  /** A note about an exercise has its video's id, any other one its content's. */
  id: string;
  note: string;
  /** Whose it is. Notes of older versions of the app don't say, and show for everybody. */
  userId?: string;
};

type PersonalNotesState = { mapByVideoId: Record<string, PersonalNote> };

const initialState: PersonalNotesState = { mapByVideoId: {} };

const getKey = (noteId: string, userId?: string) => (userId ? `${noteId}_${userId}` : noteId);

export const setVideoPersonalNote = createAction('SET_VIDEO_NOTE', (noteId: string, personalNote: PersonalNote) => ({
  payload: { noteId, personalNote },
}));

export const removeVideoPersonalNote = createAction('REMOVE_VIDEO_NOTE', (noteId: string, userId?: string) => ({
  payload: { noteId, userId },
}));

/** What users have written about videos. It never leaves the device, and outlives logouts. */
const personalNotesSlice = createSlice({
  name: 'personalNotes',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(setVideoPersonalNote, ({ mapByVideoId }, { payload: { noteId, personalNote } }) => {
        // Whoever changes a note of nobody makes it theirs.
        delete mapByVideoId[noteId];
        mapByVideoId[getKey(noteId, personalNote.userId)] = personalNote;
      })
      .addCase(removeVideoPersonalNote, ({ mapByVideoId }, { payload: { noteId, userId } }) => {
        const key = getKey(noteId, userId);
        delete mapByVideoId[key in mapByVideoId ? key : noteId];
      }),
});

export const personalNotesReducer = personalNotesSlice.reducer;

/** What its readers ask of the store. */
export type PersonalNotesRoot = { personalNotes: PersonalNotesState };

export const getPersonalNoteSelector =
  (noteId: string, userId?: string) =>
  ({ personalNotes: { mapByVideoId } }: PersonalNotesRoot): PersonalNote | undefined =>
    mapByVideoId[getKey(noteId, userId)] ?? mapByVideoId[noteId];
