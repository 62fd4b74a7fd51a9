import { useMemo } from 'react';

const FULL_DISC = 'M 1 0 A 1 1 0 1 1 -1 0 A 1 1 0 1 1 1 0 Z';

/** A pie sector from the positive x axis on, in a view box from -1 to 1. An arc can't span a full turn, so a full pie is a disc. */
export function getProgressPiePath(portion: number) {
  if (portion >= 1) return FULL_DISC;
  if (portion <= 0) return '';
  const angle = 2 * Math.PI * portion;
  return `M 0 0 L 1 0 A 1 1 0 ${portion > 0.5 ? 1 : 0} 1 ${Math.cos(angle)} ${Math.sin(angle)} Z`;
}

/** `portion` goes from 0 to 1. */
export function useProgressPiePath(portion: number) {
  const pathProps = useMemo(() => ({ d: getProgressPiePath(portion) }), [portion]);
  return { pathProps };
}
