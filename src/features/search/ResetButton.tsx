/*
 * An icon button that calls onPress and is disabled unless isEnabled. What gets reset is up to the
 * caller; the icon takes the colour IconButton hands it.
 */
import { useLingui } from '@lingui/react';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { ResetIcon } from '~/app/atoms/icons/interfaceIcons';

export function ResetButton({ isEnabled, onPress }: { isEnabled: boolean; onPress: () => void }) {
  const { i18n } = useLingui();
  return (
    <IconButton accessibilityLabel={i18n._('Reset')} variant="secondary" disabled={!isEnabled} onPress={onPress}>
      {({ color }) => <ResetIcon size={20} color={color} />}
    </IconButton>
  );
}
