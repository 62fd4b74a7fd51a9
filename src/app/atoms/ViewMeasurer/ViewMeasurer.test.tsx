import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, Text } from 'react-native';
import { ViewMeasurer } from './ViewMeasurer';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

const turnTo = (width: number, height: number) => {
  const window = { width, height, scale: 1, fontScale: 1 };
  act(() => Dimensions.set({ window, screen: window }));
};

const layOut = (width: number, height: number) =>
  fireEvent(screen.getByText(/./), 'layout', { nativeEvent: { layout: { width, height } } });

it('keeps its first size until the window changes, and then until another size is reported', () => {
  turnTo(390, 844);
  render(
    <ViewMeasurer enabled aspectRatio={1.5} initialViewWidth={300}>
      {size => <Text>{`${size?.width} x ${size?.height}`}</Text>}
    </ViewMeasurer>,
  );
  layOut(200, 100);
  expect(screen.getByText('300 x 200')).toBeVisible();

  turnTo(844, 390);
  expect(screen.getByText('300 x 200')).toBeVisible();
  layOut(900, 600);
  layOut(540, 360);
  layOut(200, 100);
  expect(screen.getByText('540 x 360')).toBeVisible();
});
