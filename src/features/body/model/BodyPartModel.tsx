import { useWindowDimensions } from 'react-native';
import styled from 'styled-components/native';
import type { BodyPartKey, BodyValues } from '../bodyParts';
import type { BodyEvolutionViewMode } from '../useSaveBodyPartData';
import { BodyPart } from './BodyPart';
import { ModelSvg } from './ModelSvg';

/** Shares of the window's width. */
const COLUMN = 0.3;
const DRAWING = 0.2;

const leftColumn: BodyPartKey[] = ['arm', 'waist', 'butt'];
const rightColumn: BodyPartKey[] = ['chest', 'highHips', 'thigh'];

type BodyPartModelProps = {
  bodyDataToDisplay: BodyValues | undefined;
  /** What the user has changed of it. */
  bodyMeasurement: BodyValues;
  onBodyValueChanged: (value: number | null, bodyPart: BodyPartKey) => void;
  bodyEvolutionViewMode: BodyEvolutionViewMode;
  onSubmit: () => void;
};

/** A field for each body part, around a drawing that shows where to measure. */
export function BodyPartModel({ bodyDataToDisplay, bodyMeasurement, ...field }: BodyPartModelProps) {
  const { width } = useWindowDimensions();
  const renderField = (bodyPart: BodyPartKey) => (
    <BodyPart
      key={bodyPart}
      {...field}
      bodyPart={bodyPart}
      value={bodyPart in bodyMeasurement ? bodyMeasurement[bodyPart] : bodyDataToDisplay?.[bodyPart]}
    />
  );
  return (
    <Model>
      <Row>
        <Column style={{ width: COLUMN * width }}>{leftColumn.map(renderField)}</Column>
        <ModelSvg width={DRAWING * width} />
        <Column style={{ width: COLUMN * width }}>{rightColumn.map(renderField)}</Column>
      </Row>
      {renderField('weight')}
    </Model>
  );
}

const Model = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Row = styled.View`
  flex-direction: row;
  justify-content: space-between;
`;

const Column = styled.View`
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;
