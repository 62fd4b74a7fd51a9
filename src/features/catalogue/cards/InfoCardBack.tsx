import type { ReactNode } from 'react';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import type { ContentThumbnailInfo } from '../cardFacts';
import { BottomInfoButton } from './BottomInfoButton';
import { touchOnly } from './cardSurface';
import { InfoCardInset } from './InfoCardFront';
import { getInfoCardLayout, type InfoCardLayout, type ThumbnailSize } from './infoCardSizes';

type InfoCardBackProps = {
  name?: string;
  fullDescription: ContentThumbnailInfo['thumbnailDescriptionsList'];
  thumbnailSize: ThumbnailSize;
  onPressContent: () => void;
  onPressInfo: () => void;
  footerNode?: ReactNode;
};

/** The facts of a program or a meal plan over its dimmed picture. */
export function InfoCardBack({
  name,
  fullDescription,
  thumbnailSize,
  onPressContent,
  onPressInfo,
  footerNode,
}: InfoCardBackProps) {
  const layout = getInfoCardLayout(thumbnailSize);
  return (
    <Surface {...touchOnly} activeOpacity={1} onPress={onPressContent}>
      <Dimmer />
      <Column $layout={layout} pointerEvents="box-none">
        <Facts pointerEvents="none">
          {name ? (
            <Name $layout={layout} numberOfLines={3}>
              {name}
            </Name>
          ) : null}
          {fullDescription.map(({ key, value }) => (
            <Fact key={key}>
              <Bullet />
              <FactText $layout={layout}>{value}</FactText>
            </Fact>
          ))}
        </Facts>
        {footerNode ?? <BottomInfoButton thumbnailSize={thumbnailSize} onPress={onPressInfo} filled />}
      </Column>
    </Surface>
  );
}

const Surface = styled(AppPressable)`
  position: absolute;
  inset: 0;
  overflow: hidden;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const Dimmer = styled.View`
  position: absolute;
  inset: 0;
  opacity: 0.94;
  background-color: ${({ theme }) => theme.colors.background.components.ThumbnailInfoCardDimmer};
`;

const Column = styled(InfoCardInset)`
  justify-content: space-between;
`;

/** More facts than the card has room for end at its button. */
const Facts = styled.View`
  flex-shrink: 1;
  overflow: hidden;
`;

const Name = styled(AppText)<{ $layout: InfoCardLayout }>`
  ${({ theme, $layout }) => theme.fonts[$layout.name].css}
  margin-bottom: ${({ $layout }) => $layout.nameGap}px;
  color: ${({ theme }) => theme.colors.text.components.ThumbnailInfoCardDimmer};
`;

const Fact = styled.View`
  flex-direction: row;
  align-items: center;
  margin-bottom: ${({ theme }) => theme.margins.x1}px;
`;

const Bullet = styled.View`
  width: 4px;
  height: 4px;
  margin-right: ${({ theme }) => theme.margins.x2}px;
  border-radius: 2px;
  background-color: ${({ theme }) => theme.colors.text.components.ThumbnailInfoCardDimmer};
`;

const FactText = styled(AppText)<{ $layout: InfoCardLayout }>`
  ${({ theme, $layout }) => theme.fonts[$layout.fact].css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.components.ThumbnailInfoCardDimmer};
`;
