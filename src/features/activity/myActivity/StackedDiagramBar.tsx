import { useEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { useFittingLine } from '~/app/atoms/AppText/useFittingLine';
import { ButtonTrashIcon } from '~/app/atoms/ButtonTrashIcon/ButtonTrashIcon';
import { TodayTriangle } from '~/app/atoms/Calendar/TodayTriangle';
import { InsetShadows } from '~/app/atoms/InsetShadows/InsetShadows';
import { Loader } from '~/app/atoms/Loader/Loader';
import { compareActivityKinds } from '../activityKinds';
import type { Segment } from './useActivityStatDiagram';

export const BAR_WIDTH = 12;
export const DiagramBarHeight = 52;

/** Where the legends of four weeks have room in the larger font, in px. */
const WIDE_WINDOW = 360;

const GROWTH = { duration: 300 };

type StackedDiagramBarProps = {
  /** The lowest first. */
  progressions: Segment[];
  timeInHour: string;
  hasIndicator: boolean;
  topLabel: string;
  isDeleting: boolean;
  onPressDeleteButton?: () => void;
  deleteLabel?: string;
  barBackgroundColor: string;
};

/** The time of one period. Screen readers meet only the button: the diagram describes itself. */
export function StackedDiagramBar({
  progressions,
  timeInHour,
  hasIndicator,
  topLabel,
  isDeleting,
  onPressDeleteButton,
  deleteLabel,
  barBackgroundColor,
}: StackedDiagramBarProps) {
  const segments = useSegmentsWithLeaving(progressions);
  const fittingLine = useFittingLine();
  const isWide = useWindowDimensions().width >= WIDE_WINDOW;
  return (
    <Column>
      <Picture aria-hidden>
        <Marker>{hasIndicator && <TodayTriangle />}</Marker>
        <Legend
          {...fittingLine}
          $font={isWide ? 'title_M' : 'title_S'}
          $isDimmed={progressions.length === 0 && !hasIndicator}
        >
          {topLabel}
        </Legend>
        <Bar $color={barBackgroundColor}>
          <InsetShadows
            shadowColor="black"
            shadowOpacity={0.3}
            shadowOffset={{ width: 0, height: 4 }}
            shadowRadius={5}
          />
          <Stack>
            {segments.map(segment => (
              <GrowingSegment key={segment.kind} {...segment} />
            ))}
          </Stack>
        </Bar>
        <Duration {...fittingLine}>{timeInHour}</Duration>
      </Picture>
      <ActionSlot>
        {onPressDeleteButton &&
          (isDeleting ? (
            <Loader />
          ) : (
            <ButtonTrashIcon noPaddingMargin size={22} accessibilityLabel={deleteLabel} onPress={onPressDeleteButton} />
          ))}
      </ActionSlot>
    </Column>
  );
}

/** Those that have gone stay drawn, to shrink to nothing. */
function useSegmentsWithLeaving(segments: Segment[]) {
  const drawn = useRef<Segment[]>([]);
  const leaving = drawn.current.filter(({ kind }) => !segments.some(segment => segment.kind === kind));
  const all = [...segments, ...leaving.map(segment => ({ ...segment, fillPercentage: 0 }))].sort((one, other) =>
    compareActivityKinds(one.kind, other.kind),
  );
  useEffect(() => {
    drawn.current = all;
  });
  return all;
}

function GrowingSegment({ fillPercentage, color }: Segment) {
  const height = useSharedValue(0);
  useEffect(() => {
    height.value = withTiming((fillPercentage / 100) * DiagramBarHeight, GROWTH);
  }, [height, fillPercentage]);

  const style = useAnimatedStyle(() => ({ height: height.value }));
  return <Animated.View style={[{ backgroundColor: color }, style]} />;
}

const Column = styled.View`
  flex: 1;
  align-items: center;
`;

const Picture = styled.View`
  align-items: center;
  width: 100%;
`;

const Marker = styled.View`
  height: 8px;
`;

const Legend = styled(AppText)<{ $font: 'title_M' | 'title_S'; $isDimmed: boolean }>`
  ${({ theme, $font }) => theme.fonts[$font].css}
  margin-bottom: ${({ theme }) => theme.margins.x1}px;
  color: ${({ theme, $isDimmed }) => theme.colors.text[$isDimmed ? 'cardDisabled' : 'card']};
`;

const Bar = styled.View<{ $color: string }>`
  width: ${BAR_WIDTH}px;
  height: ${DiagramBarHeight}px;
  border-radius: 999px;
  overflow: hidden;
  background-color: ${({ $color }) => $color};
`;

const Stack = styled.View`
  position: absolute;
  inset: 0;
  flex-direction: column-reverse;
`;

const Duration = styled(AppText)`
  ${({ theme }) => theme.fonts.body_S.css}
  margin-top: ${({ theme }) => theme.margins.x1}px;
  color: ${({ theme }) => theme.colors.text.card};
`;

/** Always there, so that the card doesn't grow with the first button. */
const ActionSlot = styled.View`
  justify-content: center;
  height: 40px;
`;
