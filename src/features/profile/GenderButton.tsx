import { useLingui } from '@lingui/react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { ButtonList } from '~/app/atoms/ButtonList/ButtonList';
import { ErrorText } from '~/app/atoms/ErrorText/ErrorText';
import { Gender } from '~/core/schemaEnums';

type GenderButtonProps = {
  value?: Gender | null;
  onChangeValue: (gender: Gender) => void;
  error?: string;
  style?: StyleProp<ViewStyle>;
};

/** The choice of a form, with its error. */
export function GenderButton({ value, onChangeValue, error, style }: GenderButtonProps) {
  const { i18n } = useLingui();
  return (
    <View style={style}>
      <CentredList
        buttonList={[
          { key: Gender.Male, title: i18n._('Male') },
          { key: Gender.Female, title: i18n._('Female') },
        ]}
        selectedButtonKey={value ?? undefined}
        onChange={onChangeValue}
      />
      {!!error && <ChoiceError>{error}</ChoiceError>}
    </View>
  );
}

const CentredList = styled(ButtonList<Gender>)`
  justify-content: center;
`;

const ChoiceError = styled(ErrorText)`
  margin-top: ${({ theme }) => theme.margins.x1}px;
`;
