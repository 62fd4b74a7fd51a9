import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { radioKeys } from '~/app/atoms/AppPressable/arrowKeys';
import type { ButtonVariant } from '~/core/theme/createTheme';
import { RadioAppButton } from './RadioAppButton';

type ButtonListProps<Key extends string> = {
  buttonList: readonly { key: Key; title: string }[];
  selectedButtonKey?: Key;
  /** Also called with the key that is selected already. */
  onChange: (key: Key) => void;
  selectedButtonTheme?: ButtonVariant;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
};

/** A row of small radio buttons. */
export function ButtonList<Key extends string>({
  buttonList,
  selectedButtonKey,
  onChange,
  selectedButtonTheme,
  style,
  buttonStyle,
}: ButtonListProps<Key>) {
  return (
    <Row accessibilityRole="radiogroup" {...radioKeys} style={style}>
      {buttonList.map(({ key, title }) => (
        <SpacedButton
          key={key}
          text={title}
          selected={key === selectedButtonKey}
          selectedButtonTheme={selectedButtonTheme}
          onPress={() => onChange(key)}
          style={buttonStyle}
        />
      ))}
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
`;

const SpacedButton = styled(RadioAppButton)`
  margin-right: ${({ theme }) => theme.margins.x2}px;
`;
