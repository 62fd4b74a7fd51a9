import { recordSilently } from '~/core/errors/recordSilently';
import { useOnOtherUser } from '~/features/user/useOnOtherUser';
import { cancelPlannerNotifications } from './plannerReminders';

export const useCancelOthersReminders = () =>
  useOnOtherUser(() => {
    cancelPlannerNotifications().catch(recordSilently("Cancelling another user's reminders"));
  });
