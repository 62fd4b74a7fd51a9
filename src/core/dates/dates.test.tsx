import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { setDefaultOptions } from 'date-fns';
import { Text } from 'react-native';
import { getLocaleWithOptions } from '~/core/translations/I18nProvider';
import { i18n } from '~/core/translations/i18n';
import { driveAppState } from '~/test/driveAppState';
import { dateService } from './dateService';
import { formatDate, formatIntervalStringDate, timeToString } from './formatDates';
import { getIsTimeMoreThanAllowed, getTimeValuesFromSeconds } from './timeValues';
import { useDateRefreshedToTodayState } from './useDateRefreshedToTodayState';
import { useRerenderOnDayChange } from './useRerenderOnDayChange';

const speak = (locale: string) => setDefaultOptions({ locale: getLocaleWithOptions(locale) });

beforeAll(() => i18n.loadAndActivate({ locale: 'en', messages: {} }));
afterEach(() => jest.useRealTimers());

it.each([
  ['fr', 'Lun', ['Jan', 'Fév', 'Mar', 'Avr', 'Mai', 'Jui', 'Juil', 'Aoû', 'Sep', 'Oct', 'Nov', 'Déc'], '1 an 2 jours'],
  ['en', 'Mon', ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'], '1 year 2 days'],
])('speaks %s', (locale, monday, months, duration) => {
  speak(locale);
  expect(dateService.formatISOStringDateAbbreviatedDayOfWeek('2026-03-02')).toBe(monday);
  expect(months.map((_, month) => dateService.formatAbbreviatedMonth(new Date(2026, month)))).toEqual(months);
  expect(dateService.formatDuration({ years: 1, months: 0, days: 2 })).toBe(duration);
});

it('tells how long so many days are', () => {
  speak('en');
  jest.useFakeTimers({ now: new Date('2026-01-31T10:00:00') });
  expect([3, 59, 400].map(dateService.formatDays)).toEqual(['3 days', '2 months', '1 year 1 month 7 days']);
  expect(dateService.formatDistanceStringDate('2026-01-01', '2026-01-15', 'day')).toBe('14 days');
});

it.each([
  [0, ''],
  [45, '45 s'],
  [59.6, '60 s'],
  [60, '1 min'],
  [89, '1 min'],
  [90, '2 min'],
])('%d seconds read "%s"', (seconds, text) => expect(timeToString(seconds)).toBe(text));

it.each([
  ['2024-01-10', '2024-01-10', '0 days'],
  ['2024-01-10', '2024-03-15', '2 months 5 days'],
  ['2024-01-10', '2024-03-10', '2 months'],
  ['2023-01-10', '2024-01-25', '1 year'],
  ['2024-03-15', '2022-01-10', '2 years 2 months'],
])('between %s and %s lie %s', (first, second, text) => expect(formatIntervalStringDate(first, second)).toBe(text));

it('converts time values', () => {
  expect(formatDate('')).toBe('');
  expect(getTimeValuesFromSeconds(3661.2)).toEqual({ hours: 1, minutes: 1, seconds: 2 });
  expect(getTimeValuesFromSeconds(59.2)).toEqual({ hours: 0, minutes: 1, seconds: 0 });
  expect([{ hours: 6 }, { hours: 6, seconds: 1 }].map(time => getIsTimeMoreThanAllowed(time, 6))).toEqual([
    false,
    true,
  ]);
});

const Tab = createBottomTabNavigator<{ Page: undefined }>();

function Page() {
  const [day, setDay] = useDateRefreshedToTodayState();
  return <Text onPress={() => setDay('2026-02-14')}>{`${day} ${useRerenderOnDayChange()}`}</Text>;
}

it('keeps the chosen day until the screen comes back on another day', () => {
  jest.useFakeTimers({ now: new Date('2026-03-01T10:00:00') });
  const changeAppState = driveAppState();
  render(
    <NavigationContainer>
      <Tab.Navigator>
        <Tab.Screen name="Page" component={Page} />
      </Tab.Navigator>
    </NavigationContainer>,
  );
  const comeBackAt = (time: string) => {
    changeAppState('background');
    jest.setSystemTime(new Date(time));
    changeAppState('active');
  };

  fireEvent.press(screen.getByText('2026-03-01 2026-03-01'));
  comeBackAt('2026-03-01T23:59:00');
  expect(screen.getByText('2026-02-14 2026-03-01')).toBeVisible();

  comeBackAt('2026-03-02T00:01:00');
  expect(screen.getByText('2026-03-02 2026-03-02')).toBeVisible();
});
