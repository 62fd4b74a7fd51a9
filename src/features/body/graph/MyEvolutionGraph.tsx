import { useLingui } from '@lingui/react';
import { useMemo } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { dateService } from '~/core/dates/dateService';
import { type BodyPartKey, getBodyPartLabel } from '../bodyParts';
import { printMeasurement } from '../bodyValues';
import { type EvolutionPeriod, getEvolutionGraphTitle, getSpokenDate } from '../evolutionPeriods';
import type { BodyPartMeasurementToDisplay } from '../getBodyPartMeasurements';
import { Placeholder } from '../Placeholder';
import { EvolutionChart, SCATTER_SIZE } from './EvolutionChart';
import { EvolutionGraphCalendar } from './EvolutionGraphCalendar';
import { CHART_HEIGHT, getDistance, getGraphDomain, getHeight, NB_OF_DOTS_VISIBLE_AT_A_TIME } from './graphGeometry';
import { useEvolutionGraphScroll } from './useEvolutionGraphScroll';

type MyEvolutionGraphProps = {
  /** Newest first. */
  bodyPartMeasurementsToDisplay?: BodyPartMeasurementToDisplay[];
  bodyPartObjective: number | null | undefined;
  bodyField: BodyPartKey;
  viewMode: EvolutionPeriod;
};

/** Drawn under the placeholder. */
const EXAMPLE_VALUE = 55;

/** A curve to scroll through. The point in the middle shows its value, and its date in the strip above. */
export function MyEvolutionGraph({
  bodyPartMeasurementsToDisplay,
  bodyPartObjective,
  bodyField,
  viewMode,
}: MyEvolutionGraphProps) {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  const pxBetweenDots = (useWindowDimensions().width - 4 * margins.x4) / NB_OF_DOTS_VISIBLE_AT_A_TIME;
  const today = dateService.getToday();
  const isComplete = !!bodyPartObjective && !!bodyPartMeasurementsToDisplay?.length;
  const points = useMemo(
    () =>
      bodyPartMeasurementsToDisplay?.length
        ? bodyPartMeasurementsToDisplay
        : [{ measurementDate: today, value: EXAMPLE_VALUE }],
    [bodyPartMeasurementsToDisplay, today],
  );
  const { values, domain } = useMemo(() => {
    const oldestFirst = points.map(({ value }) => value).reverse();
    return { values: oldestFirst, domain: getGraphDomain(oldestFirst, bodyPartObjective) };
  }, [points, bodyPartObjective]);
  const scroll = useEvolutionGraphScroll(points, pxBetweenDots);
  const central = points[scroll.centralPointIndex];

  const title = getEvolutionGraphTitle(central.measurementDate, viewMode);
  const describe = ({ measurementDate, value }: BodyPartMeasurementToDisplay) =>
    `${getSpokenDate(measurementDate, viewMode)} ${printMeasurement(value, bodyField)}`;
  const description = i18n._('{bodyPart}: {first}, {shown}, objective {objective}', {
    bodyPart: getBodyPartLabel(bodyField),
    first: describe(points[points.length - 1]),
    shown: describe(central),
    objective: printMeasurement(bodyPartObjective, bodyField),
  });

  return (
    <Graph>
      <Title accessible accessibilityRole="image" accessibilityLabel={isComplete ? description : title}>
        {title}
      </Title>
      <EvolutionGraphCalendar
        bodyPartMeasurements={points}
        centralPointIndex={scroll.centralPointIndex}
        onCalendarDateChange={scroll.onEvolutionGraphCalendarDateChange}
        viewMode={viewMode}
      />
      <Rule />
      <ChartRow>
        <ScrollView
          ref={scroll.scrollViewRef}
          testID="evolution-graph"
          aria-hidden
          {...horizontalScroll}
          snapToInterval={pxBetweenDots}
          decelerationRate="fast"
          scrollEventThrottle={16}
          onScroll={scroll.scrollHandler}
          onContentSizeChange={scroll.scrollToEnd}
        >
          <EvolutionChart values={values} objective={bodyPartObjective} domain={domain} pxBetweenDots={pxBetweenDots} />
          {isComplete && (
            <ValueLabel
              style={{
                left: getDistance(points.length - 1 - scroll.centralPointIndex, pxBetweenDots) - 20,
                bottom: getHeight(central.value, domain) + SCATTER_SIZE,
              }}
            >
              {printMeasurement(central.value, bodyField)}
            </ValueLabel>
          )}
        </ScrollView>
        {!!bodyPartObjective && (
          <ObjectivePlace aria-hidden style={{ bottom: getHeight(bodyPartObjective, domain) - margins.x5 }}>
            <ObjectiveLabel>{printMeasurement(bodyPartObjective, bodyField)}</ObjectiveLabel>
          </ObjectivePlace>
        )}
        {!isComplete && (
          <Cover title={i18n._('To begin')} subtitle={i18n._('Enter your starting measurements and your goal.')} />
        )}
      </ChartRow>
      <Rule />
    </Graph>
  );
}

const Graph = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
  color: ${({ theme }) => theme.colors.text.card};
`;

const Rule = styled.View`
  height: 1px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;

const ChartRow = styled.View`
  height: ${CHART_HEIGHT}px;
`;

const ValueLabel = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  position: absolute;
  color: ${({ theme }) => theme.colors.background.indicator};
`;

/** At the end, where the newest point leaves room. A finger on it moves the curve. */
const ObjectivePlace = styled.View.attrs({ pointerEvents: 'none' })`
  position: absolute;
  right: ${({ theme }) => theme.margins.x1}px;
`;

const ObjectiveLabel = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Cover = styled(Placeholder)`
  position: absolute;
  inset: 0;
`;
