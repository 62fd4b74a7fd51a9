import type { StyleProp, ViewStyle } from 'react-native';
import { HTMLText } from '~/app/atoms/HTMLText/HTMLText';
import { ReadMore } from '~/app/atoms/ReadMore/ReadMore';
import { checkAndOpenUrl } from '~/navigation/checkAndOpenUrl';

type DescriptionPresentationProps = {
  /** HTML. */
  description: string;
  style?: StyleProp<ViewStyle>;
};

/** A description, of which a long one is shortened until the user opens it. */
export const DescriptionPresentation = ({ description, style }: DescriptionPresentationProps) => (
  <ReadMore style={style}>
    <HTMLText onPressLink={checkAndOpenUrl}>{description}</HTMLText>
  </ReadMore>
);
