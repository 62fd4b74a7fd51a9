/*
 * Renders one radio button for each entry of a list, inside a wrapping row that is announced as a
 * radio group. It keeps no selection of its own: a press hands the entry's key to the owner, and a
 * button shows as selected once the owner passes that key back.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { radioKeys } from '~/app/atoms/AppPressable/arrowKeys';
import type { ButtonVariant } from '~/core/theme/createTheme';
import { RadioAppButton } from './RadioAppButton';

type ButtonListProps<Key extends string> = {
  buttonList: readonly { key: Key; title: string }[];
  /**
   * When it is left out or equals no entry's key, no button is selected.
   */
  selectedButtonKey?: Key;
  /** Also called with the key that is selected already. */
  onChange: (key: Key) => void;
  selectedButtonTheme?: ButtonVariant;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
};

/** Small radio buttons in a row, or in several where one is too short. */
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
  flex-flow: row wrap;
  max-width: 100%;
  row-gap: ${({ theme }) => theme.margins.x2}px;
`;

const SpacedButton = styled(RadioAppButton)`
  margin-right: ${({ theme }) => theme.margins.x2}px;
`;
