import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { ConfettiBurst } from './ConfettiBurst';

const ConfettiContext = createContext<{ launch: () => void } | null>(null);

/** Lets every screen celebrate with a burst over the whole app. */
export function ConfettiContextProvider({ children }: { children: ReactNode }) {
  const [isBursting, setIsBursting] = useState(false);
  const value = useMemo(() => ({ launch: () => setIsBursting(true) }), []);
  return (
    <ConfettiContext.Provider value={value}>
      {children}
      {isBursting && <ConfettiBurst onEnd={() => setIsBursting(false)} />}
    </ConfettiContext.Provider>
  );
}

export function useConfetti() {
  const confetti = useContext(ConfettiContext);
  if (!confetti) throw new Error('ConfettiContextProvider not provided');
  return confetti;
}
