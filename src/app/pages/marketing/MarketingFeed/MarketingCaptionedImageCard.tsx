import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import type { CardLayoutProps } from './CardLayoutProps';
import { BottomGradient, CardPicture, CardPressable, DateRow } from './cardParts';

/** Texts over a picture. */
export function MarketingCaptionedImageCard({ card, onPress, onDismiss }: CardLayoutProps) {
  const { cardSecondary, iconOverCard } = useTheme().colors.text;
  return (
    <Card noPadding>
      <TopCorners>
        <CardPressable onPress={onPress}>
          <CardPicture card={card}>
            <BottomGradient>
              <Title numberOfLines={2}>{card.title}</Title>
              <Description>{card.cardDescription}</Description>
            </BottomGradient>
          </CardPicture>
        </CardPressable>
      </TopCorners>
      <Footer>
        <DateRow card={card} onDismiss={onDismiss} color={cardSecondary} iconColor={iconOverCard} />
      </Footer>
    </Card>
  );
}

const TopCorners = styled.View`
  overflow: hidden;
  border-top-left-radius: ${({ theme }) => theme.borderRadius.medium}px;
  border-top-right-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  margin-bottom: ${({ theme }) => theme.margins.x1}px;
  text-transform: uppercase;
  color: ${({ theme }) => theme.colors.text.overMedia};
`;

const Description = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.overMedia};
`;

const Footer = styled.View`
  padding: ${({ theme }) => theme.margins.x3}px ${({ theme }) => theme.margins.x4}px;
`;
