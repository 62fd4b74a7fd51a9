import { createAction, createSlice } from '@reduxjs/toolkit';

type ExerciseState = {
  /** When the user has understood how the sets of a program work. */
  tutorialAcknowledgmentByProgramId: { [programId: string]: string | undefined };
};

const initialState: ExerciseState = { tutorialAcknowledgmentByProgramId: {} };

export const setExerciseTutorialAcknowledgment = createAction(
  'SET_EXERCISE_TUTORIAL_ACKNOWLEDGMENT',
  (programId: string, acknowledgmentDate: Date) => ({
    payload: { programId, acknowledgmentDate: acknowledgmentDate.toISOString() },
  }),
);

/** Outlives a logout. */
const exerciseSlice = createSlice({
  name: 'exercise',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder.addCase(setExerciseTutorialAcknowledgment, (state, { payload: { programId, acknowledgmentDate } }) => {
      state.tutorialAcknowledgmentByProgramId[programId] = acknowledgmentDate;
    }),
  selectors: {
    isTutorialAcknowledgedSelector: ({ tutorialAcknowledgmentByProgramId }, programId: string) =>
      !!tutorialAcknowledgmentByProgramId[programId],
  },
});

export const { isTutorialAcknowledgedSelector } = exerciseSlice.selectors;
export const exerciseReducer = exerciseSlice.reducer;
