import { type ReactNode, useState } from 'react';
import { type ImageRequireSource, type StyleProp, type TextStyle, useWindowDimensions } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HTMLText } from '~/app/atoms/HTMLText/HTMLText';
import type { BaseVideo } from '~/features/video/documents';
import { Player } from '~/features/video/Player/Player';

type Translated = { localized: string | null };

export type Slide = {
  title: Translated;
  /** HTML. */
  description: Translated;
  video?: BaseVideo | null;
  image?: { url: string } | null;
  /** A picture of the app's own, in place of `image`. */
  imageSource?: ImageRequireSource;
};

type PresentationSlideProps = {
  presentationSlide: Slide;
  /** A video plays only then. */
  isFocused: boolean;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
};

/** A square video or picture above a few words. */
export function PresentationSlide({
  presentationSlide,
  isFocused,
  titleStyle,
  descriptionStyle,
}: PresentationSlideProps) {
  const { width } = useWindowDimensions();
  const { colors, fonts } = useTheme();
  const { title, description, video, image, imageSource } = presentationSlide;
  const picture = imageSource ?? image?.url;

  return (
    <Container $width={width}>
      {(video || picture) && (
        <SquareArea>
          {video ? (
            <Player
              video={video}
              skipActivityTracking
              controls="none"
              autoplay={isFocused}
              autoplayWhenRefocused={isFocused}
              loop
              muted
              aspectRatio={1}
              backgroundColor="transparent"
              withoutBorder
            />
          ) : (
            <Picture source={picture} />
          )}
        </SquareArea>
      )}
      <Description>
        <Title accessibilityRole="header" style={titleStyle}>
          {title.localized}
        </Title>
        <HTMLText baseStyle={[fonts.body_M.textStyle, { color: colors.text.card }, descriptionStyle]}>
          {description.localized ?? ''}
        </HTMLText>
      </Description>
    </Container>
  );
}

/** Takes the free height, and gives the children the largest square that fits in. */
function SquareArea({ children }: { children: ReactNode }) {
  const [side, setSide] = useState(0);
  return (
    <Area>
      <Measure onLayout={({ nativeEvent: { layout } }) => setSide(Math.min(layout.width, layout.height))}>
        {side > 0 && <Square $side={side}>{children}</Square>}
      </Measure>
    </Area>
  );
}

const Container = styled.View<{ $width: number }>`
  flex: 1;
  justify-content: flex-end;
  width: ${({ $width }) => $width}px;
`;

const Area = styled.View`
  flex: 1;
  padding: ${({ theme }) => theme.margins.x2}px ${({ theme }) => theme.margins.x4}px;
`;

const Measure = styled.View`
  flex: 1;
  align-items: center;
  justify-content: flex-end;
`;

const Square = styled.View<{ $side: number }>`
  overflow: hidden;
  width: ${({ $side }) => $side}px;
  height: ${({ $side }) => $side}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const Picture = styled(AppImage)`
  flex: 1;
`;

const Description = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
  min-height: 166px;
  padding: ${({ theme }) => theme.margins.x4}px;
  background-color: ${({ theme }) => theme.colors.background.components.PresentationSlidesPage};
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  text-transform: uppercase;
`;
