import { useLingui } from '@lingui/react';
import { useEffect, useRef, useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ErrorText } from '~/app/atoms/ErrorText/ErrorText';
import { ModalAutoFocusTextInput } from '~/app/atoms/ModalWithKeyboard/ModalAutoFocusTextInput';
import { ModalWithKeyboard } from '~/app/atoms/ModalWithKeyboard/ModalWithKeyboard';
import { dateService } from '~/core/dates/dateService';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import type { BodyPartKey } from '../bodyParts';
import { LONGEST_MEASUREMENT, useDataInput } from '../useDataInput';
import type { BodyEvolutionViewMode } from '../useSaveBodyPartData';

type BodyDataInputModalProps = {
  isVisible: boolean;
  onClose: () => void;
  calendarDate: string;
  bodyEvolutionViewMode: BodyEvolutionViewMode;
  defaultValue: number | null | undefined;
  bodyPart: BodyPartKey;
  /** Tells whether the value was saved: otherwise the dialog stays, with what was typed. */
  onBodyValueChanged: (value: number | null, bodyPart: BodyPartKey) => Promise<boolean>;
};

/** Asks for one value, at each opening from the default. */
export function BodyDataInputModal({ isVisible, calendarDate, ...form }: BodyDataInputModalProps) {
  const { i18n } = useLingui();
  const titles = {
    STARTING_POINT: i18n._('Starting point'),
    OBJECTIVE: i18n._('Objective'),
    CURRENT: dateService.format(calendarDate, 'd MMMM yyyy'),
  };

  return (
    <ModalWithKeyboard isVisible={isVisible} onClose={form.onClose} title={titles[form.bodyEvolutionViewMode]}>
      <BodyDataForm {...form} />
    </ModalWithKeyboard>
  );
}

type BodyDataFormProps = Omit<BodyDataInputModalProps, 'isVisible' | 'calendarDate'>;

function BodyDataForm({
  onClose,
  defaultValue,
  bodyPart,
  bodyEvolutionViewMode,
  onBodyValueChanged,
}: BodyDataFormProps) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { label, labelColor, metrics, inputError, ...input } = useDataInput(bodyPart, defaultValue);
  const value = input.bodyPartValue;
  const [hasTyped, setHasTyped] = useState(false);
  // The latest measurement may hold for today too.
  const hasAnswered = hasTyped || (bodyEvolutionViewMode === 'CURRENT' && value !== null);
  const [confirm, isConfirming] = useLoadingCallback(async () => {
    if (inputError || (hasAnswered && !(await onBodyValueChanged(value, bodyPart)))) return;
    // Closed in the meantime, the dialog may be open again for another value.
    if (isOpen.current) onClose();
  });
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  return (
    <>
      <Label style={{ color: labelColor }}>{label}</Label>
      <Field>
        <Input
          accessibilityLabel={`${label} (${metrics})`}
          color={colors.text.modal}
          keyboardType="decimal-pad"
          returnKeyType="done"
          selectTextOnFocus
          // The longest measurement just fits.
          maxFontSizeMultiplier={1.3}
          maxLength={LONGEST_MEASUREMENT}
          value={input.bodyPartTextInputValue}
          onChangeText={text => {
            setHasTyped(true);
            input.onChangeText(text);
          }}
          onSubmitEditing={confirm}
        />
        <Unit>{metrics}</Unit>
      </Field>
      {inputError && <InputError>{inputError}</InputError>}
      <AppButton
        testID={`Confirm-${label}`}
        title={i18n._('Confirm')}
        disabled={!!inputError}
        loading={isConfirming}
        onPress={confirm}
      />
    </>
  );
}

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  margin-top: ${({ theme }) => theme.margins.x4}px;
  text-align: center;
`;

const Field = styled.View`
  flex-direction: row;
  align-items: baseline;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  margin: ${({ theme }) => theme.margins.x2}px 0 ${({ theme }) => theme.margins.x4}px;
`;

const Input = styled(ModalAutoFocusTextInput)`
  width: 120px;
  padding: ${({ theme }) => theme.margins.x1}px 0;
  border-bottom-width: 1px;
  border-color: ${({ theme }) => theme.colors.background.separatorOverModal};
  font-weight: 700;
  font-size: ${({ theme }) => theme.fontSizes.s7}px;
  text-align: center;
`;

const Unit = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.modal};
`;

const InputError = styled(ErrorText)`
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
`;
