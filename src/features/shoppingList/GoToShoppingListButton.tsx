/*
 * Draws an icon button that navigates to the shopping list and passes 'header' as the origin. It
 * holds no state, and its style comes from the caller, so that each header can place it.
 */
import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { ListIcon } from '~/app/atoms/icons/contentIcons';
import { navigate } from '~/navigation/navigate';

/** Opens the shopping list from a header. */
export function GoToShoppingListButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const { i18n } = useLingui();
  return (
    <IconButton
      accessibilityLabel={i18n._('Shopping list')}
      variant="secondary"
      style={style}
      onPress={() => navigate('MyShoppingList', { origin: 'header' })}
    >
      {({ color }) => <ListIcon size={22} color={color} />}
    </IconButton>
  );
}
