import { fireEvent, screen } from '@testing-library/react-native';
import type { ActivityKind } from '~/core/schemaEnums';
import { renderInKit } from '~/test/renderInKit';
import { ActivityKindButton } from './ActivityKindButton';
import { ActivityKindList } from './ActivityKindList';
import { getTotalActivityList } from './activityKinds';

/** The API may learn it after this version of the app. */
const unknownKind = 'CLIMBING' as ActivityKind;

it('adds up each kind and sorts unknown ones last', () => {
  const periodOf = (kind: ActivityKind, activeTimeInSeconds: number) => ({
    activeTimeInSecondsForPeriodByKind: [{ __typename: 'ActiveTimeForKind' as const, kind, activeTimeInSeconds }],
  });
  const periods = [periodOf(unknownKind, 1), periodOf('OTHER', 2), {}, periodOf('QRN', 4), periodOf('OTHER', 8)];
  expect(getTotalActivityList(periods)).toEqual([
    { kind: 'QRN', totalActiveTime: 4 },
    { kind: 'OTHER', totalActiveTime: 10 },
    { kind: unknownKind, totalActiveTime: 1 },
  ]);
});

it('lets one kind be chosen among all', () => {
  const select = jest.fn();
  renderInKit(<ActivityKindList selectedActivityKind="RUNNING" setSelectedActivityKind={select} />);
  const buttons = screen.getAllByRole('button');
  expect(buttons.map(({ props }) => props.accessibilityLabel)).toEqual([
    'QRN',
    'Walking',
    'Running',
    'Gym',
    'Cycling',
    'Swimming',
    'Dancing',
    'Other',
  ]);
  expect(screen.getByRole('button', { name: 'Running' })).toHaveStyle({ backgroundColor: '#A1D6D6' });
  fireEvent.press(screen.getByText('Swimming'));
  expect(select).toHaveBeenCalledWith('SWIMMING');
});

it('draws a kind that it does not know', () => {
  renderInKit(
    <ActivityKindButton
      activityKind={unknownKind}
      selectedActivityKind={unknownKind}
      onPressActivityKind={jest.fn()}
    />,
  );
  expect(screen.getByRole('button', { name: unknownKind })).toHaveStyle({ backgroundColor: '#939393' });
});
