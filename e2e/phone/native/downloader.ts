import type { Outside } from './outside';

type Request = { id: string; url: string; destination: string };
type Emit = (event: string, value: object) => void;

const RUNNING = 0;

/** The system's downloads. They go on when the app ends, and what ends meanwhile is heard of by nobody. */
export function createDownloader({ os, files, jobs, request }: Outside, emitToAll: Emit) {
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
      jobs.add(id);
      const { status, bytes } = await request(url, {}).answer;
      if (!jobs.delete(id)) return;
      if (status !== 200) return emit('Failed', { id, error: 'Refused', errorCode: status });
      files.set(`file://${destination}`, bytes.byteLength);
      emit('Complete', { id, location: destination, bytesDownloaded: bytes.byteLength, bytesTotal: bytes.byteLength });
    },
    stopTask: async (id: string) => void jobs.delete(id),
    getExistingDownloadTasks: async () =>
      [...jobs].map(id => ({ id, metadata: '{}', state: RUNNING, bytesDownloaded: 1, bytesTotal: 2 })),
    completeHandler: async () => {},
  };
}
