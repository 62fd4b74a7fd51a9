import type { IconProps } from './createIcon';
import { type DoneIconColors, DoneIcon as DoneIconDrawing } from './interfaceIcons';

type DoneIconProps = DoneIconColors & Pick<IconProps, 'size' | 'style'> & { isDone: boolean };

/** The done icon of content cards and lists. */
export function DoneIcon({ isDone, size, notDoneColor, doneTickColor, doneFillColor, style }: DoneIconProps) {
  return (
    <DoneIconDrawing
      done={isDone}
      size={size || 24}
      notDoneColor={notDoneColor}
      doneTickColor={doneTickColor}
      doneFillColor={doneFillColor}
      style={style}
    />
  );
}
