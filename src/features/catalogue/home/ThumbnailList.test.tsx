import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { DisplayedContentType, ThumbnailTemplates } from '~/core/schemaEnums';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { renderInKit } from '~/test/renderInKit';
import { ThumbnailList } from './ThumbnailList';

const content = (_: unknown, index: number) => ({
  id: `${index}`,
  displayName: { id: `${index}`, localized: `Class ${index + 1}` },
  video: { id: `${index}` },
});

const { BigImage, SmallImage, ThreeImages, FourImages } = ThumbnailTemplates;

it.each([
  [BigImage, 1, 1, false],
  [SmallImage, 15, 15, false],
  [SmallImage, 16, 15, true],
  [ThreeImages, 2, 2, false],
  [ThreeImages, 3, 3, false],
  [ThreeImages, 16, 15, true],
  [FourImages, 3, 3, false],
  [FourImages, 16, 4, false],
])('%s with %i contents shows %i, and a way to the others: %s', (template, count, shown, hasMore) => {
  const onEndReached = jest.fn();
  renderInKit(
    <ThumbnailList
      template={template}
      category={{
        displayedContentType: DisplayedContentType.Video,
        thumbnailTemplate: template,
        childrenCategories: [],
        contents: Array.from({ length: count }, content),
      }}
      pageContext={NavigationTabRef.Training}
      goToContentListCategory={jest.fn()}
      onEndReached={onEndReached}
    />,
  );
  // As the name of a picture that opens it.
  const getCards = () => screen.getAllByLabelText(/^Class/);
  expect(getCards().length).toBeLessThanOrEqual(4);

  const [row] = screen.UNSAFE_queryAllByType(ScrollView);
  if (row) {
    const contentSize = { width: 12000 };
    const layoutMeasurement = { width: 390 };
    fireEvent.scroll(row, { nativeEvent: { contentOffset: { x: 6000 }, contentSize, layoutMeasurement } });
    expect(onEndReached).not.toHaveBeenCalled();
    fireEvent.scroll(row, { nativeEvent: { contentOffset: { x: 11500 }, contentSize, layoutMeasurement } });
    expect(onEndReached).toHaveBeenCalledTimes(1);
  }
  expect(getCards()).toHaveLength(shown);
  expect(screen.queryAllByText('See more')).toHaveLength(hasMore ? 1 : 0);
});
