import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { Card } from '~/app/atoms/Card/Card';
import type { CardLayoutProps } from './CardLayoutProps';
import { BottomGradient, CardPicture, CardPressable, DateRow } from './cardParts';

/** A picture that says everything itself. */
export function MarketingBannerCard({ card, onPress, onDismiss }: CardLayoutProps) {
  const { i18n } = useLingui();
  const { overMedia } = useTheme().colors.text;
  return (
    <Card noPadding>
      <Clip>
        <CardPressable onPress={onPress} label={card.title || i18n._('Open the news')} activeOpacity={0.8}>
          <CardPicture card={card} />
        </CardPressable>
        <Bottom>
          <DateRow card={card} onDismiss={onDismiss} color={overMedia} iconColor={overMedia} />
        </Bottom>
      </Clip>
    </Card>
  );
}

const Clip = styled.View`
  overflow: hidden;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const Bottom = styled(BottomGradient).attrs({ pointerEvents: 'box-none' })`
  position: absolute;
  bottom: 0;
  left: 0;
  right: 0;
`;
