/*
 * Follows a weight history from its first values to a curve with two dates. The three values typed
 * into dialogs set start, objective and current weight; later ones go through the measurements
 * form, first for the date it opens with, then for a day two months back. The curve's accessible
 * name is the evidence throughout.
 */
import { openAppSignedIn } from './accounts';

it('records a first weight, corrects it, adds one of two months ago, and shows the curve of all periods', async () => {
  const { page, open, consoleErrors } = await openAppSignedIn();
  await open('/myProfile?focusOn=myEvolution');
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  // The activity above has a week and a month too.
  const choose = (name: string) => page.getByRole('tab', { name, exact: true }).last().click();
  const dialog = page.getByRole('dialog');
  const enter = async (record: RegExp, value: string) => {
    await press(record);
    // The field has the focus, and the keyboard's "done" confirms.
    await dialog.getByLabel('Weight (kg)').and(page.locator(':focus')).waitFor();
    await page.keyboard.type(value);
    await page.keyboard.press('Enter');
    await dialog.waitFor({ state: 'detached' });
  };
  // The button turning disabled is the sign that the value was taken, so what follows does not
  // race the saving.
  const save = async (value: string) => {
    await page.getByLabel('Weight (kg)').fill(value);
    await press('Save');
    await page.getByRole('button', { name: 'Save', disabled: true }).waitFor();
  };
  /** The curve as a screen reader tells it: the oldest point, then the one in the middle. */
  const curve = (points: RegExp) => page.getByRole('img', { name: points }).waitFor();
  const dates = page.getByRole('radio', { name: /\d/ });

  await page.getByText('To begin').first().waitFor();
  await enter(/Starting point/, '80');
  await enter(/Objective/, '70');
  await enter(/Current/, '75');
  await curve(/ 75 kg, .* 75 kg, objective 70 kg/);

  await press('Add measurements');
  await choose('Monitoring');
  // The comma is typed on purpose: the curve must later tell 74.5 kg.
  await save('74,5');
  await press('Change the date');
  await press('Previous month');
  await press('Previous month');
  await dialog.getByRole('radio', { name: / 10 / }).click();
  await press('Confirm');
  await page.getByLabel('Weight (kg)').and(page.locator('[value=""]')).waitFor();
  await save('78');
  await press('Back');

  for (const period of ['Month', 'Week', 'Day']) {
    await choose(period);
    await curve(/ 78 kg, .* 74.5 kg, objective 70 kg/);
    // Two weighings two months apart stay two points, whether grouped by month, week or day.
    expect(await dates.count()).toBe(2);
  }
  // Choosing the oldest date brings it to the middle, so both places in the name now read 78 kg.
  await dates.first().click();
  await curve(/ 78 kg, .* 78 kg, objective 70 kg/);
  expect(await dates.first().isChecked()).toBe(true);
  expect(consoleErrors).toEqual([]);
});
