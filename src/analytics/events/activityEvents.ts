import { event, number, oneOf, text } from './event';

/** An entry by hand may belong to a program or a session. Empty texts say that it doesn't. */
const unlessEmpty = (value: string | null | undefined) => value || undefined;

/** Activity time, body and transformation. */
export const activityEvents = {
  logAddManualActiveTime: event(
    'add_manual_active_time',
    {
      activeTimeInSeconds: number,
      kind: text,
      calendarDate: text,
      programId: unlessEmpty,
      programName: unlessEmpty,
      sessionId: unlessEmpty,
      sessionName: unlessEmpty,
    },
    { sentAs: { sessionId: 'qrnSessionId', sessionName: 'qrnSessionName' } },
  ),
  logDeleteActiveTime: event('delete_active_time', { activeTimeInSeconds: number, kind: text }),
  logMyActivityPeriodChange: event('change_my_activity_period', { period: oneOf<'7DAYS' | '4WEEKS' | '6MONTHS'>() }),
  logMyProgramHistoryCardClick: event('click_my_program_history_card'),
  logMyBodyEvolutionPeriodChange: event('change_my_body_evolution_period', {
    period: oneOf<'DAYS' | 'WEEKS' | 'MONTH'>(),
  }),
  logMyBodyEvolutionViewModeChange: event('change_my_body_evolution_view_mode', {
    viewMode: oneOf<'STARTING_POINT' | 'OBJECTIVE' | 'CURRENT'>(),
  }),
  logMyTransformationViewingModeChange: event('change_my_transformation_viewing_mode', {
    mode: oneOf<'sideBySide' | 'slider' | 'single'>(),
  }),
};
