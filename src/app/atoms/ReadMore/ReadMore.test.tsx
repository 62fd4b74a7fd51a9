import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { analytics } from '~/analytics/analytics';
import { renderInKit } from '~/test/renderInKit';
import { ReadMore } from './ReadMore';

const lay = (height: number) =>
  fireEvent(screen.getByText('Content'), 'layout', { nativeEvent: { layout: { height } } });

function renderContent(height: number) {
  renderInKit(
    <ReadMore>
      <Text>Content</Text>
    </ReadMore>,
  );
  lay(height);
}

afterEach(() => jest.restoreAllMocks());

it('opens and closes long content by its button and by the text, and logs each opening', async () => {
  const log = jest.spyOn(analytics, 'logClickReadMore').mockImplementation();
  renderContent(101);

  await userEvent.press(screen.getByRole('button', { name: 'Show' }));
  expect(log).toHaveBeenCalledTimes(1);

  await userEvent.press(screen.getByText('Content'));
  expect(log).toHaveBeenCalledTimes(1);

  await userEvent.press(screen.getByText('Content'));
  expect(screen.getByRole('button', { name: 'Hide' })).toBeVisible();
  expect(log).toHaveBeenCalledTimes(2);
});

it('leaves content alone that was short at first, also when it grows', async () => {
  const log = jest.spyOn(analytics, 'logClickReadMore').mockImplementation();
  renderContent(100);
  lay(500);

  await userEvent.press(screen.getByText('Content'));
  expect(screen.queryByRole('button')).toBeNull();
  expect(log).not.toHaveBeenCalled();
});
