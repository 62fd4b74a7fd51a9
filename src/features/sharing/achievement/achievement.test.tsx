import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { errorReporting } from '~/core/errors/errorReporting';
import { toast } from '~/core/errors/toast';
import * as promises from '~/core/utils/promises';
import * as installedApps from '~/platform/installedApps';
import { photoLibrary } from '~/platform/photoLibrary';
import { systemLinks } from '~/platform/systemLinks';
import { createTestApp } from '~/test/createTestApp';
import { ShareBottomSheetContextProvider, useShareBottomSheetContext } from './ShareBottomSheetContext';

const savePhoto = jest.spyOn(photoLibrary, 'savePhoto');
const openLink = jest.spyOn(systemLinks, 'open');
const shareDefaultLink = jest.fn();

beforeEach(() => {
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
  jest.spyOn(promises, 'wait').mockResolvedValue();
  savePhoto.mockReset().mockResolvedValue();
  openLink.mockReset().mockResolvedValue();
});

/** A session with three cards, one of which has gone since. */
function Page() {
  const { shotsRef, showShareBottomSheet } = useShareBottomSheetContext();
  useEffect(() => {
    shotsRef.current[2] = null;
  }, [shotsRef]);
  const keep = (index: number) => (view: View | null) => {
    shotsRef.current[index] = view;
  };
  return (
    <>
      <View ref={keep(0)} />
      <View ref={keep(1)} />
      <AppButton title="Done" onPress={showShareBottomSheet} />
    </>
  );
}

async function finishSession(isInstalled: boolean) {
  jest.spyOn(installedApps, 'hasAppFor').mockResolvedValue(isInstalled);
  const { wrapper } = await createTestApp();
  render(
    <ShareBottomSheetContextProvider
      initialBottomSheetStep="video_content"
      description="Legs"
      previewType="session"
      shareDefaultLink={shareDefaultLink}
    >
      <Page />
    </ShareBottomSheetContextProvider>,
    { wrapper },
  );
  fireEvent.press(await screen.findByText('Done'));
  await screen.findByText('Bravo Ada!');
}

async function saveCaptures() {
  await finishSession(true);
  fireEvent.press(await screen.findByText('Share as an Instagram story'));
  await screen.findByText(/^Save a capture of each video/);
  fireEvent.press(screen.getByText('Save a capture'));
}

it('saves the pictures and leads to the story camera', async () => {
  await saveCaptures();
  await screen.findByText('Capture saved in your phone');
  expect(savePhoto).toHaveBeenCalledTimes(2);
  await waitFor(() => expect(openLink).toHaveBeenCalledWith('instagram://story-camera'));
});

it.each([
  ['the user refuses', 'Permission denied', 'You need to allow access to your photos to save the capture.'],
  ['the phone is full', 'No space left', /^An unknown error happened/],
])('stays where it is when %s', async (_, failure, message) => {
  savePhoto.mockRejectedValue(new Error(failure));
  const showError = jest.spyOn(toast, 'showError');
  await saveCaptures();
  await waitFor(() => expect(showError.mock.calls.at(-1)?.[0]).toMatch(message));
  expect(openLink).not.toHaveBeenCalled();
  expect(screen.getByText('Save a capture')).toBeVisible();
});

it('offers the link where the other app is missing', async () => {
  await finishSession(false);
  fireEvent.press(await screen.findByText('Share'));
  expect(shareDefaultLink).toHaveBeenCalledTimes(1);
});
