import { type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { device } from '~/platform/device';
import { createGetShare } from '../cards/useContentConditionalStyle';
import type { CategoryOrContentOrSessionInfo } from '../contentInfo';
import { MosaicTile } from './MosaicTile';

/** Of the window, for each card. */
const getShare = createGetShare([0.445, 0.345, 0.245]);

type FourImagesTemplateProps = {
  firstItemInfo: CategoryOrContentOrSessionInfo;
  secondItemInfo: CategoryOrContentOrSessionInfo;
  thirdItemInfo: CategoryOrContentOrSessionInfo;
  fourthItemInfo: CategoryOrContentOrSessionInfo;
  style?: StyleProp<ViewStyle>;
};

/** Two upright cards over two others. */
export function FourImagesTemplate({
  firstItemInfo,
  secondItemInfo,
  thirdItemInfo,
  fourthItemInfo,
  style,
}: FourImagesTemplateProps) {
  const { width, height } = useWindowDimensions();
  const tileWidth = width * getShare(device.isTablet, width > height);
  const renderTile = (info: CategoryOrContentOrSessionInfo) => (
    <MosaicTile info={info} aspectRatio={167 / 217} style={{ width: tileWidth }} />
  );
  return (
    <Rows style={style}>
      <Pair>
        {renderTile(firstItemInfo)}
        {renderTile(secondItemInfo)}
      </Pair>
      <Pair>
        {renderTile(thirdItemInfo)}
        {renderTile(fourthItemInfo)}
      </Pair>
    </Rows>
  );
}

const Rows = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Pair = styled.View`
  flex-direction: row;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;
