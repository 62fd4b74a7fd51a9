import { renderHook, waitFor } from '@testing-library/react-native';
import { toast } from '~/core/errors/toast';
import { showAlert } from '~/platform/alert';
import { crashReporter } from '~/platform/crashReporter';
import { cropRequests } from '~/platform/photoPicker/cropRequests';
import { getPickerSettings, useImagePicker } from './useImagePicker';

const mockLibrary = jest.fn();
const mockSave = jest.fn();
const mockCameraPermission = jest.fn();

jest.mock('~/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('expo-device', () => ({ ...jest.requireActual('expo-device'), isDevice: true }));
jest.mock('expo-image-picker', () => ({
  CameraType: {},
  launchImageLibraryAsync: () => mockLibrary(),
  launchCameraAsync: () => mockLibrary(),
  requestCameraPermissionsAsync: () => mockCameraPermission(),
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  manipulateAsync: (...photo: unknown[]) => mockSave(...photo),
}));

const asset = { uri: 'file:///photo.heic', width: 1200, height: 1600 };
const area = { originX: 0, originY: 0, width: 1200, height: 1600 };

const alert = jest.mocked(showAlert);
const showError = jest.spyOn(toast, 'showError').mockImplementation();
const recordError = jest.spyOn(crashReporter, 'recordError').mockImplementation();
jest.spyOn(console, 'warn').mockImplementation();

beforeEach(() => {
  jest.clearAllMocks();
  mockCameraPermission.mockResolvedValue({ granted: true });
  mockLibrary.mockResolvedValue({ canceled: false, assets: [asset] });
  mockSave.mockResolvedValue({ uri: 'file:///cropped.jpg' });
});

it.each([
  [1, 900, 900],
  [0.75, 675, 900],
  [2, 900, 450],
])('ratio %p gives a photo of %i by %i', (aspectRatio, width, height) => {
  expect(getPickerSettings(aspectRatio, { hasCircularOverlay: false })).toMatchObject({
    width,
    height,
    hasCircularOverlay: false,
    quality: 0.4,
    useFrontCamera: true,
  });
});

function startPicking(method: 'takePicture' | 'chooseFromLibrary') {
  const onImagePick = jest.fn();
  const { result } = renderHook(() => useImagePicker(onImagePick, 0.75));
  return { onImagePick, done: result.current[method]() };
}

async function endCropping(chosen?: typeof area) {
  await waitFor(() => expect(cropRequests.get()).toHaveLength(1));
  const [request] = cropRequests.get();
  cropRequests.remove(request);
  request.onEnd(chosen);
}

it('hands over the cropped photo', async () => {
  const exif = { DateTimeOriginal: '2024:03:09 18:30:00' };
  mockLibrary.mockResolvedValue({ canceled: false, assets: [{ ...asset, exif }] });
  const { onImagePick, done } = startPicking('takePicture');
  await endCropping(area);
  await done;
  expect(mockSave.mock.lastCall?.[1]).toEqual([{ crop: area }, { resize: { width: 675, height: 900 } }]);
  expect(onImagePick.mock.calls).toEqual([
    [
      {
        path: 'file:///cropped.jpg',
        name: 'unknown.jpg',
        type: 'image/jpeg',
        creationDate: new Date(2024, 2, 9, 18, 30),
      },
    ],
  ]);
});

it('says nothing when the user gives up', async () => {
  const cropping = startPicking('chooseFromLibrary');
  await endCropping();
  await cropping.done;

  mockLibrary.mockResolvedValue({ canceled: true, assets: null });
  const choosing = startPicking('chooseFromLibrary');
  await choosing.done;

  for (const { onImagePick } of [cropping, choosing]) expect(onImagePick).not.toHaveBeenCalled();
  for (const notice of [alert, showError, recordError]) expect(notice).not.toHaveBeenCalled();
});

it('leads to the settings when a permission is missing', async () => {
  mockCameraPermission.mockResolvedValue({ granted: false });
  await startPicking('takePicture').done;
  mockLibrary.mockRejectedValue(Object.assign(new Error(), { code: 'ERR_USER_REJECTED_PERMISSIONS' }));
  await startPicking('chooseFromLibrary').done;

  expect(alert.mock.calls.map(([{ title, buttons }]) => [title, buttons?.map(({ text }) => text)])).toEqual([
    ['Allow Halvora to use your camera?', ['Not now', 'Open settings']],
    ['Allow Halvora to use your photos?', ['Not now', 'Open settings']],
  ]);
  expect(showError).not.toHaveBeenCalled();
});

it.each([
  ['a camera that fails', 'takePicture', () => mockLibrary.mockRejectedValue(new Error()), 'Could not open camera'],
  [
    'a library that fails',
    'chooseFromLibrary',
    () => mockLibrary.mockRejectedValue(new Error()),
    'An unknown error happened',
  ],
  [
    'a broken photo',
    'chooseFromLibrary',
    () => mockLibrary.mockResolvedValue({ canceled: false, assets: [{ ...asset, width: 0 }] }),
    'Could not handle image',
  ],
] as const)('tells and records %s', async (_, method, fail, text) => {
  fail();
  const { onImagePick, done } = startPicking(method);
  await done;
  expect(showError.mock.calls.map(([shown]) => shown)).toEqual([text]);
  expect(recordError.mock.calls.map(([, context]) => context)).toEqual(['picking/cropping image']);
  expect(onImagePick).not.toHaveBeenCalled();
});
