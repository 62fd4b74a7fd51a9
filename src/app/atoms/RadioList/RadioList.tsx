import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { radioKeys } from '~/app/atoms/AppPressable/arrowKeys';
import { AppText } from '~/app/atoms/AppText/AppText';
import { RadioIcon } from '~/app/atoms/icons/interfaceIcons';

type RadioListProps<Key extends string> = {
  radioList: readonly { key: Key; title: ReactNode; icon?: ReactNode }[];
  selectedButtonKey?: Key | null;
  /** Also called for the selected row. */
  onChange: (key: Key) => void;
  style?: StyleProp<ViewStyle>;
};

/** The caller keeps the selection. */
export function RadioList<Key extends string>({ radioList, selectedButtonKey, onChange, style }: RadioListProps<Key>) {
  const { colors } = useTheme();
  return (
    <View style={style} accessibilityRole="radiogroup" {...radioKeys}>
      {radioList.map(({ key, title, icon }) => (
        <Row key={key} accessibilityRole="radio" aria-checked={key === selectedButtonKey} onPress={() => onChange(key)}>
          <Radio>
            <RadioIcon isDone={key === selectedButtonKey} color={colors.text.iconOverModal} size={20} />
          </Radio>
          {icon && <Icon>{icon}</Icon>}
          <Title>{title}</Title>
        </Row>
      ))}
    </View>
  );
}

const Row = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  padding-bottom: ${({ theme }) => theme.margins.x3}px;
`;

const Radio = styled.View`
  margin-right: ${({ theme }) => theme.margins.x2}px;
`;

const Icon = styled.View`
  margin: 0 ${({ theme }) => theme.margins.x2}px;
`;

const Title = styled(AppText)`
  flex-shrink: 1;
  color: ${({ theme }) => theme.colors.text.modal};
`;
