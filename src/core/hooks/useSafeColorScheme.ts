import { useState } from 'react';
import { useColorScheme } from 'react-native';
import { useAppState } from './useAppState';

/** The system's colour scheme. iOS reports both schemes in turn while it pictures a hidden app: those don't count. */
export function useSafeColorScheme() {
  const isActive = useAppState() === 'active';
  const systemScheme = useColorScheme();
  const [scheme, setScheme] = useState(systemScheme);

  if (isActive && scheme !== systemScheme) setScheme(systemScheme);

  return scheme === 'light' || scheme === 'dark' ? scheme : undefined;
}
