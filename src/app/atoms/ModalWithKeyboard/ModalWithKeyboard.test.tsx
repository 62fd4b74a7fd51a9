import { fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'jotai';
import { Modal } from 'react-native';
import { SplashScreenModal } from '~/core/splash/SplashScreenModal';
import { renderInKit } from '~/test/renderInKit';
import { ModalWithKeyboard } from './ModalWithKeyboard';

it('opens on iOS once the splash screen has gone', () => {
  renderInKit(
    // With a splash screen of its own: the kit's has gone.
    <Provider>
      <SplashScreenModal />
      <ModalWithKeyboard isVisible title="Add training time" onClose={jest.fn()} />
    </Provider>,
  );
  expect(screen.queryByText('Add training time')).toBeNull();

  fireEvent(screen.UNSAFE_getAllByType(Modal)[0], 'dismiss');
  expect(screen.getByText('Add training time')).toBeVisible();
});
