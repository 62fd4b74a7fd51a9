/*
 * Checks how a reported attribution becomes a campaign, and that a new campaign reaches analytics
 * and the server once. The client and the identity are mocked, and the second test reads storage
 * back to see what was remembered. That test relies on its order: the signed-out call comes first
 * and must leave nothing behind.
 */
import { analytics } from '~/analytics/analytics';
import { storage } from '~/platform/storage';
import { adaptAdjustAttributionToCampaignAttribution } from './campaignAttribution';
import { onAdjustAttribution } from './onAdjustAttribution';

const mockMutate = jest.fn().mockResolvedValue({});
let mockUser: object | null = null;
// Jest hoists these factories above the imports and lets them use outer variables only if their
// names begin with `mock`. The arrow function reads `mockMutate` when it is called, not while the
// factory runs.
jest.mock('~/core/client/client', () => ({ client: { mutate: (options: unknown) => mockMutate(options) } }));
jest.mock('~/platform/identity', () => ({
  identity: {
    // A getter, so that signing in halfway through a test is seen at the next read.
    get currentUser() {
      return mockUser;
    },
  },
}));

const nothing = { source: null, campaign: null, content: null, term: null };

it.each([
  [{ network: 'Organic', campaign: 'spring' }, undefined],
  [{ network: '', campaign: '', adgroup: 'runners', creative: 'blue' }, undefined],
  [{ campaign: 'spring' }, { ...nothing, campaign: 'spring' }],
  [
    { network: 'Paper', campaign: '', adgroup: 'runners', creative: 'blue' },
    { source: 'Paper', campaign: null, content: 'runners', term: 'blue' },
  ],
])('an attribution of %j is the campaign %j', (reported, expected) => {
  expect(adaptAdjustAttributionToCampaignAttribution(reported)).toEqual(expected);
});

it('tells analytics and the server once of a new campaign, and only while somebody is signed in', async () => {
  const logCampaignDetails = jest.spyOn(analytics, 'logCampaignDetails');
  await onAdjustAttribution({ campaign: 'spring' });
  expect(await storage.getItem('lastCampaignAttribution')).toBeNull();

  mockUser = { uid: 'me' };
  await onAdjustAttribution({ campaign: 'spring' });
  await onAdjustAttribution({ campaign: 'spring' });

  // The repeated report adds no second call. `content` and `term` are null here, so their keys are
  // left out.
  expect(logCampaignDetails.mock.calls).toEqual([[{ campaign: 'spring', source: 'unknown', medium: 'unknown' }]]);
  expect(mockMutate).toHaveBeenCalledTimes(1);
  expect(mockMutate.mock.calls[0][0]).toMatchObject({
    variables: { campaignAttribution: { ...nothing, campaign: 'spring', adjustId: null } },
    context: { ignoreNetworkError: true, silentErrorHandling: true },
  });
  expect(await storage.getItem('lastCampaignAttribution')).toBe(JSON.stringify({ ...nothing, campaign: 'spring' }));
});
