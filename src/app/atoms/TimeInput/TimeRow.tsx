import { Fragment, type ReactNode } from 'react';
import { type StyleProp, type TextStyle, useWindowDimensions, type ViewProps } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

/** Narrower, hours, minutes and seconds have room only close together. */
const ROOMY_WINDOW = 360;

type TimeRowProps = ViewProps & { parts: { digits: ReactNode; unit: string }[]; unitStyle?: StyleProp<TextStyle> };

/** Large digits, each pair before its unit. */
export function TimeRow({ parts, unitStyle, ...view }: TimeRowProps) {
  const isTight = useWindowDimensions().width < ROOMY_WINDOW;
  return (
    <Row {...view} $isTight={isTight}>
      {parts.map(({ digits, unit }, index) => (
        <Fragment key={unit}>
          {index > 0 && <Gap />}
          {digits}
          <Unit allowFontScaling={false} style={unitStyle}>
            {unit}
          </Unit>
        </Fragment>
      ))}
    </Row>
  );
}

const Row = styled.View<{ $isTight: boolean }>`
  flex-direction: row;
  align-items: baseline;
  justify-content: center;
  gap: ${({ theme, $isTight }) => theme.margins[$isTight ? 'x1' : 'x2']}px;
`;

/** Doubles the one around it. */
const Gap = styled.View``;

const Unit = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
`;
