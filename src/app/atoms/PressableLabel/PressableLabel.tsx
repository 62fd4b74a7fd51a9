import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';

type PressableLabelProps = {
  label: string;
  labelColor?: string;
  onPress?: () => void;
  /** Stands at the right when there is nothing more to see. */
  labelRightNode?: ReactNode;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The title row of a section, with a way to see all of it. */
export function PressableLabel({ label, labelColor, onPress, labelRightNode, disabled, style }: PressableLabelProps) {
  const { i18n } = useLingui();
  const { hitSlops } = useTheme();
  const canPress = !!onPress && !disabled;
  const title = <Title $color={labelColor}>{label}</Title>;
  return (
    <Row style={style}>
      {canPress ? (
        <PressableTitle hitSlop={hitSlops.s2} onPress={onPress}>
          {title}
        </PressableTitle>
      ) : (
        <PlainTitle accessible accessibilityRole="header">
          {title}
        </PlainTitle>
      )}
      <Spacer horizontalUnit={2} />
      {canPress ? (
        <SeeMore hitSlop={hitSlops.s2} onPress={onPress}>
          <SeeMoreText>{i18n._('See more')}</SeeMoreText>
        </SeeMore>
      ) : (
        labelRightNode
      )}
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: space-between;
`;

const PressableTitle = styled(AppPressable)`
  flex: 1;
`;

const PlainTitle = styled.View`
  flex: 1;
`;

const Title = styled(AppText)<{ $color?: string }>`
  ${({ theme }) => theme.fonts.title_XL.css}
  color: ${({ theme, $color }) => $color ?? theme.colors.text.overPage};
`;

const SeeMore = styled(AppPressable)`
  flex-direction: row;
  padding: ${({ theme }) => theme.margins.x2}px ${({ theme }) => theme.margins.x4}px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  background-color: ${({ theme }) => theme.buttonsColors.secondary.backgroundColor};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

const SeeMoreText = styled(AppText)`
  ${({ theme }) => theme.fonts.button_S.css}
  color: ${({ theme }) => theme.buttonsColors.secondary.textColor};
`;
