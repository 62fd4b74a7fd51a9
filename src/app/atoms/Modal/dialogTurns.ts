import { createContext } from 'react';
import { createListeners } from '~/platform/createListeners';
import { noteDialogMove, systemWindows, WINDOW_CLOSING_MS } from '~/platform/systemWindows';

/**
 * A dialog's place among the others on iOS. The system shows one dialog over the app, and one over each dialog; it
 * refuses a second, and React Native asks only once. So those beside each other take turns, and a dialog stays until
 * the one over it has gone: closed before, it would leave an invisible window that takes all touches.
 */
export type DialogTurn = {
  /** The dialog that this one stands in. */
  outer?: DialogTurn;
  isAsked: boolean;
  state: 'closed' | 'open' | 'closing';
  timer?: ReturnType<typeof setTimeout>;
};

/** The dialog around an element. */
export const DialogTurnContext = createContext<DialogTurn | undefined>(undefined);

/** In the order in which they were asked for. */
const turns = new Set<DialogTurn>();
const listeners = createListeners<void>();

const isWanted = ({ isAsked, outer }: DialogTurn): boolean => isAsked && (!outer || isWanted(outer));
const isTaken = (place?: DialogTurn) => [...turns].some(({ outer, state }) => outer === place && state !== 'closed');

/** While a window of the system's own lies over the app, nothing opens or closes. */
function settle() {
  if (systemWindows.get().length > 0) return;
  for (const turn of turns) {
    if (turn.state === 'open' && !isWanted(turn) && !isTaken(turn)) close(turn);
    else if (turn.state === 'closed' && isWanted(turn) && !isTaken(turn.outer)) move(turn, 'open');
  }
  listeners.emit();
}
systemWindows.subscribe(settle);

function move(turn: DialogTurn, state: 'open' | 'closing') {
  turn.state = state;
  noteDialogMove();
}

/** The system tells when it has gone, but not if it was unmounted meanwhile. */
function close(turn: DialogTurn) {
  move(turn, 'closing');
  turn.timer = setTimeout(() => dialogTurns.end(turn), WINDOW_CLOSING_MS);
}

export const dialogTurns = {
  ask(turn: DialogTurn, isAsked: boolean) {
    if (turn.isAsked === isAsked) return;
    turn.isAsked = isAsked;
    if (isAsked) turns.add(turn);
    else if (turn.state === 'closed') turns.delete(turn);
    settle();
  },
  /** The dialog has been closed, and the next may open. */
  end(turn: DialogTurn) {
    clearTimeout(turn.timer);
    turn.state = 'closed';
    turns.delete(turn);
    if (turn.isAsked) turns.add(turn);
    settle();
  },
  /** The dialog goes with its owner, whatever state it is in. */
  leave(turn: DialogTurn) {
    if (turn.state === 'open') close(turn);
    dialogTurns.ask(turn, false);
  },
  subscribe: listeners.add,
};
