import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { DoneIcon } from '~/app/atoms/icons/DoneIconAdapter';
import { SuccessCheckIcon } from '~/app/atoms/icons/interfaceIcons';
import { DoneContentIndicator } from '../DoneContentIndicator';

/** The indicator can't be pressed. */
export type DoneButtonType = 'icon-indicator' | 'text-button' | 'icon-button';

export type GenericDoneButtonProps = {
  mode: DoneButtonType;
  isDone: boolean;
  /** What the button says, for an icon to screen readers only. */
  doneText: string;
  notDoneText: string;
  toggleDone: () => void;
  /** Of the icon. */
  size?: number;
  loading?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Marks what the user has done: a session, or a day of a meal plan. */
export function GenericDoneButton({
  mode,
  isDone,
  doneText,
  notDoneText,
  toggleDone,
  size = 24,
  style,
  ...button
}: GenericDoneButtonProps) {
  const { success } = useTheme().colors.text;
  const text = isDone ? doneText : notDoneText;
  switch (mode) {
    case 'icon-indicator':
      return <DoneContentIndicator isDone={isDone} size={size} style={style} />;
    case 'icon-button':
      return (
        <IconButton variant="secondary" accessibilityLabel={text} onPress={toggleDone} style={style} {...button}>
          {({ color }) => <DoneIcon isDone={isDone} size={size} notDoneColor={color} doneFillColor={success} />}
        </IconButton>
      );
    case 'text-button':
      return (
        <AppButton
          title={text}
          variant={isDone ? 'secondary' : 'primary'}
          LeftComponent={isDone ? DoneMark : undefined}
          onPress={toggleDone}
          style={style}
          {...button}
        />
      );
  }
}

const DoneMark = () => <SuccessCheckIcon />;
