import { dateService } from '~/core/dates/dateService';
import { toFirstUpperCase } from '~/core/utils/text';
import { InlineCalendarElement, type InlineCalendarElementProps } from './InlineCalendarElement';

type WeeklyInlineCalendarElementProps = Pick<
  InlineCalendarElementProps,
  'isSelected' | 'disabled' | 'dimmed' | 'style'
> & {
  /** "yyyy-MM-dd" */
  calendarDate: string;
  topLabelFormatPattern: string;
  onCalendarDatePress: (calendarDate: string) => void;
};

export function WeeklyInlineCalendarElement({
  calendarDate,
  topLabelFormatPattern,
  onCalendarDatePress,
  ...cell
}: WeeklyInlineCalendarElementProps) {
  return (
    <InlineCalendarElement
      {...cell}
      topLabel={toFirstUpperCase(dateService.formatISOStringDate(calendarDate, topLabelFormatPattern)).replace('.', '')}
      bottomLabel={dateService.formatISOStringDate(calendarDate, 'dd')}
      onPress={() => onCalendarDatePress(calendarDate)}
    />
  );
}
