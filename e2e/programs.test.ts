/*
 * Joins a program, goes through one session under a controlled clock, and then checks its progress
 * and minutes on two other pages.
 */
import { openAppSignedIn } from './accounts';
import { writeStorage } from './storage';
import { waitForNextTap } from './waitForNextTap';

it('joins a program and does a session with a rest, and every page counts it', async () => {
  const { page, open } = await openAppSignedIn();
  await writeStorage(page, { hasAlreadySeenStartSessionTooltip: 'true' });
  // Installed before the program opens, so that the app's timers run on the clock that is moved
  // later.
  await page.clock.install();
  await open('/page/TRAINING/program/suitcase-gym');
  await page.getByRole('button', { name: 'Join' }).click();
  await waitForNextTap(page);
  await page.getByRole('button', { name: 'Resume' }).click();
  await waitForNextTap(page);

  await page.getByRole('button', { name: 'Start session' }).click();
  await page.getByRole('button', { name: 'Rest' }).first().click();
  const finishRest = page.getByRole('button', { name: 'Finish' });
  await finishRest.waitFor();
  // Twenty minutes in mm:ss. The rest has to be running by now, or the jump couldn't end it.
  await page.clock.fastForward('20:00');
  await finishRest.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'End session' }).last().click();
  await page.getByText('Well done for this session').waitFor();

  await open('/mySpace');
  await page.getByRole('button', { name: 'Resume The Suitcase Gym' }).waitFor();
  await page.getByText('17%').waitFor();
  await open('/myProfile');
  // Real time adds to the twenty skipped minutes, so 20 to 29 are accepted.
  await page.getByRole('img', { name: /day 2\d minutes$/ }).waitFor();
});
