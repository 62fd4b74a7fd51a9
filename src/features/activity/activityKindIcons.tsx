import { createIcon, line } from '~/app/atoms/icons/createIcon';
import { circle } from '~/app/atoms/icons/paths';

/** The first letter of the wordmark. */
export const ActivityKindQrnIcon = createIcon({
  drawing: [line('M5.5 4.5v15M18.5 4.5v15M5.5 15c5 0 8-6 13-6', 2.6)],
});

export const ActivityKindWalkingIcon = createIcon({
  drawing: [
    circle(13, 3.6, 2.1),
    line('M12.3 8.2l-1.3 6.3 3.4 2.9 1.1 4.6M10.7 15.8L9.9 18.6 7 22M12.3 8.2L8.6 10.4l-.9 3.2M12.9 9.3l2.1 2.6 2.8 1'),
  ],
});

export const ActivityKindRunningIcon = createIcon({
  drawing: [
    circle(15.8, 3.8, 2.1),
    line('M13.6 8.2l-3 5.6 4.2 2.7-1.6 5.5M10.2 14.6l-1.8 3H4M13.6 8.2L9 7.6 6.4 10.6M14 9.2l2.2 2.9h3.6'),
  ],
});

export const ActivityKindGymIcon = createIcon({
  drawing: [line('M7 6.5v11M17 6.5v11M3 9.5v5M21 9.5v5M7 12h10', 2.2)],
});

export const ActivityKindCyclingIcon = createIcon({
  drawing: [
    line(circle(5.4, 16, 3.9), 1.8),
    line(circle(18.6, 16, 3.9), 1.8),
    line('M5.4 16l3.5-6.8h6.6l-3.4 6.8zM12.1 16L8 6.6M6.4 6.6h3.2M18.6 16L14.9 5.4h2.9', 1.8),
  ],
});

export const ActivityKindSwimmingIcon = createIcon({
  drawing: [
    circle(18, 9.2, 2.2),
    line('M5.5 13.6l5.3-3.4-2.6-3.6 5-1.8M10.8 10.2l4 3.4'),
    line(
      'M2 17.2c1.7 0 1.7 1.4 3.3 1.4s1.7-1.4 3.4-1.4 1.6 1.4 3.3 1.4 1.7-1.4 3.3-1.4 1.7 1.4 3.4 1.4 1.6-1.4 3.3-1.4',
    ),
  ],
});

export const ActivityKindDancingIcon = createIcon({
  drawing: [
    circle(12.4, 3.8, 2.1),
    line('M4.6 5.2l4.2 3.6h5.8l4.8-3.2M11.9 8.8l-.4 5.4M11.5 14.2l4.6 2.4-1.4 5.2M11.5 14.2L9.6 18.4 6 21.4'),
  ],
});

export const ActivityKindOtherIcon = createIcon({
  drawing: [circle(5, 12, 2), circle(12, 12, 2), circle(19, 12, 2)],
});
