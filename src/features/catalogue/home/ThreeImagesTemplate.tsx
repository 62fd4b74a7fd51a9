import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { device } from '~/platform/device';
import { createGetShare } from '../cards/useContentConditionalStyle';
import type { CategoryOrContentOrSessionInfo } from '../contentInfo';
import { MosaicTile } from './MosaicTile';

/** Width over height. */
const WIDE_RATIO = 118 / 55;
const UPRIGHT_RATIO = 114 / 149;

/** Of the row, where the block stands alone. */
const getShareOfRow = createGetShare([1, 0.7, 0.5]);

type ThreeImagesTemplateProps = {
  firstItemInfo: CategoryOrContentOrSessionInfo;
  secondItemInfo: CategoryOrContentOrSessionInfo;
  thirdItemInfo: CategoryOrContentOrSessionInfo;
  /** Of the cards that follow, in px. Left out where there are none. */
  height?: number;
  style?: StyleProp<ViewStyle>;
};

/** A wide card over two upright ones. */
export function ThreeImagesTemplate({
  firstItemInfo,
  secondItemInfo,
  thirdItemInfo,
  height,
  style,
}: ThreeImagesTemplateProps) {
  const window = useWindowDimensions();
  const gap = useTheme().margins.x2;
  const width = height
    ? (height - gap + gap / 2 / UPRIGHT_RATIO) / (1 / WIDE_RATIO + 0.5 / UPRIGHT_RATIO)
    : (`${100 * getShareOfRow(device.isTablet, window.width > window.height)}%` as const);
  return (
    <View style={style}>
      <Column style={{ width }}>
        <MosaicTile info={firstItemInfo} aspectRatio={WIDE_RATIO} />
        <Pair>
          <HalfTile info={secondItemInfo} aspectRatio={UPRIGHT_RATIO} />
          <HalfTile info={thirdItemInfo} aspectRatio={UPRIGHT_RATIO} />
        </Pair>
      </Column>
    </View>
  );
}

const Column = styled.View`
  align-self: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Pair = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const HalfTile = styled(MosaicTile)`
  flex: 1;
`;
