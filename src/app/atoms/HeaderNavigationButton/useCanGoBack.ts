import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

/** Whether the screen can go back. Asked when it mounts and each time its focus changes. */
export function useCanGoBack() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of focus asks again
  return useMemo(() => navigation.canGoBack(), [navigation, isFocused]);
}
