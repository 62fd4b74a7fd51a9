/*
 * Checks what a desktop browser adds to a phone app: a wide window, a wheel, a mouse, keys and
 * several tabs. Positions come from bounding boxes and saved notes from the page's storage, both
 * polled until they fit. The last test needs two tabs of one context, since they share the stored
 * state and the session.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { createAccount, openAppSignedIn, signIn } from './accounts';
import { appUrl, openApp } from './openApp';
import { readStorage } from './storage';

it('is a phone in the middle of a laptop’s window, dialogs included', async () => {
  const { page } = await openApp({ width: 1440 });
  for (const name of ['Refuse all', 'Join the QRN team']) {
    const button = page.getByRole('button', { name });
    await button.waitFor();
    // A button without a box counts as 0 wide at 0, so the check of its centre fails with a
    // readable number. Half of 1440 is 720.
    const { x = 0, width = 0 } = (await button.boundingBox()) ?? {};
    expect(x + width / 2).toBe(720);
    expect(width).toBeLessThan(430);
    await button.click();
  }
});

it('scrolls by the wheel beside it and by keys, and lets the mouse drag rows and keys press after that', async () => {
  const { page } = await openAppSignedIn(undefined, { width: 1440 });
  await page.getByRole('tab', { name: 'Training' }).click();
  const card = page.getByRole('button', { name: 'Trailer' }).first();
  await card.waitFor();
  const getPlace = async () => (await card.boundingBox()) ?? { x: 0, y: 0 };
  const start = await getPlace();
  // Scrolling goes on after the input event has returned, so the place is polled every 50 ms. The
  // loop has no limit of its own; the test's timeout ends it.
  const waitForPlace = async (isThere: (place: { x: number; y: number }) => boolean) => {
    while (!isThere(await getPlace())) await wait(50);
  };

  await page.mouse.move(100, 400);
  await page.mouse.wheel(0, 200);
  await waitForPlace(({ y }) => y === start.y - 200);
  await page.keyboard.press('PageUp');
  await waitForPlace(({ y }) => y === start.y);

  // The hand travels 200 px to the left, from 20 right of the card's edge to 180 left of it, and
  // the row has to go further than that. The path checked below shows that the drag did not count
  // as a press on a card.
  await page.mouse.move(start.x + 20, start.y - 100);
  await page.mouse.down();
  await page.mouse.move(start.x - 180, start.y - 100, { steps: 5 });
  await page.mouse.up();
  await waitForPlace(({ x }) => x < start.x - 200);
  expect(new URL(page.url()).pathname).toBe('/training');
  await page.getByRole('tab', { name: 'Nutrition' }).press(' ');
  await page.waitForURL('**/nutrition');
  await page.getByRole('tab', { name: 'Profile' }).press('Enter');
  await page.waitForURL('**/myProfile');
});

/**
 * Returns only when the note is in storage, so the other tab's next write is sure to come after
 * it.
 */
async function writeNote(page: Page, note: string) {
  await page.bringToFront();
  await page.getByRole('button', { name: 'Notes' }).click();
  await page.getByRole('textbox', { name: 'Notes' }).fill(note);
  await page.getByRole('button', { name: 'Confirm' }).click();
  while (!(await readStorage(page))['slice:personalNotes']?.includes(note)) await wait(50);
}

it('keeps what two tabs write, and begins anew in one when somebody else signs in in the other', async () => {
  const { page, context } = await openAppSignedIn();
  const otherTab = await context.newPage();
  const address = `${appUrl}/player/page/TRAINING/category/content`;
  await page.goto(`${address}/VIDEO-warm-up`);
  await otherTab.goto(`${address}/VIDEO-hip-mobility`);
  await page.getByRole('button', { name: 'Notes' }).waitFor();
  await writeNote(otherTab, 'slower next time');
  await writeNote(page, 'knees hurt');
  // The first tab was loaded before the other one wrote. Had it saved its own older state whole,
  // this note would be gone.
  expect((await readStorage(page))['slice:personalNotes']).toContain('slower next time');

  await otherTab.bringToFront();
  await otherTab.goto(`${appUrl}/myAccount`);
  await otherTab.getByRole('button', { name: 'Logout' }).click();
  await otherTab.getByRole('dialog').getByRole('button', { name: 'Logout' }).click();
  await otherTab.getByRole('button', { name: 'Sign in with email' }).click();
  await signIn(otherTab, await createAccount('Zelda'));
  await page.bringToFront();
  // The first tab is not reloaded by the test; it has to take over the new account by itself.
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByText('Zelda').waitFor();
});
