import { createContext, type ReactNode, useContext } from 'react';

const ActionButtonWidth = createContext<number | undefined>(undefined);

type ActionListProviderProps = { actionButtonWidth: number; children: ReactNode };

export const ActionListProvider = ({ actionButtonWidth, children }: ActionListProviderProps) => (
  <ActionButtonWidth.Provider value={actionButtonWidth}>{children}</ActionButtonWidth.Provider>
);

/** Nothing outside a list. */
export const useActionListButtonWidth = () => useContext(ActionButtonWidth);
