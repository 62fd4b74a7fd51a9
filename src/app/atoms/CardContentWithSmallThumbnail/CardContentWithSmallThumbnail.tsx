import type { ComponentProps, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';

type CardContentWithSmallThumbnailProps = {
  style?: StyleProp<ViewStyle>;
  /** An address or an image source. */
  thumbnail?: ComponentProps<typeof AppImage>['source'];
  onThumbnailPress?: () => void;
  title?: string | null;
  onTitlePress?: () => void;
  children?: ReactNode;
  /** In px. */
  imageSize?: number;
};

/** The inside of a card: a square picture beside a title and more. */
export const CardContentWithSmallThumbnail = ({
  style,
  thumbnail,
  onThumbnailPress,
  title,
  onTitlePress,
  children,
  imageSize = 125,
}: CardContentWithSmallThumbnailProps) => (
  <Row style={style}>
    {onThumbnailPress ? (
      <AppPressable accessibilityLabel={title ?? undefined} onPress={onThumbnailPress}>
        <Thumbnail source={thumbnail} $size={imageSize} />
      </AppPressable>
    ) : (
      <Thumbnail source={thumbnail} $size={imageSize} />
    )}
    <Column>
      <TitleRow>
        {!!title && (
          <Title numberOfLines={2} accessibilityRole={onTitlePress && 'button'} onPress={onTitlePress}>
            {title}
          </Title>
        )}
      </TitleRow>
      {children}
    </Column>
  </Row>
);

const Row = styled.View`
  flex-direction: row;
`;

const Thumbnail = styled(AppImage)<{ $size: number }>`
  width: ${({ $size }) => $size}px;
  height: ${({ $size }) => $size}px;
  margin-right: ${({ theme }) => theme.margins.x4}px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;

const Column = styled.View`
  flex: 1;
`;

const TitleRow = styled.View`
  flex-direction: row;
  align-items: flex-start;
  justify-content: space-between;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  flex-shrink: 1;
  color: ${({ theme }) => theme.colors.text.card};
`;
