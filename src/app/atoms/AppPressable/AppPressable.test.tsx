import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { renderInKit } from '~/test/renderInKit';
import { AppPressable } from './AppPressable';

const onJoin = jest.fn();
const onOther = jest.fn();

const buttons = (first: string) => (
  <>
    <AppButton title={first} onPress={onJoin} />
    <AppButton title="Other" onPress={onOther} />
  </>
);

let now = 0;

beforeEach(() => {
  now += 10_000;
  jest.clearAllMocks();
});

const press = (name: string, { after = 0, ...place }: { after?: number; pageX?: number; pageY?: number } = {}) =>
  fireEvent.press(screen.getByText(name), {
    nativeEvent: { pageX: 100, pageY: 600, timestamp: now + after, ...place },
  });

it.each([
  ['soon and near', { after: 399, pageX: 129 }, 0],
  ['a little later', { after: 400 }, 1],
  ['further away', { after: 150, pageY: 570 }, 1],
  ['by a screen reader', { after: 150, pageX: 0, pageY: 0 }, 1],
  ['by a key in a browser', { after: 150, detail: 0 }, 1],
])('a press on another element %s', (_, second, count) => {
  renderInKit(buttons('Join'));
  press('Join');
  press('Other', second);
  expect(onOther).toHaveBeenCalledTimes(count);
});

it('leaves a row ticked that is tapped twice', () => {
  const rowWith = (isTicked: boolean) => (
    <AppPressable accessibilityRole="checkbox" aria-checked={isTicked} onPress={onOther}>
      <Text>Salt</Text>
    </AppPressable>
  );
  const { rerender } = renderInKit(rowWith(false));
  press('Salt');
  rerender(rowWith(true));
  press('Salt', { after: 399 });
  expect(onOther).toHaveBeenCalledTimes(1);
  press('Salt', { after: 400 });
  expect(onOther).toHaveBeenCalledTimes(2);
});

it('counts every press on one element, until it means something else', () => {
  const { rerender } = renderInKit(buttons('Join'));
  press('Join');
  press('Join', { after: 100 });
  expect(onJoin).toHaveBeenCalledTimes(2);

  rerender(buttons('Resume'));
  press('Resume', { after: 200 });
  press('Resume', { after: 499 });
  expect(onJoin).toHaveBeenCalledTimes(2);
  press('Resume', { after: 500 });
  expect(onJoin).toHaveBeenCalledTimes(3);
});
