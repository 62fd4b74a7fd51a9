import { useEffect, useState } from 'react';
import { Dimensions, Keyboard } from 'react-native';
import { device } from '~/platform/device';
import { os } from '~/platform/os';

/**
 * An iPad's floating keyboard is narrower than the window, and covers nothing that must make way. A docked one is wider
 * than a window that shares the screen.
 */
export function useIsIPadFloatingKeyboard() {
  const [isFloating, setIsFloating] = useState(false);
  useEffect(() => {
    if (os !== 'ios' || !device.isTablet) return;
    const subscription = Keyboard.addListener('keyboardWillChangeFrame', ({ endCoordinates }) =>
      setIsFloating(endCoordinates.width < Dimensions.get('window').width),
    );
    return () => subscription.remove();
  }, []);
  return isFloating;
}
