import { isBefore } from 'date-fns';
import { useSelector } from 'react-redux';
import { dateService } from '~/core/dates/dateService';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { usePersistedState } from '~/core/persistence/usePersistedState';
import { userSelector } from '~/features/user/userSlice';

/** Whoever joined before My space could be empty keeps starting there. */
const FIRST_DAY_OF_EMPTY_SPACES = '2024-02-27';

/** My space for those who have something in it, else Training. */
export function useBottomTabNavigatorInitialTab() {
  const createdAt = useSelector(userSelector)?.createdAt;
  const [hasFilledMySpace, , { isPersistedValueLoading: isLoading }] = usePersistedState(
    AsyncStorageKey.alreadyHadMySpaceFilled,
    false,
  );
  const isEarlyUser =
    createdAt !== undefined &&
    isBefore(dateService.parseDate(createdAt), dateService.parseDate(FIRST_DAY_OF_EMPTY_SPACES));

  const initialRouteName: 'MySpace' | 'Training' =
    isLoading || hasFilledMySpace || isEarlyUser ? 'MySpace' : 'Training';
  return { isLoading, initialRouteName };
}
