import { screen, userEvent, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderInKit } from '~/test/renderInKit';
import { ActionSheetProvider } from './ActionSheetProvider';
import { useActionSheet } from './useActionSheet';

const onPress = jest.fn();
const onCancel = jest.fn();

function Opener() {
  const { onOpenActionSheet } = useActionSheet({
    choices: [
      { label: 'Take photo', onPress },
      undefined,
      { label: 'Delete' },
      false,
      { label: 'Cancel', isCancellation: true },
    ],
    onCancel,
  });
  return <Text onPress={onOpenActionSheet}>Open</Text>;
}

it('lists the choices that are there, in their order, and runs the chosen one', async () => {
  renderInKit(
    <ActionSheetProvider>
      <Opener />
    </ActionSheetProvider>,
  );
  await userEvent.press(screen.getByText('Open'));
  const labels = screen.getAllByRole('button').map(row => within(row).getByText(/./).props.children);
  expect(labels).toEqual(['Take photo', 'Delete', 'Cancel']);

  await userEvent.press(screen.getByText('Take photo'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onCancel).not.toHaveBeenCalled();
  expect(screen.queryByText('Delete')).toBeNull();

  await userEvent.press(screen.getByText('Open'));
  await userEvent.press(screen.getByText('Cancel'));
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Delete')).toBeNull();
});
