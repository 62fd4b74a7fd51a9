import { getCatalogs } from '@lingui/cli/api';
import { getConfig } from '@lingui/conf';

/** One that is there but has no translation is refused when the catalogues are compiled. */
it('finds every text of the code in the catalogue of each language', async () => {
  const [catalog] = await getCatalogs(getConfig());
  const used = Object.keys((await catalog.collect()) ?? {});
  const texts = await catalog.readAll();
  const missing = catalog.locales.flatMap(locale => used.filter(id => !texts[locale][id]).map(id => [locale, id]));
  expect(used).toContain('My account');
  expect(missing).toEqual([]);
});
