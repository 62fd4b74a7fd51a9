/*
 * Builds the loggers for programs, sessions, exercises and videos, from event names and one
 * converter per property. Callers use plain keys; the `sentAs` option maps some of them to the
 * names that go out. The session events and the two for watched videos share one such map, so a
 * changed name there reaches all four. For example, a `timeInSeconds` of 600 given to
 * `logSessionDone` is mapped to `qrnSessionTimeInSeconds`, while `programId` has no entry in the
 * map.
 */
import { event, number, oneOf, optional, optionalText, pageName, text } from './event';

/**
 * This constant and the ones like it serve as shorthand keys below, so renaming one also renames
 * the key that callers must pass.
 */
const location = oneOf<'sticky'>();
/**
 * Both tabs share the event `visit_program_tab`; this value tells them apart.
 */
const tab = oneOf<'ABOUT' | 'PROGRAM'>();
/**
 * A press is logged under the same event name in all four states, so this value is what tells an
 * enrolling press from, say, one on a finished program.
 */
const programState = oneOf<'unenrolled' | 'nextSessionAvailable' | 'waitingForNextSession' | 'finished'>();
/** What made the app enrol the user in a program. */
export type EnrollmentType =
  | 'join_click'
  | 'deeplink'
  | 'plan'
  | 'session_opened'
  | 'session_done'
  | 'video_seen'
  | 'video_planned'
  | 'video_favorite_click'
  | 'video_download_request';
/**
 * Takes the exported type, so a new reason is added there once and both the callers and this
 * converter accept it.
 */
const enrollmentType = oneOf<EnrollmentType>();
/**
 * Belongs to `non_activity_video_started` alone. `video_started` and `video_seen` use
 * `watchedVideo`, which has no type but may name a program and a session.
 */
const videoType = oneOf<'teaser' | 'preparation-video' | 'presentation-video'>();

/** The back ends' names for what callers know of a session. */
const sentAs = {
  sessionId: 'qrnSessionId',
  sessionName: 'qrnSessionName',
  timeInSeconds: 'qrnSessionTimeInSeconds',
};

/** A video may be watched outside any program or session. */
const watchedVideo = {
  videoId: text,
  programId: optionalText,
  programName: optionalText,
  sessionId: optionalText,
  sessionName: optionalText,
};

/** Programs, sessions, exercises and videos. */
export const trainingEvents = {
  logProgramMainCTAPress: event('press_program_main_cta', {
    programId: text,
    programName: text,
    programState,
    location,
  }),
  logProgramEnrollment: event('enroll_to_program', { pageName, programId: text, programName: text, enrollmentType }),
  logProgramUnenrollment: event('unenroll_from_program', {
    pageName,
    programName: text,
    programId: text,
    unenrollmentReason: optionalText,
  }),
  logProgramFinished: event('program_finished', { programId: text, programName: text, pageName }),
  logProgramTab: event('visit_program_tab', { programName: text, tab }),
  logProgramWeek: event('visit_program_week', { programName: text, weekIndex: number }),
  logShowProgramOptionsBottomSheet: event('show_program_options_bottom_sheet'),
  logResetProgram: event('reset_program', { programId: text }),
  logClickReadMore: event('click_read_more'),
  logPressInfoProgramCard: event('press_info_program_card', { programId: text }),
  logVideoProgramCardStarted: event('video_program_card_started', { programName: text, programId: text }),

  logStartSession: event(
    'qrn_session_started',
    { programId: text, programName: text, sessionId: text, sessionName: text },
    { sentAs },
  ),
  logSessionDone: event(
    'qrn_session_done',
    { programId: text, programName: text, sessionId: text, sessionName: text, timeInSeconds: optional(number) },
    { sentAs },
  ),

  logAcknowledgeExerciseSetTutorial: event('acknowledge_exercise_set_tutorial', { programId: text }),
  logClickBodyAreasExercise: event(
    'click_body_areas_exercise',
    {
      exerciseId: text,
      exerciseName: text,
      // Callers pass the state before the press, and the value tells what the press does to it: a
      // collapsed list (true) gives 'expand', an open one 'collapse'. The option below maps it to
      // the name `action`, which fits the converted value rather than the key.
      previousIsCollapsed: (wasCollapsed: boolean) => (wasCollapsed ? 'expand' : 'collapse'),
    },
    { sentAs: { previousIsCollapsed: 'action' } },
  ),
  logStartExerciseRestTime: event('start_exercise_rest_time'),
  logPauseExerciseRestTime: event('pause_exercise_rest_time'),
  logAddExerciseRestTime: event('add_exercise_rest_time'),
  logEndExerciseRestTime: event('end_exercise_rest_time'),
  logAbortExerciseRestTime: event('abort_exercise_rest_time'),

  logVideoStarted: event('video_started', watchedVideo, { sentAs }),
  logVideoSeen: event('video_seen', watchedVideo, { sentAs }),
  logNonActivityVideoStarted: event('non_activity_video_started', { videoType, videoId: text, videoName: text }),
  logDownloadVideoRequest: event('download_video_request'),
  logShowVideoNoteModal: event('show_video_note_modal'),
  logHideVideoNoteModal: event('hide_video_note_modal'),
  logCreateVideoNote: event('create_video_note', { videoName: text, noteLength: number }),
  logDeleteVideoNote: event('delete_video_note', { videoName: text }),
  logToggleMuteVideoRoundControlButton: event('toggle_mute_video_round_control_button'),
  logGoogleCasting: event('video_google_cast', { videoTitle: text }),
  logGoogleCastSessionChange: event('video_google_cast_session_change', {
    castDeviceModel: optionalText,
    castDeviceVersion: optionalText,
  }),
};
