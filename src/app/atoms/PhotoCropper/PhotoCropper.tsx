import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { ActivityIndicator, useWindowDimensions, type View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import type { CropArea, CropRequest } from '~/platform/photoPicker/types';
import {
  getCoverScale,
  getCropArea,
  getFrame,
  keepCovered,
  type Placement,
  type Size,
  zoomAround,
} from './cropGeometry';
import { useWheelZoom } from './useWheelZoom';

/** Room for the title above the photo and the buttons below it. */
const BAR_HEIGHT = 80;

const CENTRED: Placement = { x: 0, y: 0, zoom: 1 };

type PhotoCropperProps = Pick<CropRequest, 'photo' | 'settings'> & {
  onChoose: (area: CropArea) => void;
  onCancel: () => void;
};

/** The photo moves and grows under the fingers; what the frame shows is kept. */
export function PhotoCropper({ photo, settings, onChoose, onCancel }: PhotoCropperProps) {
  const { colors, margins } = useTheme();
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [isLoading, setIsLoading] = useState(true);
  const area = useRef<View>(null);

  const areaSize = { width: window.width, height: window.height - insets.top - insets.bottom - 2 * BAR_HEIGHT };
  const frame = getFrame(
    { width: areaSize.width - 2 * margins.x4, height: areaSize.height - 2 * margins.x4 },
    settings,
  );
  const coverScale = getCoverScale(photo, frame);

  const placement = useSharedValue(CENTRED);
  const zoomBy = (factor: number, focus = { x: 0, y: 0 }) => {
    'worklet';
    placement.value = keepCovered(zoomAround(placement.value, factor, focus), photo, frame);
  };

  // Both go on from where the photo lies, so that two fingers move and zoom it at once.
  const pan = Gesture.Pan().onChange(({ changeX, changeY }) => {
    const { x, y, zoom } = placement.value;
    placement.value = keepCovered({ x: x + changeX, y: y + changeY, zoom }, photo, frame);
  });
  const pinch = Gesture.Pinch().onChange(({ scaleChange, focalX, focalY }) =>
    zoomBy(scaleChange, { x: focalX - areaSize.width / 2, y: focalY - areaSize.height / 2 }),
  );
  useWheelZoom(area, factor => zoomBy(factor));

  const photoStyle = useAnimatedStyle(() => {
    const { x, y, zoom } = placement.value;
    return { transform: [{ translateX: x }, { translateY: y }, { scale: zoom }] };
  });

  return (
    <Screen style={{ paddingTop: insets.top, paddingBottom: insets.bottom }}>
      <Bar>
        <Title accessibilityRole="header">{settings.cropperTitle}</Title>
      </Bar>
      <GestureDetector gesture={Gesture.Simultaneous(pan, pinch)}>
        <Area ref={area} style={areaSize} collapsable={false}>
          <Animated.View pointerEvents="none" style={photoStyle}>
            <Image
              source={photo.uri}
              cachePolicy="memory"
              style={{ width: photo.width * coverScale, height: photo.height * coverScale }}
              onLoad={() => setIsLoading(false)}
              onError={() => setIsLoading(false)}
            />
          </Animated.View>
          <Veil pointerEvents="none" width={areaSize.width} height={areaSize.height}>
            <Path
              d={getVeil(areaSize, frame, settings.hasCircularOverlay)}
              fill={colors.background.dimmer}
              fillOpacity={0.6}
              fillRule="evenodd"
            />
          </Veil>
          {isLoading && (
            <Wait>
              <ActivityIndicator color={colors.text.overMedia} />
              <Label>{settings.loadingLabel}</Label>
            </Wait>
          )}
        </Area>
      </GestureDetector>
      <Bar>
        <Action>
          <AppButton variant="overMedia" outline title={settings.cancelLabel} onPress={onCancel} />
        </Action>
        <Action>
          <AppButton
            variant="overMedia"
            title={settings.chooseLabel}
            disabled={isLoading}
            onPress={() => onChoose(getCropArea(placement.value, photo, frame))}
          />
        </Action>
      </Bar>
    </Screen>
  );
}

/** The whole area but for the frame. */
function getVeil(area: Size, frame: Size, isCircle: boolean) {
  const left = (area.width - frame.width) / 2;
  const top = (area.height - frame.height) / 2;
  const outside = `M0 0H${area.width}V${area.height}H0Z`;
  if (!isCircle) return `${outside}M${left} ${top}h${frame.width}v${frame.height}h${-frame.width}Z`;

  const radius = Math.min(frame.width, frame.height) / 2;
  const arc = `a${radius} ${radius} 0 1 0`;
  return `${outside}M${area.width / 2 - radius} ${area.height / 2}${arc} ${2 * radius} 0${arc} ${-2 * radius} 0Z`;
}

const Screen = styled.View`
  flex: 1;
  background-color: ${({ theme }) => theme.colors.background.dimmer};
`;

const Bar = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  height: ${BAR_HEIGHT}px;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
  color: ${({ theme }) => theme.colors.text.overMedia};
`;

const Area = styled.View`
  align-items: center;
  justify-content: center;
  overflow: hidden;
`;

const Veil = styled(Svg)`
  position: absolute;
`;

const Wait = styled.View`
  position: absolute;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Label = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.overMedia};
`;

const Action = styled.View`
  flex: 1;
  max-width: 240px;
`;
