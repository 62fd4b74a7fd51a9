import { createIcon, line } from './createIcon';
import { circle } from './paths';

/** Two friends: the one in front hides part of the other. */
export const ReferralIcon = createIcon({
  by: 'type',
  box: [24, 20],
  size: 22,
  drawing: {
    default: [
      line(
        `${circle(8.5, 6, 4)}M1.5 18.5a7 6.5 0 0 1 14 0zM15.5 2.4a4 4 0 0 1 0 7.2M18 12.6a6.6 6.6 0 0 1 4.5 5.9h-3`,
        1.8,
      ),
    ],
    filled: [
      `${circle(8.5, 5.5, 4.5)}M.5 19.4a8 7.6 0 0 1 16 0zM14.8 9.7a4.5 4.5 0 0 0 0-8.4a6.6 6.6 0 0 1 0 8.4zM16.6 11.6a7.6 7.6 0 0 1 6.9 7.8h-4.8a10 10 0 0 0-2.1-7.8z`,
    ],
  },
});
