import { useRef } from 'react';
import { FlatList } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { horizontalTabs } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { useScrollWhenWider } from '~/app/atoms/HorizontalScroll/useScrollWhenWider';
import { dateService } from '~/core/dates/dateService';

/** Of a month, in px. */
const WIDTH = 56;

type VideosSeenPeriodListProps = { months: Date[]; selectedMonth: Date; onSelectMonth: (month: Date) => void };

/** A year's months in a row, to choose one, which then moves to the middle. */
export function VideosSeenPeriodList({ months, selectedMonth, onSelectMonth }: VideosSeenPeriodListProps) {
  const { margins } = useTheme();
  const list = useRef<FlatList<Date>>(null);
  return (
    <Frame>
      <FlatList
        ref={list}
        {...horizontalTabs}
        {...useScrollWhenWider()}
        bounces={false}
        data={months}
        getItemLayout={(_, index) => {
          const length = WIDTH + margins.x1;
          return { index, length, offset: margins.x4 + index * length };
        }}
        keyExtractor={month => `${month.getTime()}`}
        contentContainerStyle={{ minWidth: '100%', padding: margins.x4, gap: margins.x1 }}
        renderItem={({ item: month, index }) => (
          <Month
            accessibilityRole="tab"
            aria-selected={month === selectedMonth}
            $isSelected={month === selectedMonth}
            onPress={() => {
              onSelectMonth(month);
              list.current?.scrollToIndex({ index, viewPosition: 0.5 });
            }}
          >
            <Title allowFontScaling={false} $isSelected={month === selectedMonth}>
              {dateService.formatAbbreviatedMonth(month)}
            </Title>
          </Month>
        )}
      />
    </Frame>
  );
}

const Frame = styled.View`
  border-bottom-width: 1.5px;
  border-bottom-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;

const Month = styled(AppPressable)<{ $isSelected: boolean }>`
  align-items: center;
  width: ${WIDTH}px;
  padding: ${({ theme }) => theme.margins.x2}px 0;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  background-color: ${({ theme, $isSelected }) =>
    $isSelected ? theme.colors.background.buttonTabListItemSelected : 'transparent'};
`;

const Title = styled(AppText)<{ $isSelected: boolean }>`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ theme, $isSelected }) =>
    $isSelected ? theme.colors.text.buttonTabListItemLabelSelected : theme.colors.text.buttonTabListItemLabel};
`;
