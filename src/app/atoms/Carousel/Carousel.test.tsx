import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderInKit } from '~/test/renderInKit';
import { Carousel } from './Carousel';

it('focuses the first of the visible slides and has a dot for each', () => {
  const onFocusedItemIndexChange = jest.fn();
  renderInKit(
    <Carousel
      testID="carousel"
      data={['A', 'B', 'C']}
      withDots
      onFocusedItemIndexChange={onFocusedItemIndexChange}
      renderItem={({ item, isFocused }) => <Text>{isFocused ? `${item} in focus` : item}</Text>}
    />,
  );
  expect(screen.getByText('A in focus')).toBeVisible();
  expect(screen.getAllByTestId('carousel-dot', { includeHiddenElements: true })).toHaveLength(3);
  expect(onFocusedItemIndexChange).not.toHaveBeenCalled();

  fireEvent(screen.getByTestId('carousel'), 'viewableItemsChanged', { viewableItems: [{ index: 1 }, { index: 2 }] });
  expect(screen.getByText('B in focus')).toBeVisible();
  expect(screen.getByText('A')).toBeVisible();
  expect(onFocusedItemIndexChange.mock.calls).toEqual([[1]]);
});
