/*
 * Cooks one recipe from its servings to its steps, with two timers running at once. The page's
 * clock is replaced early so that 46 minutes can pass in a moment, while the test's own waits run
 * on Node's timers. Leaving and launching again must lead back to step 2, first with the timers'
 * dialogs on top, then without a network.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { openAppSignedIn } from './accounts';
import { cutNetwork } from './network';
import { waitForNextTap } from './waitForNextTap';

it('cooks a recipe for more people with two timers, and comes back to the step where it was left', async () => {
  const { page, context, open, consoleErrors } = await openAppSignedIn();
  await page.clock.install();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const dialog = page.getByRole('dialog');
  const closeDialog = () => dialog.getByRole('button', { name: 'Close' }).click();
  const getStep = (number: number) => page.getByRole('heading', { name: `Step ${number}`, exact: true });

  /** A press on a button that is still moving would stop its page on the way. */
  const openTab = async (name: string, button: string) => {
    await page.getByRole('tab', { name }).click();
    const getLeft = async () => (await page.getByRole('button', { name: button }).boundingBox())?.x ?? 390;
    let last = 390;
    // Ends when two readings 200 ms apart agree on a place left of 390. With readings of 390, 120,
    // 16 and 16 it goes on after the first three and stops at the fourth. A missing button reads
    // as 390, so it is waited for too.
    for (let left = await getLeft(); left >= 390 || left !== last; left = await getLeft()) {
      last = left;
      await wait(200);
    }
  };

  await open('/page/NUTRITION/recipe/lasagne-from-scratch');
  await openTab('Ingredients', 'More servings');
  await page.getByText('Passata : 1.05 L').waitFor();
  await press('More servings');
  // One portion more than 8 makes 1.05 × 9 / 8 = 1.18 L. The second press leads to the 10 portions
  // that the dialog shows later.
  await page.getByText('Passata : 1.18 L').waitFor();
  await press('Got it');
  await press('More servings');
  await page.getByText('Warning!').waitFor({ state: 'hidden' });

  await openTab('Preparation', 'Launch step by step');
  await press('Launch step by step');
  await press('Ingredients');
  await dialog.getByText('For: 10 portions').waitFor();
  await closeDialog();

  const startTimer = async (minutes: string) => {
    await press('Timer');
    await dialog.getByText('min', { exact: true }).waitFor();
    // The field itself lies hidden under its large digits.
    await dialog.getByLabel('Minutes').fill(minutes, { force: true });
    await dialog.getByRole('button', { name: 'Start up' }).click();
    await dialog.waitFor({ state: 'detached' });
    // Opened again, the dialog offers Pause, which shows that the timer runs.
    await press('Timer');
    await dialog.getByRole('button', { name: 'Pause' }).waitFor();
    await closeDialog();
  };
  await startTimer('45');
  await press('Confirm');
  await getStep(2).waitFor();
  await startTimer('20');

  await press('Back');
  await page.getByText('Ready in 4h30').waitFor();
  // Long enough for both timers, of 45 and 20 minutes, to end. Their dialogs then come one after
  // the other, step 1 first.
  await page.clock.fastForward('46:00');
  await press('Launch step by step');
  for (const number of [1, 2]) {
    await dialog.getByRole('heading', { name: `Step ${number}`, exact: true }).waitFor();
    await waitForNextTap(page);
    await closeDialog();
  }
  await dialog.waitFor({ state: 'detached' });
  await getStep(2).waitFor();
  expect(consoleErrors).toEqual([]);

  // Who cooks again without a network has the whole recipe, and no message lies over it.
  await press('Back');
  await cutNetwork(context);
  await press('Launch step by step');
  await getStep(2).waitFor();
  expect(await page.getByText('A network error occurred').count()).toBe(0);

  // A press as the last turn ends, which the browser tells only then.
  await page.evaluate(() => {
    const pressStep = (number: number) => document.querySelector<HTMLElement>(`[aria-label="Step ${number}"]`)?.click();
    // Capture is needed because scrollend does not bubble from an element inside the page. With
    // once, the turn back to step 1 does not set off another press.
    addEventListener('scrollend', () => pressStep(1), { capture: true, once: true });
    pressStep(4);
  });
  await getStep(1).waitFor();
});
