import { useContext, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { type DialogTurn, DialogTurnContext, dialogTurns } from './dialogTurns';

/** Opens a dialog when its turn has come. */
export function useDialogTurn(isAsked: boolean) {
  const outer = useContext(DialogTurnContext);
  const [turn] = useState<DialogTurn>(() => ({ outer, isAsked: false, state: 'closed' }));
  const isOpen = useSyncExternalStore(dialogTurns.subscribe, () => turn.state === 'open');

  useLayoutEffect(() => dialogTurns.ask(turn, isAsked), [turn, isAsked]);
  useLayoutEffect(() => () => dialogTurns.leave(turn), [turn]);
  return { isOpen, turn, endTurn: () => dialogTurns.end(turn) };
}
