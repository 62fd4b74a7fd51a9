/*
 * Runs downloads through the real pages and store, while the test takes the part of the server and
 * the device. Pressing the button on the player page adds a job to downloadJobs, and the test then
 * moves that job on with onProgress, finish or fail. downloadedFiles holds the names of the files
 * on the device. Most checks compare it with the store's entries, since a file and its entry have
 * to come and go together.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { OfflineVideosPage } from '~/app/pages/video/OfflineVideos/OfflineVideosPage';
import { PlayerPage } from '~/app/pages/video/Player/PlayerPage';
import { getStringError } from '~/core/errors/errorCatalogue';
import { errorReporting } from '~/core/errors/errorReporting';
import { persistSlices } from '~/core/persistence/persistSlices';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { downloads } from '~/platform/downloads';
import { storage } from '~/platform/storage';
import { createVideo } from '~/test/createVideo';
import { downloadedFiles, downloadJobs } from '~/test/downloads';
import { openPage } from '~/test/openPage';
import type { createStore } from '../../../store';
import { getVideoFileName } from './getVideoFileName';
import { deleteAllVideoDownloads, deleteVideoDownload } from './removeDownloads';
import { addVideoDownload, markVideoDownloadTutorialAsSeen, updateVideoDownloadProgress } from './videoDownloadSlice';

type Store = ReturnType<typeof createStore>;

const getEntries = (store: Store) => store.getState().videoDownload.downloadInfoByVideoId;
/**
 * Undefined once the entry has gone.
 */
const getProgress = (store: Store) => getEntries(store)['warm-up']?.progressPercentage;
/** The one in front. */
async function press(name: string) {
  const buttons = await screen.findAllByRole('button', { name });
  await userEvent.press(buttons[buttons.length - 1]);
}

beforeEach(() => {
  // Both collections are shared by the tests of this file, so they are emptied in place rather
  // than replaced.
  downloadedFiles.clear();
  downloadJobs.splice(0);
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
});

/** As an earlier download has left it. */
function addDownload(store: Store, id: string) {
  // The folder in this path differs from the file's name below on purpose: files are looked up by
  // the name made from mediaId, not by the stored path.
  store.dispatch(addVideoDownload(createVideo(id), undefined, `/old/${id}.mp4`));
  // Has to follow the entry, because the reducer ignores progress for a video it doesn't know.
  store.dispatch(updateVideoDownloadProgress(id, 100));
  downloadedFiles.add(`${id}.mp4`);
}

const openVideo = (prepare?: (store: Store) => void) =>
  openPage({
    name: 'Player',
    page: PlayerPage,
    params: { contentId: 'VIDEO-warm-up', pageContext: NavigationTabRef.Training },
    prepare({ store }) {
      // Comes before the caller's prepare, so that a test can still undo it, as the first one
      // does.
      store.dispatch(markVideoDownloadTutorialAsSeen());
      prepare?.(store);
    },
  });

async function startDownload() {
  const app = await openVideo();
  await press('Download');
  // The job appears later than the press, because the video's address is checked asynchronously
  // first.
  await waitFor(() => expect(downloadJobs).toHaveLength(1));
  return { ...app, job: downloadJobs[0] };
}

it('explains the first download, shows its progress and deletes the file after a question', async () => {
  // Puts the slice back to its initial state, where hasSeenTutorial is false, so that the
  // explaining dialog appears.
  const { store } = await openVideo(({ dispatch }) => dispatch({ type: 'RESET_USER' }));
  await press('Download');
  await userEvent.press(await screen.findByRole('checkbox', { name: "Don't show anymore" }));
  await press('Download');

  await waitFor(() => expect(downloadJobs).toHaveLength(1));
  const [job] = downloadJobs;
  // An unknown length of 0 gives 0%. 126 of 300 gives 42%. 300 of 300 would be 100% but is held at
  // 99, since 100 is kept for a file that has been found on the device.
  for (const [written, total, shown] of [
    [0, 0, 0],
    [126, 300, 42],
    [300, 300, 99],
  ]) {
    act(() => job.onProgress(written, total));
    await screen.findByText(`${shown}%`);
  }
  act(() => job.finish(200));
  await screen.findByText(/Video downloaded/);
  expect(getProgress(store)).toBe(100);
  expect(store.getState().videoDownload.hasSeenTutorial).toBe(true);

  // The same button now finds an entry, so it asks about deleting instead of starting again.
  await press('Download');
  await press('Remove');
  await waitFor(() => expect(getEntries(store)).toEqual({}));
  expect([...downloadedFiles]).toEqual([]);
});

