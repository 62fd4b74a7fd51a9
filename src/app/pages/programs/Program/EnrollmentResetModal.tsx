import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { ValidationBaseModal } from '~/app/atoms/ValidationBaseModal/ValidationBaseModal';

type EnrollmentResetModalProps = {
  isVisible: boolean;
  onConfirm: () => void;
  onCancel: () => void;
  programId: string;
};

/** Asks before the progress in a program goes. */
export function EnrollmentResetModal({ onConfirm, programId, ...modal }: EnrollmentResetModalProps) {
  const { i18n } = useLingui();
  return (
    <ValidationBaseModal
      {...modal}
      testId="RESTART"
      title={i18n._('Are you sure you want to restart this program?')}
      description={i18n._('Your progression will be lost and you will be able to start from the session 1')}
      confirmLabel={i18n._('Restart')}
      onConfirm={() => {
        void analytics.logResetProgram({ programId });
        onConfirm();
      }}
    />
  );
}
