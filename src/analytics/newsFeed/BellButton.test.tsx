import { act, screen } from '@testing-library/react-native';
import { renderInKit } from '~/test/renderInKit';
import { BellButton } from './BellButton';

type Bell = { play: number; onFinish: () => void };

let mockBell: Bell | undefined;
jest.mock('~/app/atoms/icons/bellIcons', () => ({
  BellIcon: () => null,
  AnimatedBell: (props: Bell) => {
    mockBell = props;
    return null;
  },
}));

afterEach(() => jest.useRealTimers());

it('rings twice for the first news, and once for later ones', () => {
  jest.useFakeTimers();
  const show = (hasBadge: boolean) => screen.rerender(<BellButton hasBadge={hasBadge} onPress={() => {}} />);
  /** How often the bell rings until it is left at rest. */
  function countRings() {
    act(() => jest.advanceTimersByTime(200));
    let rings = 0;
    // Ends rings until `play` stops changing. At first it goes 1, then 2, then stays: two rings.
    // After the badge returns it stays at 1: one ring.
    for (let last = 0; mockBell && mockBell.play !== last; rings += 1) {
      last = mockBell.play;
      act(mockBell.onFinish);
    }
    return rings;
  }

  renderInKit(<BellButton hasBadge onPress={() => {}} />);
  expect(mockBell?.play).toBe(0);
  expect(countRings()).toBe(2);
  show(false);
  show(true);
  expect(countRings()).toBe(1);
});
