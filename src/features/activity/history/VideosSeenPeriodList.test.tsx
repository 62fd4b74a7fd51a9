import { fireEvent, screen } from '@testing-library/react-native';
import { Platform, ScrollView } from 'react-native';
import { renderInKit } from '~/test/renderInKit';
import { VideosSeenPeriodList } from './VideosSeenPeriodList';

afterEach(() => jest.restoreAllMocks());

it('leaves a swipe to the page on Android while all months are in sight, and shows them from the first', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const months = [new Date(2026, 0), new Date(2026, 1)];
  renderInKit(<VideosSeenPeriodList months={months} selectedMonth={months[0]} onSelectMonth={() => {}} />);
  const row = screen.UNSAFE_getByType(ScrollView);
  fireEvent(row, 'layout', { nativeEvent: { layout: { width: 412, height: 60 } } });
  const scrollAt = (contentWidth: number) => {
    fireEvent(row, 'contentSizeChange', contentWidth, 60);
    const { scrollEnabled, contentOffset } = row.props;
    return { scrollEnabled, contentOffset };
  };
  const scrolls = { scrollEnabled: true, contentOffset: undefined };
  const rests = { scrollEnabled: false, contentOffset: { x: 0, y: 0 } };
  expect([700, 412, 700].map(scrollAt)).toEqual([scrolls, rests, scrolls]);
});
