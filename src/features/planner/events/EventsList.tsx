import { useState } from 'react';
import styled from 'styled-components/native';
import { ErrorModal } from '~/app/atoms/ErrorModal/ErrorModal';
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
  const cardError = useCardError();
  if (cardError.isShown) return <ErrorModal onRetry={cardError.retry} onClose={cardError.dismiss} />;
  if (eventsList.length === 0) {
    if (hasEnrolledMealPlans) return null;
    return <NoEventCardContent hasPlanButton onPress={() => navigate('Planner', { addEvent: true })} />;
  }
  return (
    <List>
      {eventsList.map(event => (
        <EventCardContent
          key={event.id}
          event={event}
          eventCalendarDate={selectedCalendarDate}
          onError={cardError.report}
        />
      ))}
    </List>
  );
}

/**
 * One card without its content covers the list with an error, which can be tried again or dismissed: then the list
 * shows the others.
 */
export function useCardError() {
  const [state, setState] = useState<'none' | 'shown' | 'dismissed'>('none');
  return {
    isShown: state === 'shown',
    report: (error: Error | undefined) => error && setState(current => (current === 'none' ? 'shown' : current)),
    retry: () => setState('none'),
    dismiss: () => setState('dismissed'),
  };
}

const List = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;
