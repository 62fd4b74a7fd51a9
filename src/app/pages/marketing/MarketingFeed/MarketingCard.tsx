import { type ComponentType, useEffect } from 'react';
import styled from 'styled-components/native';
import type { useMarketingFeed } from '~/analytics/newsFeed/useMarketingFeed';
import { DeletionModal } from '~/app/atoms/DeletionModal/DeletionModal';
import { useModal } from '~/app/atoms/Modal/useModal';
import { device } from '~/platform/device';
import type { ContentCard } from '~/platform/engagement';
import type { CardLayoutProps } from './CardLayoutProps';
import { MarketingBannerCard } from './MarketingBannerCard';
import { MarketingCaptionedImageCard } from './MarketingCaptionedImageCard';
import { MarketingClassicCard } from './MarketingClassicCard';

const layouts: Record<string, ComponentType<CardLayoutProps>> = {
  ImageOnly: MarketingBannerCard,
  Captioned: MarketingCaptionedImageCard,
  Classic: MarketingClassicCard,
};

type MarketingCardProps = { card: ContentCard } & Pick<
  ReturnType<typeof useMarketingFeed>,
  'dismiss' | 'viewCard' | 'createOnPressCard'
>;

/** A card of the news. Drawing it counts as a view, each time. */
export function MarketingCard({ card, dismiss, viewCard, createOnPressCard }: MarketingCardProps) {
  const { isModalVisible, showModal, hideModal } = useModal();
  useEffect(() => viewCard(card.id), [viewCard, card.id]);

  const Layout = layouts[card.type];
  return (
    <Place>
      <Layout card={card} onPress={createOnPressCard(card.id)} onDismiss={showModal} />
      <DeletionModal opened={isModalVisible} onCancel={hideModal} onSubmit={() => dismiss(card.id)} />
    </Place>
  );
}

const Place = styled.View`
  align-self: center;
  width: ${device.isTablet ? '500px' : '100%'};
  max-width: 100%;
`;
