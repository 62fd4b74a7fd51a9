/*
 * Shows a month of planned events and the list for its chosen day, with a menu for adding more.
 * The chosen day lives in the planner view context, while the open menu and the selected event are
 * state of this page. The same bounds limit the calendar and the request for events, so each day
 * that can be shown is covered by the loaded range. From the loaded events the calendar takes its
 * marks and the list takes the entry of the chosen day. A change of day remounts the calendar
 * through its key.
 */
import { useLingui } from '@lingui/react';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { AlarmIcon } from '~/app/atoms/icons/interfaceIcons';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { dateService } from '~/core/dates/dateService';
import { useRerenderOnDayChange } from '~/core/dates/useRerenderOnDayChange';
import type { SelectedEventProperties } from '~/features/planner/events/EventCardContent';
import { usePlannerViewContext, useReturnToToday } from '~/features/planner/PlannerViewContext';
import {
  hasShownNotificationHintSelector,
  hideNotificationHintModal,
  notifSettingSelector,
} from '~/features/planner/plannerEventsSlice';
import { useAppPlannedEvents } from '~/features/planner/usePlannedEvents';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { ScreenProps } from '~/navigation/routes';
import { getCalendarBounds, PlannerCalendar } from './PlannerCalendar';
import { PlannerEventsList } from './PlannerEventsList';
import { PlannerFloatingActionButton } from './PlannerFloatingActionButton';

/** All that is planned: a month, and what its chosen day holds. */
export function PlannerPage({ route }: ScreenProps<'Planner'>) {
  const { i18n } = useLingui();
  const today = useRerenderOnDayChange();
  useLogVisit({ logVisit: analytics.logPlannerVisit, logLeave: analytics.logPlannerLeave });
  const { plannerSelectedDay, setPlannerSelectedDay } = usePlannerViewContext();
  useReturnToToday();
  // The cleanup runs when the page unmounts and puts the shared choice back to today. It would
  // also run if the setter changed, so the setter has to stay the same between renders or the
  // user's choice would be lost.
  useEffect(() => () => setPlannerSelectedDay(dateService.getToday()), [setPlannerSelectedDay]);

  // A link gives it as a text.
  const [isMenuOpen, setIsMenuOpen] = useState(() => String(route.params?.addEvent) === 'true');
  // The event picked in the list; the calendar uses its contentId to highlight the days that hold
  // the same content.
  const [selected, setSelected] = useState<SelectedEventProperties>();
  const hasShownHint = useSelector(hasShownNotificationHintSelector);
  // All at once: whichever month the calendar turns to, the chosen day keeps its events, also without a connection.
  const bounds = getCalendarBounds();
  // The bounds are worked out at each render, but as texts they compare equal until the month
  // changes.
  const planned = useAppPlannedEvents(bounds.minCalendarDate, bounds.maxCalendarDate);
  const { eventsListByDay } = planned;

  // Shared by the error page and the planner, so the way back and the reminders remain in reach
  // when loading fails.
  const header = {
    navigationTabRef: NavigationTabRef.MySpace,
    headerLeftNode: <HeaderNavigationButton />,
    headerRightNode: <PlannerAlarmButton />,
    withHeaderBottomShadow: true,
  };
  // An error replaces the page when there is nothing to show. Events that have already been loaded
  // stay visible through a failed refresh.
  if (planned.error && !planned.hasData) {
    // A retry that fails again rejects its promise; catching it here keeps that from surfacing as
    // an unhandled rejection.
    return (
      <PageWithHeader {...header}>
        <ErrorPage refetch={() => planned.refetch().catch(() => {})} isRefetching={planned.loading} />
      </PageWithHeader>
    );
  }
  return (
    <PageWithHeader {...header} customTitle={i18n._('Planner')}>
      <PlannerEventsList
        calendar={
          <PlannerCalendar
            // It keeps its month otherwise.
            key={today}
            {...bounds}
            selectedCalendarDate={plannerSelectedDay}
            onDayPress={day => {
              // The selection belongs to an event of the day being left, so it is dropped together
              // with that day. Otherwise the calendar would go on highlighting its content.
              setPlannerSelectedDay(day);
              setSelected(undefined);
            }}
            planned={planned}
            selectedContentId={selected?.contentId}
          />
        }
        isLoading={planned.loading && !planned.hasData}
        selectedCalendarDate={plannerSelectedDay}
        eventsForSelectedDay={eventsListByDay[plannerSelectedDay] ?? []}
        selectedEventProperties={selected}
        setSelectedEventProperties={setSelected}
        openAddEventModal={() => setIsMenuOpen(true)}
      />
      <PlannerFloatingActionButton isOpen={isMenuOpen} setIsOpen={setIsMenuOpen} />
      {!hasShownHint && Object.keys(eventsListByDay).length > 0 && <NotificationModal />}
    </PageWithHeader>
  );
}

const openSettings = () => navigate('PlannerSetting');

function PlannerAlarmButton() {
  const { i18n } = useLingui();
  // The bell counts as enabled when either of the two reminders is on: week on and weekend off
  // still shows it enabled.
  const { week, weekend } = useSelector(notifSettingSelector);
  return (
    <IconButton accessibilityLabel={i18n._('Training reminder')} variant="secondary" onPress={openSettings}>
      {({ color }) => <AlarmIcon enabled={week.enabled || weekend.enabled} color={color} />}
    </IconButton>
  );
}

/** Points to the reminders, once. */
function NotificationModal() {
  const { i18n } = useLingui();
  const dispatch = useDispatch();
  // The modal has no state of its own. It is mounted while the store says that the hint hasn't
  // been shown and at least one day has events, so closing it means changing the store.
  const hide = () => dispatch(hideNotificationHintModal());

  function configure() {
    // The hint is put away before the settings open. Going to the settings counts as having seen
    // it, just like closing it.
    hide();
    openSettings();
  }
  return (
    <ModalWithTitle visible onRequestClose={hide} title={i18n._('Hint')}>
      <Message>
        {i18n._(
          'Configure the time when you want to be notified during the week or week-end, when you have an event planned. Access this anytime by tapping the bell icon in the upper-right corner of the screen.',
        )}
      </Message>
      <AppButton title={i18n._('Configure now')} onPress={configure} />
    </ModalWithTitle>
  );
}

const Message = styled(AppText)`
  margin-bottom: ${({ theme }) => theme.margins.x6}px;
  color: ${({ theme }) => theme.colors.text.modal};
`;
