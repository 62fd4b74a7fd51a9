import { type KeyboardAvoidingViewProps, KeyboardAvoidingView as SystemKeyboardAvoidingView } from 'react-native';
import { useIsIPadFloatingKeyboard } from './useIsIPadFloatingKeyboard';

/** The toolkit's, which stands still under a floating keyboard. */
export function KeyboardAvoidingView({ enabled = true, ...props }: KeyboardAvoidingViewProps) {
  const isFloating = useIsIPadFloatingKeyboard();
  return <SystemKeyboardAvoidingView {...props} enabled={enabled && !isFloating} />;
}
