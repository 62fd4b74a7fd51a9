import type { DialogTurn } from './dialogTurns';

type Place = { isOpen: boolean; turn?: DialogTurn; endTurn?: () => void };

/** Android shows as many dialogs as there are, the last one on top. */
export const useDialogTurn = (isAsked: boolean): Place => ({ isOpen: isAsked });
