import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { os } from '~/platform/os';

/** How much of the window it covers, 0 without a keyboard. iOS tells before it moves, Android after. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    const time = os === 'ios' ? 'Will' : 'Did';
    const subscriptions = [
      Keyboard.addListener(`keyboard${time}Show`, ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener(`keyboard${time}Hide`, () => setHeight(0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  // Android leaves out the navigation bar, which the keyboard covers too.
  return os === 'android' && height ? height + bottom : height;
}
