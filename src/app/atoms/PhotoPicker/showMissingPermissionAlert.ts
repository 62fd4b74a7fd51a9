import { Linking } from 'react-native';
import { i18n } from '~/core/translations/i18n';
import { showAlert } from '~/platform/alert';
import { os } from '~/platform/os';

type Permission = 'camera' | 'library';

function getTexts(permission: Permission) {
  const cameraTitle = i18n._('Allow Halvora to use your camera?');
  const texts = {
    ios: {
      camera: {
        title: cameraTitle,
        message: i18n._('This lets you choose your profile picture. Go to settings and tap "Camera".'),
      },
      library: {
        title: i18n._('Allow Halvora to use your photos?'),
        message: i18n._('This lets you choose your profile picture. Go to settings and tap "Photos".'),
      },
    },
    android: {
      camera: {
        title: cameraTitle,
        message: i18n._(
          'This lets you choose your profile picture. Go to settings and activate "Camera" under Permissions menu.',
        ),
      },
      library: {
        title: i18n._("Allow Halvora to use your phone's storage?"),
        message: i18n._(
          'This lets you choose your profile picture. Go to settings and activate "Storage" under Permissions menu.',
        ),
      },
    },
  };
  return texts[os][permission];
}

/** The system asks only once: from then on the user has to go to the settings. */
export function showMissingPermissionAlert(permission: Permission) {
  showAlert({
    ...getTexts(permission),
    buttons: [
      { text: i18n._('Not now'), style: 'cancel' },
      { text: i18n._('Open settings'), onPress: () => void Linking.openSettings() },
    ],
  });
}
