/*
 * Draws one card for each event of the chosen day, in the order given. An empty day gets a
 * placeholder that opens the planner with addEvent set, unless meal plans fill the space.
 */
import styled from 'styled-components/native';
import { navigate } from '~/navigation/navigate';
import type { HandledPlannerEvent } from '../plannedDays';
import { EventCardContent } from './EventCardContent';
import { NoEventCardContent } from './NoEventCardContent';

type EventsListProps = {
  /** "yyyy-MM-dd" */
  selectedCalendarDate: string;
  eventsList: HandledPlannerEvent[];
  /** They follow the list, so that the day isn't empty. */
  hasEnrolledMealPlans: boolean;
};

/** A day's events, as My space shows them. */
export function EventsList({ selectedCalendarDate, eventsList, hasEnrolledMealPlans }: EventsListProps) {
  if (eventsList.length === 0) {
    if (hasEnrolledMealPlans) return null;
    return <NoEventCardContent hasPlanButton onPress={() => navigate('Planner', { addEvent: true })} />;
  }
  // Keyed by event id, so a card keeps its own state when events before it are added or removed.
  return (
    <List>
      {eventsList.map(event => (
        <EventCardContent key={event.id} event={event} eventCalendarDate={selectedCalendarDate} />
      ))}
    </List>
  );
}

const List = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;
