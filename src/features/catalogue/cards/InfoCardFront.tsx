import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import type { ContentThumbnailInfo } from '../cardFacts';
import { BottomInfoButton } from './BottomInfoButton';
import { overPictureStyle } from './cardSurface';
import { getInfoCardLayout, type InfoCardLayout, type ThumbnailSize } from './infoCardSizes';

type InfoCardFrontProps = {
  /** The content's name, where the picture doesn't show it. */
  name?: string;
  mainDescription: ContentThumbnailInfo['thumbnailTitles'];
  thumbnailSize: ThumbnailSize;
  /** Without it there is no button, unless the footer brings some. */
  onPressInfo?: () => void;
  footerNode?: ReactNode;
  isContentCentered?: boolean;
  /** Raises the texts, in px. */
  bottomOffset?: number;
  pointerEvents?: ViewProps['pointerEvents'];
};

/** Two lines at the lower end of an info card's picture. */
export function InfoCardFront({
  name,
  mainDescription: { title, subTitle },
  thumbnailSize,
  onPressInfo,
  footerNode,
  isContentCentered = false,
  bottomOffset = 0,
  pointerEvents = 'box-none',
}: InfoCardFrontProps) {
  const layout = getInfoCardLayout(thumbnailSize);
  return (
    <InfoCardInset $layout={layout} style={{ bottom: bottomOffset }} pointerEvents={pointerEvents}>
      <Block $layout={layout} $isCentered={isContentCentered} pointerEvents="box-none">
        <Texts $layout={layout} $isCentered={isContentCentered} pointerEvents="none">
          {name ? (
            <Line $font={layout.name} $isCentered={isContentCentered} numberOfLines={2}>
              {name}
            </Line>
          ) : null}
          {title ? (
            <Line $font={layout.title} $isCentered={isContentCentered} numberOfLines={1}>
              {title}
            </Line>
          ) : null}
          {subTitle ? (
            <Line $font={layout.text} $isCentered={isContentCentered} numberOfLines={1}>
              {subTitle}
            </Line>
          ) : null}
        </Texts>
        {footerNode ??
          (onPressInfo && <BottomInfoButton thumbnailSize={thumbnailSize} onPress={onPressInfo} filled={false} />)}
      </Block>
    </InfoCardInset>
  );
}

/** Fills the card but for its margins. */
export const InfoCardInset = styled.View<{ $layout: InfoCardLayout }>`
  position: absolute;
  inset: 0;
  justify-content: flex-end;
  padding: ${({ $layout: { inset } }) => `${inset[0]}px ${inset[1]}px`};
`;

type BlockProps = { $layout: InfoCardLayout; $isCentered: boolean };

const Block = styled.View<BlockProps>`
  gap: ${({ $layout }) => $layout.footerGap}px;
  ${({ $isCentered }) => ($isCentered ? '' : 'flex-direction: row; align-items: flex-end;')}
`;

const Texts = styled.View<BlockProps>`
  gap: ${({ $layout }) => $layout.titleGap}px;
  ${({ $isCentered }) => ($isCentered ? 'align-items: center;' : 'flex: 1;')}
`;

const Line = styled(AppText)<{ $font: InfoCardLayout['name' | 'title' | 'text']; $isCentered: boolean }>`
  ${({ theme, $font }) => theme.fonts[$font].css}
  ${overPictureStyle}
  ${({ $isCentered }) => ($isCentered ? 'text-align: center;' : '')}
`;