// A status other than 200 and a rejected job take different ways into the same catch block, which
// reports the error, tells the user and removes file and entry.
it.each([
  ['is refused', () => downloadJobs[0].finish(403), 'SERVER_ERROR_403'],
  ['breaks off', () => downloadJobs[0].fail(new Error('No space left')), 'No space left'],
])('says that a download which %s has failed, and leaves nothing of it', async (_, end, reason) => {
  const { store } = await startDownload();
  // Stands for what was written before the failure, so that the last check proves a deletion.
  downloadedFiles.add('warm-up.mp4');
  act(end);
  await screen.findByText(new RegExp(getStringError('CANNOT_DOWNLOAD_VIDEO')));
  await waitFor(() => expect(getEntries(store)).toEqual({}));
  expect([...downloadedFiles]).toEqual([]);
  expect(errorReporting.recordError).toHaveBeenCalledWith(new Error(reason), { context: 'When downloading video' });
});

it('ends a cancelled download in silence, whatever is still heard of it', async () => {
  const { store, job } = await startDownload();
  await press('Cancel');
  await waitFor(() => expect(getEntries(store)).toEqual({}));
  expect(downloadJobs).toEqual([]);
  // With the entry gone, the job is no longer the current one, so late progress must not bring
  // anything back.
  act(() => job.onProgress(1, 2));
  expect(getEntries(store)).toEqual({});
  expect(screen.queryByText(new RegExp(getStringError('CANNOT_DOWNLOAD_VIDEO')))).toBeNull();
});

it('waits for a file that comes late', async () => {
  const { store, job } = await startDownload();
  // The false keeps the file from appearing with the end of the job. The download then stays at 99
  // and looks again every 200 ms until the file is there.
  act(() => job.finish(200, false));
  await waitFor(() => expect(getProgress(store)).toBe(99));
  downloadedFiles.add('warm-up.mp4');
  await waitFor(() => expect(getProgress(store)).toBe(100));
});

it('has stored a complete download before the phone may end the app', async () => {
  const { store, job } = await startDownload();
  persistSlices(store, { videoDownload: {} });
  // The job is released in the finally block, after the awaited write. Reading the storage at that
  // very moment shows what would survive if the app ended there; a later look could also pass for
  // a write that came too late.
  const stored = new Promise<string | null>(resolve => {
    jest.spyOn(downloads, 'release').mockImplementationOnce(() => resolve(storage.getItem('slice:videoDownload')));
  });
  act(() => job.finish(200));
  expect(await stored).toContain('"progressPercentage":100');
  await screen.findByText(/Video downloaded/);
});

it('keeps a file that another video names too, until both have gone', async () => {
  const { store } = await openVideo(({ dispatch }) => {
    for (const id of ['squat', 'jump']) {
      // Both ids share the mediaId "legs", so both entries lead to legs.mp4.
      dispatch(addVideoDownload({ ...createVideo(id), mediaId: 'legs' }, undefined, ''));
      dispatch(updateVideoDownloadProgress(id, 100));
    }
    downloadedFiles.add('legs.mp4');
  });
  await deleteVideoDownload(store, 'squat');
  expect([...downloadedFiles]).toEqual(['legs.mp4']);
  // Two entries use the file again. Removals run one after the other: the first counts two users
  // and leaves the file, the second counts one and deletes it. Side by side, both could count two
  // and the file would stay.
  act(() => void store.dispatch(addVideoDownload({ ...createVideo('squat'), mediaId: 'legs' }, undefined, '')));
  await deleteAllVideoDownloads(store);
  expect([...downloadedFiles]).toEqual([]);
});

it('takes five videos at most', async () => {
  await openVideo(store => {
    // The limit counts entries, and five of them already reach it, so the sixth video gets the
    // alert and no job.
    for (const id of ['a', 'b', 'c', 'd', 'e']) addDownload(store, id);
  });
  await press('Download');
  await screen.findByText('Limit reached');
  expect(downloadJobs).toEqual([]);
});

it('lists what is there without a button when nobody is signed in, and opens it', async () => {
  const { getScreens } = await openPage({
    name: 'OfflineVideos',
    page: OfflineVideosPage,
    params: { isActuallyOffline: true },
    isSignedOut: true,
    prepare: ({ store }) => addDownload(store, 'squat'),
  });
  expect(screen.queryByRole('button', { name: 'Download' })).toBeNull();
  // The name may show up more than once on the page, so the first match is pressed.
  await userEvent.press((await screen.findAllByText('squat'))[0]);
  await waitFor(() =>
    expect(getScreens().at(-1)).toEqual({
      name: 'OfflinePlayer',
      params: { videoId: 'squat', isActuallyOffline: true },
    }),
  );
});

// A name must begin with a letter, digit, underscore or hyphen, which rules out "..". Slashes,
// backslashes and percent signs are refused anywhere, and an empty or null mediaId gives no name
// at all.
it.each([
  ['a1B2-c3_d4', 'a1B2-c3_d4.mp4'],
  ['../SQLite/app', undefined],
  ['..', undefined],
  ['a/b', undefined],
  ['a\\b', undefined],
  ['%2e%2e%2fb', undefined],
  ['', undefined],
  [null, undefined],
])('names the file of the media %p %p', (mediaId, fileName) => {
  expect(getVideoFileName({ mediaId })).toBe(fileName);
});
