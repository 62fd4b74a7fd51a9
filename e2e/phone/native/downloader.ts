import type { Outside } from './outside';

type Request = { id: string; url: string; destination: string };
type Emit = (event: string, value: object) => void;

const RUNNING = 0;

/** The system's own downloads, which go on when the app ends. */
export function createDownloader({ os, downloads, request }: Outside, emitToAll: Emit) {
  const { files, jobs } = downloads;
  const listeners = new Map<string, (value: object) => void>();
  const listen = (event: string) => (listener: (value: object) => void) => void listeners.set(event, listener);
  const emit: Emit = (event, value) =>
    os === 'ios' ? listeners.get(event)?.(value) : emitToAll(`download${event}`, value);

  return {
    getConstants: () => ({ TaskRunning: RUNNING, TaskSuspended: 1, TaskCanceling: 2, TaskCompleted: 3 }),
    onDownloadBegin: listen('Begin'),
    onDownloadProgress: listen('Progress'),
    onDownloadComplete: listen('Complete'),
    onDownloadFailed: listen('Failed'),
    async download({ id, url, destination }: Request) {
      const address = `file://${destination}`;
      jobs.add(id);
      files.set(address, 1);
      await undefined;
      emit('Progress', [{ id, bytesDownloaded: 42, bytesTotal: 100 }]);
      if (downloads.areStuck) return;
      const { status, bytes } = await request(url, {}).answer;
      if (!jobs.delete(id)) return;
      if (status !== 200) return emit('Failed', { id, error: 'Refused', errorCode: status });
      const size = bytes.byteLength;
      files.set(address, size);
      emit('Complete', { id, location: destination, bytesDownloaded: size, bytesTotal: size });
    },
    stopTask: async (id: string) => void jobs.delete(id),
    getExistingDownloadTasks: async () =>
      [...jobs].map(id => ({ id, metadata: '{}', state: RUNNING, bytesDownloaded: 42, bytesTotal: 100 })),
    completeHandler: async () => {},
  };
}
