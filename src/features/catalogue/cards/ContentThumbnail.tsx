/*
 * Draws a card that opens its content: a 16:9 picture with its marks laid over it, and under that
 * a label with the title and duration. Picture and label are separate press targets sharing one
 * onPress, so a control beside the title can be pressed without opening the content. That control
 * is a favourite button where the item's kind and id allow one, and otherwise the node the caller
 * passed. The card keeps no state of its own.
 */
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { FavoriteContentType } from '~/features/favorites/FavoriteContentType';
import { ListFavoriteButton } from '~/features/favorites/ListFavoriteButton';
import { DoneContentIndicator } from '~/features/programs/DoneContentIndicator';
import type { ContentItemType, Text } from '../contentFacts';
import { AnnouncementBadge } from './CardBadge';
import { CardPicture } from './CardPicture';
import { CardSurface } from './cardSurface';
import { ContentLabelWithDuration, ContentLabelWithDurationAndRightNode } from './contentLabels';
import { OptionalTag } from './OptionalTag';

/** Of the control beside a card's title. */
export const CARD_RIGHT_NODE_ICON_SIZE_IN_PX = 20;

/**
 * Videos and recipes alone map to a favourite type. Every other kind, like a missing one, gives
 * undefined, which leaves the card without a favourite button.
 */
export const getContentTypeFromItemType = (itemType: ContentItemType | undefined) => {
  if (itemType === 'video') return FavoriteContentType.Video;
  return itemType === 'recipe' ? FavoriteContentType.Recipe : undefined;
};

type ContentThumbnailProps = {
  imageUrl: string;
  title?: string;
  /** What the picture shows, where no title says it. */
  name?: string;
  onPress: () => void;
  isDone: boolean;
  durationInSeconds?: number;
  /** Painted over the picture. */
  imageTitle?: string;
  imageTitleStyle?: StyleProp<TextStyle>;
  tag?: string;
  itemType?: ContentItemType;
  showFavoriteButton?: boolean;
  contentId?: string;
  isFavorite?: boolean;
  /** Where there is no favourite button. */
  rightActionNode?: ReactNode;
  style?: StyleProp<ViewStyle>;
  promotionalLabel?: Text | null;
  publicationDate?: string | null;
  withoutShadow?: boolean;
  labelAndDurationTextColor?: string;
};

/** A wide picture with its title under it. */
export function ContentThumbnail({
  imageUrl,
  title,
  name = title,
  onPress,
  isDone,
  durationInSeconds,
  imageTitle,
  imageTitleStyle,
  tag,
  itemType,
  showFavoriteButton,
  contentId,
  isFavorite = false,
  rightActionNode,
  style,
  promotionalLabel,
  publicationDate,
  withoutShadow,
  labelAndDurationTextColor,
}: ContentThumbnailProps) {
  // A 'program' with showFavoriteButton set still ends up undefined here, so its card falls back
  // to rightActionNode.
  const favoriteType = showFavoriteButton ? getContentTypeFromItemType(itemType) : undefined;
  const rightNode =
    favoriteType && contentId ? (
      <ListFavoriteButton
        contentId={contentId}
        contentType={favoriteType}
        isFavorite={isFavorite}
        iconSize={CARD_RIGHT_NODE_ICON_SIZE_IN_PX}
      />
    ) : (
      rightActionNode
    );
  // Shared by both label variants. Without title and duration the plain one renders nothing, while
  // the one with a right node still draws its row.
  const label = { title, durationInSeconds, onPress, color: labelAndDurationTextColor };
  // CardSurface also brings the rounded corners and the card background, so withoutShadow drops
  // those along with the shadow.
  const Surface = withoutShadow ? AppPressable : CardSurface;

  return (
    <View style={style}>
      <Surface accessibilityLabel={name ?? imageTitle} activeOpacity={0.8} onPress={onPress}>
        <CardPicture url={imageUrl} aspectRatio={16 / 9} title={imageTitle} titleStyle={imageTitleStyle} />
        {isDone && <Done isDone isOverImage />}
        <OptionalTag label={tag} />
        <AnnouncementBadge size="small" publicationDate={publicationDate} promotionalLabel={promotionalLabel} />
      </Surface>
      {rightNode ? (
        <ContentLabelWithDurationAndRightNode {...label} rightNode={rightNode} />
      ) : (
        <ContentLabelWithDuration {...label} />
      )}
    </View>
  );
}

/**
 * Placed in the lower right corner, clear of the tag, which hangs at the top right.
 */
const Done = styled(DoneContentIndicator)`
  position: absolute;
  right: ${({ theme }) => theme.margins.x4}px;
  bottom: ${({ theme }) => theme.margins.x4}px;
`;
