import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { ProgramProgression } from './programProgression';

/** Takes the user on in a program: to the next session, or to the end of the program's page while there is none. */
export function openNextSession(programId: string, progression: ProgramProgression) {
  const { programState, nextSession } = progression;
  const pageContext = NavigationTabRef.Training;
  if (programState !== 'nextSessionAvailable' || !nextSession) {
    navigate('Program', { id: programId, pageContext, focusOn: 'bottom' });
    return;
  }
  navigate('Session', { id: nextSession.id, programId, pageContext });
}
