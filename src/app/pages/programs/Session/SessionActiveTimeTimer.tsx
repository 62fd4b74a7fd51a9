import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { TimerIcon } from '~/app/atoms/icons/contentIcons';
import { getTimeValuesFromSeconds } from '~/core/dates/timeValues';
import { useTimerSeconds } from '~/core/timers/useTimerSeconds';

/** Px that it takes of the header, up to 99 hours. */
export const ACTIVE_TIME_WIDTH = 88;

/** What fits into that. */
const MAX_FONT_SCALE = 1.1;

/** "01:02:06" since the session was started. */
export function SessionActiveTimeTimer({ timerId }: { timerId: string }) {
  const { overHeader } = useTheme().colors.text;
  const time = useTimerSeconds({ timerId });
  if (time === undefined) return null;

  const { hours, minutes, seconds } = getTimeValuesFromSeconds(time);
  return (
    <Row>
      <TimerIcon size={17} color={overHeader} />
      <Time accessibilityRole="timer" maxFontSizeMultiplier={MAX_FONT_SCALE}>
        {[hours, minutes, seconds].map(part => String(part).padStart(2, '0')).join(':')}
      </Time>
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const Time = styled(AppText)`
  ${({ theme }) => theme.fonts.deprecated_boldBody}
  font-variant: tabular-nums;
`;
