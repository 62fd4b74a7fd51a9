/*
 * Turns isSelected into AppButton's look, filled when on and outlined when off, and into
 * aria-pressed. It holds no state, so the caller must flip isSelected.
 */
import { AppButton, type AppButtonProps } from '~/app/atoms/AppButton/AppButton';

type SelectableButtonProps = Pick<AppButtonProps, 'title' | 'onPress' | 'style'> & { isSelected: boolean };

/** A filter that is on while it is filled. */
export const SelectableButton = ({ isSelected, ...props }: SelectableButtonProps) => (
  <AppButton
    variant={isSelected ? 'primary' : 'tertiary'}
    outline={!isSelected}
    buttonSize="SMALL"
    isSelectable
    aria-pressed={isSelected}
    {...props}
  />
);
