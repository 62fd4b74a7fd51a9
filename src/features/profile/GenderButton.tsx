import { useLingui } from '@lingui/react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ButtonList } from '~/app/atoms/ButtonList/ButtonList';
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
      {!!error && <ErrorText>{error}</ErrorText>}
    </View>
  );
}

const CentredList = styled(ButtonList<Gender>)`
  justify-content: center;
`;

const ErrorText = styled(AppText).attrs({ accessibilityRole: 'alert', accessibilityLiveRegion: 'polite' })`
  ${({ theme }) => theme.fonts.body_M.css}
  margin-top: ${({ theme }) => theme.margins.x1}px;
  text-align: center;
  color: ${({ theme }) => theme.colors.text.error};
`;
