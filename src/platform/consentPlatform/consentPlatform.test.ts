import { storage } from '~/platform/storage';

/** The platform as a new start of the app finds it. */
function start() {
  let platform: typeof import('.') | undefined;
  jest.isolateModules(() => {
    platform = require('.');
  });
  if (!platform) throw new Error('The platform was not loaded');
  return platform;
}

const none = { enabled: [], disabled: [] };

it('asks until the user has chosen, then keeps the choices until they are reset', async () => {
  const first = start();
  await first.consentPlatform.initialize();
  await first.consentPlatform.whenReady();
  await first.consentPlatform.showNoticeIfDue();
  expect(first.consentScreen.get()).toBe('notice');

  const onConsentChanged = jest.fn();
  first.consentPlatform.onConsentChanged(onConsentChanged);
  await first.consentPlatform.setUserStatus({
    purposes: { consent: none, legitimate_interest: none },
    vendors: { consent: { enabled: ['news', 'video'], disabled: ['ads', 'video'] }, legitimate_interest: none },
  });
  expect(onConsentChanged).toHaveBeenCalledTimes(1);
  expect(first.consentScreen.get()).toBeUndefined();

  const second = start();
  await second.consentPlatform.showNoticeIfDue();
  expect(second.consentScreen.get()).toBeUndefined();
  expect((await second.consentPlatform.getUserStatus()).vendors).toEqual({
    global: { enabled: ['news', 'video'] },
    consent: { enabled: ['news', 'video'], disabled: ['ads'] },
    legitimate_interest: none,
  });

  await second.consentPlatform.reset();
  expect(await start().consentPlatform.shouldUserStatusBeCollected()).toBe(true);
});

it('asks again when the stored choices are damaged', async () => {
  await storage.setItem('consent', '{"vendors":');
  expect(await start().consentPlatform.shouldUserStatusBeCollected()).toBe(true);
});
