import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { Card } from '~/app/atoms/Card/Card';
import { type BodyPartKey, METRICS_MAPPER } from '../bodyParts';
import type { BodyMeasurement } from '../documents';
import type { BodyPartMeasurementToDisplay } from '../getBodyPartMeasurements';
import { BodyDataInputModal } from './BodyDataInputModal';
import { EvolutionRecord } from './EvolutionRecord';
import { useBodyMeasurementQuickUpdate } from './useBodyMeasurementQuickUpdate';

type EvolutionRecordsProps = {
  bodyStartingPoint?: BodyMeasurement;
  bodyObjective?: BodyMeasurement;
  /** Newest first. Unknown until the records are loaded: only then they can be changed. */
  dailyBodyPartMeasurementToDisplay?: BodyPartMeasurementToDisplay[];
  selectedBodyPart: BodyPartKey;
};

/** Where the user started, wants to be and is, each a press away from being changed, and how far that has come. */
export function EvolutionRecords({ selectedBodyPart, ...records }: EvolutionRecordsProps) {
  const { i18n } = useLingui();
  const { getShowMeasurementModal, isDataInputModalVisible, hideDataInputModal, ...update } =
    useBodyMeasurementQuickUpdate();

  const startingPointValue = records.bodyStartingPoint?.[selectedBodyPart];
  const objectiveValue = records.bodyObjective?.[selectedBodyPart];
  const currentValue = records.dailyBodyPartMeasurementToDisplay?.[0]?.value;
  const isLoaded = !!records.dailyBodyPartMeasurementToDisplay;
  const values = { STARTING_POINT: startingPointValue, OBJECTIVE: objectiveValue, CURRENT: currentValue };
  const evolutionValue =
    currentValue !== undefined && typeof startingPointValue === 'number' ? currentValue - startingPointValue : null;
  const metrics = METRICS_MAPPER[selectedBodyPart];

  const cards = [
    { mode: 'STARTING_POINT', label: i18n._('Starting point') },
    { mode: 'OBJECTIVE', label: i18n._('Objective') },
    { mode: 'CURRENT', label: i18n._('Current') },
  ] as const;

  return (
    <Row>
      {cards.map(({ mode, label }) => (
        <RecordCard key={mode} noPadding onPress={isLoaded ? getShowMeasurementModal(mode) : undefined}>
          <EvolutionRecord value={values[mode]} label={label} metrics={metrics} />
        </RecordCard>
      ))}
      <Difference
        value={evolutionValue}
        label={i18n._('Evolution')}
        metrics={metrics}
        progressInfo={{ startingPointValue, currentValue, objectiveValue }}
      />
      <BodyDataInputModal
        {...update}
        isVisible={isDataInputModalVisible}
        onClose={hideDataInputModal}
        defaultValue={values[update.bodyEvolutionViewMode]}
        bodyPart={selectedBodyPart}
      />
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x1}px;
  padding: 0 ${({ theme }) => theme.margins.x1}px 0 ${({ theme }) => theme.margins.x4}px;
`;

const RecordCard = styled(Card)`
  flex: 1;
  padding: ${({ theme }) => theme.margins.x2}px 2px;
`;

/** Has room for the arrow too, as far as the card's edge. */
const Difference = styled(EvolutionRecord)`
  flex: 1.2;
  padding: ${({ theme }) => theme.margins.x2}px 0;
`;
