import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Modal, Platform, Text } from 'react-native';
import { renderInKit } from '~/test/renderInKit';
import { BottomSheet } from './BottomSheet';

jest.useFakeTimers();
beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'));

function Page({ onClosed }: { onClosed: () => void }) {
  const [isOpened, setIsOpened] = useState(false);
  return (
    <>
      <Text onPress={() => setIsOpened(true)}>Open</Text>
      <BottomSheet animated isOpened={isOpened} onClosed={onClosed} onPressBackdrop={() => setIsOpened(false)}>
        <Text>Share</Text>
      </BottomSheet>
    </>
  );
}

const close = {
  'a press on the backdrop': () => userEvent.press(screen.getByRole('button', { name: 'Close' })),
  'the back button': async () => void fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose'),
};

it.each(Object.entries(close))('slides out on %s, and is closed only then', async (_, doIt) => {
  const onClosed = jest.fn();
  renderInKit(<Page onClosed={onClosed} />);
  expect(screen.queryByText('Share')).toBeNull();

  await userEvent.press(screen.getByText('Open'));
  act(() => jest.advanceTimersByTime(400));
  await doIt();
  expect(screen.getByText('Share')).toBeOnTheScreen();
  expect(onClosed).not.toHaveBeenCalled();

  act(() => jest.advanceTimersByTime(400));
  expect(screen.queryByText('Share')).toBeNull();
  expect(onClosed).toHaveBeenCalledTimes(1);
});
