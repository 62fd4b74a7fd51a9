import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import styled, { useTheme } from 'styled-components/native';
import { LeftArrowIcon, RightArrowIcon } from '~/app/atoms/icons/interfaceIcons';
import type { TransformationPhoto } from '../documents';
import { getLeftSelectedPhotoSelector, getRightSelectedPhotoSelector } from '../transformationPhotosViewerSlice';
import { PhotoInterval } from './PhotoInterval';
import { PhotoPlaceholder } from './PhotoPlaceholder';
import { useSlider } from './useSlider';
import { PhotoFrame } from './ViewerFrame';
import { ZoomablePhoto } from './ZoomablePhoto';

/** Both photos in one place: the divider uncovers the left one over the right one. */
export function SliderViewer({ transformationPhotos }: { transformationPhotos: readonly TransformationPhoto[] }) {
  const left = useSelector(getLeftSelectedPhotoSelector(transformationPhotos));
  const right = useSelector(getRightSelectedPhotoSelector(transformationPhotos));
  const { colors } = useTheme();
  const { leftContainerWidth, onFrameLayout, gesture } = useSlider();
  const paneStyle = useAnimatedStyle(() => ({ width: leftContainerWidth.value }));
  const dividerStyle = useAnimatedStyle(() => ({ transform: [{ translateX: leftContainerWidth.value }] }));

  return (
    <PhotoFrame onLayout={onFrameLayout}>
      {left || right ? (
        <>
          {right ? <ZoomablePhoto key={right.id} photo={right} /> : <Empty />}
          <LeftPane style={paneStyle}>{left ? <ZoomablePhoto key={left.id} photo={left} /> : <Empty />}</LeftPane>
          <GestureDetector gesture={gesture} touchAction="pan-y">
            <Handle style={dividerStyle} testID="photo_divider">
              <Line />
              <Grip>
                <LeftArrowIcon size={14} color={colors.text.overMedia} />
                <Pill />
                <RightArrowIcon size={14} color={colors.text.overMedia} />
              </Grip>
            </Handle>
          </GestureDetector>
          <PhotoInterval left={left} right={right} />
        </>
      ) : (
        <PhotoPlaceholder size={150} />
      )}
    </PhotoFrame>
  );
}

const Empty = styled.View`
  width: 100%;
  height: 100%;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;

const LeftPane = styled(Animated.View)`
  position: absolute;
  top: 0;
  bottom: 0;
  left: 0;
  overflow: hidden;
`;

/** Px to each side of the line in which a finger takes hold of it. */
const REACH = 50;

const Handle = styled(Animated.View)`
  position: absolute;
  top: 0;
  bottom: 0;
  left: ${-REACH}px;
  align-items: center;
  justify-content: center;
  width: ${2 * REACH}px;
`;

const Line = styled.View`
  position: absolute;
  top: 0;
  bottom: 0;
  width: 2px;
  background-color: ${({ theme }) => theme.colors.text.overMedia};
`;

const Grip = styled.View`
  flex-direction: row;
  align-items: center;
  gap: 10px;
`;

const Pill = styled.View`
  width: 8px;
  height: 44px;
  border-radius: 4px;
  background-color: ${({ theme }) => theme.colors.text.overMedia};
`;
