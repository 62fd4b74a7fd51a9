/*
 * Draws kitchen and shopping icons purely with round-ended strokes. None sets a box, size or
 * colour, so each is designed on 24 by 24 units and takes the common 24 px and the theme's action
 * colour unless the caller says otherwise.
 */
import { createIcon, line } from './createIcon';

export const MinusIcon = createIcon({ drawing: [line('M4.5 12h15')] });

export const IngredientsBasketIcon = createIcon({
  drawing: [
    line('M2.5 11h19M4.5 11l1.5 8a2.4 2.4 0 0 0 2.3 2h7.4a2.4 2.4 0 0 0 2.3-2l1.5-8M9.5 14.5v3M14.5 14.5v3'),
    line('M7 10.5a5 5 0 0 1 10 0M12 5.5c0-1.8.9-2.9 2.7-3.2'),
  ],
});

export const UpDownIcon = createIcon({ drawing: [line('M7 9.5l5-5 5 5M7 14.5l5 5 5-5')] });

export const CalendarIconWithoutPlus = createIcon({
  drawing: [
    line('M7 3.5h10a4 4 0 0 1 4 4V18a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4V7.5a4 4 0 0 1 4-4zM8 2v3M16 2v3M3 9h18'),
    line('M7 13h3M14 13h3M7 17h3M14 17h3', 1.5),
  ],
});

// Where things stand in a shop.

export const InfiniteIcon = createIcon({
  drawing: [
    line(
      'M12 12c-2-2.8-3.6-4.2-5.6-4.2a4.2 4.2 0 0 0 0 8.4c2 0 3.6-1.4 5.6-4.2s3.6-4.2 5.6-4.2a4.2 4.2 0 0 1 0 8.4' +
        'c-2 0-3.6-1.4-5.6-4.2z',
    ),
  ],
});

/**
 * The second piece must keep its leading space: without it, `-9.4` and `0` would run together as
 * `-9.40` and the curve would lose a number.
 */
export const FruitIcon = createIcon({
  drawing: [
    line(
      'M12 8c-1.5-.9-2.8-1.2-4-1.2-3 0-5 2.4-5 5.8C3 17.2 6 22 9 22c1.2 0 1.9-.6 3-.6s1.8.6 3 .6c3 0 6-4.8 6-9.4' +
        ' 0-3.4-2-5.8-5-5.8-1.2 0-2.5.3-4 1.2zM12 8c0-2.6.8-4.6 2.8-6',
    ),
  ],
});

/**
 * Two shapes, because a stroke width holds for a whole path and the tips are thinner than the
 * arms.
 */
export const SnowIcon = createIcon({
  drawing: [
    line('M12 2v20M3.3 7l17.4 10M20.7 7L3.3 17'),
    line(
      'M9 3.5l3 3 3-3M9 20.5l3-3 3 3M17.9 5.2l-1.1 4 4.1 1.1M6.1 18.8l1.1-4-4.1-1.1M6.1 5.2l1.1 4-4.1 1.1' +
        'M17.9 18.8l-1.1-4 4.1-1.1',
      1.5,
    ),
  ],
});

export const BasketIcon = createIcon({
  drawing: [
    line('M2.5 10h19l-2 9.4a2 2 0 0 1-2 1.6h-11a2 2 0 0 1-2-1.6zM6.5 10L10 3.5M17.5 10L14 3.5M9.5 14v3M14.5 14v3'),
  ],
});

export const BottleIcon = createIcon({
  drawing: [
    line(
      'M9.8 2h4.4M10.3 2v4.5C10.3 8.6 7 9.5 7 13v7a2 2 0 0 0 2 2h6a2 2 0 0 0 2-2v-7c0-3.5-3.3-4.4-3.3-6.5V2M7 14.5h10',
    ),
  ],
});
