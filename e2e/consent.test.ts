/*
 * Records the requests that reach the vendors' services and compares them with what the user has
 * agreed to. A listener goes on before the app is reloaded, so the requests of the start count
 * too. Each test first shows that nothing was told, then accepts, and waits for a late event
 * before it reads the list.
 */
import type { BrowserContext, Page } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { backendUrl, openApp } from './openApp';

type Entry = { name?: string; parameters?: object; userProperties?: object; userId?: string };

/** Starts the app again and notes what the outside services get from this phone, in order. */
async function listenToVendors(page: Page, context: BrowserContext) {
  const told: { service: string; entry: Entry }[] = [];
  context.on('requestfinished', request => {
    // An address outside the services has nothing after the split, so its service is undefined and
    // it is skipped. One that ends in /services/appAnalytics gives appAnalytics.
    const [, service] = request.url().split(`${backendUrl}/services/`);
    // These values are the same for everybody, and asking for them tells nothing.
    if (!service || service === 'remoteConfiguration') return;
    // A request without a body still counts, as one empty entry.
    const entries: Entry[] = request.postDataJSON() ?? [{}];
    told.push(...entries.map(entry => ({ service, entry })));
  });
  await page.reload();

  return {
    told,
    /** User properties, and events as their name with their properties. */
    getAnalytics: () =>
      told
        .filter(({ service }) => service === 'appAnalytics')
        .map(({ entry: { name = '', parameters = {}, userProperties } }) => userProperties ?? { [name]: parameters }),
    // Call it before the press that causes the event and await it afterwards: waitForEvent does
    // not see requests that have already finished.
    arrivalOf: (event: string) =>
      context.waitForEvent('requestfinished', request => {
        return request.url().endsWith('/appAnalytics') && Boolean(request.postData()?.includes(event));
      }),
  };
}

it('sends what waited for the consent, then what follows, in order', async () => {
  const { page, context } = await openApp();
  const { told, getAnalytics, arrivalOf } = await listenToVendors(page, context);
  const accept = page.getByRole('button', { name: 'Accept all' });
  await accept.waitFor();
  expect(told).toEqual([]);

  const arrival = arrivalOf('visit_signup');
  await accept.click();
  await page.getByRole('button', { name: 'Join the QRN team' }).click();
  await arrival;
  const expected = [
    { qrn_locale: 'en' },
    { remote_config_fetched: expect.objectContaining({ rc_6: 'false' }) },
    { visit_presentation_carousel: {} },
    { leave_presentation_carousel: { timeSpentOnPage: expect.any(Number) } },
    { visit_signup: {} },
  ];
  // Events with other names are left out, but order and repeats remain: a second visit_signup
  // would fail the comparison.
  const names = expected.flatMap(Object.keys);
  expect(getAnalytics().filter(entry => names.some(name => name in entry))).toEqual(expected);
});

it('tells the vendors nothing after a refusal, nothing from before a later acceptance, and whose visit a logout ends', async () => {
  const { page, context } = await openAppSignedIn();
  const { told, getAnalytics, arrivalOf } = await listenToVendors(page, context);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'My account' }).click();
  await page.getByRole('button', { name: 'Manage cookies' }).click();
  const accept = page.getByRole('button', { name: 'Accept all' });
  await accept.waitFor();
  expect(told).toEqual([]);

  const arrival = arrivalOf('visit_my_theme');
  await accept.click();
  await page.getByRole('button', { name: 'Change my theme' }).click();
  await arrival;
  // Nothing is filtered here, so an event kept from before the acceptance would show up in the
  // list.
  expect(getAnalytics().flatMap(Object.keys)).toEqual([
    'set_user_id',
    'set_user_property',
    'leave_account',
    'screen_view',
    'visit_my_theme',
  ]);

  await page.goBack();
  await page.getByRole('button', { name: 'Logout' }).click();
  const end = arrivalOf('visit_signin');
  await page.getByRole('dialog').getByRole('button', { name: 'Logout' }).click();
  await end;
  // Leaving for the theme page has already told one leave_account. The last one belongs to the
  // logout and must still carry the user's id.
  const lastVisit = told.findLast(({ entry }) => entry.name === 'leave_account');
  expect(lastVisit?.entry.userId).toEqual(expect.any(String));
});
