import styled, { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import type { CardLayoutProps } from './CardLayoutProps';
import { CardPressable, DateRow } from './cardParts';

/** Texts, with a small picture at most. */
export function MarketingClassicCard({ card, onPress, onDismiss }: CardLayoutProps) {
  const { cardSecondary, iconOverCard } = useTheme().colors.text;
  return (
    <Card>
      <CardPressable onPress={onPress}>
        <Title numberOfLines={2}>{card.title}</Title>
        <Row>
          {!!card.image && <Picture source={card.image} />}
          <Description>{card.cardDescription}</Description>
        </Row>
      </CardPressable>
      <Spacer verticalUnit={4} />
      <DateRow card={card} onDismiss={onDismiss} color={cardSecondary} iconColor={iconOverCard} />
    </Card>
  );
}

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  margin-bottom: ${({ theme }) => theme.margins.x2}px;
  color: ${({ theme }) => theme.colors.text.card};
`;

const Row = styled.View`
  flex-direction: row;
`;

const Picture = styled(AppImage)`
  width: 25%;
  margin-right: ${({ theme }) => theme.margins.x4}px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  aspect-ratio: 1;
`;

const Description = styled(AppText)`
  flex: 1;
  color: ${({ theme }) => theme.colors.text.card};
`;
