import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import type { Text } from '../contentFacts';
import { overPictureStyle } from './cardSurface';
import { getPublicationDateAnnouncementIfRelevant } from './getPublicationDateAnnouncementIfRelevant';

export type CardSize = 'small' | 'normal';

type CardBadgeProps = { label: string; size?: CardSize; floating?: boolean; style?: StyleProp<ViewStyle> };

/** A label over a picture; floating, in its upper left corner. */
export const CardBadge = ({ label, size = 'normal', floating = false, style }: CardBadgeProps) => (
  <Pill $size={size} $isFloating={floating} style={style} pointerEvents="none">
    <Label $size={size} numberOfLines={1}>
      {label}
    </Label>
  </Pill>
);

type AnnouncementBadgeProps = { publicationDate?: string | null; promotionalLabel?: Text | null; size?: CardSize };

/** Announces a content that isn't there yet, or else says what is special about it. */
export function AnnouncementBadge({ publicationDate, promotionalLabel, size }: AnnouncementBadgeProps) {
  const announcement = getPublicationDateAnnouncementIfRelevant(publicationDate, { short: true });
  const label = announcement ?? promotionalLabel?.localized;
  return label ? <CardBadge floating size={size} label={label} /> : null;
}

const Pill = styled.View<{ $size: CardSize; $isFloating: boolean }>`
  max-width: 85%;
  padding: ${({ theme, $size }) => `${theme.margins.x2}px ${theme.margins[$size === 'small' ? 'x2' : 'x4']}px`};
  border-radius: 100px;
  background-color: ${({ theme }) => theme.colors.background.components.TagOverImage};
  ${({ theme, $size, $isFloating }) => {
    const inset = theme.margins[$size === 'small' ? 'x2' : 'x4'];
    return $isFloating ? `position: absolute; top: ${inset}px; left: ${inset}px;` : '';
  }}
`;

const Label = styled(AppText)<{ $size: CardSize }>`
  ${({ theme, $size }) => theme.fonts[$size === 'small' ? 'title_XS' : 'title_S'].css}
  ${overPictureStyle}
`;
