import { FlatList, useWindowDimensions } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import type { TransformationPhoto } from '../documents';
import { TransformationPhotoMiniature } from './TransformationPhotoMiniature';

const SIZE = 64;

type TransformationPhotoMiniaturesListProps = {
  transformationPhotos: readonly TransformationPhoto[];
  loadMore: () => unknown;
  isLoadingMore: boolean;
  retryLoadMore?: () => void;
};

/** All photos in one strip, the newest first. A short one stands in the middle. */
export function TransformationPhotoMiniaturesList({
  transformationPhotos,
  loadMore,
  ...paging
}: TransformationPhotoMiniaturesListProps) {
  const { colors, margins } = useTheme();
  const { width } = useWindowDimensions();
  const length = SIZE + margins.x1;
  return (
    <FlatList
      {...horizontalScroll}
      data={transformationPhotos}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <TransformationPhotoMiniature transformationPhoto={item} size={SIZE} />}
      ItemSeparatorComponent={Gap}
      getItemLayout={(_, index) => ({ length, offset: margins.x4 + length * index, index })}
      initialNumToRender={Math.ceil(width / SIZE)}
      onEndReached={loadMore}
      onEndReachedThreshold={0.5}
      ListFooterComponent={<NextPageFooter {...paging} color={colors.text.card} />}
      alwaysBounceVertical={false}
      overScrollMode="never"
      contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', paddingHorizontal: margins.x4 }}
    />
  );
}

const Gap = styled.View`
  width: ${({ theme }) => theme.margins.x1}px;
`;
