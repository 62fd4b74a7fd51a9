import styled from 'styled-components/native';
import { formatIntervalStringDate } from '~/core/dates/formatDates';
import type { TransformationPhoto } from '../documents';
import { DateTag } from './DateTag';

/** The time between two photos, over their upper end. */
export const PhotoInterval = ({ left, right }: { left?: TransformationPhoto; right?: TransformationPhoto }) =>
  left && right ? (
    <Row pointerEvents="none">
      <DateTag date={formatIntervalStringDate(left.calendarDateOfTaking, right.calendarDateOfTaking)} />
    </Row>
  ) : null;

const Row = styled.View`
  position: absolute;
  top: ${({ theme }) => theme.margins.x4}px;
  left: 0;
  right: 0;
  align-items: center;
`;
