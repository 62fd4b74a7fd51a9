import { screen, userEvent } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { AccessibilityInfo, type TextInput } from 'react-native';
import { renderInKit } from '~/test/renderInKit';
import { AppTextInput, type AppTextInputProps } from './AppTextInput';

function Field(props: AppTextInputProps) {
  const [value, setValue] = useState('');
  return <AppTextInput value={value} onChangeText={setValue} {...props} />;
}

it('turns its placeholder into a title, and hides a password until asked', async () => {
  const ref = createRef<TextInput>();
  renderInKit(<Field ref={ref} type="password" placeholder="Password" focusedPlaceholder="Password (8 characters)" />);
  const field = screen.getByPlaceholderText('Password');
  expect(screen.queryByText('Password (8 characters)')).toBeNull();

  await userEvent.type(field, 'secret');
  expect(screen.getByText('Password (8 characters)')).toBeVisible();
  expect(field).toHaveDisplayValue('secret');
  expect(ref.current?.props.secureTextEntry).toBe(true);

  await userEvent.press(screen.getByRole('button', { name: 'Show the password' }));
  expect(ref.current?.props.secureTextEntry).toBe(false);
});

it('asks for the right keyboard, and shows and says its error', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  renderInKit(<Field type="email" placeholder="E-mail" error="Unknown address" />);
  expect(screen.getByLabelText('E-mail').props).toMatchObject({ keyboardType: 'email-address', autoComplete: 'email' });
  expect(screen.getByRole('alert')).toHaveTextContent('Unknown address');
  expect(say).toHaveBeenCalledWith('Unknown address', { queue: true });
});
