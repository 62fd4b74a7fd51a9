import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ChoiceButton } from '~/app/atoms/ChoiceButton/ChoiceButton';
import { HourglassLoader } from '~/app/atoms/HourglassLoader/HourglassLoader';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { ProgramIntensityFeel } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { useProgramIntensityFeelForm } from './useProgramIntensityFeelForm';

const get_INTENSITY_FEEL_INFO_LIST = () => [
  { id: ProgramIntensityFeel.Easy, emoji: '😉', label: i18n._('Too easy') },
  { id: ProgramIntensityFeel.Fine, emoji: '🙂', label: i18n._('Fine') },
  { id: ProgramIntensityFeel.Hard, emoji: '🥵', label: i18n._('Too hard') },
];

type ProgramFeelFeedbackModalProps = {
  programId: string;
  isVisible: boolean;
  onClose: () => void;
  /** The programs that should follow are known. */
  onSubmitSuccess: () => void;
};

/** Asks how hard the program was, to find what suits the user next. */
export function ProgramFeelFeedbackModal({
  programId,
  isVisible,
  onClose,
  onSubmitSuccess,
}: ProgramFeelFeedbackModalProps) {
  useLingui();
  const { modal } = useTheme().colors.text;
  const { selectedFeelId, setSelectedFeelId, isConfirmButtonEnabled, isSimulatingComputation, onSubmit, isSubmitting } =
    useProgramIntensityFeelForm({ programId, onSubmitSuccess });
  return (
    <ModalWithTitle
      visible={isVisible}
      onRequestClose={isSimulatingComputation ? undefined : onClose}
      title={i18n._('How did you feel about the program intensity?')}
    >
      <Choices>
        {get_INTENSITY_FEEL_INFO_LIST().map(({ id, emoji, label }) => (
          <Choice
            key={id}
            noPadding
            accessibilityLabel={label}
            isSelected={id === selectedFeelId}
            onSelect={() => setSelectedFeelId(id)}
            disabled={isSubmitting}
          >
            {({ color }) => (
              <Tile>
                <Emoji>{emoji}</Emoji>
                <Label $color={color}>{label}</Label>
              </Tile>
            )}
          </Choice>
        ))}
      </Choices>
      {isSimulatingComputation ? (
        <HourglassLoader
          height={100}
          color={modal}
          description={i18n._("We're looking for the best programs to help you achieve your goals")}
        />
      ) : (
        <AppButton
          title={i18n._('Confirm')}
          disabled={!isConfirmButtonEnabled}
          loading={isSubmitting}
          onPress={() => void onSubmit()}
        />
      )}
    </ModalWithTitle>
  );
}

const Choices = styled.View.attrs({ accessibilityRole: 'radiogroup' })`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x2}px;
  width: 100%;
  margin-bottom: ${({ theme }) => theme.margins.x6}px;
`;

const Choice = styled(ChoiceButton)`
  flex: 1;
`;

const Tile = styled.View`
  align-items: center;
  padding: ${({ theme }) => `${theme.margins.x4}px ${theme.margins.x1}px`};
`;

const Emoji = styled.Text`
  font-size: 40px;
  line-height: 52px;
`;

const Label = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
  color: ${({ $color }) => $color};
`;
