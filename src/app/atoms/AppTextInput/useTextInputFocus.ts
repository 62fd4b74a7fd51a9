import { useState } from 'react';
import type { BlurEvent, FocusEvent } from 'react-native';

type Options = {
  autoFocus?: boolean;
  parentOnFocus?: (event: FocusEvent) => void;
  parentOnBlur?: (event: BlurEvent) => void;
};

/** Whether the field has the focus, from its first drawing on when it takes it by itself. */
export function useTextInputFocus({ autoFocus = false, parentOnFocus, parentOnBlur }: Options) {
  const [isFocused, setIsFocused] = useState(autoFocus);

  function onFocus(event: FocusEvent) {
    parentOnFocus?.(event);
    setIsFocused(true);
  }

  function onBlur(event: BlurEvent) {
    parentOnBlur?.(event);
    setIsFocused(false);
  }

  return { isFocused, onFocus, onBlur };
}
