import type { ReactNode } from 'react';
import { View } from 'react-native';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ButtonTrashIcon } from '~/app/atoms/ButtonTrashIcon/ButtonTrashIcon';
import { GradientBox } from '~/app/atoms/GradientBox/GradientBox';
import { GrowingPicture } from '~/app/atoms/GrowingPicture/GrowingPicture';
import type { ContentCard } from '~/platform/engagement';
import type { CardLayoutProps } from './CardLayoutProps';
import { formatCreatedTimestamp } from './formatCreatedTimestamp';

type CardPressableProps = { onPress?: () => void; label?: string; activeOpacity?: number; children: ReactNode };

/** What opens the card. The trash button stays outside, or screen readers would not find it. */
export const CardPressable = ({ onPress, label, activeOpacity, children }: CardPressableProps) =>
  onPress ? (
    <AppPressable onPress={onPress} accessibilityLabel={label} activeOpacity={activeOpacity}>
      {children}
    </AppPressable>
  ) : (
    <View>{children}</View>
  );

export const CardPicture = ({ card, children }: { card: ContentCard; children?: ReactNode }) => (
  <GrowingPicture source={card.image} aspectRatio={card.imageAspectRatio}>
    {children}
  </GrowingPicture>
);

/** Darkens the picture's bottom edge, soon enough for the white texts on it to be readable on any picture. */
export const BottomGradient = styled(GradientBox).attrs({ colors: ['#00000000', '#000000CC'], locations: [0, 0.6] })`
  padding: ${({ theme }) => theme.margins.x10}px ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px;
`;

type DateRowProps = Pick<CardLayoutProps, 'card' | 'onDismiss'> & { color: string; iconColor: string };

export const DateRow = ({ card, onDismiss, color, iconColor }: DateRowProps) => (
  <Row>
    <CardDate $color={color}>{formatCreatedTimestamp(card.created)}</CardDate>
    {card.dismissible && <ButtonTrashIcon noPaddingMargin color={iconColor} onPress={onDismiss} />}
  </Row>
);

/** As high with the trash button as without. */
const Row = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: space-between;
  min-height: 22px;
`;

const CardDate = styled(AppText)<{ $color: string }>`
  color: ${({ $color }) => $color};
`;
