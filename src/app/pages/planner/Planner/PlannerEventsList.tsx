import type { ReactElement } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { Card } from '~/app/atoms/Card/Card';
import { BUTTON_SIZE } from '~/app/atoms/FloatingActionButton/sizes';
import { PageList } from '~/app/atoms/PageList/PageList';
import { ColumnItemContainer } from '~/features/catalogue/lists/ColumnItemContainer';
import { getNumColumns, useColumnWrapperStyle } from '~/features/catalogue/lists/columns';
import { EventCardContent, type SelectedEventProperties } from '~/features/planner/events/EventCardContent';
import { NoEventCardContent } from '~/features/planner/events/NoEventCardContent';
import type { HandledPlannerEvent } from '~/features/planner/plannedDays';
import { device } from '~/platform/device';

type PlannerEventsListProps = {
  /** Stands above the events and scrolls with them. */
  calendar: ReactElement;
  isLoading: boolean;
  /** "yyyy-MM-dd" */
  selectedCalendarDate: string;
  eventsForSelectedDay: HandledPlannerEvent[];
  selectedEventProperties?: SelectedEventProperties;
  setSelectedEventProperties: (selected: SelectedEventProperties | undefined) => void;
  openAddEventModal: () => void;
};

export function PlannerEventsList({
  calendar,
  isLoading,
  selectedCalendarDate,
  eventsForSelectedDay,
  selectedEventProperties,
  setSelectedEventProperties,
  openAddEventModal,
}: PlannerEventsListProps) {
  const { margins } = useTheme();
  const { columnWrapperStyle } = useColumnWrapperStyle();

  return (
    <PageList
      data={eventsForSelectedDay}
      keyExtractor={({ id }) => id}
      numColumns={getNumColumns(false, device.isTablet)}
      columnWrapperStyle={columnWrapperStyle}
      contentContainerStyle={{ paddingBottom: BUTTON_SIZE + margins.x8 }}
      ListHeaderComponent={calendar}
      ListEmptyComponent={
        <Margin>
          <Card onPress={openAddEventModal}>
            <NoEventCardContent isLoading={isLoading} />
          </Card>
        </Margin>
      }
      renderItem={({ item: event }) => {
        const isSelected = event.contentId === selectedEventProperties?.contentId;
        return (
          <ColumnItemContainer>
            <EventCard $isSelected={isSelected}>
              <EventCardContent
                event={event}
                eventCalendarDate={selectedCalendarDate}
                isSelected={isSelected}
                setSelectedEventProperties={setSelectedEventProperties}
              />
            </EventCard>
          </ColumnItemContainer>
        );
      }}
    />
  );
}

const Margin = styled.View`
  padding: ${({ theme }) => theme.margins.x4}px;
`;

const EventCard = styled(Card)<{ $isSelected: boolean }>`
  margin-top: ${({ theme }) => theme.margins.x4}px;
  border: 1px solid ${({ theme, $isSelected }) => ($isSelected ? theme.colors.background.indicator : 'transparent')};
`;
