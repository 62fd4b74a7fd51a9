/*
 * Checks the error state of RefreshView both with its own scroll view and with a list that the
 * page brings: the error takes the children's place, a second "Retry" during a fetch starts
 * nothing, and the content returns once `hasError` is false.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderInKit } from '~/test/renderInKit';
import { RefreshView } from './RefreshView';

it.each([false, true])('shows an error in place of the content and retries (own list: %s)', async withoutScrollView => {
  let finish: () => void = () => undefined;
  // The promise stays pending until `finish` is called, so the second press below falls within the
  // first fetch.
  const refetch = jest.fn(() => new Promise<void>(resolve => (finish = resolve)));
  const view = (hasError: boolean) => (
    <RefreshView refetch={refetch} hasError={hasError} withoutScrollView={withoutScrollView} subtitleError="No recipes">
      <Text>Content</Text>
    </RefreshView>
  );
  const { rerender } = renderInKit(view(true));
  expect(screen.queryByText('Content')).toBeNull();
  expect(screen.getByText('No recipes')).toBeVisible();
  expect(screen.getByText('Check your connection')).toBeVisible();

  await userEvent.press(screen.getByText('Retry'));
  await userEvent.press(screen.getByRole('button', { name: 'Retry' }));
  expect(refetch).toHaveBeenCalledTimes(1);

  finish();
  await screen.findByText('Retry');
  rerender(view(false));
  expect(screen.getByText('Content')).toBeVisible();
});
