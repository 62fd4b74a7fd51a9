import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { driveAppState } from '~/test/driveAppState';
import { useLogVisit } from './useLogVisit';

const log = jest.fn();

function Page() {
  useLogVisit({ logVisit: () => log('visit'), logLeave: ({ timeSpentOnPage }) => log(`leave ${timeSpentOnPage}`) });
  return null;
}

const Tab = createBottomTabNavigator<{ Page: undefined; Other: undefined }>();

it('logs a visit whenever the page is shown in the foreground, and a leave with its seconds when that ends', () => {
  jest.useFakeTimers();
  const changeAppState = driveAppState();

  const navigation = createNavigationContainerRef<{ Page: undefined; Other: undefined }>();
  render(
    <NavigationContainer ref={navigation}>
      <Tab.Navigator>
        <Tab.Screen name="Page" component={Page} />
        <Tab.Screen name="Other">{() => null}</Tab.Screen>
      </Tab.Navigator>
    </NavigationContainer>,
  );
  act(() => jest.advanceTimersByTime(2900));
  changeAppState('inactive');
  changeAppState('background');
  act(() => jest.advanceTimersByTime(60_000));
  changeAppState('active');
  act(() => jest.advanceTimersByTime(500));
  act(() => navigation.navigate('Other'));
  changeAppState('background');
  changeAppState('active');

  expect(log.mock.calls.flat()).toEqual(['visit', 'leave 2', 'visit', 'leave 0']);
});
