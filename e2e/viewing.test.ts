import { setTimeout as wait } from 'node:timers/promises';
import { openAppSignedIn } from './accounts';
import { cutNetwork } from './network';
import { readStorage } from './storage';

it('counts once what was watched without a network before the app was killed', async () => {
  const { page, context, open } = await openAppSignedIn();
  await page.clock.install();
  await open('/player/page/TRAINING/category/content/VIDEO-warm-up');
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

  const restoreNetwork = await cutNetwork(context);
  await page.clock.fastForward('01:45');
  // Phones put an app into the background before they end it, and its timers stand still from then on.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  while (!(await readStorage(page)).outbox?.includes('"VIEWING_TIME"')) await wait(50);
  await page.goto('about:blank');
  await page.clock.resume();
  await restoreNetwork();

  for (let start = 0; start < 2; start++) {
    await open('/myProfile');
    await page.getByRole('img', { name: /: [A-Z][a-z]+day 2 minutes$/ }).waitFor();
  }
});
