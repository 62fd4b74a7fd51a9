import { useRef } from 'react';
import { Pressable, type TextInput } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { TargetIcon } from '~/app/atoms/icons/contentIcons';
import { FlagIcon } from '~/app/atoms/icons/interfaceIcons';
import { SimpleTextInput } from '~/app/atoms/SimpleTextInput/SimpleTextInput';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import type { BodyPartKey } from '../bodyParts';
import { LONGEST_MEASUREMENT, useDataInput } from '../useDataInput';
import type { BodyEvolutionViewMode } from '../useSaveBodyPartData';

const ICON_SIZE = 18;

type BodyPartProps = {
  bodyPart: BodyPartKey;
  value: number | null | undefined;
  bodyEvolutionViewMode: BodyEvolutionViewMode;
  onBodyValueChanged: (value: number | null, bodyPart: BodyPartKey) => void;
  onSubmit: () => void;
};

/** The field of one body part. A press anywhere on its card leads into it. */
export function BodyPart({ bodyPart, value, bodyEvolutionViewMode, onBodyValueChanged, onSubmit }: BodyPartProps) {
  const { colors } = useTheme();
  const field = useRef<TextInput>(null);
  const { label, labelColor, metrics, inputError, ...input } = useDataInput(bodyPart, value);
  const iconColor = colors.text.cardSecondary;
  return (
    <Surface accessible={false} tabIndex={-1} onPress={() => field.current?.focus()}>
      <Label style={{ color: labelColor }}>{label}</Label>
      <Row>
        {bodyEvolutionViewMode === 'OBJECTIVE' && (
          <TargetIcon testID="body-part-objective" size={ICON_SIZE} color={iconColor} />
        )}
        {bodyEvolutionViewMode === 'STARTING_POINT' && <FlagIcon size={ICON_SIZE} color={iconColor} />}
        <Input
          ref={field}
          accessibilityLabel={`${label} (${metrics})`}
          aria-invalid={!!inputError}
          color={colors.text.card}
          keyboardType="decimal-pad"
          returnKeyType="done"
          selectTextOnFocus
          // The longest measurement just fits.
          maxFontSizeMultiplier={1}
          placeholder="–"
          placeholderTextColor={iconColor}
          maxLength={LONGEST_MEASUREMENT}
          value={input.bodyPartTextInputValue}
          onChangeText={text => onBodyValueChanged(input.onChangeText(text), bodyPart)}
          onSubmitEditing={onSubmit}
        />
        <Unit style={{ color: inputError ? colors.text.error : colors.text.card }}>{metrics}</Unit>
      </Row>
    </Surface>
  );
}

const Surface = styled(Pressable)`
  align-items: center;
  justify-content: center;
  height: 85px;
  padding: 0 ${({ theme }) => theme.margins.x1}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.card};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

const Label = styled(AppText).attrs({ numberOfLines: 1 })`
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
`;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: center;
  gap: 2px;
`;

const Input = styled(SimpleTextInput)`
  width: 46px;
  height: 40px;
  padding: 0;
  font-weight: 700;
  font-size: ${({ theme }) => theme.fontSizes.s3}px;
  text-align: center;
`;

const Unit = styled(AppText)`
  ${({ theme }) => theme.fonts.body_S.css}
`;
