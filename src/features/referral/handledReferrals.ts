import { max } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { i18n } from '~/core/translations/i18n';

/** How far an invited friend has come, in order. Other steps are not shown. */
export const getReferralSteps = () => [
  {
    id: 'WAITING_REFERRED_USER_SUBSCRIPTION',
    description: i18n._('Your Zestmate has just created a Halvora account'),
  },
  {
    id: 'WAITING_REFERRED_USER_SUBSCRIPTION_PAYMENT',
    description: i18n._('Your Zestmate has taken out a Halvora subscription'),
  },
  { id: 'SUCCESS', description: i18n._('Your Zestmate has been debited, your reward is unlocked.') },
];

export const getReferralStepFromStepId = (stepId: string | null) => getReferralSteps().find(({ id }) => id === stepId);

/** The server may offer other kinds of rewards one day. This version knows what to do with one. */
export const filterHandledEligibleReward = <Reward extends { __typename: string }>(rewards: readonly Reward[]) =>
  rewards.filter(({ __typename }) => __typename === 'EligibleShopDiscountReward');

type Dated = { expirationDate: string | null };

/** The last day on which one of the rewards can be had. */
export function getMaxExpirationDate(rewards: readonly Dated[]) {
  const dates = rewards.flatMap(({ expirationDate }) =>
    expirationDate ? [dateService.parseDate(expirationDate)] : [],
  );
  return dates.length > 0 ? max(dates) : undefined;
}
