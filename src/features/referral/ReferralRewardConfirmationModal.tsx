import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { formatDate } from '~/core/dates/formatDates';
import type { EmailInfo, OfferedReward } from './useReferralReward';

type ReferralRewardConfirmationModalProps = {
  opened: boolean;
  onSubmit: () => void;
  onCancel: () => void;
  onVerifyEmail: () => void;
  isSubmitting: boolean;
  selectedReward: OfferedReward | undefined;
  emailInfo: EmailInfo | null | undefined;
};

/** Says which code goes where, and that the address must be verified first. */
export function ReferralRewardConfirmationModal({
  opened,
  onSubmit,
  onCancel,
  onVerifyEmail,
  isSubmitting,
  selectedReward,
  emailInfo,
}: ReferralRewardConfirmationModalProps) {
  const { i18n } = useLingui();
  const expirationDate = formatDate(selectedReward?.expirationDate);
  return (
    <ModalWithTitle title={i18n._('Reward')} visible={opened} onRequestClose={onCancel}>
      <Column>
        <Text>
          {i18n._('You want a promotional code for')} <Bold>{selectedReward?.reward.shopName}</Bold>{' '}
          {!!expirationDate && i18n._('valid until {expirationDate}', { expirationDate })}
        </Text>
        <Text>
          {i18n._('It will be sent to the email address of your account:')} <Bold>{emailInfo?.email}</Bold>
        </Text>
        {!emailInfo?.isEmailVerified && (
          <Text>
            {i18n._(
              'Your e-mail address is not verified yet or invalid. Verify its status in the "Manage my communications" section',
            )}
          </Text>
        )}
        <AppButton
          title={i18n._('Send')}
          loading={isSubmitting}
          disabled={!emailInfo?.isEmailVerified}
          onPress={onSubmit}
        />
        {!emailInfo?.isEmailVerified && <AppButton outline title={i18n._('Verify email')} onPress={onVerifyEmail} />}
      </Column>
    </ModalWithTitle>
  );
}

const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  width: 100%;
`;

const Text = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Bold = styled(Text)`
  ${({ theme }) => theme.fonts.title_M.css}
`;
