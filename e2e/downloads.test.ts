/*
 * Follows a video file from the download button to the browser's private file system and out of it
 * again. The first test plays the stored file with the network cut, then removes it. The second
 * holds back the video's requests, to look at the moments when a download has begun but has no
 * answer yet. Both compare the whole list of files, so leftovers would show.
 */
import type { Page, Route } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { cutNetwork } from './network';
import { appUrl } from './openApp';
import { waitForNextTap } from './waitForNextTap';

/** All that lies in the browser's private file system, whoever wrote it. */
const listFiles = (page: Page) =>
  page.evaluate<string[]>('navigator.storage.getDirectory().then(folder => Array.fromAsync(folder.keys()))');

/**
 * The page's button and the dialog's have the same name, so the second is looked up inside the
 * dialog. It returns before the download has ended.
 */
async function startDownload(page: Page) {
  await page.getByRole('button', { name: 'Download' }).click();
  await page.getByRole('dialog', { name: 'Download video' }).getByRole('button', { name: 'Download' }).click();
}

it('takes a video along, plays it without a network although nobody is signed in, and deletes it', async () => {
  const { page, context, open } = await openAppSignedIn();
  await open('/player/page/TRAINING/category/content/VIDEO-warm-up');
  await startDownload(page);
  await page.getByText('Video downloaded').waitFor();
  expect(await listFiles(page)).toEqual(['warm-up.mp4']);

  const restoreNetwork = await cutNetwork(context);
  await open('/');
  await page.getByRole('button', { name: 'Offline mode' }).click();
  await page.getByRole('button', { name: 'The warm-up for every session' }).first().click();
  await waitForNextTap(page);
  await page.getByRole('button', { name: 'Play' }).click();
  // A time above half a second shows that the video really plays, which the press alone would not.
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0.5);

  await restoreNetwork();
  await open('/mySpace');
  await page.getByRole('button', { name: 'Download' }).click();
  await page.getByRole('dialog', { name: 'Remove stored video?' }).getByRole('button', { name: 'Remove' }).click();
  await page.getByText("You don't have any offline sessions").waitFor();
  expect(await listFiles(page)).toEqual([]);
});

it('leaves a download alone that waits for its answer while a second tab opens, and removes a cancelled one', async () => {
  const { page, context, open } = await openAppSignedIn();
  const requests: Route[] = [];
  // Requests are kept without an answer, so each download hangs until the test continues it.
  await context.route('**/*.mp4?*', route => void requests.push(route));
  await open('/player/page/TRAINING/category/content/VIDEO-warm-up');
  await startDownload(page);
  await page.getByRole('button', { name: 'Cancel' }).click();
  await page.getByRole('button', { name: 'Play', exact: true }).waitFor();
  expect(await listFiles(page)).toEqual([]);

  await startDownload(page);
  await page.getByRole('button', { name: 'Cancel' }).waitFor();
  const otherTab = await context.newPage();
  await otherTab.goto(`${appUrl}/myProfile`);
  await otherTab.getByRole('tab', { name: 'Profile' }).waitFor();
  // The cancelled download's request is still in the list, so the last one is taken. By now the
  // second tab has started up beside the unfinished file.
  await requests.at(-1)?.continue();
  await page.getByText('Video downloaded').waitFor();
  expect(await listFiles(page)).toEqual(['warm-up.mp4']);
});
