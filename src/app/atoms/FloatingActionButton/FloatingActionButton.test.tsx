import { act, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { useBackHandler } from '~/core/hooks/useBackHandler';
import { renderInKit } from '~/test/renderInKit';
import { FloatingActionButton } from './FloatingActionButton';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
jest.mock('~/core/hooks/useBackHandler');

function Page({ log }: { log: (call: string) => void }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <FloatingActionButton
      isOpen={isOpen}
      setIsOpen={update => {
        log('toggle');
        setIsOpen(update);
      }}
      actions={[{ label: 'Recipes', icon: <Text>icon</Text>, onPress: () => log('recipes') }]}
    />
  );
}

it('unfolds its actions, and closes before it runs one', async () => {
  const calls: string[] = [];
  renderInKit(<Page log={call => calls.push(call)} />);
  expect(screen.queryByRole('button', { name: 'Recipes' })).toBeNull();

  await userEvent.press(screen.getByRole('button', { name: 'Add' }));
  expect(screen.getByRole('button', { name: 'Add', expanded: true })).toBeVisible();

  await userEvent.press(screen.getByRole('button', { name: 'Recipes' }));
  expect(calls).toEqual(['toggle', 'toggle', 'recipes']);
  expect(screen.getByRole('button', { name: 'Add', expanded: false })).toBeVisible();
});

it('closes on the back button, which else leaves the page', async () => {
  let onBack = () => false;
  jest.mocked(useBackHandler).mockImplementation(handler => {
    onBack = handler;
  });
  renderInKit(<Page log={() => {}} />);
  expect(onBack()).toBe(false);

  await userEvent.press(screen.getByRole('button', { name: 'Add' }));
  act(() => expect(onBack()).toBe(true));
  expect(screen.getByRole('button', { name: 'Add', expanded: false })).toBeVisible();
});
