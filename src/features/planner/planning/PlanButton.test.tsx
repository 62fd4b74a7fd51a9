/*
 * Drives the plan button on a page with a test backend, which keeps the planned events and can be
 * made to fail. openButton takes the common path: it opens the dialog, where today is chosen
 * already, adds a day of the next month and confirms. The tests then compare the account's events,
 * the scheduled reminders and the state of the dialog with the days it returns. The last test
 * takes its own path, as it needs a program and a session around the button.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { addDays, addMonths, parseISO, startOfMonth } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { ProgramContextProvider } from '~/features/programs/ProgramContext';
import { SessionContextProvider } from '~/features/programs/SessionContext';
import { useSession } from '~/features/programs/session/useSession';
import { localNotifications } from '~/platform/localNotifications';
import { openPage } from '~/test/openPage';
import type { Fault } from '../../../../backend/faults';
import { setNotifSetting } from '../plannerEventsSlice';
import { PlanButton } from './PlanButton';

// One test replaces the clock and openButton spies on the notifications; both have to be undone
// before the next test.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const press = async (text: string) => userEvent.press(await screen.findByText(text));

/** Reminds until the end of each day. */
const reminder = { time: '23:59', enabled: true };

/**
 * The label holds the whole date, so the same day number in a neighbouring month can't be pressed
 * by mistake.
 */
const chooseDay = (day: Date) => userEvent.press(screen.getByLabelText(dateService.format(day, 'PPPP')));

/**
 * The fault hits the creation of events alone. What is passed as meanwhile runs after the page has
 * opened and before Plan is pressed.
 */
async function openButton({ fault, meanwhile = () => {} }: { fault?: Fault; meanwhile?: () => void } = {}) {
  const onConfirmPlan = jest.fn();
  jest.spyOn(localNotifications, 'getScheduled').mockResolvedValue([]);
  const schedule = jest.spyOn(localNotifications, 'schedule').mockResolvedValue();
  const app = await openPage({
    name: 'Program',
    params: { id: 'program', pageContext: 'TRAINING' },
    page: () => <PlanButton type="PlannerRecipeEvent" contentId="RECIPE-shakshuka" onConfirmPlan={onConfirmPlan} />,
    prepare({ backend, store }) {
      // Reminders are off in the initial state, so they are turned on before the button is used.
      store.dispatch(setNotifSetting({ week: reminder, weekend: reminder }));
      if (fault) backend.faults.add({ operation: 'createPlannerEvents', ...fault });
    },
  });
  meanwhile();
  await userEvent.press(screen.getByRole('button', { name: 'Plan' }));
  // Today is chosen already. In the month after, every day can be.
  await userEvent.press(await screen.findByLabelText('Next month'));
  // The first of next month plus nine days is its 10th, a day that each month has. From any day in
  // March 2026 this gives 2026-04-10.
  const day = addDays(startOfMonth(addMonths(new Date(), 1)), 9);
  await chooseDay(day);
  await press('Confirm');
  // Today comes before a day of next month, so these days are in the sorted order in which they
  // are sent.
  return { ...app, schedule, onConfirmPlan, days: [dateService.getToday(), dateService.formatToCalendarDate(day)] };
}

it('plans a content on the chosen days, reminds of each and leads to the planner', async () => {
  const { account, onConfirmPlan, days, schedule, getScreens } = await openButton();
  await screen.findByText('Planning done');
  expect(onConfirmPlan).toHaveBeenCalledTimes(1);
  expect(account.plannerEvents.map(({ day }) => day)).toEqual(days);
  expect(screen.queryByText('Confirm')).toBeNull();
  // Waited for, because the reminders are updated in the background and planning doesn't wait for
  // them.
  await waitFor(() => expect(schedule.mock.calls.map(([{ id }]) => id)).toEqual(days.map(day => `planner_${day}`)));
  await press('See');
  expect(getScreens().at(-1)?.name).toBe('Planner');
});

it('plans the same days once, in whichever order they are chosen after a lost answer', async () => {
  // A lasting fault stays until it is cleared, so the second attempt below is the one that gets
  // its answer.
  const { account, backend, days } = await openButton({ fault: { isAnswerLost: true, isLasting: true } });
  await screen.findByText(/^A network error occurred/);
  backend.faults.clear();
  // The first confirmation emptied the choice, so both days are chosen again, the later one first.
  // Sorting them before sending makes this request equal to the first.
  await chooseDay(parseISO(days[1]));
  await userEvent.press(screen.getByLabelText('Previous month'));
  await chooseDay(new Date());
  await press('Confirm');
  await screen.findByText('Planning done');
  // Two events and not four: the repeated request added nothing.
  expect(account.plannerEvents.map(({ day }) => day)).toEqual(days);
});

it('stays open, with nothing chosen, when the server refuses', async () => {
  const { onConfirmPlan } = await openButton({ fault: { code: 'REFUSED' } });
  // Confirm is disabled by the empty choice, not by the refusal itself.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled());
  expect(onConfirmPlan).not.toHaveBeenCalled();
});

it('no longer plans the day on which its page was opened, once that has gone', async () => {
  // Two minutes carry the clock past midnight, so the day chosen on opening is in the past and
  // gets filtered out. With advanceTimers the fake clock moves along with real time, without which
  // the awaited presses could hang.
  jest.useFakeTimers({ advanceTimers: true, now: new Date('2026-03-10T23:59:00') });
  const { account } = await openButton({ meanwhile: () => jest.setSystemTime(new Date('2026-03-11T00:01:00')) });
  await screen.findByText('Planning done');
  expect(account.plannerEvents.map(({ day }) => day)).toEqual(['2026-04-10']);
});

const ids = { programId: 'suitcase-gym', id: 'suitcase-gym-week-1-session-1' };

function SessionWithButton() {
  const { session, program } = useSession(ids);
  // Nothing is drawn until both are there, which is why the test waits for the button to be found.
  if (!session || !program) return null;
  return (
    <ProgramContextProvider program={program}>
      <SessionContextProvider session={session}>
        <PlanButton type="PlannerVideoEvent" contentId="VIDEO-warm-up" />
      </SessionContextProvider>
    </ProgramContextProvider>
  );
}

it('remembers the session whose video is planned', async () => {
  const params = { ...ids, pageContext: 'TRAINING' } as const;
  const { account } = await openPage({ name: 'Session', params, page: SessionWithButton });
  await userEvent.press(await screen.findByRole('button', { name: 'Plan' }));
  // The planner's day is chosen from the start, so Confirm can be pressed at once.
  await press('Confirm');
  await screen.findByText('Planning done');
  // The button is given the content alone; the ids of the program and the session come from the
  // contexts around it.
  const planned = { contentId: 'VIDEO-warm-up', programId: ids.programId, sessionId: ids.id };
  expect(account.plannerEvents).toEqual([expect.objectContaining(planned)]);
});
