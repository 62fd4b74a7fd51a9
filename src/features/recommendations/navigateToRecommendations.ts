import { openTab } from '~/navigation/navigate';
import type { TabParams } from '~/navigation/routes';

/** Back to the Training tab, scrolled to the recommendations unless the parameters say otherwise. */
export const navigateToRecommendations = (params?: TabParams['Training']) =>
  openTab('Training', { focusOn: 'recommendations', hasJustAnsweredRecoForm: true, ...params });
