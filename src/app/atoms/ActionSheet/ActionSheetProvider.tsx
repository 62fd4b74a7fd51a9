import { createContext, type ReactNode, useCallback, useState } from 'react';
import { ActionSheet } from './ActionSheet';

export type ActionSheetChoice = {
  label: string;
  icon?: ReactNode;
  onPress?: () => void;
  isDestructive?: boolean;
  /** Closes the sheet without a choice. */
  isCancellation?: boolean;
};

export type ActionSheetRequest = {
  choices: ActionSheetChoice[];
  onCancel?: () => void;
  renderTitle?: () => ReactNode;
  /** Colour of the destructive rows. */
  destructiveColor?: string;
};

export const ActionSheetContext = createContext<((request: ActionSheetRequest) => void) | null>(null);

/** Draws the one action sheet of the app above its children. */
export function ActionSheetProvider({ children }: { children: ReactNode }) {
  const [request, setRequest] = useState<ActionSheetRequest>();
  const close = useCallback(() => setRequest(undefined), []);
  return (
    <ActionSheetContext.Provider value={setRequest}>
      {children}
      {request && <ActionSheet {...request} close={close} />}
    </ActionSheetContext.Provider>
  );
}
