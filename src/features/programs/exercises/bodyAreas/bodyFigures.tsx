import { createElement, useId } from 'react';
import Svg, { ClipPath, Defs, G, Path } from 'react-native-svg';
import { useTheme } from 'styled-components/native';
import { BODY_BOX, backMuscles, body, frontMuscles, head } from './bodyShapes';
import type { BodyMuscle } from './muscles';

const HEIGHT = 120;

type FigureProps = {
  fillColorByBodyMuscleMap: ReadonlyMap<BodyMuscle, string>;
  /** Of the rest of the body. */
  defaultColor: string;
};

export const FrontBodyAreasIcon = (props: FigureProps) => <Figure muscles={frontMuscles} {...props} />;

export const BackBodyAreasIcon = (props: FigureProps) => <Figure muscles={backMuscles} {...props} />;

type Muscles = typeof frontMuscles;

// The browser's types of `Defs` know no children in JSX.
function Figure({ muscles, fillColorByBodyMuscleMap, defaultColor }: FigureProps & { muscles: Muscles }) {
  const outlineId = useId();
  // Gaps through which the card is seen part the muscles.
  const gap = { stroke: useTheme().colors.background.card, strokeWidth: 1, strokeOpacity: 0.55 };
  const half = muscles.map(([muscle, path]) => (
    <Path key={path} d={path} fill={fillColorByBodyMuscleMap.get(muscle)} {...gap} />
  ));
  const { width, height } = BODY_BOX;
  return (
    <Svg width={(HEIGHT * width) / height} height={HEIGHT} viewBox={`${-width / 2} 0 ${width} ${height}`}>
      {createElement(
        Defs,
        null,
        <ClipPath id={outlineId}>
          <Path d={body} />
        </ClipPath>,
      )}
      <Path d={body} fill={defaultColor} />
      <G clipPath={`url(#${outlineId})`}>
        {half}
        <G transform="scale(-1 1)">{half}</G>
      </G>
      <Path d={head} fill={defaultColor} {...gap} />
    </Svg>
  );
}
