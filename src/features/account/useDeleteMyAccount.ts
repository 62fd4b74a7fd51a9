import { CombinedGraphQLErrors, LinkError } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useDispatch } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { codeOf } from '~/core/client/serverErrors';
import { isWithoutAnswer } from '~/core/client/storedRequests';
import { useChange } from '~/core/client/useChange';
import { handleError } from '~/core/errors/handleError';
import { recordSilently } from '~/core/errors/recordSilently';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { i18n } from '~/core/translations/i18n';
import { resetUser } from '~/core/userActions';
import { notEmpty } from '~/core/utils/notEmpty';
import { wait } from '~/core/utils/promises';
import { getMessage, withoutAnswer } from '~/features/auth/authErrors';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { cancelPlannerNotifications } from '~/notifications/plannerReminders';
import { showAlert } from '~/platform/alert';
import { identity } from '~/platform/identity';
import { socialSignIn } from '~/platform/socialSignIn';
import { CONTACT_EMAIL } from './contact';
import { REQUEST_MY_DELETION } from './documents';

/** Before the sign-out and after it, in milliseconds: a moment for the screens to settle. */
const PAUSE = 1000;

const REFUSALS = ['ACTIVE_SUBSCRIPTION_WITH_INVOICING', 'ACTIVE_SUBSCRIPTION_WITH_IN_APP', 'PAYMENTS_WITHOUT_INVOICE'];

const getRefusalTexts = (): Partial<Record<string, string>> => ({
  ACTIVE_SUBSCRIPTION_WITH_INVOICING: i18n._(
    'You seem to have an active subscription. Please cancel it before deleting your account.',
  ),
  ACTIVE_SUBSCRIPTION_WITH_IN_APP: i18n._(
    'You seem to have an active in app subscription. Please cancel it before deleting your account.',
  ),
  PAYMENTS_WITHOUT_INVOICE: i18n._(
    'You seem to have payments still processing for invoices. Please try again in ~15 days after your last payment.',
  ),
});

type Options = {
  /** Signs out without asking. */
  logout: () => Promise<{ hasLoggedOut: boolean }>;
  sendEmailToQRNContactAddress: () => unknown;
};

/**
 * Asks the server for the account's deletion, which it carries out 30 days later, and signs the user out. The page that
 * began it may be gone long before the end.
 */
export function useDeleteMyAccount({ logout, sendEmailToQRNContactAddress: contactSupport }: Options) {
  const dispatch = useDispatch();
  const client = useApolloClient();
  const [requestMyDeletion] = useChange(REQUEST_MY_DELETION, { context: { alreadyHandledErrors: REFUSALS } });

  const [deleteMyAccount, isRequestingMyDeletion] = useLoadingCallback(async () => {
    void analytics.logAccountDeletionVisit();
    if (!(await askForConfirmation(contactSupport))) return;
    const uid = identity.currentUser?.uid;
    /** The page can be left and opened anew meanwhile, and the deletion asked for twice: the first one signs out. */
    const hasGone = () => identity.currentUser?.uid !== uid;
    try {
      if (!(await revokeAppleAccess())) return;
      const { data, error } = await requestMyDeletion();
      if (hasGone()) return;
      if (!data?.requestMyDeletion.success) throw error ?? new Error('The deletion was not accepted');
    } catch (error) {
      tellFailure(error, contactSupport);
      return;
    }

    await analytics.logRequestAccountDeletion();
    await wait(PAUSE);
    // Also when the server has ended the session by itself.
    await cancelPlannerNotifications().catch(recordSilently('Cancelling the reminders of a deleted account'));
    if (hasGone()) return;
    const { hasLoggedOut } = await logout();
    if (!hasLoggedOut) {
      // Whatever went wrong there, the account is as good as gone.
      await identity.signOut().catch(recordSilently('Signing out of a deleted account'));
      await client.clearStore().catch(recordSilently('Forgetting a deleted account'));
      dispatch(resetUser());
    }
    await wait(PAUSE);
    showAlert({
      title: i18n._('Account deletion'),
      message: i18n._(
        'Your account will be deleted in ~30 days. Before this date, you can cancel account deletion by simply reconnecting on the app or website.',
      ),
    });
  });

  return { deleteMyAccount, isRequestingMyDeletion };
}

const askForConfirmation = (contactSupport: () => unknown) =>
  new Promise<boolean>(resolve =>
    showAlert({
      title: i18n._('Account deletion'),
      message: i18n._(
        'Make sure to cancel your in app subscription if you have any. After clicking Delete my account, you will be disconnected and your account will be deleted in ~30 days. Before this date, you can cancel account deletion by simply reconnecting on the app or website. All your data will also be removed, except invoices for any payments you made with us directly.',
      ),
      buttons: [
        { text: i18n._('Delete my account'), style: 'destructive', onPress: () => resolve(true) },
        {
          text: i18n._('Contact support'),
          onPress() {
            void contactSupport();
            resolve(false);
          },
        },
        { text: i18n._('Cancel'), style: 'cancel', onPress: () => resolve(false) },
      ],
    }),
  );

/** Apple wants its own consent to end with the account. False when the user would rather not. */
async function revokeAppleAccess() {
  if (!identity.currentUser?.providerIds.includes(AuthProviderKind.Apple)) return true;
  try {
    await identity.revokeAppleToken(await socialSignIn.getAppleAuthorizationCode(identity.getAppleUserId()));
    return true;
  } catch (error) {
    if (getMessage(error) === 'CANCELED') return false;
    throw error;
  }
}

function tellFailure(error: unknown, contactSupport: () => unknown) {
  const texts = getRefusalTexts();
  const failure = i18n._('An error occurred, contact QRN support team with an email to {CONTACT_EMAIL}', {
    CONTACT_EMAIL,
  });
  const doubt = i18n._('Your account may be deleted in ~30 days all the same. To keep it, log out and sign in again.');
  const codes = CombinedGraphQLErrors.is(error) ? error.errors.map(codeOf) : [];
  const refusal = codes
    .map(code => texts[String(code)])
    .filter(notEmpty)
    .join('\n');

  showAlert({
    title: i18n._('Account deletion'),
    // Perhaps only the answer was lost. Who stays signed in would lose the account without a warning.
    message: refusal || (LinkError.is(error) && isWithoutAnswer(error) ? `${failure}\n${doubt}` : failure),
    buttons: [
      { text: i18n._('Contact support'), onPress: () => void contactSupport() },
      { text: i18n._('Cancel'), style: 'cancel' },
    ],
  });
  if (refusal) return;
  handleError({
    record: { error: withoutAnswer(error), context: 'Delete my account' },
    errorMessageAlreadyShown: true,
  });
}
