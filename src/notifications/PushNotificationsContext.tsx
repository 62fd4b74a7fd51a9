/*
 * Runs usePushNotification in the provider and shares its result through a context, so that the
 * components below read one common value.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { usePushNotification } from './usePushNotification';

const PushNotificationsContext = createContext<ReturnType<typeof usePushNotification> | null>(null);

export function PushNotificationsContextProvider({ children }: { children: ReactNode }) {
  return (
    <PushNotificationsContext.Provider value={usePushNotification()}>{children}</PushNotificationsContext.Provider>
  );
}

export function usePushNotificationsContext() {
  const value = useContext(PushNotificationsContext);
  // Null is the context's default, so a missing provider fails here at once.
  if (!value) throw new Error('usePushNotificationsContext should be within PushNotificationsContextProvider');
  return value;
}
