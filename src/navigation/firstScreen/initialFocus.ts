import { atom, useAtomValue, useSetAtom } from 'jotai';
import { useCallback } from 'react';

const initialFocus = atom({ isInitialFocusDone: false });
const initialFocusDoneSelector = atom(get => get(initialFocus).isInitialFocusDone);

/** Whether the first screen of this run has been drawn. */
export const useIsInitialFocusDone = () => useAtomValue(initialFocusDoneSelector);

export function useMarkInitialFocusDone() {
  const setState = useSetAtom(initialFocus);
  return useCallback(() => setState(state => ({ ...state, isInitialFocusDone: true })), [setState]);
}
