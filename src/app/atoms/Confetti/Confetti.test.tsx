import { renderHook, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderInKit } from '~/test/renderInKit';
import { ConfettiContextProvider, useConfetti } from './ConfettiContextProvider';

jest.mock('./ConfettiBurst', () => ({ ConfettiBurst: MockBurst }));

/** Ends when it is pressed. */
function MockBurst({ onEnd }: { onEnd: () => void }) {
  return <Text onPress={onEnd}>Burst</Text>;
}

function Celebrating() {
  const { launch } = useConfetti();
  return <Text onPress={launch}>Celebrate</Text>;
}

it('bursts once, however often it is launched meanwhile, and can burst again', async () => {
  renderInKit(
    <ConfettiContextProvider>
      <Celebrating />
    </ConfettiContextProvider>,
  );
  for (const _ of ['first', 'second']) {
    await userEvent.press(screen.getByText('Celebrate'));
    await userEvent.press(screen.getByText('Celebrate'));
    await userEvent.press(screen.getByText('Burst'));
    expect(screen.queryByText('Burst')).toBeNull();
  }
});

it('needs its provider', () => {
  jest.spyOn(console, 'error').mockImplementation();
  expect(() => renderHook(useConfetti)).toThrow('ConfettiContextProvider not provided');
});
