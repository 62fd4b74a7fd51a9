import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { share } from '~/platform/share';
import { openPage } from '~/test/openPage';
import { createReferral, type StoredReferral, unlockRewards } from '../../../../../backend/referral/records';
import { ReferralProgramPage } from './ReferralProgramPage';

const DAY = 86_400_000;

const openProgram = (referrals: StoredReferral[] = [], focusOn?: 'referrals') =>
  openPage({
    name: 'ReferralProgram',
    page: ReferralProgramPage,
    params: { focusOn },
    user: { locale: 'en', referral: { referrals } },
  });

afterEach(() => jest.restoreAllMocks());

it('joins the program with the first share of the link only, and counts what was shared', async () => {
  const open = jest.spyOn(share, 'open').mockResolvedValueOnce({ isShared: false });
  const log = jest.spyOn(analytics, 'logShareReferralLink');
  const { backend, account } = await openProgram();
  const press = async () => userEvent.press(await screen.findByRole('button', { name: 'Share', disabled: false }));
  backend.faults.add({ operation: 'userJoinReferalProgram', code: 'REFUSED' });
  await press();
  await screen.findByText(/An unknown error happened/);
  expect(open).not.toHaveBeenCalled();

  await press();
  await waitFor(() => expect(open).toHaveBeenCalledTimes(1));
  expect(log).not.toHaveBeenCalled();
  backend.faults.add({ operation: 'userJoinReferalProgram', code: 'REFUSED' });
  await press();
  await waitFor(() => expect(log).toHaveBeenCalledTimes(1));
  const message = expect.stringMatching(`/referral-invitation\\?referralCode=${account.referralCode}$`);
  expect(open.mock.calls).toEqual([[{ title: 'Referral link', message }], [{ title: 'Referral link', message }]]);
});

type Friend = Partial<StoredReferral> & { paidDaysAgo?: number };

function invite({ paidDaysAgo, ...known }: Friend) {
  const referral = createReferral({ firstName: 'Ben' });
  if (paidDaysAgo !== undefined) unlockRewards(referral, Date.now() - paidDaysAgo * DAY);
  return Object.assign(referral, known);
}

const laterReward = { id: 'later', shopName: 'Late', expirationDate: new Date(Date.now() + DAY).toISOString() };
const earlierReward = { ...laterReward, id: 'earlier', expirationDate: '2020-02-01T12:00:00Z' };
const endlessReward = { ...laterReward, id: 'endless', expirationDate: null };

it.each<[state: string, friend: Friend, text: string | RegExp, canClaim: boolean]>([
  ['has signed up', {}, 'Your Zestmate has just created a Halvora account', false],
  ['has paid', { paidDaysAgo: 1 }, 'Your Zestmate has been debited, your reward is unlocked.', true],
  ['has a reward that still runs', { paidDaysAgo: 1, rewards: [earlierReward, laterReward] }, /unlocked\.$/, true],
  ['has a reward without an end', { paidDaysAgo: 1, rewards: [endlessReward] }, /unlocked\.$/, true],
  [
    'earned a claimed reward',
    { paidDaysAgo: 1, rewards: [endlessReward], claimedRewardId: 'endless' },
    'Reward sent by email',
    false,
  ],
  [
    'earned an expired reward',
    { rewards: [earlierReward], claimedRewardId: 'earlier' },
    /expired on 01\/02\/2020\./,
    false,
  ],
  ['is at a step of later versions', { step: 'LATER' }, /any referrals yet/, false],
])('a friend who %s', async (_, friend, text, canClaim) => {
  const referral = invite(friend);
  const { getScreens } = await openProgram([referral], 'referrals');
  expect(await screen.findByText(text)).toBeVisible();
  expect(screen.queryByText(/^It expires on/)).toBeNull();

  const claim = screen.queryByRole('button', { name: 'I get my reward' });
  expect(claim !== null).toBe(canClaim);
  if (!claim) return;
  await userEvent.press(claim);
  expect(getScreens().at(-1)).toEqual({ name: 'ReferralReward', params: { referralId: referral.id } });
});
