import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { stringifyAndSetAsyncStorageItem } from '~/core/persistence/asyncStorageItem';

const markMySpaceFilled = () =>
  void stringifyAndSetAsyncStorageItem(AsyncStorageKey.alreadyHadMySpaceFilled, true).catch(() => {});

/** To be called when the user puts something in My space, which the app then starts on. */
export const useMarkMySpaceFilled = () => markMySpaceFilled;
