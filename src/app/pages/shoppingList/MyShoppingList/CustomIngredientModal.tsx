import { useLingui } from '@lingui/react';
import { useRef } from 'react';
import type { TextInput } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ErrorText } from '~/app/atoms/ErrorText/ErrorText';
import { Loader } from '~/app/atoms/Loader/Loader';
import { ModalWithKeyboard } from '~/app/atoms/ModalWithKeyboard/ModalWithKeyboard';
import { RadioList } from '~/app/atoms/RadioList/RadioList';
import { SimpleTextInput } from '~/app/atoms/SimpleTextInput/SimpleTextInput';
import { LoadingFailure } from '~/features/shoppingList/LoadingFailure';
import { getStoreSectionIconFromRef, type StoreSection, useStoreSections } from '~/features/shoppingList/storeSections';
import { useCustomIngredientForm } from './useCustomIngredientForm';

const MAX_INGREDIENT_NAME_LENGTH = 200;
const MAX_QUANTITY_LENGTH = 10;

/** Where the user writes an ingredient on the list. Closed, it forgets what was typed. */
export function CustomIngredientModal({ isVisible, hideModal }: { isVisible: boolean; hideModal: () => void }) {
  const { i18n } = useLingui();
  const { storeSections, loading, refetch } = useStoreSections({ skip: !isVisible });
  const hasFailed = isVisible && !storeSections && !loading;
  const form = useCustomIngredientForm(isVisible, storeSections);
  return (
    <ModalWithKeyboard
      isVisible={isVisible}
      onClose={hideModal}
      title={hasFailed ? i18n._('Error') : i18n._('Add an ingredient')}
      disableAutoFocus
    >
      {storeSections ? (
        <CustomIngredientForm storeSections={storeSections} form={form} onSaved={hideModal} />
      ) : hasFailed ? (
        // A failure shows here again.
        <LoadingFailure onRetry={() => void refetch().catch(() => undefined)} />
      ) : (
        <Loader />
      )}
    </ModalWithKeyboard>
  );
}

type CustomIngredientFormProps = {
  storeSections: StoreSection[];
  form: ReturnType<typeof useCustomIngredientForm>;
  onSaved: () => void;
};

function CustomIngredientForm({ storeSections, form, onSaved }: CustomIngredientFormProps) {
  const { i18n } = useLingui();
  const { modal, iconOverModal } = useTheme().colors.text;
  const quantityField = useRef<TextInput>(null);
  const { storeSectionRef, ingredientName, quantity, errorText, change } = form;

  const quantityLabel = `${i18n._('Quantity')} ${i18n._('(Optional)')}`;
  const typedLength = `${quantity.length}/${MAX_QUANTITY_LENGTH}`;
  const radioList = storeSections
    .map(({ ref, displayName }) => {
      const Icon = getStoreSectionIconFromRef(ref);
      return { key: ref, title: displayName.localized, icon: <Icon size={24} color={iconOverModal} /> };
    })
    .sort((a, b) => a.title.localeCompare(b.title));

  return (
    <Column>
      <RadioList
        radioList={radioList}
        selectedButtonKey={storeSectionRef}
        onChange={ref => change({ storeSectionRef: ref })}
      />
      <FieldBox>
        <Label>{i18n._('Ingredient')}</Label>
        <Field
          accessibilityLabel={i18n._('Ingredient')}
          color={modal}
          value={ingredientName}
          onChangeText={text => change({ ingredientName: text })}
          maxLength={MAX_INGREDIENT_NAME_LENGTH}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => quantityField.current?.focus()}
        />
      </FieldBox>
      <FieldBox>
        <Label>{quantityLabel}</Label>
        <Field
          ref={quantityField}
          accessibilityLabel={i18n._('Quantity')}
          color={modal}
          value={quantity}
          onChangeText={text => change({ quantity: text })}
          maxLength={MAX_QUANTITY_LENGTH}
          returnKeyType="done"
        />
        <Counter>{typedLength}</Counter>
      </FieldBox>
      {!!errorText && <ErrorText>{errorText}</ErrorText>}
      <AppButton title={i18n._('Finish')} onPress={() => form.saveIngredient() && onSaved()} />
    </Column>
  );
}

const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  margin-top: ${({ theme }) => theme.margins.x4}px;
`;

const FieldBox = styled.View`
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const Label = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Field = styled(SimpleTextInput)`
  ${({ theme }) => theme.fonts.body_M.css}
  padding: ${({ theme }) => theme.margins.x3}px;
  border: 1px solid ${({ theme }) => theme.colors.text.components.CustomIngredientInputBorder};
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
`;

const Counter = styled(Label)`
  ${({ theme }) => theme.fonts.body_S.css}
  text-align: right;
`;
