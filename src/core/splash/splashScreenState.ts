import { atom, useAtomValue, useSetAtom } from 'jotai';
import { useCallback } from 'react';

export const initialState = {
  /** The splash is wanted on screen. */
  isOpen: true,
  /** It has gone and won't come back in this run. */
  isHiddenForGood: false,
};

const splashScreenAtom = atom(initialState);
const splashScreenOpenSelector = atom(get => get(splashScreenAtom).isOpen);
const splashScreenHiddenForGoodSelector = atom(get => get(splashScreenAtom).isHiddenForGood);

/** The first screen gets this long to draw itself under the splash. */
const TIME_FOR_FIRST_SCREEN = 500;

export const useIsSplashScreenOpen = () => useAtomValue(splashScreenOpenSelector);

export const useIsSplashScreenHiddenForGood = () => useAtomValue(splashScreenHiddenForGoodSelector);

export function useHideSplashScreen() {
  const setState = useSetAtom(splashScreenAtom);
  return useCallback(() => {
    setTimeout(() => setState(state => ({ ...state, isOpen: false })), TIME_FOR_FIRST_SCREEN);
  }, [setState]);
}

export function useMarkSplashScreenHiddenForGood() {
  const setState = useSetAtom(splashScreenAtom);
  return useCallback(() => setState(state => ({ ...state, isHiddenForGood: true })), [setState]);
}
