import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { SessionProgram } from './sessionDocuments';

/** What the pages of a program and of its sessions both know of it. */
export type OpenProgram = Omit<SessionProgram, 'isAutonomous'>;

const ProgramContext = createContext<{ program: OpenProgram } | null>(null);

/** Tells the elements of a page which program is open. */
export function ProgramContextProvider({ program, children }: { program: OpenProgram; children: ReactNode }) {
  const value = useMemo(() => ({ program }), [program]);
  return <ProgramContext.Provider value={value}>{children}</ProgramContext.Provider>;
}

/** For elements that also stand outside a program. */
export const useNullableProgramContext = () => useContext(ProgramContext);

export function useProgramContext() {
  const value = useNullableProgramContext();
  if (!value) throw new Error('useProgramContext should be within ProgramContextProvider');
  return value;
}
