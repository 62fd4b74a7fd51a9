/*
 * Draws the reset button and one of two dialogs, and erases the user's form answers on the server
 * once a dialog is confirmed. A date kept on the device picks the dialog: with no date the user
 * must give a reason, afterwards a plain confirmation is enough. Both dialogs end in the same
 * delete function, one passing the reason and the other null. What follows a reset, from storing
 * the date to the success toast, happens only when the mutation has returned data.
 */
import { useLingui } from '@lingui/react';
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { analytics } from '~/analytics/analytics';
import { DeletionModal } from '~/app/atoms/DeletionModal/DeletionModal';
import { FormReasonsModal } from '~/app/atoms/FormReasonsModal/FormReasonsModal';
import { getReason, type Reason } from '~/app/atoms/FormReasonsModal/reasons';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { ResetIcon } from '~/app/atoms/icons/interfaceIcons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { useModal } from '~/app/atoms/Modal/useModal';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { usePersistedState } from '~/core/persistence/usePersistedState';
import { i18n } from '~/core/translations/i18n';
import { navigate } from '~/navigation/navigate';
import type { TabScreenProps } from '~/navigation/routes';
import { useIsStillOpen } from '~/navigation/useIsStillOpen';
import { DELETE_RECOMMENDATION_FORM_ANSWER } from './documents';

/**
 * Built by a function, so the translations are looked up when the component first renders and not
 * when the module loads. The last reason takes free text, with a minimum length of 8.
 */
const get_RESET_RECOMMENDATIONS_REASONS = (): Reason[] => [
  { id: 'PROGRAM NOT SUITABLE', analyticsReason: 'Program not suitable', translation: i18n._('The scheduling') },
  { id: 'THEME NOT SUITABLE', analyticsReason: 'Theme not suitable', translation: i18n._('The proposed theme') },
  {
    id: 'I CHANGED THE WAY I TRAIN',
    analyticsReason: 'I changed the way I train',
    translation: i18n._('I changed the way I train'),
  },
  { id: 'I AM CURIOUS', analyticsReason: 'I am curious', translation: i18n._('I am curious') },
  {
    id: 'OTHER',
    analyticsReason: 'Other',
    translation: i18n._('Other'),
    type: 'custom',
    placeholderInput: i18n._('Specify another reason not listed'),
    minimalLengthInput: 8,
  },
];

/**
 * Forgets the user's answers and asks anew. The first time on a device it asks why. Without programs there is nothing
 * to press, but its dialog still has to finish.
 */
export function ResetMyRecommendationsButton({ hasPrograms }: { hasPrograms: boolean }) {
  const { i18n } = useLingui();
  const navigation = useNavigation<TabScreenProps<'Training'>['navigation']>();
  // Memoised so that the dialog gets the same array on each render.
  const reasons = useMemo(get_RESET_RECOMMENDATIONS_REASONS, []);
  const { isModalVisible, showModal, hideModal } = useModal();
  const isStillOpen = useIsStillOpen(isModalVisible);
  const [deleteAnswers, { isLoading }] = useChange(DELETE_RECOMMENDATION_FORM_ANSWER);
  // Null stands both for "never reset on this device" and for "not read yet", so the loading flag
  // is needed to tell them apart.
  const [resetDate, setResetDate, { isPersistedValueLoading }] = usePersistedState<string | null>(
    AsyncStorageKey.resetMyRecommendationsDate,
    null,
  );

  // Without data it returns early: the dialog is not closed, no date is stored, and the next
  // attempt asks for a reason again if this one did. `isStillOpen` is asked after the wait and
  // before `hideModal`, so that this function's own closing of the dialog cannot affect the answer
  // that decides whether the form opens.
  async function deleteMyRecommendations(reason: string | null) {
    const { data } = await deleteAnswers();
    if (!data) return;
    navigation.setParams({ hasJustAnsweredRecoForm: false });
    void setResetDate(new Date().toISOString());
    if (isStillOpen()) navigate('RecommendationForm', { trigger: 'manual' });
    hideModal();
    void analytics.logResetMyRecommendations({ reason });
    toast.showSuccess(i18n._('Your recommendations have been removed'), { shouldForceDisplayOnMainView: true });
  }

  // Waits for the stored date. Otherwise someone who has already reset could be given the reasons
  // dialog, because the default is null. Without programs this draws nothing.
  if (isPersistedValueLoading) return hasPrograms && <Loader />;
  return (
    <>
      {hasPrograms && (
        <IconButton accessibilityLabel={i18n._('Reset')} variant="secondary" loading={isLoading} onPress={showModal}>
          {({ color }) => <ResetIcon size={20} color={color} />}
        </IconButton>
      )}
      {resetDate ? (
        <DeletionModal
          opened={isModalVisible}
          title={i18n._('Do you want to restart your recommandations?')}
          onCancel={hideModal}
          onSubmit={() => void deleteMyRecommendations(null)}
          isSubmitting={isLoading}
        />
      ) : (
        <FormReasonsModal
          testId="RESTART"
          title={i18n._("Why don't these recommendations suit you?")}
          confirmLabel={i18n._('Confirm')}
          reasons={reasons}
          isVisible={isModalVisible}
          confirmAction={answer => deleteMyRecommendations(answer && getReason({ ...answer, reasons }))}
          cancelAction={hideModal}
        />
      )}
    </>
  );
}
