import { useLingui } from '@lingui/react';
import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { showAlert } from '~/platform/alert';

type Options = {
  /** There is something to lose. */
  isOn: boolean;
  title: string;
  message: string;
  stayLabel: string;
  /** "Leave" warns by its colour. */
  isDestructive?: boolean;
  /** Runs just before the page goes. */
  onLeave?: () => void;
};

/** Holds back whatever closes a page until the user has agreed. A page on top of it closes nothing. */
export function useAskBeforeLeaving({ isOn, title, message, stayLabel, isDestructive, onLeave }: Options) {
  const { i18n } = useLingui();
  const navigation = useNavigation();

  usePreventRemove(isOn, ({ data: { action } }) =>
    showAlert({
      title,
      message,
      buttons: [
        { text: stayLabel, style: 'cancel' },
        {
          text: i18n._('Leave'),
          style: isDestructive ? 'destructive' : 'default',
          onPress: () => {
            onLeave?.();
            navigation.dispatch(action);
          },
        },
      ],
      cancelable: true,
    }),
  );
}
