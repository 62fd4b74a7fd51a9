import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { recordSilently } from '~/core/errors/recordSilently';
import { plannerOwnerSelector } from '~/features/planner/plannerEventsSlice';
import { cancelPlannerNotifications } from './plannerReminders';

/** After a start without a network somebody else may sign in, and nobody has logged out. */
export function useCancelOthersReminders() {
  const owner = useSelector(plannerOwnerSelector);
  const lastOwner = useRef(owner);
  useEffect(() => {
    if (lastOwner.current && lastOwner.current !== owner) {
      cancelPlannerNotifications().catch(recordSilently("Cancelling another user's reminders"));
    }
    lastOwner.current = owner;
  }, [owner]);
}
