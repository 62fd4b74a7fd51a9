/*
 * Hands the remote configuration and its loading flag to the components below, keeping the old
 * object as long as the contents are equal.
 */
import { equal } from '@wry/equality';
import { createContext, type ReactNode, useContext, useState } from 'react';
import type { RemoteConfig } from '~/platform/env';

type Value = { config: RemoteConfig; isLoading: boolean };

const RemoteConfigContext = createContext<Value | null>(null);

type Props = { remoteConfig: RemoteConfig; isLoading: boolean; children: ReactNode };

/** Readers render again only when a value has really changed. */
export function RemoteConfigContextProvider({ remoteConfig, isLoading, children }: Props) {
  const [value, setValue] = useState<Value>({ config: remoteConfig, isLoading });
  const next = { config: remoteConfig, isLoading };
  // Setting state while rendering makes React repeat this render at once, before the children. The
  // second pass compares equal, which ends the loop.
  if (!equal(value, next)) setValue(next);

  return <RemoteConfigContext.Provider value={value}>{children}</RemoteConfigContext.Provider>;
}

export function useRemoteConfigContext() {
  const value = useContext(RemoteConfigContext);
  if (!value) throw new Error('RemoteConfigContext not provided');
  return value;
}
