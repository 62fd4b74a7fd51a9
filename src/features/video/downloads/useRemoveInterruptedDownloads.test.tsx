/*
 * Checks the cleaning up at the start and at a change of user, and the migrations of stored
 * entries. The first two tests fill the store and downloadedFiles with states that do or don't fit
 * together, render the hook, and wait until files and entries agree again.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { setUser } from '~/core/userActions';
import { createTestApp } from '~/test/createTestApp';
import { createVideo } from '~/test/createVideo';
import { downloadedFiles } from '~/test/downloads';
import { useRemoveInterruptedDownloads } from './useRemoveInterruptedDownloads';
import { addVideoDownload, migrations, updateVideoDownloadProgress } from './videoDownloadSlice';

const DAY = 24 * 60 * 60_000;

it('keeps complete downloads for 30 days, and nothing else', async () => {
  const { store, wrapper } = await createTestApp();
  // One complete download that stays, one that is too old, one that stopped at 60%, and one whose
  // file has gone.
  const names = ['kept', 'expired', 'interrupted', 'missing'];
  const infos = names.map(id => [
    id,
    {
      createdAt: Date.now() - (id === 'expired' ? 31 : 30) * DAY,
      video: { id, mediaId: id },
      filePath: `/folder/of/an/older/version/${id}.mp4`,
      progressPercentage: id === 'interrupted' ? 60 : 100,
      jobId: id === 'interrupted' ? 1 : undefined,
    },
  ]);
  store.dispatch({
    type: 'RESTORE_SLICES',
    payload: { videoDownload: { hasSeenTutorial: true, downloadInfoByVideoId: Object.fromEntries(infos) } },
  });
  // "missing" gets no file, and "without-entry" is a file that no entry names. Both halves have to
  // be cleaned up.
  for (const name of ['kept', 'expired', 'interrupted', 'without-entry']) downloadedFiles.add(`${name}.mp4`);

  renderHook(useRemoveInterruptedDownloads, { wrapper });

  // Files without an entry are deleted last, so once this one is left alone the entries are
  // settled too.
  await waitFor(() => expect([...downloadedFiles]).toEqual(['kept.mp4']));
  expect(Object.keys(store.getState().videoDownload.downloadInfoByVideoId)).toEqual(['kept']);
});

it("forgets the last user's downloads when somebody else signs in, also without a logout between", async () => {
  const { account, store, wrapper } = await createTestApp();
  store.dispatch(addVideoDownload(createVideo('squat'), undefined, ''));
  store.dispatch(updateVideoDownloadProgress('squat', 100));
  downloadedFiles.add('squat.mp4');
  renderHook(useRemoveInterruptedDownloads, { wrapper });
  const { id, firstName, gender, createdAt, locale } = account;
  const signIn = (userId: string) =>
    act(async () => void store.dispatch(setUser({ id: userId, firstName, gender, createdAt, locale })));

  // The first sign-in takes over downloads that have no owner yet, so the file stays.
  await signIn(id);
  expect([...downloadedFiles]).toEqual(['squat.mp4']);

  // The reducer drops the entries at once, but leaves the file. The hook sees the new owner and
  // deletes squat.mp4 as a file without an entry, which takes a moment longer.
  await signIn('bob');
  expect(store.getState().videoDownload.downloadInfoByVideoId).toEqual({});
  await waitFor(() => expect([...downloadedFiles]).toEqual([]));
});

it('reads the entries of older versions', () => {
  const old = {
    hasSeenTutorial: true,
    downloadInfoByVideoId: {
      squat: {
        title: { id: 't', fr: 'Squat' },
        video: {
          exerciseTags: [{ id: 'e', displayName: { fr: 'Jambes' } }],
          mostPopularPrograms: [{ title: { fr: 'Yoga' } }],
        },
      },
      empty: null,
    },
  };
  // Applies the steps in order: step 0 fills in createdAt and drops the null entry, step 1 moves
  // each text from fr to localized.
  const state = [0, 1].reduce((state: object, step) => migrations[step](state), old);
  expect(state).toEqual({
    hasSeenTutorial: true,
    downloadInfoByVideoId: {
      squat: {
        createdAt: expect.any(Number),
        title: { id: 't', localized: 'Squat' },
        video: {
          exerciseTags: [{ id: 'e', displayName: { localized: 'Jambes' } }],
          mostPopularPrograms: [{ title: { localized: 'Yoga' } }],
        },
      },
    },
  });
});
