/*
 * Fills a shopping list from recipes, by hand and from the planner, and checks that it outlives a
 * lost network and a reload. The first test loads what it needs at home, cuts the network, and
 * then changes the list on the device alone. The second makes sure that bringing planned recipes
 * into the list leaves a planned program in the planner's data on the phone.
 */
import type { Page } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { cutNetwork } from './network';
import { readStorage, waitUntilStored } from './storage';
import { waitForNextTap } from './waitForNextTap';

/**
 * Takes the first match if several share the name, so buttons of a dialog go through confirm
 * instead.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first().click();

/** Once the app has written its last change to the device. */
async function waitUntilListIsStored(page: Page, text: string) {
  // The loop has no limit of its own. The slice may still be absent, which counts as not yet
  // written.
  while (!(await readStorage(page))['slice:shoppingList']?.includes(text)) await page.waitForTimeout(100);
}

it('keeps every ingredient, tick and own entry through a shop without a network and a new start', async () => {
  const { page, context, open, consoleErrors } = await openAppSignedIn();
  const dialog = page.getByRole('dialog');
  const confirm = (name: string) => dialog.getByRole('button', { name, exact: true }).click();
  // Without checked, a tick is found in either state.
  const getTick = (name: RegExp, checked?: boolean) => page.getByRole('checkbox', { name, checked });

  // At home.
  await open('/page/NUTRITION/recipe/red-lentil-dal');
  await page.getByRole('tab', { name: 'Ingredients' }).click();
  await press(page, 'More servings');
  await press(page, 'More servings');
  await press(page, 'Shopping');
  await dialog.getByRole('checkbox', { name: /^Basmati rice/ }).click();
  await confirm('Add');
  await page.getByText('Recipe added to shopping list').waitFor();
  await open('/page/NUTRITION/recipe/shakshuka');
  await press(page, 'Shopping');
  await confirm('Continue without');
  // The list hasn't been opened yet, so what it needs must reach the device before the network is
  // cut.
  await waitUntilStored(page, 'Oils and drinks');

  // In the shop, where the list is opened for the first time.
  const connect = await cutNetwork(context);
  await press(page, 'See');
  await getTick(/^Basmati rice.*300 g/).click();
  // The garlic of both recipes has to come as one entry with the summed amount.
  await getTick(/^Garlic cloves.*Used in several recipes.*6\.5 pieces/).click();
  await press(page, 'Add an ingredient');
  await dialog.getByRole('radio', { name: 'Groceries' }).click();
  await dialog.getByLabel('Ingredient').fill('Tea');
  await dialog.getByLabel('Quantity').fill('2 packs');
  await confirm('Finish');
  await press(page, 'Groceries');
  await getTick(/^Tea/).click();
  await press(page, 'Back');
  await waitForNextTap(page);
  await press(page, 'Back');
  await press(page, 'Shopping list');

  const expectAll = async () => {
    for (const bought of [/^Basmati rice/, /^Garlic cloves/, /^Tea.*2 packs/]) await getTick(bought, true).waitFor();
    await getTick(/^Eggs/, false).waitFor();
    // Rice, garlic and tea are ticked, yet two are counted: the own entry stays out.
    await page.getByText('All ingredients 2/17').waitFor();
  };
  await expectAll();
  // A reload loses whatever is not written yet.
  await waitUntilListIsStored(page, 'Tea');
  await connect();
  await page.reload();
  await expectAll();
  // The cut network causes errors of its own, which are left out; another one fails the test and
  // is printed.
  expect(consoleErrors.filter(error => !error.includes('ERR_INTERNET_DISCONNECTED'))).toEqual([]);
});

it('lists what is planned to be cooked, and leaves the planner its programs', async () => {
  const { page, context, open } = await openAppSignedIn();
  const confirm = (name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true }).click();

  await open('/page/TRAINING/program/suitcase-gym');
  await press(page, 'Options');
  await press(page, 'Plan the program');
  await confirm('Confirm');
  await page.getByText('Planning done').waitFor();
  await open('/page/NUTRITION/recipe/shakshuka');
  await press(page, 'Plan');
  await confirm('Confirm');
  await press(page, 'See');
  await confirm('Close');
  const program = page.getByText('The Suitcase Gym').last();
  await program.waitFor();
  await press(page, 'Back');
  await waitForNextTap(page);
  await press(page, 'Back');
  await page.getByRole('tab', { name: 'My space' }).click();
  await page.getByRole('button', { name: 'Planner of the week' }).waitFor();

  await page.getByRole('tab', { name: 'Nutrition' }).click();
  await press(page, 'Shopping list');
  await press(page, 'Add');
  await press(page, 'My planned recipes');
  await press(page, 'Add');
  await confirm('Confirm');
  await waitForNextTap(page);
  await confirm('Continue without');
  await page.getByRole('button', { name: 'Withdraw' }).waitFor();
  await press(page, 'Back');
  // One recipe is counted; the planned program isn't.
  await page.getByText('My QRN Recipes 1/20').waitFor();

  // What the phone knows of the planner is still whole.
  await cutNetwork(context);
  await waitForNextTap(page);
  await press(page, 'Back');
  await page.getByRole('tab', { name: 'My space' }).click();
  await press(page, 'Planner of the week');
  // This comes from the phone's own data now, which taking over the recipes must not have
  // replaced.
  await program.waitFor();
});
