import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** For answers that come late: who has closed the dialog meanwhile, or gone elsewhere, no longer wants what follows. */
export function useIsStillOpen(isModalVisible: boolean) {
  const navigation = useNavigation();
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = isModalVisible;
    return () => {
      isOpen.current = false;
    };
  }, [isModalVisible]);
  return () => isOpen.current && navigation.isFocused();
}
