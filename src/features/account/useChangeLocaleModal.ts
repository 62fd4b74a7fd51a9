import { useEffect, useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { Locale } from '~/core/schemaEnums';
import { formatLocale } from './formatLocale';
import { useChangeLocale } from './useChangeLocale';

export type ChangeLocaleModalProps = { isVisible: boolean; onClose: () => void };

const getRadioList = () =>
  Object.values(Locale)
    .map(key => ({ key, title: formatLocale(key) ?? key }))
    .sort((a, b) => a.title.localeCompare(b.title));

export function useChangeLocaleModal({ isVisible, onClose }: ChangeLocaleModalProps) {
  const [radioList] = useState(getRadioList);
  const { changeLocale, isLoading } = useChangeLocale();

  useEffect(() => {
    if (isVisible) void analytics.logChangeLocaleVisit();
  }, [isVisible]);

  return {
    radioList,
    isLoading,
    changeLocale(locale: Locale) {
      onClose();
      return changeLocale(locale);
    },
  };
}
