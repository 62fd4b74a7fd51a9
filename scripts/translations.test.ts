import { createCompiledCatalog, getCatalogs } from '@lingui/cli/api';
import { getConfig } from '@lingui/conf';

/** The app starts all the same, with the English text or the id in its place. Reading all of the code takes its time. */
it('finds every text of the code in the catalogue of each language, translated and well-formed', async () => {
  const [catalog] = await getCatalogs(getConfig());
  const used = Object.keys((await catalog.collect()) ?? {});
  const texts = await catalog.readAll();
  expect(used).toContain('My account');

  const faults = catalog.locales.map(locale => {
    const translations = Object.fromEntries(used.map(id => [id, texts[locale][id]?.translation ?? '']));
    const { errors } = createCompiledCatalog(locale, translations, {});
    return { locale, missing: used.filter(id => !translations[id]), malformed: errors.map(({ id }) => id) };
  });
  expect(faults).toEqual(catalog.locales.map(locale => ({ locale, missing: [], malformed: [] })));
}, 180_000);
