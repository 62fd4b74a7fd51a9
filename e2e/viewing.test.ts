import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { cutNetwork } from './network';
import { appUrl } from './openApp';
import { readStorage } from './storage';

/** Opens a video, and ends once it plays. */
async function watchVideo(page: Page) {
  await page.goto(`${appUrl}/player/page/TRAINING/category/content/VIDEO-sun-salutation`);
  await page.getByRole('button', { name: 'Play', exact: true }).click();
  await page
    .frameLocator('iframe[title="video"]')
    .locator('video')
    .evaluate(
      (video: HTMLVideoElement) =>
        new Promise<void>(resolve => {
          if (video.currentTime > 0) resolve();
          else video.addEventListener('timeupdate', () => resolve(), { once: true });
        }),
    );
}

/** As the browser does when the user leaves a tab or comes to it. */
const setVisibility = (page: Page, visibility: DocumentVisibilityState) =>
  page.evaluate(value => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, visibility);

it('counts once what was watched without a network before the app was killed', async () => {
  const { page, context, open } = await openAppSignedIn();
  await page.clock.install();
  await watchVideo(page);

  const restoreNetwork = await cutNetwork(context);
  await page.clock.fastForward('01:45');
  // Phones put an app into the background before they end it, and its timers stand still from then on.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await setVisibility(page, 'hidden');
  while (!(await readStorage(page)).outbox?.includes('"VIEWING_TIME"')) await wait(50);
  await page.goto('about:blank');
  await page.clock.resume();
  await restoreNetwork();

  for (let start = 0; start < 2; start++) {
    await open('/myProfile');
    await page.getByRole('img', { name: /: [A-Z][a-z]+day 2 minutes$/ }).waitFor();
  }
});

it('counts once what was watched in one tab when the user goes on in another', async () => {
  const { page, context, open } = await openAppSignedIn();
  const otherTab = await context.newPage();
  await otherTab.goto(`${appUrl}/myProfile`);
  await otherTab.getByRole('tab', { name: 'Profile' }).waitFor();
  await setVisibility(otherTab, 'hidden');

  await page.clock.install();
  await watchVideo(page);
  await page.clock.fastForward('04:40');
  while (!(await readStorage(otherTab))['slice:pendingActivities']?.includes('"activeTime"')) await wait(50);
  await Promise.all([setVisibility(otherTab, 'visible'), setVisibility(page, 'hidden')]);
  while ((await readStorage(otherTab))['slice:pendingActivities'].includes('"activeTime"')) await wait(50);

  await open('/myProfile');
  await page.getByRole('img', { name: /: [A-Z][a-z]+day 5 minutes$/ }).waitFor();
});
