/*
 * Checks that the picker keeps the day it highlights apart from the day it submits. With no
 * initial date it marks today, yet "Confirm" does nothing until a day is pressed.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { screen, userEvent } from '@testing-library/react-native';
import { dateService } from '~/core/dates/dateService';
import { renderInKit } from '~/test/renderInKit';
import { SingleDatePickerModal } from './SingleDatePickerModal';

const Tab = createBottomTabNavigator();

it('shows today as chosen, but submits only a day that was pressed', async () => {
  const onSubmit = jest.fn();
  renderInKit(
    <NavigationContainer>
      <Tab.Navigator>
        <Tab.Screen name="Planner">
          {() => <SingleDatePickerModal opened onSubmit={onSubmit} onCancel={() => {}} />}
        </Tab.Screen>
      </Tab.Navigator>
    </NavigationContainer>,
  );
  const today = dateService.getToday();
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName(dateService.format(today, 'PPPP'));

  await userEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  // Today is only the fallback for the highlight. The chosen date is still undefined, which
  // disables the button.
  expect(onSubmit).not.toHaveBeenCalled();

  // The text must match as a whole, so days such as 10 or 21 are not found.
  await userEvent.press(screen.getByText('1'));
  await userEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  // If today is "2024-05-17", the slice gives "2024-05" and the expected date is "2024-05-01".
  expect(onSubmit.mock.calls).toEqual([[`${today.slice(0, 7)}-01`]]);
});
