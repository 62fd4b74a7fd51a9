import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { CrossIcon } from '~/app/atoms/icons/interfaceIcons';

/** The cross at the end of a dialog's title row. */
export function ModalCloseButton({ onPress }: { onPress?: () => void }) {
  const { i18n } = useLingui();
  const { hitSlops } = useTheme();
  return (
    <Touchable accessibilityLabel={i18n._('Close')} hitSlop={hitSlops.s4} onPress={onPress}>
      <CrossIcon />
    </Touchable>
  );
}

const Touchable = styled(AppPressable)`
  margin: 2px 0 0 ${({ theme }) => theme.margins.x4}px;
`;
