import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { Modal as SystemModal, Text } from 'react-native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { DeletionModal } from '~/app/atoms/DeletionModal/DeletionModal';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { PickerModal } from '~/app/atoms/PickerModal/PickerModal';
import { renderInKit } from '~/test/renderInKit';
import { ModalWindow } from './ModalWindow';
import { useModal } from './useModal';

function Page() {
  const quality = useModal();
  const deletion = useModal();
  return (
    <>
      <AppButton title="Choose" onPress={quality.showModal} />
      <ModalWithTitle title="Quality" visible={quality.isModalVisible} onRequestClose={quality.hideModal}>
        <AppButton title="Delete" onPress={deletion.showModal} />
        <DeletionModal opened={deletion.isModalVisible} onCancel={deletion.hideModal} onSubmit={quality.hideModal} />
      </ModalWithTitle>
    </>
  );
}

const close = {
  'the cross': () => userEvent.press(screen.getByRole('button', { name: 'Close' })),
  'a press on the dimmer': () => userEvent.press(screen.getAllByTestId('outside', { includeHiddenElements: true })[0]),
  'a press beside the card': () =>
    userEvent.press(screen.getAllByTestId('outside', { includeHiddenElements: true })[1]),
  'the back button': async () => void fireEvent(screen.UNSAFE_getAllByType(SystemModal)[0], 'requestClose'),
};

it.each(Object.entries(close))('closes on %s', async (_, doIt) => {
  renderInKit(<Page />);
  expect(screen.queryByText('Quality')).toBeNull();

  await userEvent.press(screen.getByText('Choose'));
  await userEvent.press(screen.getByText('Quality'));
  expect(screen.getByText('Quality')).toBeVisible();

  await doIt();
  expect(screen.queryByText('Quality')).toBeNull();
});

it('opens one dialog from another', async () => {
  renderInKit(<Page />);
  await userEvent.press(screen.getByText('Choose'));
  await userEvent.press(screen.getByText('Delete'));
  expect(screen.getByText('Are you sure you want to delete?')).toBeVisible();

  await userEvent.press(screen.getByText('Confirm'));
  expect(screen.queryByText('Quality')).toBeNull();
});

it('submits a picked value once, and not before there is one', async () => {
  const onSubmit = jest.fn();
  const dialog = { opened: true, onCancel: jest.fn(), onSubmit, children: null };
  const { rerender } = renderInKit(<PickerModal {...dialog} disabledConfirmButton />);
  await userEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  expect(onSubmit).not.toHaveBeenCalled();

  rerender(<PickerModal {...dialog} />);
  await userEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  rerender(<PickerModal {...dialog} isSubmitting />);
  await userEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

const PageWithHint = () => (
  <ModalWindow>
    <Text>Hint</Text>
  </ModalWindow>
);

it('hides the dialog of a page while another is in front', () => {
  const Stack = createStackNavigator<{ Planner: undefined; Search: undefined }>();
  const navigation = createNavigationContainerRef<{ Planner: undefined; Search: undefined }>();
  renderInKit(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Planner" component={PageWithHint} />
        <Stack.Screen name="Search">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getByText('Hint')).toBeVisible();
  act(() => navigation.navigate('Search'));
  expect(screen.queryByText('Hint', { includeHiddenElements: true })).toBeNull();
  act(() => navigation.goBack());
  expect(screen.getByText('Hint')).toBeVisible();
});
