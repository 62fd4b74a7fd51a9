import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { useTimerSeconds } from '~/core/timers/useTimerSeconds';

/** The seconds left. Nothing left keeps its place. */
export function TimeLeftLabel({ timerId }: { timerId: string }) {
  const { i18n } = useLingui();
  const seconds = useTimerSeconds({ timerId });
  return <Digits accessibilityRole="timer">{seconds ? `${seconds}${i18n._('key.abbreviation.seconds')}` : ' '}</Digits>;
}

const Digits = styled(AppText)`
  ${({ theme }) => theme.fonts.digits_XXL.css}
  margin-bottom: ${({ theme }) => theme.margins.x2}px;
  text-align: center;
  color: ${({ theme }) => theme.colors.text.card};
`;
