import { runInNewContext } from 'node:vm';
import './pluralRules';

it.each(['en', 'fr', 'fr-CA'])('counts in %s as browsers do', locale => {
  const { PluralRules }: typeof Intl = runInNewContext('Intl');
  expect(Intl.PluralRules).not.toBe(PluralRules);
  const ours = new Intl.PluralRules(locale);
  const theirs = new PluralRules(locale);
  for (const count of [0, 0.5, 1, 1.5, 2, 11, 21, 101, 1000, -1]) {
    expect([count, ours.select(count)]).toEqual([count, theirs.select(count)]);
  }
});
