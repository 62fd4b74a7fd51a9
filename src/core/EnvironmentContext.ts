import { createContext, createElement, type ReactNode, useContext } from 'react';
import type { Environment } from '~/platform/env';

const EnvironmentContext = createContext<Environment | null>(null);

export function EnvironmentContextProvider({ env: value, children }: { env: Environment; children: ReactNode }) {
  return createElement(EnvironmentContext.Provider, { value }, children);
}

export function useEnvironmentContext() {
  const value = useContext(EnvironmentContext);
  if (!value) throw new Error('EnvironmentContext not provided');
  return value;
}
