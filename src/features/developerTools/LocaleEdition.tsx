import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ButtonList } from '~/app/atoms/ButtonList/ButtonList';
import { env } from '~/core/env';
import { handleError } from '~/core/errors/handleError';
import { Locale } from '~/core/schemaEnums';
import { Frame } from '~/features/account/Frame';
import { useChangeLocale } from '~/features/account/useChangeLocale';

const NOTE = '(only local translations at the moment)';

const locales = [
  { key: Locale.Fr, title: 'FR' },
  { key: Locale.En, title: 'EN' },
];

export function LocaleEdition() {
  const { i18n } = useLingui();
  const { changeLocale } = useChangeLocale();

  async function choose(locale: Locale) {
    env.FEATURE_FLAG_I18N = true;
    try {
      await changeLocale(locale);
    } catch (error) {
      // The client has told that the server refused.
      handleError({ record: { error, context: 'Changing locale' }, errorMessageAlreadyShown: true });
    }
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
