import { isBefore } from 'date-fns';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { dateService } from '~/core/dates/dateService';
import { recordSilently } from '~/core/errors/recordSilently';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { getAndParseAsyncStorageItem } from '~/core/persistence/asyncStorageItem';
import { userSelector } from '~/features/user/userSlice';

/** Whoever joined before My space could be empty keeps starting there. */
const FIRST_DAY_OF_EMPTY_SPACES = '2024-02-27';

/** My space for those who have something in it, else Training. */
export function useBottomTabNavigatorInitialTab() {
  const createdAt = useSelector(userSelector)?.createdAt;
  const [hasFilledMySpace, setHasFilledMySpace] = useState<boolean>();
  const isLoading = hasFilledMySpace === undefined;

  // Only read: a state kept on the device could write over the mark that a late answer brings.
  useEffect(() => {
    getAndParseAsyncStorageItem(AsyncStorageKey.alreadyHadMySpaceFilled, false)
      .catch(recordSilently('Reading whether My space was filled'))
      .then(isFilled => setHasFilledMySpace(isFilled === true));
  }, []);

  const isEarlyUser =
    createdAt !== undefined &&
    isBefore(dateService.parseDate(createdAt), dateService.parseDate(FIRST_DAY_OF_EMPTY_SPACES));

  const initialRouteName: 'MySpace' | 'Training' =
    isLoading || hasFilledMySpace || isEarlyUser ? 'MySpace' : 'Training';
  return { isLoading, initialRouteName };
}
