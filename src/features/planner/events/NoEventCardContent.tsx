/*
 * Draws an icon and a short text for a day without events, and makes them one pressable area when
 * there is something to do on a press.
 */
import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { CalendarIcon } from '~/app/atoms/icons/contentIcons';
import { Loader } from '~/app/atoms/Loader/Loader';

type NoEventCardContentProps = {
  onPress?: () => void;
  /**
   * Works only together with onPress, because the button runs the same handler as the message.
   */
  hasPlanButton?: boolean;
  isLoading?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Stands where a day has nothing planned. */
export function NoEventCardContent({ onPress, hasPlanButton, isLoading, style }: NoEventCardContentProps) {
  const { i18n } = useLingui();
  const { iconOverCard } = useTheme().colors.text;
  // Comes after the hooks, so that they run in the same order when isLoading changes. The loader
  // gets neither the style nor the testID.
  if (isLoading) return <Loader />;
  // Kept apart because it is drawn either bare or inside the pressable.
  const message = (
    <Message>
      <CalendarIcon size={36} color={iconOverCard} />
      <Label>{i18n._('Nothing planned')}</Label>
    </Message>
  );
  return (
    <Block style={style} testID="no-event-card">
      {onPress ? <AppPressable onPress={onPress}>{message}</AppPressable> : message}
      {hasPlanButton && onPress && <AppButton buttonSize="SMALL" title={i18n._('Plan')} onPress={onPress} />}
    </Block>
  );
}

const Block = styled.View`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Message = styled.View`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Label = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.cardSecondary};
`;
