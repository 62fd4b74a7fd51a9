import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

/** For answers that come late: who has closed the dialog meanwhile, or gone elsewhere, no longer wants what follows. */
export function useIsStillOpen(isModalVisible: boolean) {
  const navigation = useNavigation();
  const isOpen = useRef(isModalVisible);
  isOpen.current = isModalVisible;
  return () => isOpen.current && navigation.isFocused();
}
