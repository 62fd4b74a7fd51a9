import type { StyleProp, ViewStyle } from 'react-native';
import { CardPicture } from '../cards/CardPicture';
import { CardSurface } from '../cards/cardSurface';
import { OptionalTag } from '../cards/OptionalTag';
import { shouldCoverShowTitle } from '../contentFacts';
import type { CategoryOrContentOrSessionInfo } from '../contentInfo';

type MosaicTileProps = {
  info: CategoryOrContentOrSessionInfo;
  /** Width over height. */
  aspectRatio: number;
  style?: StyleProp<ViewStyle>;
};

/** A card among others that make one block. */
export const MosaicTile = ({ info, aspectRatio, style }: MosaicTileProps) => (
  <CardSurface accessibilityLabel={info.title} onPress={info.onPress} style={style}>
    <CardPicture
      url={info.thumbnailUrl}
      aspectRatio={aspectRatio}
      title={shouldCoverShowTitle(info) ? info.title : undefined}
    />
    <OptionalTag label={info.tag} />
  </CardSurface>
);
