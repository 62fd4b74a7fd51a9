import { Dimensions } from 'react-native';
import { getTheme } from '~/core/theme/getTheme';
import { i18n } from '~/core/translations/i18n';
import { showAlert } from '~/platform/alert';
import { os } from '~/platform/os';
import { LONG_DURATION, type SnackbarRequest, snackbar } from '~/platform/snackbar';

export type ToastOptions = Partial<Omit<SnackbarRequest, 'action'>> & {
  /** Show a system alert instead. */
  native_showAsAlert?: boolean;
  withoutIcon?: boolean;
  uncappedNumberOfLines?: boolean;
  action?: { text: string; onPress: () => void; textColor?: string };
};

const MOST_LINES = 10;

const roles = {
  error: { icon: '✕', surface: 'error', text: 'overError' },
  success: { icon: '✓', surface: 'success', text: 'overSuccess' },
  info: { icon: 'ℹ\uFE0F', surface: 'info', text: 'overInfo' },
} as const;

class Toast {
  showError(text: string, options?: ToastOptions) {
    this.show('error', text, options);
  }

  showSuccess(text: string, options?: ToastOptions) {
    this.show('success', text, options);
  }

  showInfo(text: string, options?: ToastOptions) {
    this.show('info', text, options);
  }

  /** An estimate from the text's length and the window's width. */
  getDefaultNumberOfLines(text: string, uncapped?: boolean) {
    const lines = Math.ceil((text.length * 12 * 0.9) / (Dimensions.get('window').width - 40));
    return uncapped ? lines : Math.min(lines, MOST_LINES);
  }

  private show(kind: SnackbarRequest['kind'], text: string, options: ToastOptions = {}) {
    const { native_showAsAlert, withoutIcon, uncappedNumberOfLines, action, ...snackbarOptions } = options;
    if (native_showAsAlert) {
      showAlert({ title: kind === 'error' ? i18n._('Error') : '', message: text });
      return;
    }

    const role = roles[kind];
    const { colors } = getTheme();
    const textColor = colors.text[role.text];
    const icon = withoutIcon ? undefined : role.icon;
    snackbar.show({
      kind,
      icon,
      text,
      duration: LONG_DURATION,
      textColor,
      backgroundColor: colors.background[role.surface],
      numberOfLines: this.getDefaultNumberOfLines(icon ? `${icon}   ${text}` : text, uncappedNumberOfLines),
      ...snackbarOptions,
      action: action && { textColor, ...action },
    });
  }
}

export const toast = new Toast();

// During an iOS start there is no view yet that could show them.
if (os === 'ios') snackbar.hold();

/** Shows what was asked for during the start, in its order. */
export const ios_setSnackBarReady = () => snackbar.release();
