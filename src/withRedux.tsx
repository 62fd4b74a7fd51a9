import { type ComponentType, useSyncExternalStore } from 'react';
import { Provider } from 'react-redux';
import { ReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { deviceEvents } from '~/platform/deviceEvents';
import { persistor, store } from './store';

const subscribeToFailure = (onFailure: () => void) => deviceEvents.addListener('REDUX_REHYDRATION_ERROR', onFailure);

/**
 * Gives the component the store, once the stored state is back. When that fails the app starts at once, without what
 * rests on it. Until then nothing is drawn, so that the system's launch picture stays.
 */
export function withRedux(Component: ComponentType) {
  return function WithRedux() {
    const hasFailed = useSyncExternalStore(subscribeToFailure, () => persistor.getState().hasFailed);
    const isRestored = useSyncExternalStore(persistor.subscribe, () => persistor.getState().bootstrapped);

    return (
      <Provider store={store}>
        <ReduxPersistAvailability isAvailable={!hasFailed}>
          {(isRestored || hasFailed) && <Component />}
        </ReduxPersistAvailability>
      </Provider>
    );
  };
}
