import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { EraseTextIcon } from '~/app/atoms/icons/interfaceIcons';

type EraseTextButtonProps = { onErase: () => void; size?: number; backgroundColor?: string };

export function EraseTextButton({ onErase, size = 22, backgroundColor }: EraseTextButtonProps) {
  const { i18n } = useLingui();
  const { hitSlops } = useTheme();
  return (
    <AppPressable accessibilityLabel={i18n._('Erase the text')} hitSlop={hitSlops.s2} onPress={onErase}>
      <EraseTextIcon size={size} backgroundColor={backgroundColor} />
    </AppPressable>
  );
}
