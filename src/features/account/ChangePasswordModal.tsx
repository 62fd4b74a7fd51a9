import { useLingui } from '@lingui/react';
import { ValidationBaseModal } from '~/app/atoms/ValidationBaseModal/ValidationBaseModal';
import { identity } from '~/platform/identity';
import { useTriggerPasswordChange } from './useTriggerPasswordChange';

type ChangePasswordModalProps = { isVisible: boolean; onClose: () => void };

export function ChangePasswordModal({ isVisible, onClose }: ChangePasswordModalProps) {
  const { i18n } = useLingui();
  const { onChangePassword, isLoading } = useTriggerPasswordChange(sendIdentityServiceEmail, onClose);
  return (
    <ValidationBaseModal
      title={i18n._('Are you sure you want to change your password?')}
      testId="change-password"
      isVisible={isVisible}
      isConfirming={isLoading}
      onConfirm={onChangePassword}
      onCancel={onClose}
    />
  );
}

async function sendIdentityServiceEmail() {
  const email = identity.currentUser?.email;
  if (!email) throw new Error('The identity has no address for a password mail');
  await identity.sendPasswordResetEmail(email);
}
