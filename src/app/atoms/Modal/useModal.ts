import { useMemo, useState } from 'react';

/** Whether a dialog shows. The callbacks stay the same for the owner's whole life. */
export function useModal(initialVisibility = false) {
  const [isModalVisible, setIsModalVisible] = useState(initialVisibility);
  const callbacks = useMemo(
    () => ({
      showModal: () => setIsModalVisible(true),
      hideModal: () => setIsModalVisible(false),
      toggleModal: () => setIsModalVisible(isVisible => !isVisible),
    }),
    [],
  );
  return { isModalVisible, ...callbacks };
}
