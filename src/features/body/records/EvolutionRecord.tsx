import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { useFittingLine } from '~/app/atoms/AppText/useFittingLine';
import { EvolutionArrowIcon, SameValueIcon } from '~/app/atoms/icons/bodyIcons';
import { checkHasImproved, getDiffValue, getDisplayedValue, localizeNumber, type Progress } from '../bodyValues';

/** Where four records side by side have room in the larger font, in px. */
const WIDE_WINDOW = 360;

type EvolutionRecordProps = {
  value: number | null | undefined;
  label: string;
  metrics: string;
  /** Of the record that shows a difference. */
  progressInfo?: Progress;
  style?: StyleProp<ViewStyle>;
};

/** A value with its unit, over what it is. */
export function EvolutionRecord({ value, label, metrics, progressInfo, style }: EvolutionRecordProps) {
  const fittingLine = useFittingLine();
  const isWide = useWindowDimensions().width >= WIDE_WINDOW;
  const unit = ` ${metrics}`;
  const spokenValue = localizeNumber(getDisplayedValue(value));
  return (
    <Record
      style={style}
      {...(progressInfo && { accessible: true, accessibilityLabel: `${label} ${spokenValue}${unit}` })}
    >
      <Line>
        {progressInfo && !!value && (
          <EvolutionProgressIcon
            diffValue={getDiffValue(progressInfo)}
            evolutionType={getEvolutionType(progressInfo)}
          />
        )}
        <Value {...fittingLine} $font={isWide ? 'title_L' : 'title_M'}>
          {localizeNumber(getDisplayedValue(value, !!progressInfo))}
          <Unit>{unit}</Unit>
        </Value>
      </Line>
      <Label>{label}</Label>
    </Record>
  );
}

type EvolutionType = 'POSITIVE' | 'NEGATIVE' | 'NEUTRAL';

function getEvolutionType(progress: Progress): EvolutionType {
  if (!progress.objectiveValue) return 'NEUTRAL';
  return checkHasImproved(progress) ? 'POSITIVE' : 'NEGATIVE';
}

/** The colour tells whether the move is the wanted one. */
function EvolutionProgressIcon({ diffValue, evolutionType }: { diffValue: number; evolutionType: EvolutionType }) {
  const { text } = useTheme().colors;
  if (diffValue === 0) return <SameValueIcon color={text.cardSecondary} />;
  const color = { NEUTRAL: text.cardSecondary, POSITIVE: text.success, NEGATIVE: text.error }[evolutionType];
  return <EvolutionArrowIcon direction={diffValue > 0 ? 'up' : 'down'} color={color} />;
}

const Record = styled(View)`
  align-items: center;
`;

const Line = styled.View`
  flex-direction: row;
  align-items: center;
  gap: 3px;
  max-width: 100%;
`;

const Value = styled(AppText)<{ $font: 'title_L' | 'title_M' }>`
  ${({ theme, $font }) => theme.fonts[$font].css}
  flex-shrink: 1;
  color: ${({ theme }) => theme.colors.text.card};
`;

const Unit = styled(AppText)`
  ${({ theme }) => theme.fonts.body_XS.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.body_XS.css}
  text-align: center;
  color: ${({ theme }) => theme.colors.text.cardSecondary};
`;
