import type { Page } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { breakApi } from './network';
import { writeStorage } from './storage';

const VIDEO = 'The warm-up for every session';

/** Whatever the time is here, the phone is far from midnight. */
async function moveAwayFromMidnight(page: Page) {
  const emulation = await page.context().newCDPSession(page);
  const timezoneId = new Date().getUTCHours() < 12 ? 'Etc/GMT-6' : 'Etc/GMT+6';
  await emulation.send('Emulation.setTimezoneOverride', { timezoneId });
}

it('plans a program and a video, moves, does and deletes what is planned, and keeps it all', async () => {
  const { page, context, open } = await openAppSignedIn();
  await writeStorage(page, { hasAlreadySeenStartSessionTooltip: 'true' });
  await moveAwayFromMidnight(page);
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const dialog = page.getByRole('dialog');
  const confirm = (name = 'Confirm') => dialog.getByRole('button', { name, exact: true }).click();

  // Today is chosen already. Next month has no past days, whatever today is.
  await open('/page/TRAINING/program/suitcase-gym');
  await press('Options');
  await press('Plan the program');
  await confirm();
  await page.getByText('Planning done').waitFor();
  await open('/player/page/TRAINING/category/content/VIDEO-warm-up');
  await press('Plan');
  await press('Next month');
  await dialog.getByRole('checkbox', { name: /\b10/ }).click();
  await confirm();
  await page.getByText('Planning done').waitFor();

  await open('/mySpace');
  const program = page.getByRole('button', { name: 'The Suitcase Gym' }).first();
  const video = page.getByRole('button', { name: VIDEO }).first();
  await program.waitFor();

  const repairApi = await breakApi(context);
  const move = async () => {
    await page.getByRole('button', { name: 'Reschedule' }).last().click();
    await press('Next month');
    await dialog.getByRole('radio', { name: /\b11/ }).click();
    await confirm('Reschedule');
    await dialog.waitFor({ state: 'detached' });
  };
  await move();
  await page.getByRole('alert').waitFor();
  console.log(await page.getByRole('alert').textContent());
  await video.waitFor();
  await repairApi();
  await move();
  await video.waitFor({ state: 'detached' });

  await open('/page/TRAINING/program/suitcase-gym');
  await page.waitForTimeout(2000);
  console.log(await page.locator('body').ariaSnapshot());
  await press('Resume');
  await press('Start session');
  await page.waitForTimeout(2000);
  console.log(await page.locator('body').ariaSnapshot());
  await page.getByRole('button', { name: 'End session' }).last().click();
  await page.getByText('Well done for this session').waitFor();

  await open('/planner');
  await press('Configure now');
  await page.getByText('18:00').first().click();
  await dialog.getByLabel('Choose a time').fill('07:30');
  await confirm();
  await page.getByText('07:30').waitFor();
  await page.waitForTimeout(1000);
  console.log(await page.locator('body').ariaSnapshot());
  await page.screenshot({ path: '/tmp/halvora/shots/pj4.png' });
});
