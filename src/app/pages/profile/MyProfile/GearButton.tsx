/*
 * Draws a gear that screen readers announce as "My account", and leaves to the caller where a
 * press leads and how the button is placed.
 */
import { useLingui } from '@lingui/react';
import { IconButton, type IconButtonProps } from '~/app/atoms/IconButton/IconButton';
import { GearIcon } from '~/app/atoms/icons/interfaceIcons';

export function GearButton({ onPress, style }: Pick<IconButtonProps, 'onPress' | 'style'>) {
  const { i18n } = useLingui();
  return (
    <IconButton variant="secondary" accessibilityLabel={i18n._('My account')} onPress={onPress} style={style}>
      {({ color }) => <GearIcon color={color} />}
    </IconButton>
  );
}
