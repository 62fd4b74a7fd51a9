import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { ACTION_LIST_ICON_SIZE } from '~/app/atoms/ActionList/actionButtonWidth';
import { ShareIcon } from '~/app/atoms/icons/interfaceIcons';

type ShareButtonProps = { onPress: () => void; isLoadingShortLink: boolean; style?: StyleProp<ViewStyle> };

/** Shares a content, from the row of actions on its page. */
export function ShareButton({ onPress, isLoadingShortLink, style }: ShareButtonProps) {
  const { i18n } = useLingui();
  const { overPage } = useTheme().colors.text;
  return (
    <ActionIconButtonWithLabel
      label={i18n._('Share')}
      variant="secondary"
      textColor={overPage}
      loading={isLoadingShortLink}
      onPress={onPress}
      style={style}
    >
      {({ color }) => <ShareIcon size={ACTION_LIST_ICON_SIZE} color={color} />}
    </ActionIconButtonWithLabel>
  );
}
