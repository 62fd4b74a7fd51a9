import { useLingui } from '@lingui/react';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { MIN_DAY_WIDTH, WeeklyInlineCalendar } from '~/app/atoms/InlineCalendar/WeeklyInlineCalendar';
import { LeftArrowIcon, RightArrowIcon } from '~/app/atoms/icons/interfaceIcons';

type DayStripProps = {
  /** "yyyy-MM-dd", oldest first. */
  days: readonly string[];
  selectedDay: string;
  selectDay: (day: string) => void;
};

/** Days to choose from. It begins at its end, and its arrows scroll it. */
export function DayStrip({ days, selectedDay, selectDay }: DayStripProps) {
  const { i18n } = useLingui();
  const { colors, hitSlops } = useTheme();
  const strip = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const offset = useRef(0);
  const color = colors.text.iconOverModal;

  /** Only whole days are in sight. */
  const daysInSight = Math.floor(width / MIN_DAY_WIDTH) || 1;

  const scrollBy = (widths: number) => strip.current?.scrollTo({ x: offset.current + widths * width });

  return (
    <Row>
      <Arrow accessibilityLabel={i18n._('Earlier days')} hitSlop={hitSlops.s2} onPress={() => scrollBy(-1)}>
        <LeftArrowIcon size={14} color={color} />
      </Arrow>
      <ScrollView
        ref={strip}
        {...horizontalScroll}
        bounces={false}
        keyboardShouldPersistTaps="always"
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.x;
        }}
        onContentSizeChange={() => strip.current?.scrollToEnd({ animated: false })}
      >
        <View style={{ width: (days.length * width) / daysInSight }}>
          <WeeklyInlineCalendar
            days={days}
            selectedCalendarDate={selectedDay}
            setSelectedCalendarDate={selectDay}
            topLabelFormatPattern="iii"
            hasTodayIndicator
          />
        </View>
      </ScrollView>
      <Arrow accessibilityLabel={i18n._('Later days')} hitSlop={hitSlops.s2} onPress={() => scrollBy(1)}>
        <RightArrowIcon size={14} color={color} />
      </Arrow>
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  margin: ${({ theme }) => theme.margins.x3}px 0 ${({ theme }) => theme.margins.x4}px;
`;

const Arrow = styled(AppPressable)`
  padding: ${({ theme }) => theme.margins.x2}px ${({ theme }) => theme.margins.x4}px;
`;
