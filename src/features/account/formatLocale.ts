import { Locale } from '~/core/schemaEnums';

const names: Partial<Record<string, string>> = { [Locale.En]: 'English', [Locale.Fr]: 'Français' };

/** A language's own name. */
export const formatLocale = (locale: string) => names[locale];
