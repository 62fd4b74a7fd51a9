import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { useFittingLine } from '~/app/atoms/AppText/useFittingLine';

const HIGHEST_VALUE = 999;

type ActivityRecordProps = {
  value?: number | string;
  label: string;
  icon: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A figure, and what it counts. */
export function ActivityRecord({ value, label, icon, style }: ActivityRecordProps) {
  const fittingLine = useFittingLine();
  return (
    <Column accessible accessibilityLabel={`${value || 0} ${label}`} style={style}>
      <Figure>
        <Value {...fittingLine}>
          {typeof value === 'number' && value > HIGHEST_VALUE ? `+${HIGHEST_VALUE}` : value || '-'}
        </Value>
        {icon}
      </Figure>
      <Label {...fittingLine}>{label}</Label>
    </Column>
  );
}

/** As wide as its content asks for: hours take more room than sessions. */
const Column = styled.View`
  flex: 1 1 auto;
  align-items: center;
`;

const Figure = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const Value = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.body_S.css}
  color: ${({ theme }) => theme.colors.text.card};
`;
