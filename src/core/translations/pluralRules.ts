/*
 * The phones' engine has no plural rules, which texts with a plural ask for. These are those of the app's languages;
 * browsers have their own (`pluralRules.web.ts`).
 */

const isSingular: Record<string, (count: number) => boolean> = {
  en: count => count === 1,
  // 0 and 1,5 too.
  fr: count => count < 2,
};

class PluralRules {
  private readonly isSingular;

  constructor(locales: string | readonly string[], { type = 'cardinal' }: Intl.PluralRulesOptions = {}) {
    const [language = ''] = [locales].flat().join().split(/[-,]/);
    const rule = isSingular[language];
    if (!rule || type !== 'cardinal') throw new RangeError(`No ${type} plural rules for ${language}`);
    this.isSingular = rule;
  }
  select(count: number): Intl.LDMLPluralRule {
    return this.isSingular(Math.abs(count)) ? 'one' : 'other';
  }
}

if (!('PluralRules' in Intl)) Object.defineProperty(Intl, 'PluralRules', { value: PluralRules });
