/*
 * Lays a modal splash over the navigator and takes it away in two steps: closed hides the modal,
 * and the mark in the shared state then removes the overlay altogether. Readiness arrives through
 * useIsSplashScreenOpen, and a timer closes the splash if it doesn't.
 */
import { useEffect, useState } from 'react';
import { Modal } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { hideLaunchScreen } from '~/platform/launchScreen';
import { os } from '~/platform/os';
import { BootSplashWithLoader } from './BootSplashWithLoader';
import {
  useIsSplashScreenHiddenForGood,
  useIsSplashScreenOpen,
  useMarkSplashScreenHiddenForGood,
} from './splashScreenState';

const FADE = 400;
/** The splash never stays longer than this over a navigator that isn't ready. */
const LONGEST = 8000;

/** Covers the navigator until its first screen is ready. */
export function SplashScreenModal() {
  return useIsSplashScreenHiddenForGood() ? null : <Overlay />;
}

function Overlay() {
  const isOpen = useIsSplashScreenOpen();
  const markHiddenForGood = useMarkSplashScreenHiddenForGood();
  const [closed, setClosed] = useState(false);
  const opacity = useSharedValue(isOpen ? 1 : 0);
  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  useEffect(() => {
    opacity.set(withTiming(isOpen ? 1 : 0, { duration: FADE }));
    if (isOpen) hideLaunchScreen();
    // When isOpen turns false, the cleanup cancels the long timer and the fade gets its own:
    // closing at 2000 ms hides the modal at 2400 ms.
    const timer = setTimeout(() => setClosed(true), isOpen ? LONGEST : FADE);
    return () => clearTimeout(timer);
  }, [isOpen, opacity]);

  useEffect(() => {
    if (!closed) return;
    // Elsewhere the mark waits for onDismiss, when the modal has really gone.
    if (os === 'android') markHiddenForGood();
    // Needed if the overlay was never open, since the effect above then skips its call.
    hideLaunchScreen();
  }, [closed, markHiddenForGood]);

  return (
    <Modal transparent visible={!closed} onDismiss={markHiddenForGood}>
      <BootSplashWithLoader style={style} />
    </Modal>
  );
}
