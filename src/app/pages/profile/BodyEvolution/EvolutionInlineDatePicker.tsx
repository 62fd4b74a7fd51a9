/*
 * Shows the month of the selected day above a strip of days, with a button to open the full date
 * choice. It keeps no state: the strip reports a pressed day through `setCalendarDate`, and the
 * new day comes back through the props.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { WeeklyInlineCalendar } from '~/app/atoms/InlineCalendar/WeeklyInlineCalendar';
import { CalendarIconWithoutPlus } from '~/app/atoms/icons/kitchenIcons';
import { formatMonthAndYear } from '~/features/body/evolutionPeriods';

const ICON_SIZE = 24;

type EvolutionInlineDatePickerProps = {
  /**
   * Also decides the title, so choosing a day of another month in the strip changes the month
   * above it.
   */
  calendarDate: string;
  setCalendarDate: (calendarDate: string) => void;
  /**
   * Can span two months: seven days that end on the 3rd begin in the month before.
   */
  days: string[];
  showDatePickerModal: () => void;
};

/** A week of days to choose from, and the way to all others. */
export function EvolutionInlineDatePicker({
  calendarDate,
  setCalendarDate,
  days,
  showDatePickerModal,
}: EvolutionInlineDatePickerProps) {
  const { i18n } = useLingui();
  return (
    <Picker>
      <TitleRow>
        <Title>{formatMonthAndYear(calendarDate)}</Title>
        <CalendarButton
          variant="secondary"
          accessibilityLabel={i18n._('Change the date')}
          onPress={showDatePickerModal}
        >
          {({ color }) => <CalendarIconWithoutPlus size={ICON_SIZE} color={color} />}
        </CalendarButton>
      </TitleRow>
      <WeeklyInlineCalendar
        days={days}
        selectedCalendarDate={calendarDate}
        setSelectedCalendarDate={setCalendarDate}
        topLabelFormatPattern="LLL"
      />
      <Rule />
    </Picker>
  );
}

const Picker = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
`;

/**
 * The minimum height leaves room for the button, which is placed absolutely and adds none itself.
 */
const TitleRow = styled.View`
  justify-content: center;
  min-height: 40px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
`;

/**
 * Taken out of the flow so that the title stays centred over the whole width.
 */
const CalendarButton = styled(IconButton)`
  position: absolute;
  right: 0;
`;

const Rule = styled.View`
  height: 1px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;
