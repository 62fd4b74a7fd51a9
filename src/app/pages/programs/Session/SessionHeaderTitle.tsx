import styled from 'styled-components/native';
import { getIconButtonSizePixels } from '~/app/atoms/IconButton/iconButtonSizes';
import { PlainHeaderTitle } from '~/app/atoms/PageWithHeader/PlainHeaderTitle';
import { ACTIVE_TIME_WIDTH } from './SessionActiveTimeTimer';

/** In the middle, or as near to it as the stopwatch allows, so that the title stays when the stopwatch appears. */
export const SessionHeaderTitle = ({ title }: { title: string }) => (
  <Row>
    <Side />
    <PlainHeaderTitle title={title} />
    <StopwatchSide />
  </Row>
);

const Row = styled.View`
  flex-direction: row;
`;

/** The title itself leaves room for a button. */
const STOPWATCH_SIDE_WIDTH = ACTIVE_TIME_WIDTH - getIconButtonSizePixels('medium').total;

/** Gives up all of its width before the title gives up any. */
const Side = styled.View`
  flex: 1 1000000 ${STOPWATCH_SIDE_WIDTH}px;
`;

const StopwatchSide = styled.View`
  flex: 1 0 ${STOPWATCH_SIDE_WIDTH}px;
`;
