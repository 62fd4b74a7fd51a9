import type { Os } from './openPhone';
import { openPhoneSignedIn } from './openPhoneSignedIn';

it.each<Os>(['android', 'ios'])('drops the second tap of a double one when the first has led on, on %s', async os => {
  const phone = await openPhoneSignedIn(os);
  await phone.open('page/TRAINING/program/suitcase-gym');
  await phone.tap('Join', 1000);
  await phone.tap('Resume', 1150);
  expect(await phone.waitUntilQuiet()).not.toContain('Start session');

  await phone.tap('Resume', 2000);
  await phone.tap('Start session', 2150);
  expect(await phone.waitUntilQuiet()).toContain('Start session');
  await phone.tap('Start session', 3000);
  expect(await phone.waitUntilQuiet()).not.toContain('Start session');
});
