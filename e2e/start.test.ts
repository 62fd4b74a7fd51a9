import type { Locator } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { answerOnly } from './network';
import { openApp } from './openApp';
import { waitUntilStored } from './storage';

it.each([
  { locale: 'en-GB', refuse: 'Refuse all', slide: 'Train at home or anywhere' },
  { locale: 'fr-FR', refuse: 'Tout refuser', slide: 'Entraîne-toi chez toi ou ailleurs' },
] as const)('asks a newcomer in $locale for consent, then presents the app', async ({ locale, refuse, slide }) => {
  const { page, consoleErrors } = await openApp({ locale });
  await page.getByRole('button', { name: refuse }).click();
  await page.getByRole('heading', { name: slide }).waitFor();
  expect(consoleErrors).toEqual([]);
});

const colorOf = (text: Locator) => text.evaluate(element => getComputedStyle(element).color);

it('comes back in the chosen theme and language, with what it knew, before the server answers', async () => {
  const { page, context, open } = await openAppSignedIn();
  await open('/recommendationForm');
  const lightColor = await colorOf(page.getByRole('heading', { name: 'What do you want to achieve?' }));

  await open('/myTheme');
  await page.getByRole('switch', { name: 'Depends on system settings' }).click();
  await page.getByRole('radio', { name: 'Dark' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'My account' }).click();
  await page.getByRole('button', { name: 'Language' }).click();
  await page.getByRole('radio', { name: 'Français' }).click();
  await page.getByRole('button', { name: 'Gérer les cookies' }).waitFor();
  await open('/recommendationForm');
  const question = page.getByRole('heading', { name: 'Quel est ton objectif ?' });
  const darkColor = await colorOf(question);
  expect(darkColor).not.toBe(lightColor);
  await waitUntilStored(page, 'Quel est ton objectif');

  await answerOnly(context, 'myInfoForAppNavigationRedirection');
  await page.reload();
  expect(await colorOf(question)).toBe(darkColor);
});
