import { createIcon } from '~/app/atoms/icons/createIcon';
import { circle, outline } from '~/app/atoms/icons/paths';

export const ClockIcon = createIcon({
  drawing: [circle(12, 12, 11) + outline(2.4, '12,12.5 15.8,14.7 12,12.5 12,5.8')],
});
