import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit';
import { migrations as localSettingsMigrations, localSettingsReducer } from '~/core/localSettings/localSettingsSlice';
import { persistSlices, withRestoredSlices } from '~/core/persistence/persistSlices';
import { pendingActivitiesReducer } from '~/features/activity/pendingActivitiesSlice';
import { transformationPhotosViewerReducer } from '~/features/photos/transformationPhotosViewerSlice';
import { plannerEventsReducer } from '~/features/planner/plannerEventsSlice';
import { exerciseReducer } from '~/features/programs/session/exerciseSlice';
import { migrations as searchFilterMigrations, searchFilterReducer } from '~/features/search/history/searchFilterSlice';
import { shoppingListReducer } from '~/features/shoppingList/shoppingListSlice';
import { userReducer } from '~/features/user/userSlice';
import {
  migrations as videoDownloadMigrations,
  videoDownloadReducer,
} from '~/features/video/downloads/videoDownloadSlice';
import { personalNotesReducer } from '~/features/video/notes/personalNotesSlice';
import { videoPlayerReducer } from '~/features/video/videoPlayerSlice';

/** Every feature's slice. Logging out and signing in reach each of them, and each decides what to forget. */
const rootReducer = combineReducers({
  exercise: exerciseReducer,
  localSettings: localSettingsReducer,
  pendingActivities: pendingActivitiesReducer,
  personalNotes: personalNotesReducer,
  plannerEvents: plannerEventsReducer,
  searchFilter: searchFilterReducer,
  shoppingList: shoppingListReducer,
  transformationPhotosViewer: transformationPhotosViewerReducer,
  user: userReducer,
  videoDownload: videoDownloadReducer,
  videoPlayer: videoPlayerReducer,
});

export const createStore = () =>
  configureStore({ reducer: withRestoredSlices(rootReducer), middleware: () => new Tuple(), devTools: __DEV__ });

export const store = createStore();

/** The slices that outlive a restart. A new version needs the migration that leads to it. */
export const persistor = persistSlices(store, {
  exercise: {},
  localSettings: { version: 1, migrations: localSettingsMigrations },
  pendingActivities: {},
  personalNotes: {},
  plannerEvents: {},
  searchFilter: { version: 0, migrations: searchFilterMigrations },
  shoppingList: {},
  videoDownload: { version: 1, migrations: videoDownloadMigrations },
});

/** Resolves once the stored slices are back, or have failed to come. For code that may run without the interface. */
export function waitReduxHydration() {
  return new Promise<void>(resolve => {
    function resolveWhenRestored() {
      if (!persistor.getState().bootstrapped) return;
      unsubscribe();
      resolve();
    }
    const unsubscribe = persistor.subscribe(resolveWhenRestored);
    resolveWhenRestored();
  });
}
