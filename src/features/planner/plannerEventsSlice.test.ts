/*
 * Feeds the reducer a sign-in, a new setting, a logout and further sign-ins, and checks whose
 * reminders are left.
 */
import { resetUser, setUser } from '~/core/userActions';
import { plannerEventsReducer, setNotifSetting } from './plannerEventsSlice';

const signIn = (id: string) =>
  setUser({ id, firstName: 'Ada', gender: null, createdAt: '2026-01-01T00:00:00Z', locale: 'en' });

it('keeps the reminders of a user who logs out, but not for somebody else', () => {
  const morning = { time: '07:30', enabled: true };
  const reminders = { week: morning, weekend: morning };
  // Reducing from undefined makes the reducer start with its initial state, as a store would.
  const back = [signIn('ada'), setNotifSetting(reminders), resetUser(), signIn('ada')].reduce(
    plannerEventsReducer,
    undefined,
  );
  expect(back?.notifSetting).toEqual(reminders);
  expect(plannerEventsReducer(back, signIn('bob')).notifSetting.week.enabled).toBe(false);
});
