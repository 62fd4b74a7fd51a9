/*
 * Plans a training program and a video through the app's own dialogs, then deletes one entry,
 * moves another and changes the reminder time. The steps build on each other in one page: what is
 * planned and done first is what the later steps delete, move and look for. A move is tried while
 * the API is broken and again once it is repaired. A reload near the end drops the page's memory,
 * so the last checks show what was kept.
 */
import type { Page } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { breakApi } from './network';
import { writeStorage } from './storage';
import { waitForNextTap } from './waitForNextTap';

/** The phone is now where midnight is at least six hours away. The app notices at its next start. */
async function moveAwayFromMidnight(page: Page) {
  const emulation = await page.context().newCDPSession(page);
  // The sign in Etc zone names is reversed: Etc/GMT-6 is six hours ahead of UTC. At 03:00 UTC the
  // phone gets 09:00, and at 20:00 UTC Etc/GMT+6 gives it 14:00, so its local time lies between
  // 06:00 and 18:00 either way.
  const timezoneId = new Date().getUTCHours() < 12 ? 'Etc/GMT-6' : 'Etc/GMT+6';
  await emulation.send('Emulation.setTimezoneOverride', { timezoneId });
}

it('plans a program and a video, and keeps what was done, deleted and moved, and when to remind', async () => {
  const { page, context, open } = await openAppSignedIn();
  await writeStorage(page, { hasAlreadySeenStartSessionTooltip: 'true' });
  await moveAwayFromMidnight(page);
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const dialog = page.getByRole('dialog');
  const confirm = (name = 'Confirm') => dialog.getByRole('button', { name, exact: true }).click();
  async function moveToNextMonth() {
    await press('Reschedule');
    await press('Next month');
    await dialog.getByRole('radio', { name: / 11 / }).click();
    await confirm('Reschedule');
  }
  // My space may have folded its events away.
  const unfoldToday = () => page.getByRole('radio', { checked: true }).click();
  // Without exact, this would match any text containing the word, such as "Planning done".
  const done = page.getByText('Done', { exact: true });
  const nothing = page.getByRole('button', { name: 'Nothing planned' });
  const video = page.getByRole('button', { name: 'The warm-up for every session' }).first();

  // The calendars begin with today. The other days are next month's, which are to come whatever today is.
  await open('/page/TRAINING/program/suitcase-gym');
  await press('Options');
  await press('Plan the program');
  await confirm();
  await page.getByText('Planning done').waitFor();
  await press('Join');
  await waitForNextTap(page);
  await press('Resume');
  await waitForNextTap(page);
  await page.getByRole('button', { name: 'End session' }).last().click();
  await page.getByRole('dialog', { name: 'Add training time' }).waitFor();

  await open('/player/page/TRAINING/category/content/VIDEO-warm-up');
  await press('Plan');
  await press('Next month');
  await dialog.getByRole('checkbox', { name: / 10 / }).click();
  await confirm();
  await press('See');

  await press('Configure now');
  await page.getByText('18:00').first().click();
  await dialog.getByLabel('Choose a time').fill('07:30');
  await confirm();
  await page.getByText('07:30').waitFor();
  await press('Back');
  await press('Next month');
  await page.getByRole('radio', { name: / 10 / }).click();
  await press('Delete');
  await confirm();
  await nothing.waitFor();
  await press('Back');
  await waitForNextTap(page);
  await press('Back');

  await page.getByRole('tab', { name: 'My space' }).click();
  await unfoldToday();
  await done.waitFor();
  const repairApi = await breakApi(context);
  await moveToNextMonth();
  // The failed move must be told, close its dialog and leave the video where it was, all before
  // the API is repaired.
  await page.getByText('A network error occurred').waitFor();
  await dialog.waitFor({ state: 'detached' });
  await video.waitFor();
  await repairApi();
  await moveToNextMonth();
  await dialog.waitFor({ state: 'detached' });
  await video.waitFor({ state: 'detached' });

  await page.reload();
  await unfoldToday();
  // Waiting for this first matters: a video that isn't drawn yet would also count as detached.
  await done.waitFor();
  await video.waitFor({ state: 'detached' });
  await press('Planner of the week');
  await press('Next month');
  await page.getByRole('radio', { name: / 10 / }).click();
  await nothing.waitFor();
  await page.getByRole('radio', { name: / 11 / }).click();
  await video.waitFor();
  await press('Training reminder');
  await page.getByText('07:30').waitFor();
});
