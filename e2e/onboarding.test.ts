/*
 * Checks that the films of the onboarding really play, not just that they are on the page. Both
 * tests use one helper that looks into the player's iframe, waits for the playback to move and
 * hands back the video element's locator for further questions.
 */
import type { Page } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { openApp } from './openApp';

/** Waits until the film runs, and checks that it is the only one. */
async function expectFilm(page: Page, name: string) {
  const film = page.locator('iframe').first().contentFrame().locator(`video[src*="/${name}-"]`);
  // The promise is awaited inside the page. It resolves at the first time update whose position
  // differs from the one at the start, so a film that is loaded but paused doesn't pass.
  await film.evaluate((video: HTMLVideoElement) => {
    const start = video.currentTime;
    return new Promise<void>(resolve => {
      video.ontimeupdate = () => video.currentTime !== start && resolve();
    });
  });
  expect(await page.locator('iframe').count()).toBe(1);
  return film;
}

it('plays the film of the slide in front', async () => {
  const { page } = await openApp();
  await page.getByRole('button', { name: 'Refuse all' }).click();
  await expectFilm(page, 'squat');

  // The wheel acts on what lies under the pointer, so the pointer is moved onto the slides first.
  // 390 is the default width of the opened page, thus one slide further.
  await page.getByRole('heading', { name: 'Train at home or anywhere' }).hover();
  await page.mouse.wheel(390, 0);
  await expectFilm(page, 'stretch');
});

it('welcomes with a silent film that can be heard, and leads to the tabs', async () => {
  const { page, open } = await openAppSignedIn();
  await open('/welcomeVideo?videoType=postSignUp');
  const film = await expectFilm(page, 'jumping-jack');
  const isMuted = () => film.evaluate((video: HTMLVideoElement) => video.muted);
  expect(await isMuted()).toBe(true);

  await page.getByRole('button', { name: 'Turn the sound on' }).click();
  // The button's new name shows that the press has taken effect. Only then is the video asked
  // again.
  await page.getByRole('button', { name: 'Turn the sound off' }).waitFor();
  expect(await isMuted()).toBe(false);

  for (const name of ['Skip', 'Later']) await page.getByRole('button', { name }).click();
  await page.getByRole('tab', { name: 'Training' }).waitFor();
});
