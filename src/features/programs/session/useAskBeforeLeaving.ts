import { useLingui } from '@lingui/react';
import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { showAlert } from '~/platform/alert';

type Options = {
  /** There is something to lose. */
  isOn: boolean;
  message: string;
  stayLabel: string;
  /** Runs just before the page goes. */
  onLeave: () => void;
};

/** Holds back whatever closes a session's page until the user has agreed. A page on top of it closes nothing. */
export function useAskBeforeLeaving({ isOn, message, stayLabel, onLeave }: Options) {
  const { i18n } = useLingui();
  const navigation = useNavigation();

  usePreventRemove(isOn, ({ data: { action } }) =>
    showAlert({
      title: i18n._('Leave session?'),
      message,
      buttons: [
        { text: stayLabel, style: 'cancel' },
        {
          text: i18n._('Leave'),
          onPress: () => {
            onLeave();
            navigation.dispatch(action);
          },
        },
      ],
      cancelable: true,
    }),
  );
}
