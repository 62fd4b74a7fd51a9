/*
 * Follows a cooking timer on both systems through start, pause, extension, removal and its end.
 * While the timer runs, the test reads the notification planned for its end; once the time is
 * skipped, it counts the sounds being played. Each stage continues from the timer state left by
 * the one before.
 */
import type { Os } from './openPhone';
import { openPhoneSignedIn } from './openPhoneSignedIn';

it.each<Os>(['android', 'ios'])("has %s tell the end of a step's timer, and ring until touched", async os => {
  const phone = await openPhoneSignedIn(os);
  const getSecondsLeft = () => {
    // Looks at the first planned notification only and gives undefined if there is none, which
    // makes the comparisons below fail.
    const [notification] = phone.notifications.values();
    return notification && (notification.date.getTime() - Date.now()) / 1000;
  };
  // Leaves half a second for the planning, then allows for up to five seconds gone by: 600 accepts
  // anything above 595 up to 600.
  const expectSecondsLeft = async (seconds: number) => {
    await new Promise(resolve => setTimeout(resolve, 500));
    expect(getSecondsLeft()).toBeGreaterThan(seconds - 5);
    expect(getSecondsLeft()).toBeLessThanOrEqual(seconds);
  };

  // Android would ask with an alert of its own.
  await phone.open('pushNotifications');
  await phone.press('I accept notifications');
  await phone.open('recipeStepByStep/shakshuka');
  await phone.press('Timer');
  await phone.type('Minutes', '10');
  await phone.press('Start up');
  await expectSecondsLeft(600);
  expect([...phone.notifications.values()]).toMatchObject([{ content: { body: 'Time is up!' } }]);

  await phone.press('Timer');
  await phone.press('Pause');
  await new Promise(resolve => setTimeout(resolve, 500));
  expect(phone.notifications.size).toBe(0);
  await phone.press('+ 1 min');
  await phone.press('Start up');
  // The pause came within moments of the start, so nearly the full 600 seconds were left, and the
  // added minute makes 660.
  await expectSecondsLeft(660);

  await phone.press('Remove');
  await phone.see('Create a timer');
  expect(phone.notifications.size).toBe(0);

  await phone.type('Minutes', '10');
  await phone.press('Start up');
  await expectSecondsLeft(600);
  await phone.open('myShoppingList');
  await phone.press('Shopping list');
  await phone.press('Add an ingredient');
  await phone.see('Quantity (Optional)');
  // One second past the ten minutes, while another screen is open: the ringing mustn't depend on
  // the timer being in view.
  phone.skip(601);
  await phone.waitUntilQuiet();
  expect(phone.sounds.size).toBe(1);
  // Whoever happens to touch the app as it begins hasn't heard it.
  await phone.tap('Finish', 1000);
  expect(phone.sounds.size).toBe(1);
  phone.skip(2);
  await phone.tap('Finish', 3000);
  expect(phone.sounds.size).toBe(0);
});
