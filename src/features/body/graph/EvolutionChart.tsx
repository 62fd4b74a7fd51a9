import { memo } from 'react';
import Svg, { Circle, Line, Path } from 'react-native-svg';
import { useTheme } from 'styled-components/native';
import { CHART_HEIGHT, type ChartPart, type Domain, getHeight, getSlopes, splitChart } from './graphGeometry';

export const SCATTER_SIZE = 5;

type EvolutionChartProps = {
  /** Oldest first. */
  values: number[];
  objective: number | null | undefined;
  domain: Domain;
  pxBetweenDots: number;
};

/** The curve with its dots, and the objective as a dashed line, in drawings that join. */
export const EvolutionChart = memo(function EvolutionChart({ values, ...props }: EvolutionChartProps) {
  const points = getSlopes(values).map((slope, index) => ({ value: values[index], slope }));
  return splitChart(values.length).map(part => <ChartDrawing key={part.first} {...props} {...part} points={points} />);
});

type ChartDrawingProps = ChartPart &
  Omit<EvolutionChartProps, 'values'> & { points: { value: number; slope: number }[] };

function ChartDrawing({ points, objective, domain, pxBetweenDots, first, last, start, end }: ChartDrawingProps) {
  const { background, text } = useTheme().colors;
  const width = (end - start) * pxBetweenDots;
  const toX = (index: number) => (index - start) * pxBetweenDots;
  const toY = (value: number) => CHART_HEIGHT - getHeight(value, domain);
  const steps = Array.from({ length: end - start + 1 }, (_, step) => start + step);
  const drawn = steps.filter(index => first <= index && index <= last);

  const curve = drawn.slice(1).map(index => {
    const [from, to] = [points[index - 1], points[index]];
    const leaving = `${toX(index - 2 / 3)} ${toY(from.value + from.slope / 3)}`;
    const arriving = `${toX(index - 1 / 3)} ${toY(to.value - to.slope / 3)}`;
    return `C${leaving} ${arriving} ${toX(index)} ${toY(to.value)}`;
  });

  return (
    <Svg width={width} height={CHART_HEIGHT}>
      {steps.map(index => (
        <Line
          key={index}
          x1={toX(index)}
          x2={toX(index)}
          y1={0}
          y2={CHART_HEIGHT}
          stroke="#999999"
          strokeWidth={0.5}
          strokeDasharray="7"
        />
      ))}
      {!!objective && (
        <Line
          x1={0}
          x2={width}
          y1={toY(objective)}
          y2={toY(objective)}
          stroke={text.card}
          strokeDasharray="4"
          strokeLinecap="round"
        />
      )}
      <Path
        d={`M${toX(first)} ${toY(points[first].value)}${curve.join('')}`}
        stroke={background.indicator}
        strokeWidth={1}
        fill="none"
      />
      {drawn.map(index => (
        <Circle
          key={index}
          cx={toX(index)}
          cy={toY(points[index].value)}
          r={SCATTER_SIZE}
          fill={background.indicator}
        />
      ))}
    </Svg>
  );
}
