import { type ReactNode, useState } from 'react';
import styled from 'styled-components/native';
import { ValidationBaseModal } from '~/app/atoms/ValidationBaseModal/ValidationBaseModal';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { FormReasonRow } from './FormReasonRow';
import { getIsActionDisabled, type Reason, type ReasonsAnswer } from './reasons';

type FormReasonsModalProps = {
  title: string;
  testId: string;
  confirmLabel?: string;
  reasons: readonly Reason[];
  isVisible: boolean;
  /** Gets null when the user skips. Reports its own failure, after which the dialog stays as it was. */
  confirmAction: (answer: ReasonsAnswer | null) => unknown;
  cancelAction: () => void;
  hideButtons?: boolean;
  /** Shown under the reasons. */
  children?: ReactNode;
};

/** Asks why before something is left. */
export function FormReasonsModal({
  reasons,
  confirmAction,
  cancelAction,
  children,
  ...modalProps
}: FormReasonsModalProps) {
  const [answer, setAnswer] = useState<ReasonsAnswer>({ selectedReasonId: null });
  const [confirm, isConfirming] = useLoadingCallback(() => confirmAction(answer));
  const [skip, isSkipping] = useLoadingCallback(() => confirmAction(null));

  function cancel() {
    setAnswer({ selectedReasonId: null });
    return cancelAction();
  }

  return (
    <ValidationBaseModal
      {...modalProps}
      onCancel={cancel}
      onConfirm={() => confirm().catch(leaveToOwner)}
      isConfirming={isConfirming}
      isConfirmActionDisabled={getIsActionDisabled({ ...answer, reasons })}
      onSkip={() => !isSkipping && skip().catch(leaveToOwner)}
      isSkipping={isSkipping}
    >
      <Rows accessibilityRole="radiogroup">
        {reasons.map(reason => (
          <FormReasonRow
            key={`reasonButton-${reason.id}`}
            reason={reason}
            selectedReasonId={answer.selectedReasonId}
            setSelectedReasonId={selectedReasonId => setAnswer({ selectedReasonId })}
            explanation={answer.explanation}
            setExplanation={explanation => setAnswer({ ...answer, explanation })}
          />
        ))}
        {children}
      </Rows>
    </ValidationBaseModal>
  );
}

/** The owner has told the user already. */
function leaveToOwner() {}

const Rows = styled.View`
  width: 100%;
  gap: ${({ theme }) => theme.margins.x4}px;
  margin: ${({ theme }) => theme.margins.x4}px 0 ${({ theme }) => theme.margins.x2}px;
`;
