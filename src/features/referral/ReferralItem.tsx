import { useLingui } from '@lingui/react';
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { ExclamationMark } from '~/app/atoms/ExclamationMark/ExclamationMark';
import { DoneIcon } from '~/app/atoms/icons/interfaceIcons';
import { ReferralIcon } from '~/app/atoms/icons/referralIcons';
import { formatDate } from '~/core/dates/formatDates';
import { getMaxExpirationDate, getReferralStepFromStepId, getReferralSteps } from './handledReferrals';
import type { HandledReferral } from './useReferrals';

/** A friend: how far they have come, and what has become of the reward. */
export function ReferralItem({ item }: { item: HandledReferral }) {
  const { i18n } = useLingui();
  const navigation = useNavigation();
  const step = getReferralStepFromStepId(item.step);
  if (!step) return null;

  const expirationDate = getMaxExpirationDate(item.eligibleRewards);
  const isExpired = !!expirationDate && expirationDate.getTime() < Date.now();
  const canClaim = item.eligibleRewards.length > 0 && !isExpired && !item.claimedReward;

  return (
    <Card>
      <Row>
        <ReferralIcon size={40} />
        <Column>
          {!!item.referredUserFirstname && <Name>{item.referredUserFirstname}</Name>}
          {isExpired ? (
            <Expired date={formatDate(expirationDate)} />
          ) : (
            <>
              <Text>{step.description}</Text>
              {item.claimedReward ? (
                <Claimed date={formatDate(item.claimedReward.expirationDate)} />
              ) : (
                <Progress stepId={step.id} />
              )}
            </>
          )}
        </Column>
      </Row>
      {canClaim && (
        <ButtonBox>
          <AppButton
            title={i18n._('I get my reward')}
            onPress={() => navigation.navigate('ReferralReward', { referralId: item.id })}
          />
        </ButtonBox>
      )}
    </Card>
  );
}

function Expired({ date: eligibleExpirationDate }: { date: string }) {
  const { i18n } = useLingui();
  const { error } = useTheme().colors.text;
  return (
    <>
      <Text>
        {i18n._(
          'Congratulations, your Zestmate has joined the Halvora team and has been charged successfully. Your reward has been unlocked and has expired on {eligibleExpirationDate}. We hope you enjoyed it!',
          { eligibleExpirationDate },
        )}
      </Text>
      <Mark icon={<ExclamationMark filled size={24} color={error} />} color={error} text={i18n._('Reward expired')} />
    </>
  );
}

function Claimed({ date: claimedExpirationDate }: { date: string }) {
  const { i18n } = useLingui();
  const { success } = useTheme().colors.text;
  return (
    <>
      <Mark
        icon={<DoneIcon done size={24} doneFillColor={success} />}
        color={success}
        text={i18n._('Reward sent by email')}
      />
      {!!claimedExpirationDate && (
        <Text>{i18n._('It expires on {claimedExpirationDate}', { claimedExpirationDate })}</Text>
      )}
    </>
  );
}

/** The text beside it says the same. */
function Progress({ stepId }: { stepId: string }) {
  const { text, background } = useTheme().colors;
  const steps = getReferralSteps().map(({ id }) => id);
  return (
    <MarkRow>
      {steps.map((id, index) => (
        <DoneIcon
          key={id}
          size={24}
          done={index <= steps.indexOf(stepId)}
          notDoneColor={text.cardDisabled}
          doneFillColor={text.success}
          doneTickColor={background.card}
        />
      ))}
    </MarkRow>
  );
}

const Mark = ({ icon, text, color }: { icon: ReactNode; text: string; color: string }) => (
  <MarkRow>
    {icon}
    <MarkText $color={color}>{text}</MarkText>
  </MarkRow>
);

const Row = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Column = styled.View`
  flex: 1;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Text = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.card};
`;

const Name = styled(Text)`
  ${({ theme }) => theme.fonts.title_M.css}
`;

const MarkRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const MarkText = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
  color: ${({ $color }) => $color};
`;

const ButtonBox = styled.View`
  margin-top: ${({ theme }) => theme.margins.x4}px;
`;
