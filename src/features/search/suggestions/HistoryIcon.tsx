import { createIcon, line } from '~/app/atoms/icons/createIcon';

export const HistoryIcon = createIcon({
  box: [20, 20],
  size: 20,
  drawing: [line('M2.4 2v4.2h4.2M2.8 6.2A8.1 8.1 0 1 1 1.9 10.6M10 5.8v4.7l3.1 1.9', 1.7)],
});
