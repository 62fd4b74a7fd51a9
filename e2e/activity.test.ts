/*
 * Takes one new account through the training time dialog of its profile. The chart starts without
 * activity, a duration is typed and turned down while the network is cut, and the same press
 * succeeds once it is back. The entry is then looked for in the chart and deleted, which must
 * leave the chart as it was.
 */
import { format, max, startOfWeek, startOfYear } from 'date-fns';
import { openAppSignedIn } from './accounts';
import { cutNetwork } from './network';

it('adds time by hand once there is a network, shows it on its day and in the year, and deletes it', async () => {
  const { page, context, open } = await openAppSignedIn();
  await open('/myProfile');
  const diagram = page.getByRole('img', { name: /^From / });
  await diagram.and(page.getByRole('img', { name: 'no activity' })).waitFor();

  // The earliest day that this week and this year share.
  const now = new Date();
  // With a week that began on Monday 30 December and today being 2 January, this picks 1 January.
  // In June it picks Monday.
  const day = max([startOfWeek(now, { weekStartsOn: 1 }), startOfYear(now)]);
  await page.getByRole('button', { name: 'Add training time' }).click();
  const form = page.getByRole('dialog', { name: 'Add training time' });
  await form.locator('[aria-label="Minutes"]:focus').waitFor({ state: 'attached' });
  await form.getByRole('radio', { name: format(day, 'EEE dd') }).click();
  // Once the hours no longer read 00, the first 00 left is the minutes, so the second turn gives 1
  // hour 5 minutes.
  for (const digits of ['1', '5']) {
    await form.getByText('00').first().click();
    await page.keyboard.type(digits);
  }
  await form.getByRole('button', { name: 'Running' }).click();

  const restoreNetwork = await cutNetwork(context);
  const add = form.getByRole('button', { name: 'Add', exact: true });
  await add.click();
  await form.getByText('You seem to be offline, check your Internet connection and try again.').waitFor();
  await restoreNetwork();
  // The form has kept what was chosen.
  await add.click();
  await form.waitFor({ state: 'detached' });

  const time = `${format(day, 'EEEE')} 1 hour 5 minutes`;
  await page.getByRole('img', { name: new RegExp(`: ${time}$`) }).waitFor();
  await page.getByText('2 h', { exact: true }).waitFor();

  await page.getByRole('button', { name: 'Running, 1 hour 5 minutes' }).click();
  await page.getByRole('button', { name: `Delete, ${format(day, 'EEEE')}` }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await page.getByRole('img', { name: /^From [^,]*: no activity$/ }).waitFor();
});
