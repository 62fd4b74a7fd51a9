import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { DoneIcon, FailIcon, WarningIcon } from '~/app/atoms/icons/interfaceIcons';
import { CONTACT_EMAIL, CONTACT_LINK } from './contact';
import { useOpenMailTo } from './useOpenMailTo';
import { useTriggerEmailVerification } from './useTriggerEmailVerification';

type EmailState = { isValid: boolean; isVerified: boolean };
type EmailVerificationCardProps = EmailState & { email: string };

/** Addresses with anything else exist too, but are mostly slips of a finger. */
const CONVENTIONAL_EMAIL = /^[A-Za-z0-9+_.-]+@[A-Za-z0-9.-]+$/;

/** The account's address, and what is to be done until it is verified. */
export function EmailVerificationCard({ email, isValid, isVerified }: EmailVerificationCardProps) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  return (
    <Column>
      <Title accessibilityRole="header">{i18n._("Account's email address:")}</Title>
      <Row>
        <EmailVerificationIcon isValid={isValid} isVerified={isVerified} />
        <Address>{email}</Address>
      </Row>
      {isValid && !isVerified && <Verification isSuspicious={!CONVENTIONAL_EMAIL.test(email)} />}
      {!isValid && (
        <>
          <Message $color={colors.text.error}>{i18n._('Your email seems invalid. Contact support to fix it')}</Message>
          <SupportButton />
        </>
      )}
    </Column>
  );
}

function EmailVerificationIcon({ isValid, isVerified }: EmailState) {
  const { colors } = useTheme();
  if (!isValid) return <FailIcon />;
  return isVerified ? (
    <DoneIcon done size={22} doneFillColor={colors.text.success} />
  ) : (
    <WarningIcon type="filled" size={22} />
  );
}

function Verification({ isSuspicious }: { isSuspicious: boolean }): ReactNode {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { trigger, isTriggering, triggered } = useTriggerEmailVerification();
  const doubt = i18n._('It contains unconventional characters, are you sure it was spelled correctly?');
  return (
    <>
      <Message $color={colors.text.warning}>
        {i18n._('Your email is not verified yet.')}
        {isSuspicious && ` ${doubt}`}
      </Message>
      <AppButton title={i18n._('Verify email')} loading={isTriggering} disabled={triggered} onPress={trigger} />
      {isSuspicious && <SupportButton outline />}
    </>
  );
}

function SupportButton({ outline }: { outline?: boolean }) {
  const { i18n } = useLingui();
  const { openMailTo, isOpeningMail } = useOpenMailTo({ link: CONTACT_LINK, email: CONTACT_EMAIL });
  return <AppButton outline={outline} title={i18n._('Contact support')} loading={isOpeningMail} onPress={openMailTo} />;
}

const Column = styled(Card)`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Address = styled(AppText)`
  flex: 1;
  min-width: 0;
  color: ${({ theme }) => theme.colors.text.card};
`;

const Message = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ $color }) => $color};
`;
