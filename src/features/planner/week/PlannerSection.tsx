/*
 * Shows the current week on a card, and below it the events of the selected day in a part that can
 * be folded away. The selected day lives in the planner's view context, while the folding is state
 * of this section. Pressing a day changes both, and the events are then looked up under that day.
 * Meal plans in progress join them when that day is today.
 */
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { Card } from '~/app/atoms/Card/Card';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { DownArrowIcon, UpArrowIcon } from '~/app/atoms/icons/interfaceIcons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { dateService } from '~/core/dates/dateService';
import { MySpaceSection } from '~/features/catalogue/MySpaceSection';
import type { EnrolledMealPlan } from '~/features/mealPlans/inProgress/documents';
import { MealPlanEventContent } from '~/features/mealPlans/inProgress/MealPlanEventContent';
import { navigate } from '~/navigation/navigate';
import { EventsList } from '../events/EventsList';
import { usePlannerViewContext, useReturnToToday } from '../PlannerViewContext';
import type { EventsListByDay, HandledPlannerEvent } from '../plannedDays';
import { PlannerInlineCalendar } from './PlannerInlineCalendar';

type PlannerSectionProps = {
  /**
   * Keyed by "yyyy-MM-dd". A day without an entry is shown as one with an empty list.
   */
  eventsListByDay: EventsListByDay;
  /** They stand under today. */
  mealPlansInProgress?: EnrolledMealPlan[];
  loading: boolean;
  /** My space was opened to show it. */
  focused?: boolean;
};

/** This week's plan on My space: its days, and what the chosen one holds. */
export function PlannerSection({
  eventsListByDay,
  mealPlansInProgress = [],
  loading,
  focused = false,
}: PlannerSectionProps) {
  const { i18n } = useLingui();
  const { card } = useTheme().colors.text;
  const { plannerSelectedDay, setPlannerSelectedDay } = usePlannerViewContext();
  // Worked out once, on the first render: folded if My space wasn't opened for the planner and
  // there are neither meal plans nor events. Props that change later don't move it; a press on a
  // day or on the arrow does.
  const [isCollapsed, setIsCollapsed] = useState(
    () => !focused && mealPlansInProgress.length === 0 && Object.keys(eventsListByDay).length === 0,
  );
  useReturnToToday();

  // While loading, the loader stands in for both the week and the events, but the heading can
  // still open the planner.
  return (
    <MySpaceSection label={i18n._('Planner of the week')} onPress={() => navigate('Planner')}>
      <Frame>
        {loading ? (
          <Loader color={card} />
        ) : (
          <>
            <PlannerInlineCalendar
              selectedCalendarDate={plannerSelectedDay}
              eventsListByDay={eventsListByDay}
              onPressDay={day => {
                setPlannerSelectedDay(day);
                // Set whether or not the day is a new one, so pressing the selected day also
                // unfolds its events.
                setIsCollapsed(false);
              }}
            />
            <EventsCollapsible
              isCollapsed={isCollapsed}
              setIsCollapsed={setIsCollapsed}
              selectedCalendarDate={plannerSelectedDay}
              eventsForSelectedDay={eventsListByDay[plannerSelectedDay] ?? []}
              mealPlans={plannerSelectedDay === dateService.getToday() ? mealPlansInProgress : []}
            />
          </>
        )}
      </Frame>
    </MySpaceSection>
  );
}

/**
 * The parent passes meal plans for today and an empty list for other days, so no dates need
 * comparing here.
 */
type EventsCollapsibleProps = {
  isCollapsed: boolean;
  setIsCollapsed: (isCollapsed: boolean) => void;
  selectedCalendarDate: string;
  eventsForSelectedDay: HandledPlannerEvent[];
  mealPlans: EnrolledMealPlan[];
};

/**
 * The folding is controlled from outside, because a press on a day in the calendar has to unfold
 * this part too.
 */
function EventsCollapsible({
  isCollapsed,
  setIsCollapsed,
  selectedCalendarDate,
  eventsForSelectedDay,
  mealPlans,
}: EventsCollapsibleProps) {
  const { i18n } = useLingui();
  // The capital letter matters: JSX would take a lower-case name for a built-in element and not
  // for this variable. The arrow points to where a press will lead, down to unfold and up to fold.
  const Arrow = isCollapsed ? DownArrowIcon : UpArrowIcon;
  // Folding unmounts the events, so their local state is lost. The key on the list does the same
  // when another day is selected: each day starts with a fresh list. The list is also told whether
  // meal plans follow, since it doesn't draw them itself.
  return (
    <>
      <Handle>
        <Bar />
        <IconButton
          accessibilityLabel={isCollapsed ? i18n._('Show the events') : i18n._('Hide the events')}
          aria-expanded={!isCollapsed}
          size="small"
          variant="secondary"
          onPress={() => setIsCollapsed(!isCollapsed)}
        >
          {({ color }) => <Arrow maxSize={14} color={color} />}
        </IconButton>
        <Bar />
      </Handle>
      {!isCollapsed && (
        <Events>
          <EventsList
            key={selectedCalendarDate}
            selectedCalendarDate={selectedCalendarDate}
            eventsList={eventsForSelectedDay}
            hasEnrolledMealPlans={mealPlans.length > 0}
          />
          {mealPlans.map(mealPlan => (
            <MealPlanEventContent key={mealPlan.id} mealPlan={mealPlan} />
          ))}
        </Events>
      )}
    </>
  );
}

const Frame = styled(Card)`
  margin: 0 ${({ theme }) => theme.margins.x4}px;
`;

/**
 * Sets the same distance between the list and the first meal plan as between one meal plan and the
 * next.
 */
const Events = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Handle = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  margin: ${({ theme }) => theme.margins.x2}px 0;
`;

/**
 * Drawn on both sides of the arrow. A radius of 1px is half the height of 2px, which makes the
 * ends fully round.
 */
const Bar = styled.View`
  width: ${({ theme }) => theme.margins.x8}px;
  height: 2px;
  border-radius: 1px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;
