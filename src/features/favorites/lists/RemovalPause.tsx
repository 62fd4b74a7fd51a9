import { createContext, type ReactNode, use, useRef } from 'react';

/** Longer than the two presses of a double press lie apart. */
const PAUSE_IN_MILLISECONDS = 600;

const LastRemovalContext = createContext<{ current: number } | undefined>(undefined);

/** Around a list of favorites. One that is removed leaves at once, and the next one slides under the finger. */
export function RemovalPause({ children }: { children: ReactNode }) {
  return <LastRemovalContext value={useRef(0)}>{children}</LastRemovalContext>;
}

/** Gives the function that tells whether a press on a bookmark is meant for it. */
export function useRemovalPause() {
  const lastRemoval = use(LastRemovalContext);
  return (isRemoval: boolean) => {
    if (!lastRemoval) return true;
    if (Date.now() - lastRemoval.current < PAUSE_IN_MILLISECONDS) return false;
    if (isRemoval) lastRemoval.current = Date.now();
    return true;
  };
}
