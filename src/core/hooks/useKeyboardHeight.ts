import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { os } from '~/platform/os';

/** 0 without a keyboard. iOS tells before it moves, Android after. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0);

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

  return height;
}
