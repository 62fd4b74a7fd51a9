import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { IconButtonWithLabel } from '~/app/atoms/ActionList/IconButtonWithLabel';
import { DoneIcon } from '~/app/atoms/icons/DoneIconAdapter';
import { AlarmIcon } from '~/app/atoms/icons/interfaceIcons';

type ChronoButtonProps = {
  restTimeSeconds: number;
  onPress: () => void;
  /** The rest is over. */
  hasBeenValidated: boolean;
  /** The rest is on, paused or not. */
  inProgress: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Starts the rest after a series. */
export function ChronoButton({ restTimeSeconds, hasBeenValidated, inProgress, disabled, ...props }: ChronoButtonProps) {
  const { i18n } = useLingui();
  const { text } = useTheme().colors;
  return (
    <IconButtonWithLabel
      variant="secondary"
      label={i18n._('Rest')}
      secondLabel={`${restTimeSeconds}s`}
      textColor={hasBeenValidated ? text.cardDisabled : text.card}
      disabled={hasBeenValidated || disabled}
      {...props}
    >
      {({ color }) => (hasBeenValidated ? <DoneIcon isDone /> : <AlarmIcon enabled={inProgress} color={color} />)}
    </IconButtonWithLabel>
  );
}
