import { createContext, type ReactNode, type RefObject, useContext, useMemo, useRef } from 'react';
import type { TextInput } from 'react-native';

type AutoFocus = { focusTextInput: () => void; textInputRef: RefObject<TextInput | null> };

/** Nothing outside of a dialog. */
export const AutoFocusContext = createContext<AutoFocus | null>(null);

/** Links a dialog to the one field that it focuses when it opens. */
export function AutoFocusTextInputInModalProvider({ children }: { children: ReactNode }) {
  const textInputRef = useRef<TextInput>(null);
  const autoFocus = useMemo(() => ({ focusTextInput: () => textInputRef.current?.focus(), textInputRef }), []);
  return <AutoFocusContext.Provider value={autoFocus}>{children}</AutoFocusContext.Provider>;
}

export function useAutoFocusTextInputInModal() {
  const autoFocus = useContext(AutoFocusContext);
  if (!autoFocus) {
    throw new Error('useAutoFocusTextInputInModal must be used within a AutoFocusTextInputInModalProvider');
  }
  return autoFocus;
}
