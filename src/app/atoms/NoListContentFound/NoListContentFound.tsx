import type { ComponentProps, ReactNode } from 'react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { GrowingPicture } from '~/app/atoms/GrowingPicture/GrowingPicture';
import { Spacer } from '~/app/atoms/Spacer/Spacer';

/** Of the button's icon, in px. */
export const NO_LIST_CONTENT_FOUND_ICON_SIZE = 22;

/** The texts keep to two lines, so they can't grow without end. */
const MAX_FONT_SCALE = 1.4;

type NoListContentFoundProps = {
  title: string;
  subtitle?: string;
  /** An address or an image source. */
  imageUrl: ComponentProps<typeof GrowingPicture>['source'];
  cta?: { title: string; onPress: () => void; IconComponent: (props: { color: string }) => ReactNode };
};

/** Stands in for a list that has nothing to show yet. */
export const NoListContentFound = ({ title, subtitle, imageUrl, cta }: NoListContentFoundProps) => (
  <Inset>
    <Picture source={imageUrl} aspectRatio={343 / 207}>
      <Content>
        <Dimmer />
        <Spacer verticalUnit={3} />
        <Title numberOfLines={2} maxFontSizeMultiplier={MAX_FONT_SCALE}>
          {title}
        </Title>
        {!!subtitle && (
          <Subtitle numberOfLines={2} maxFontSizeMultiplier={MAX_FONT_SCALE}>
            {subtitle}
          </Subtitle>
        )}
        {cta && (
          <Button
            title={cta.title}
            variant="overMedia"
            onPress={cta.onPress}
            LeftComponent={cta.IconComponent}
            buttonSize="SMALL"
          />
        )}
      </Content>
    </Picture>
  </Inset>
);

const Inset = styled.View`
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Picture = styled(GrowingPicture)`
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  overflow: hidden;
`;

const Content = styled.View`
  flex-grow: 1;
  align-items: center;
  justify-content: center;
  padding: ${({ theme }) => theme.margins.x6}px;
`;

const Dimmer = styled.View`
  position: absolute;
  inset: 0;
  background-color: ${({ theme }) => theme.colors.background.dimmer};
  opacity: 0.7;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  margin-bottom: ${({ theme }) => theme.margins.x1}px;
  color: ${({ theme }) => theme.colors.text.overMedia};
  text-align: center;
`;

const Subtitle = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.overMedia};
  text-align: center;
`;

const Button = styled(AppButton)`
  margin-top: ${({ theme }) => theme.margins.x4}px;
`;
