import type { ComponentProps, ComponentType, ReactNode } from 'react';
import Animated from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { type DefaultTheme, useTheme } from 'styled-components/native';

/** A filled area, in which inner outlines are holes; or a line with round ends and joins. */
export type Shape = string | { path: string; width?: number; color?: string };

export const line = (path: string, width = 2): Shape => ({ path, width });

/** Width and height of the view box and, where it doesn't start at 0, its left and top. */
type Box = [width: number, height: number, left?: number, top?: number];

type Look<Switch extends string, Value extends string> = {
  /** One drawing, or one for each value of the property `by`: the first when it is absent, none for an unknown value. */
  drawing: Shape[] | Record<Value, Shape[]>;
  by?: Switch;
  box?: Box;
  /** The boxes of the drawings that don't have the common one. */
  boxes?: Partial<Record<Value, Box>>;
  /** Height in px; the width follows from the box. */
  size?: number;
  /** Draws on a square surface, whatever the box. */
  isSquare?: boolean;
  color?: (theme: DefaultTheme, value: string) => string;
};

export type SurfaceProps = Omit<ComponentProps<typeof Svg>, 'color'>;

export type IconProps = SurfaceProps & {
  size?: number;
  /** Takes the icon's own colour when absent or null. */
  color?: string | null;
  /** The room that a button has for it, which changes nothing. */
  maxSize?: number;
};

export type AnimatedIconProps = Omit<IconProps, 'style'> & { style?: ComponentProps<typeof Animated.View>['style'] };

/** An icon that has one size and takes no other. */
export type FixedSizeIcon = ComponentType<Omit<IconProps, 'size'>>;

type Choice<Switch extends string, Value extends string> = {
  [Name in NoInfer<Switch>]?: Value extends 'true' | 'false' ? boolean : Value;
};

/** Every icon is made here. What a caller passes on to the drawing surface, such as `width`, wins over the icon's own. */
export function createIcon<Switch extends string = never, Value extends string = never>(look: Look<Switch, Value>) {
  return (props: IconProps & Choice<Switch, Value>) => (
    <Drawing look={look} chosen={look.by && props[look.by]} surface={props} />
  );
}

/** An icon whose `style` may hold animated values: it goes on a view around the drawing. */
export function createAnimatedIcon<Switch extends string = never, Value extends string = never>(
  look: Look<Switch, Value>,
) {
  return (props: AnimatedIconProps & Choice<Switch, Value>) => {
    const { style, ...surface }: AnimatedIconProps = props;
    const wrap = (drawing: ReactNode) => <Animated.View style={style}>{drawing}</Animated.View>;
    return <Drawing look={look} chosen={look.by && props[look.by]} surface={surface} wrap={wrap} />;
  };
}

type DrawingProps = {
  look: Look<string, string>;
  chosen: unknown;
  surface: IconProps;
  wrap?: (drawing: ReactNode) => ReactNode;
};

function Drawing({
  look,
  chosen,
  surface: { size = look.size ?? 24, color, maxSize, ...surface },
  wrap,
}: DrawingProps) {
  const theme = useTheme();
  // The browser would take it for an unknown attribute.
  if (look.by) Reflect.deleteProperty(surface, look.by);
  const value = String(chosen ?? Object.keys(look.drawing)[0]);
  const shapes = Array.isArray(look.drawing) ? look.drawing : look.drawing[value];
  if (!shapes) return null;

  const [width, height, left = 0, top = 0] = look.boxes?.[value] ?? look.box ?? [24, 24];
  const ownColor = look.color?.(theme, value) ?? theme.colors.deprecated_actionColor;
  const drawing = (
    <Svg
      // Part of a pixel would be cut off.
      width={look.isSquare ? size : Math.ceil((size * width) / height)}
      height={size}
      viewBox={`${left} ${top} ${width} ${height}`}
      fill="none"
      {...surface}
    >
      <Shapes shapes={shapes} color={color ?? ownColor} />
    </Svg>
  );
  return wrap ? wrap(drawing) : drawing;
}

export function Shapes({ shapes, color }: { shapes: Shape[]; color: string }) {
  return shapes.map(shape => {
    if (typeof shape === 'string') return <Path key={shape} d={shape} fill={color} fillRule="evenodd" />;
    const { path, width, color: ownColor = color } = shape;
    if (width === undefined) return <Path key={path} d={path} fill={ownColor} fillRule="evenodd" />;
    return (
      <Path
        key={`${width} ${path}`}
        d={path}
        stroke={ownColor}
        strokeWidth={width}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    );
  });
}
