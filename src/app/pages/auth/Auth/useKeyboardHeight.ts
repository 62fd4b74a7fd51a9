import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { os } from '~/platform/os';

/** 0 without a keyboard. iOS tells before it moves, Android after. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0);

  useEffect(() => {
    const [shown, hidden] = (
      os === 'ios' ? ['keyboardWillShow', 'keyboardWillHide'] : ['keyboardDidShow', 'keyboardDidHide']
    ) as const;
    const subscriptions = [
      Keyboard.addListener(shown, ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener(hidden, () => setHeight(0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return height;
}
