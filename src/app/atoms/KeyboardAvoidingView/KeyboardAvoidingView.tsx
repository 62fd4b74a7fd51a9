import { type KeyboardAvoidingViewProps, KeyboardAvoidingView as SystemKeyboardAvoidingView } from 'react-native';
import { useIsIPadFloatingKeyboard } from './useIsIPadFloatingKeyboard';

/**
 * The toolkit's, which stands still under a floating keyboard. Unless told otherwise it makes way on both systems:
 * Android doesn't shrink a window that reaches to the edges of the screen.
 */
export function KeyboardAvoidingView({ enabled = true, ...props }: KeyboardAvoidingViewProps) {
  const isFloating = useIsIPadFloatingKeyboard();
  return <SystemKeyboardAvoidingView behavior="padding" {...props} enabled={enabled && !isFloating} />;
}
