import { useSelector } from 'react-redux';
import { isAuthenticatedSelector } from '~/features/user/userSlice';
import { useSavePendingActivity } from './useSavePendingActivity';

/** Sends what the server doesn't know yet, while somebody is signed in. Draws nothing. */
export const PendingActivitySaver = () => useSelector(isAuthenticatedSelector) && <Saver />;

function Saver() {
  useSavePendingActivity();
  return null;
}
