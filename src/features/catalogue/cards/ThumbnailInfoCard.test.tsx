/*
 * Renders the card with a network cut on its video query, presses play through a footer of its
 * own, and checks both the way back to the picture and the single error message.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { getStringError } from '~/core/errors/errorCatalogue';
import { toast } from '~/core/errors/toast';
import { DisplayedContentType } from '~/core/schemaEnums';
import { createTestApp } from '~/test/createTestApp';
import { ThumbnailInfoCard } from './ThumbnailInfoCard';

it('tells once that a trailer can’t be had, and shows its picture again', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const showError = jest.spyOn(toast, 'showError');
  // The fault must be in place before the press, since the video is fetched only then.
  const { backend, wrapper } = await createTestApp();
  backend.faults.add({ operation: 'videoById', isNetworkCut: true });
  render(
    <NavigationContainer>
      <ThumbnailInfoCard
        imageUrl=""
        onPress={() => {}}
        thumbnailInfo={{ contentId: 'suitcase-gym', thumbnailTitles: {}, thumbnailDescriptionsList: [] }}
        thumbnailSize="BIG"
        aspectRatio={1}
        portraitVideoId="teaser-suitcase-gym"
        contentType={DisplayedContentType.Program}
        renderFooter={({ onPlayButtonPress }) => <AppButton title="Trailer" onPress={onPlayButtonPress} />}
      />
    </NavigationContainer>,
    { wrapper },
  );
  await act(async () => fireEvent.press(screen.getByText('Trailer')));
  // The footer isn't drawn on the teaser side, so finding the button again shows that the card has
  // left it.
  await waitFor(() => expect(screen.getByText('Trailer')).toBeVisible());
  // Comparing the whole list of calls also fails on a second message.
  expect(showError.mock.calls).toEqual([[getStringError('NETWORK')]]);
  jest.restoreAllMocks();
});
