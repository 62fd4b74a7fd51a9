import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';
import { plannerOwnerSelector } from '~/features/planner/plannerEventsSlice';

/**
 * Calls back when somebody else signs in than the last time. After a start without a network they do so although nobody
 * has logged out.
 */
export function useOnOtherUser(callback: () => void) {
  const owner = useSelector(plannerOwnerSelector);
  const lastOwner = useRef(owner);
  const onOtherUser = useEffectEvent(callback);
  useEffect(() => {
    if (lastOwner.current && lastOwner.current !== owner) onOtherUser();
    lastOwner.current = owner;
  }, [owner]);
}
