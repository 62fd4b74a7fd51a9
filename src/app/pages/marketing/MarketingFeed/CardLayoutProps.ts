import type { ContentCard } from '~/platform/engagement';

export type CardLayoutProps = {
  card: ContentCard;
  /** Missing when the card is not made to be pressed. */
  onPress?: () => void;
  onDismiss: () => void;
};
