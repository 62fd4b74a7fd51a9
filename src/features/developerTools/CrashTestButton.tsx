import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { errorReporting } from '~/core/errors/errorReporting';
import { showAlert } from '~/platform/alert';

/** Shows whether the crash reporter hears of errors and of crashes. */
export const CrashTestButton = () => (
  <AppButton
    variant="destructive"
    title="Crash the app"
    onPress={() =>
      showAlert({
        title: 'Are you sure?',
        buttons: [
          { text: 'Cancel', style: 'cancel' },
          { text: 'Crash', style: 'destructive', onPress: crash },
        ],
      })
    }
  />
);

function crash() {
  errorReporting.recordError(new Error('Test record error'), { context: 'Test record error' });
  throw new Error('Test crash');
}
