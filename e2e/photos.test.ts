import { format, subMonths } from 'date-fns';
import type { BrowserContext, Page } from 'playwright-core';
import { renderBodyPhoto } from '../backend/photos/renderBodyPhoto';
import { createAccount, openAppSignedIn, signIn } from './accounts';
import { backendUrl } from './openApp';
import { readStorage, waitUntilStored } from './storage';

const nameOf = (date: number | Date) => `Photo of ${format(date, 'd MMMM yyyy')}`;

/** From the library to the page: a body with so many percent of its change. */
async function addPhoto(page: Page, percent: number) {
  await page.getByRole('button', { name: 'Add a photo' }).click();
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Select from gallery' }).click();
  const buffer = await renderBodyPhoto(`front-${percent}.jpg`);
  await (await choosing).setFiles({ name: 'me.jpg', mimeType: 'image/jpeg', buffer });
  await page.getByText('Edit photo').waitFor();
  await page.getByRole('button', { name: 'Confirm' }).click();
  const dialog = page.getByRole('dialog', { name: "Photo's date of taking" });
  await dialog.getByRole('button', { name: 'Confirm' }).click();
  await dialog.waitFor({ state: 'detached' });
}

/** Whether the browser can show the file without a network. */
async function isKept(context: BrowserContext, page: Page, url: string, headers: Record<string, string> = {}) {
  await context.setOffline(true);
  const isThere = await page.evaluate(
    request => fetch(request.url, { headers: request.headers, cache: 'force-cache' }).then(Boolean, () => false),
    { url, headers },
  );
  await context.setOffline(false);
  return isThere;
}

it('adds, compares, dates and deletes photos, and leaves nothing of them to the next user', async () => {
  const { page, context, open } = await openAppSignedIn();
  const photos: { url: string; headers: Record<string, string> }[] = [];
  page.on('request', request => {
    const pass = request.headers()['photo-pass'];
    if (pass) photos.push({ url: request.url(), headers: { 'Photo-Pass': pass } });
  });
  const today = new Date();
  const lastMonth = subMonths(today, 1).setDate(3);

  await open('/myProfile?focusOn=myTransformation');
  await page.getByText(/^Add your starting photo/).waitFor();
  await addPhoto(page, 0);
  await page.getByRole('button', { name: `${nameOf(today)}, shown on the left` }).click({ delay: 800 });
  await page.getByRole('button', { name: 'Change the date' }).click();
  const datePicker = page.getByRole('dialog', { name: 'Change photo date' });
  await datePicker.getByRole('button', { name: 'Previous month' }).click();
  await datePicker.getByRole('radio', { name: format(lastMonth, 'EEEE, d MMMM yyyy') }).click();
  await datePicker.getByRole('button', { name: 'Confirm' }).click();
  await page.getByRole('button', { name: `${nameOf(lastMonth)}, shown on the left` }).waitFor();

  await addPhoto(page, 100);
  await page.getByRole('button', { name: nameOf(today) }).click();
  await page.getByRole('button', { name: `${nameOf(today)}, shown on the right` }).waitFor();
  await page.getByText(/^(1 month|\d+ days)/).waitFor();

  await page.getByRole('tab', { name: 'Two photos with a slider' }).click();
  const divider = page.getByTestId('photo_divider');
  const getPlace = async () => (await divider.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const { x, y, width, height } = await getPlace();
  const moveTo = (distance: number) => page.mouse.move(x + width / 2 + distance, y + height / 2, { steps: 4 });
  await moveTo(0);
  await page.mouse.down();
  await moveTo(1000);
  const edge = await getPlace();
  expect(edge.x).toBeGreaterThan(x + 100);
  // It turns with the finger, also beyond the edge.
  await moveTo(900);
  expect(edge.x - (await getPlace()).x).toBeCloseTo(100, 0);
  await page.mouse.up();

  await page.getByRole('tab', { name: 'One photo' }).click();
  await page.getByRole('button', { name: `Change photo date, ${format(lastMonth, 'dd/MM/yyyy')}` }).waitFor();
  await page.getByRole('button', { name: 'Delete the picture' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await page.getByRole('button', { name: `Change photo date, ${format(today, 'dd/MM/yyyy')}` }).waitFor();
  expect(await page.getByRole('button', { name: /^Photo of/ }).count()).toBe(1);

  const [lastPhoto] = photos.slice(-1);
  await waitUntilStored(page, lastPhoto.url);
  expect(JSON.stringify(await readStorage(page))).not.toContain(lastPhoto.headers['Photo-Pass']);
  const publicPicture = `${backendUrl}/media/portrait/anybody.png`;
  await page.evaluate(url => fetch(url).then(answer => answer.text()), publicPicture);
  expect(await isKept(context, page, publicPicture)).toBe(true);
  expect(await isKept(context, page, lastPhoto.url, lastPhoto.headers)).toBe(false);

  await page.getByRole('button', { name: 'My account' }).click();
  await page.getByRole('button', { name: 'Logout' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Logout' }).click();
  await page.getByRole('button', { name: 'Sign in with email' }).click();
  await signIn(page, await createAccount('Ben'));
  await page.getByRole('tab', { name: 'Profile' }).waitFor();
  expect(JSON.stringify(await readStorage(page))).not.toContain('/photos/');
  const count = photos.length;
  await open('/myProfile?focusOn=myTransformation');
  await page.getByText(/^Add your starting photo/).waitFor();
  expect(photos).toHaveLength(count);
});
