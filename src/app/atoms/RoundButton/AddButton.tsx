/*
 * Puts a plus icon into a RoundButton. The translated label comes before the spread props, so a
 * caller's own `accessibilityLabel` replaces it.
 */
import { useLingui } from '@lingui/react';
import { PlusIcon } from '~/app/atoms/icons/interfaceIcons';
import { RoundButton, type RoundButtonProps } from './RoundButton';

type AddButtonProps = Omit<RoundButtonProps, 'children'> & { iconColor: string };

export function AddButton({ iconColor, ...props }: AddButtonProps) {
  const { i18n } = useLingui();
  return (
    <RoundButton accessibilityLabel={i18n._('Add')} {...props}>
      <PlusIcon color={iconColor} />
    </RoundButton>
  );
}
