import { useState } from 'react';
import { useModal } from '~/app/atoms/Modal/useModal';
import { dateService } from '~/core/dates/dateService';
import type { BodyPartKey } from '../bodyParts';
import { type BodyEvolutionViewMode, useSaveBodyPartData } from '../useSaveBodyPartData';

/** Changes one value on the spot. The current one becomes today's measurement. */
export function useBodyMeasurementQuickUpdate() {
  const calendarDate = dateService.getToday();
  const [bodyEvolutionViewMode, setBodyEvolutionViewMode] = useState<BodyEvolutionViewMode>('STARTING_POINT');
  const { isModalVisible, showModal, hideModal } = useModal();
  const { saveBodyPartData } = useSaveBodyPartData({ bodyEvolutionViewMode, calendarDate });

  return {
    getShowMeasurementModal: (mode: BodyEvolutionViewMode) => () => {
      setBodyEvolutionViewMode(mode);
      showModal();
    },
    isDataInputModalVisible: isModalVisible,
    hideDataInputModal: hideModal,
    onBodyValueChanged: (value: number | null, bodyPart: BodyPartKey) => saveBodyPartData({ [bodyPart]: value }),
    bodyEvolutionViewMode,
    calendarDate,
  };
}
