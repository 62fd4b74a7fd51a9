import { useLingui } from '@lingui/react';
import { Loader } from '~/app/atoms/Loader/Loader';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { RadioList } from '~/app/atoms/RadioList/RadioList';
import { isValidLocale } from '~/core/translations/locale';
import { type ChangeLocaleModalProps, useChangeLocaleModal } from './useChangeLocaleModal';

export function ChangeLocaleModal({ isVisible, onClose }: ChangeLocaleModalProps) {
  const { i18n } = useLingui();
  const { radioList, isLoading, changeLocale } = useChangeLocaleModal({ isVisible, onClose });
  return (
    <ModalWithTitle title={i18n._('Change locale')} visible={isVisible} onRequestClose={onClose}>
      {isLoading ? (
        <Loader />
      ) : (
        <RadioList
          style={{ alignSelf: 'stretch' }}
          radioList={radioList}
          selectedButtonKey={isValidLocale(i18n.locale) ? i18n.locale : undefined}
          onChange={changeLocale}
        />
      )}
    </ModalWithTitle>
  );
}
