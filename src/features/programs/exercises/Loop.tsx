import Svg, { Path } from 'react-native-svg';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

const LINE_WIDTH = 2;
const LOOP_WIDTH = 16;
const DOT_SIZE = 12;

/** Runs down through the dots of a set's parts, and back up on their left to the first one. */
export const AbsoluteLoop = () => (
  <Place>
    <Line />
    <ArrowHead />
  </Place>
);

/** Its surface hides the line, so that the arrow points into a gap. */
function ArrowHead() {
  return (
    <Gap>
      <Svg width={14} height={29} viewBox="0 0 14 29" fill="none">
        <Path
          d="M7 -1V4M0.5 26.5L7 20L13.5 26.5M7 20V29"
          stroke={useTheme().colors.deprecated_mono04}
          strokeWidth={LINE_WIDTH}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </Gap>
  );
}

const Place = styled.View.attrs({ pointerEvents: 'none' })`
  position: absolute;
  top: 0;
  bottom: 0;
  left: 0;
  justify-content: center;
`;

const Line = styled.View`
  position: absolute;
  top: 0;
  bottom: 0;
  left: 8px;
  width: ${LOOP_WIDTH}px;
  border: ${LINE_WIDTH}px solid ${({ theme }) => theme.colors.deprecated_mono04};
  border-radius: 15px;
`;

const Gap = styled.View`
  left: 2px;
  background-color: ${({ theme }) => theme.colors.deprecated_mono08};
`;

/** A stop of the loop. */
export const DotWithPartName = ({ partName }: { partName: string }) => (
  <Stop>
    <Dot />
    <PartName>{partName}</PartName>
  </Stop>
);

const Stop = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme }) => `${theme.margins.x4}px 0 ${theme.margins.x2}px`};
`;

/** On the middle of the line. */
const Dot = styled.View`
  width: ${DOT_SIZE}px;
  height: ${DOT_SIZE}px;
  margin-left: 1px;
  border-radius: ${DOT_SIZE / 2}px;
  background-color: ${({ theme }) => theme.colors.deprecated_actionColor};
`;

const PartName = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

type PartProps = { $isMultiParts: boolean };

/** A part of the set, beside the card's edge or with its dot on the loop. */
export const PartContainer = styled.View<PartProps>`
  padding-left: ${({ theme, $isMultiParts }) => theme.margins[$isMultiParts ? 'x4' : 'x2']}px;
`;

/** Begins where the part's name does. */
export const PartContent = styled.View<PartProps>`
  padding-left: ${({ theme, $isMultiParts }) => ($isMultiParts ? theme.margins.x6 : 0)}px;
`;
