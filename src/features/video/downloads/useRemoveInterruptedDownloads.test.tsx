import { renderHook, waitFor } from '@testing-library/react-native';
import { createTestApp } from '~/test/createTestApp';
import { downloadedFiles } from '~/test/downloads';
import { useRemoveInterruptedDownloads } from './useRemoveInterruptedDownloads';
import { migrations } from './videoDownloadSlice';

const DAY = 24 * 60 * 60_000;

it('keeps complete downloads for 30 days, and nothing else', async () => {
  const { store, wrapper } = await createTestApp();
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
  for (const name of ['kept', 'expired', 'interrupted', 'without-entry']) downloadedFiles.add(`${name}.mp4`);

  renderHook(useRemoveInterruptedDownloads, { wrapper });

  await waitFor(() => expect([...downloadedFiles]).toEqual(['kept.mp4']));
  expect(Object.keys(store.getState().videoDownload.downloadInfoByVideoId)).toEqual(['kept']);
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
