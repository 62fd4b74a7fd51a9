import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { ACTION_LIST_ICON_SIZE } from '~/app/atoms/ActionList/actionButtonWidth';
import { DownloadIcon } from '~/app/atoms/icons/interfaceIcons';

type DownloadButtonProps = { onPressDownload: () => void; style?: StyleProp<ViewStyle> };

export function DownloadButton({ onPressDownload, style }: DownloadButtonProps) {
  const { i18n } = useLingui();
  const { overPage } = useTheme().colors.text;
  return (
    <ActionIconButtonWithLabel
      label={i18n._('Download')}
      variant="secondary"
      textColor={overPage}
      onPress={onPressDownload}
      style={style}
    >
      {({ color }) => <DownloadIcon size={ACTION_LIST_ICON_SIZE} color={color} />}
    </ActionIconButtonWithLabel>
  );
}
