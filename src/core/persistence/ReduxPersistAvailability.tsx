import { createContext, type ReactNode, useContext, useMemo } from 'react';

const ReduxPersistAvailabilityContext = createContext<{ isAvailable: boolean } | null>(null);

export function ReduxPersistAvailability({ isAvailable, children }: { isAvailable: boolean; children: ReactNode }) {
  const value = useMemo(() => ({ isAvailable }), [isAvailable]);
  return <ReduxPersistAvailabilityContext.Provider value={value}>{children}</ReduxPersistAvailabilityContext.Provider>;
}

/** Whether the stored state could be read. Hide what rests on it when it could not. */
export function useReduxPersistAvailability() {
  const value = useContext(ReduxPersistAvailabilityContext);
  if (!value) throw new Error('ReduxPersistAvailabilityContext not provided');
  return value;
}
