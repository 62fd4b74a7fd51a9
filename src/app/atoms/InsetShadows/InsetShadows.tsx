import type { ReactNode } from 'react';
import { View } from 'react-native';
import styled from 'styled-components/native';
import { withAlpha } from '~/app/atoms/color/withAlpha';

type InsetShadowsProps = {
  children?: ReactNode;
  shadowColor: string;
  shadowOpacity: number;
  shadowOffset: { width: number; height: number };
  shadowRadius: number;
};

const THICKNESS = 8;

/** Strips that lie just outside the box: it clips them, and only their shadows fall into it. */
const strips = {
  left: { left: -THICKNESS, width: THICKNESS, height: '100%' },
  top: { top: -THICKNESS, height: THICKNESS, width: '100%' },
  right: { right: -THICKNESS, width: THICKNESS, height: '100%' },
  bottom: { bottom: -THICKNESS, height: THICKNESS, width: '100%' },
} as const;

/** Soft inner shadows along the edges of a box as high as its parent. */
export function InsetShadows({ children, shadowColor, shadowOpacity, shadowOffset, shadowRadius }: InsetShadowsProps) {
  // What a box shadow calls its blur is twice the radius.
  const shadow = { blurRadius: 2 * shadowRadius, color: withAlpha(shadowColor, shadowOpacity) };
  const besides = { boxShadow: [{ ...shadow, offsetX: shadowOffset.width, offsetY: 0 }] };
  const aboveAndBelow = { boxShadow: [{ ...shadow, offsetX: 0, offsetY: shadowOffset.height }] };
  return (
    <Box>
      {children}
      <View style={[absolute, strips.left, besides]} />
      <View style={[absolute, strips.top, aboveAndBelow]} />
      <View style={[absolute, strips.right, besides]} />
      <View style={[absolute, strips.bottom, aboveAndBelow]} />
    </Box>
  );
}

const absolute = { position: 'absolute', pointerEvents: 'none' } as const;

const Box = styled.View`
  height: 100%;
  overflow: hidden;
`;
