import { useLingui } from '@lingui/react';
import { View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { RadioIcon } from '~/app/atoms/icons/interfaceIcons';
import { SimpleTextInput } from '~/app/atoms/SimpleTextInput/SimpleTextInput';
import type { Reason } from './reasons';

const MAX_EXPLANATION_LENGTH = 80;

type FormReasonRowProps = {
  reason: Reason;
  selectedReasonId: string | null;
  setSelectedReasonId: (id: string | null) => void;
  explanation?: string;
  setExplanation: (explanation: string) => void;
};

export function FormReasonRow({
  reason: { id, translation, type, placeholderInput, minimalLengthInput },
  selectedReasonId,
  setSelectedReasonId,
  explanation = '',
  setExplanation,
}: FormReasonRowProps) {
  const { i18n } = useLingui();
  const { colors, hitSlops } = useTheme();
  const isSelected = id === selectedReasonId;
  return (
    <View>
      <Choice
        testID={`reason-${id}`}
        accessibilityRole="radio"
        aria-checked={isSelected}
        hitSlop={hitSlops.s1}
        onPress={() => setSelectedReasonId(isSelected ? null : id)}
      >
        <RadioIcon isDone={isSelected} color={colors.text.iconOverModal} size={22} />
        <Label>{translation}</Label>
      </Choice>
      {isSelected && type === 'custom' && (
        <>
          <Frame>
            <Explanation
              testID={`reason-input-${id}`}
              accessibilityLabel={translation}
              color={colors.text.modal}
              value={explanation}
              onChangeText={setExplanation}
              placeholder={placeholderInput}
              maxLength={MAX_EXPLANATION_LENGTH}
              autoFocus
            />
          </Frame>
          {!!minimalLengthInput && <Hint>{i18n._('Minimum {0} characters', { 0: minimalLengthInput })}</Hint>}
        </>
      )}
    </View>
  );
}

const Choice = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Frame = styled.View`
  margin-top: ${({ theme }) => theme.margins.x2}px;
  border: 1px solid ${({ theme }) => theme.colors.text.modal};
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
`;

const Explanation = styled(SimpleTextInput)`
  margin: ${({ theme }) => theme.margins.x2}px;
  padding: ${({ theme }) => theme.margins.x2}px;
  font-size: ${({ theme }) => theme.fonts.body_M.textStyle.fontSize}px;
`;

const Hint = styled(AppText)`
  ${({ theme }) => theme.fonts.body_S.css}
  color: ${({ theme }) => theme.colors.text.modal};
`;
