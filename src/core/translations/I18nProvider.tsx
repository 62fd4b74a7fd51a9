import { I18nProvider as LinguiProvider, useLingui } from '@lingui/react';
import { setDefaultOptions } from 'date-fns';
import { enGB } from 'date-fns/locale/en-GB';
import { fr } from 'date-fns/locale/fr';
import { type ReactNode, useEffect } from 'react';
import { Locale } from '~/core/schemaEnums';
import { i18n } from './i18n';

const MONDAY = 1;

/** The date library's French for "fr", its English for anything else; weeks begin on Monday in both. */
export function getLocaleWithOptions(locale: string) {
  const dateLocale = locale === Locale.Fr ? fr : enGB;
  return { ...dateLocale, options: { ...dateLocale.options, weekStartsOn: MONDAY } as const };
}

type Props = {
  children: ReactNode;
  FEATURE_FLAG_I18N: boolean;
  /** Told of the active locale while the app speaks several languages. */
  onLocale: (locale: string) => void;
};

export function I18nProvider({ children, FEATURE_FLAG_I18N, onLocale }: Props) {
  return (
    <LinguiProvider i18n={i18n}>
      <DateLocale />
      {FEATURE_FLAG_I18N && <ReportLocale onLocale={onLocale} />}
      {children}
    </LinguiProvider>
  );
}

/** Set while rendering: the screens after it format their dates in the same pass. */
function DateLocale() {
  const { i18n } = useLingui();
  setDefaultOptions({ locale: getLocaleWithOptions(i18n.locale) });
  return null;
}

function ReportLocale({ onLocale }: Pick<Props, 'onLocale'>) {
  const { i18n } = useLingui();
  const { locale } = i18n;
  useEffect(() => onLocale(locale), [locale, onLocale]);
  return null;
}
