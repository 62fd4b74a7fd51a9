import { useEffect, useRef } from 'react';
import { i18n } from '~/core/translations/i18n';
import { showAlert } from '~/platform/alert';
import { followOrientation } from '~/platform/deviceOrientation';
import type { DeviceOrientation } from '~/platform/deviceOrientation/types';
import { os } from '~/platform/os';

const PATIENCE_MS = 5000;

/** In full screen the video lies. Once a visit, who goes on holding an iPhone upright is told to turn it. */
export function useFullscreenRotationAlert({ isFullscreen }: { isFullscreen: boolean }) {
  const wasShown = useRef(false);
  const orientation = useRef<DeviceOrientation>('PORTRAIT');
  useEffect(() => {
    if (os !== 'ios') return;
    return followOrientation(current => {
      orientation.current = current;
    });
  }, []);

  useEffect(() => {
    if (os !== 'ios' || !isFullscreen) return;
    const timer = setTimeout(() => {
      if (wasShown.current || orientation.current !== 'PORTRAIT') return;
      wasShown.current = true;
      showAlert({
        title: i18n._('Fullscreen mode'),
        message: i18n._(
          "In fullscreen, turn your device in landscape, and if your screen and videos don't turn completely, unlock portrait orientation in your iOS settings (swipe from bottom while out of fullscreen)",
        ),
      });
    }, PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isFullscreen]);
}
