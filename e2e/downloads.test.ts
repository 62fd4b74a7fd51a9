import type { Page } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { cutNetwork } from './network';
import { waitForNextTap } from './waitForNextTap';

/** All that lies in the browser's private file system, whoever wrote it. */
const listFiles = (page: Page) =>
  page.evaluate<string[]>('navigator.storage.getDirectory().then(folder => Array.fromAsync(folder.keys()))');

it('takes a video along, plays it without a network although nobody is signed in, and deletes it', async () => {
  const { page, context, open } = await openAppSignedIn();
  await open('/player/page/TRAINING/category/content/VIDEO-warm-up');
  const download = page.getByRole('button', { name: 'Download' });
  await download.click();
  await page.getByRole('dialog', { name: 'Download video' }).getByRole('button', { name: 'Download' }).click();
  await page.getByText('Video downloaded').waitFor();
  expect(await listFiles(page)).toEqual(['warm-up.mp4']);

  const restoreNetwork = await cutNetwork(context);
  await open('/');
  await page.getByRole('button', { name: 'Offline mode' }).click();
  await page.getByRole('button', { name: 'The warm-up for every session' }).first().click();
  await waitForNextTap(page);
  await page.getByRole('button', { name: 'Play' }).click();
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0.5);

  await restoreNetwork();
  await open('/mySpace');
  await download.click();
  await page.getByRole('dialog', { name: 'Remove stored video?' }).getByRole('button', { name: 'Remove' }).click();
  await page.getByText("You don't have any offline sessions").waitFor();
  expect(await listFiles(page)).toEqual([]);
});
