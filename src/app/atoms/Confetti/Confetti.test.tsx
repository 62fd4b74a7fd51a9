import { act, renderHook, screen } from '@testing-library/react-native';
import { renderInKit } from '~/test/renderInKit';
import { ConfettiContextProvider, useConfetti } from './ConfettiContextProvider';

it('bursts once, whoever launches meanwhile, and clears up', () => {
  jest.useFakeTimers();
  let confetti: ReturnType<typeof useConfetti> | undefined;
  const Celebrating = () => {
    confetti = useConfetti();
    return null;
  };
  renderInKit(
    <ConfettiContextProvider>
      <Celebrating />
    </ConfettiContextProvider>,
  );
  act(() => confetti?.launch());
  act(() => jest.advanceTimersByTime(3000));
  act(() => confetti?.launch());
  expect(screen.getByTestId('confetti', { includeHiddenElements: true })).toBeTruthy();

  act(() => jest.advanceTimersByTime(1500));
  expect(screen.queryByTestId('confetti', { includeHiddenElements: true })).toBeNull();
  jest.useRealTimers();
});

it('needs its provider', () => {
  jest.spyOn(console, 'error').mockImplementation();
  expect(() => renderHook(useConfetti)).toThrow('ConfettiContextProvider not provided');
});
