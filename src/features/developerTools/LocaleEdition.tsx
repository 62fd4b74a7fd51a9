import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ButtonList } from '~/app/atoms/ButtonList/ButtonList';
import { recordSilently } from '~/core/errors/recordSilently';
import { Locale } from '~/core/schemaEnums';
import { Frame } from '~/features/account/Frame';
import { useChangeLocale } from '~/features/account/useChangeLocale';
import { env } from '~/platform/env';

const NOTE = '(only local translations at the moment)';

const locales = [
  { key: Locale.Fr, title: 'FR' },
  { key: Locale.En, title: 'EN' },
];

export function LocaleEdition() {
  const { i18n } = useLingui();
  const { changeLocale } = useChangeLocale();

  function choose(locale: Locale) {
    env.FEATURE_FLAG_I18N = true;
    // The client tells the user when the server refuses.
    changeLocale(locale).catch(recordSilently('Changing locale'));
  }

  return (
    <Frame title="Locale edition">
      <AppText>{NOTE}</AppText>
      <Buttons
        buttonList={locales}
        selectedButtonKey={locales.find(({ key }) => key === i18n.locale)?.key}
        onChange={choose}
      />
    </Frame>
  );
}

const Buttons = styled(ButtonList<Locale>)`
  margin-top: ${({ theme }) => theme.margins.x2}px;
`;
