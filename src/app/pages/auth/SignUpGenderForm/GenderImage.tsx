import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import femaleFigure from '~/assets/images/femaleFigure.webp';
import maleFigure from '~/assets/images/maleFigure.webp';
import type { Gender } from '~/core/schemaEnums';
import { device } from '~/platform/device';
import { zIndexMap } from './zIndexMap';

/** In px. The lower the picture's end, the nearer the figure. */
const pictures = {
  MALE: { source: maleFigure, width: 659, height: 1710, end: 16, side: 'left' },
  FEMALE: { source: femaleFigure, width: 691, height: 1460, end: 8, side: 'right' },
} as const;

const MARGIN = device.isTablet ? 48 : 8;

type GenderImageProps = {
  gender: Gender;
  currentGender?: Gender | null;
  onChange: (gender: Gender) => void;
  newsletterContainerYPosition: number;
  maxPictureHeight: number;
};

/** Both figures have the same scale, and stand behind the controls. */
export function GenderImage({
  gender,
  currentGender,
  onChange,
  newsletterContainerYPosition,
  maxPictureHeight,
}: GenderImageProps) {
  const { source, width, height, end, side } = pictures[gender];
  const scale = Math.min(1, maxPictureHeight / pictures.MALE.height);
  const isSelected = !currentGender || currentGender === gender;

  return (
    <Figure
      // The buttons below say the same to screen readers.
      accessible={false}
      aria-hidden
      tabIndex={-1}
      activeOpacity={0.9}
      onPress={() => onChange(gender)}
      style={{
        [side]: MARGIN,
        top: newsletterContainerYPosition - height * scale + end,
        width: width * scale,
        height: height * scale,
      }}
      $isSelected={isSelected}
    >
      <AppImage source={source} style={{ flex: 1, opacity: isSelected ? 1 : 0.65 }} />
    </Figure>
  );
}

const Figure = styled(AppPressable)<{ $isSelected: boolean }>`
  position: absolute;
  z-index: ${({ $isSelected }) => ($isSelected ? zIndexMap.selectedImage : zIndexMap.image)};
`;
