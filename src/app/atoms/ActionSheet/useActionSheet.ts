import { useCallback, useContext } from 'react';
import { colorPalette } from '~/core/theme/baseTheme';
import { type ActionSheetChoice, ActionSheetContext, type ActionSheetRequest } from './ActionSheetProvider';

/** Colours of the 18 px icons beside the rows, readable in every theme. */
export const ANDROID_ACTION_SHEET_REGULAR_COLOR = colorPalette.middleGrey;
export const ANDROID_ACTION_SHEET_DESTRUCTIVE_COLOR = colorPalette.red;

type ActionSheetOptions = Omit<ActionSheetRequest, 'choices'> & {
  /** Missing entries are skipped. */
  choices: readonly (ActionSheetChoice | false | null | undefined)[];
};

export function useActionSheet({ choices, onCancel, renderTitle, destructiveColor }: ActionSheetOptions) {
  const open = useContext(ActionSheetContext);
  if (!open) throw new Error('ActionSheetProvider not provided');

  const onOpenActionSheet = useCallback(
    () => open({ choices: choices.filter(choice => !!choice), onCancel, renderTitle, destructiveColor }),
    [open, choices, onCancel, renderTitle, destructiveColor],
  );
  return { onOpenActionSheet };
}
