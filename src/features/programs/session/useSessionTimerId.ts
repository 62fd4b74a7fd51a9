import { useSelector } from 'react-redux';
import { userSelector } from '~/features/user/userSlice';

/** The stopwatch of a session. Who signs in next on this phone has one of their own. */
export const useSessionTimerId = (sessionId: string) => `session_${sessionId}_${useSelector(userSelector)?.id}`;
