import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { openPage } from '~/test/openPage';
import { createReferral, unlockRewards } from '../../../../../backend/referral/records';
import { ReferralRewardPage } from './ReferralRewardPage';

async function openReward({ isEmailVerified = true, hasPaid = true } = {}) {
  const referral = createReferral({ firstName: 'Ben' });
  if (hasPaid) unlockRewards(referral, Date.parse('2100-01-01T12:00:00Z'));
  const app = await openPage({
    name: 'ReferralReward',
    page: ReferralRewardPage,
    params: { referralId: referral.id },
    below: ['MyAccount', 'ReferralProgram'],
    user: { locale: 'en', isEmailVerified, referral: { referrals: [referral] } },
  });
  await screen.findByText("Thank you for referring Ben, here's your sponsor gift*");
  return { ...app, referral, getPage: () => app.getScreens().at(-1)?.name };
}

const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

it('claims the chosen reward once, also at the second try', async () => {
  const { backend, referral, getPage } = await openReward();
  await press('QRN Nutrition');
  expect(screen.getByText(/valid until 01\/04\/2100/)).toBeVisible();
  backend.faults.add({ operation: 'claimReferralReward', code: 'REFUSED' });
  await press('Send');
  await screen.findByText(/An unknown error happened/);
  expect(getPage()).toBe('ReferralReward');

  const send = jest.spyOn(backend, 'fetch');
  const button = screen.getByRole('button', { name: 'Send' });
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await screen.findByText('Your QRN Nutrition code has been sent to your email address!');
  expect(JSON.stringify(send.mock.calls).match(/mutation claimReferralReward/g)).toHaveLength(1);
  expect(referral.claimedRewardId).toBe(referral.rewards[1].id);
  await waitFor(() => expect(getPage()).toBe('ReferralProgram'));
});

it('closes no other page when the user has gone back before the answer', async () => {
  const { backend, getPage } = await openReward();
  await press('QRN Training');
  backend.faults.add({ operation: 'claimReferralReward', delayInMilliseconds: 2000 });
  await press('Send');
  await press('Close');
  await press('Back');
  expect(getPage()).toBe('ReferralProgram');

  const options = { timeout: 5000 };
  await screen.findByText('Your QRN Training code has been sent to your email address!', undefined, options);
  expect(getPage()).toBe('ReferralProgram');
});

it('has the address verified first', async () => {
  const { getPage } = await openReward({ isEmailVerified: false });
  await press('QRN Training');
  expect(screen.getByRole('button', { name: 'Send', disabled: true })).toBeVisible();
  await press('Verify email');
  expect(getPage()).toBe('MyCommunications');
});

it('names the support when there is nothing to choose from', async () => {
  await openReward({ hasPaid: false });
  expect(screen.getByText(/^An error occurred, contact QRN support team/)).toBeVisible();
});
