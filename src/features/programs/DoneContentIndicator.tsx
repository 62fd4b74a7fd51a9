import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { DoneIcon } from '~/app/atoms/icons/DoneIconAdapter';

type DoneContentIndicatorProps = {
  isDone: boolean;
  /** Drawn over a picture. */
  isOverImage?: boolean;
  size?: number;
  style?: StyleProp<ViewStyle>;
};

/** Tells whether the user has done a content. */
export function DoneContentIndicator({ isDone, isOverImage, size, style }: DoneContentIndicatorProps) {
  const { overMedia } = useTheme().colors.text;
  const colors = isOverImage && { notDoneColor: overMedia, doneFillColor: overMedia, doneTickColor: 'transparent' };
  return (
    <View style={style}>
      <DoneIcon isDone={isDone} size={size} {...colors} />
    </View>
  );
}
