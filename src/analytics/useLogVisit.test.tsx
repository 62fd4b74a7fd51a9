/*
 * Tests `useLogVisit` on a page in a real tab navigator, with fake timers and a driven app state.
 * The page logs its filter in both callbacks, which shows whose values a leave reports.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { useState } from 'react';
import { driveAppState } from '~/test/driveAppState';
import { useLogVisit } from './useLogVisit';

const log = jest.fn();

/**
 * Set at each render of the page, so the test can change the filter from outside.
 */
let choose: (filter: string) => void;

function Page() {
  const [filter, setFilter] = useState('all');
  choose = setFilter;
  useLogVisit({
    logVisit: () => log(`visit ${filter}`),
    logLeave: ({ timeSpentOnPage }) => log(`leave ${filter} ${timeSpentOnPage}`),
  });
  return null;
}

const Tab = createBottomTabNavigator<{ Page: undefined; Other: undefined }>();

it('logs a visit of what is shown whenever the page is in the foreground, and a leave with its seconds', () => {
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
  // Changing the filter logs nothing by itself, and the leave that follows still names 'all', the
  // filter of its visit.
  act(() => choose('yoga'));
  changeAppState('inactive');
  changeAppState('background');
  // This minute in the background belongs to no visit.
  act(() => jest.advanceTimersByTime(60_000));
  changeAppState('active');
  act(() => jest.advanceTimersByTime(500));
  act(() => navigation.navigate('Other'));
  // The page is no longer in focus, so leaving and reopening the app adds nothing.
  changeAppState('background');
  changeAppState('active');

  // Seconds are cut, not rounded: 2,900 ms gives 2 and 500 ms gives 0.
  expect(log.mock.calls.flat()).toEqual(['visit all', 'leave all 2', 'visit yoga', 'leave yoga 0']);
});
