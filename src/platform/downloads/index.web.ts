import { type DownloadRequest, type Downloads, isDownload } from './types';

type Job = { controller: AbortController; end: Promise<unknown> };

const PROGRESS_INTERVAL = 1000;

const jobs = new Map<number, Job>();

/** Never that of an earlier run. */
let lastJobId = Date.now();

/** Each stays valid until its file goes. */
const addresses = new Map<string, string>();

/** What Chromium adds to the name of a file that is being written. Killed, it leaves that one behind. */
const UNFINISHED = '.crswap';

const getFolder = async () => navigator.storage.getDirectory();

async function getFile(fileName: string) {
  try {
    const handle = await (await getFolder()).getFileHandle(fileName);
    const file = await handle.getFile();
    // A download that a reload has cut leaves an empty one.
    return file.size > 0 ? file : undefined;
  } catch (error) {
    if (isMissing(error)) return undefined;
    throw error;
  }
}

const isMissing = (error: unknown) => error instanceof DOMException && error.name === 'NotFoundError';

async function removeEntry(name: string) {
  // A private window has none, so nothing is in it.
  const folder = await getFolder().catch(() => undefined);
  try {
    await folder?.removeEntry(name);
  } catch (error) {
    if (!isMissing(error)) throw error;
  }
}

async function transfer({ url, fileName, onProgress }: DownloadRequest, signal: AbortSignal) {
  const handle = await (await getFolder()).getFileHandle(fileName, { create: true });
  // Opened before there is an answer: the start of another tab can't remove it then.
  const file = await handle.createWritable();
  try {
    const response = await fetch(url, { signal, cache: 'no-store' });
    if (!response.ok || !response.body) return response.status;

    const total = Number(response.headers.get('content-length'));
    let written = 0;
    let lastReport = 0;
    const counter = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
      transform(chunk, controller) {
        controller.enqueue(chunk);
        written += chunk.byteLength;
        if (Date.now() - lastReport < PROGRESS_INTERVAL) return;
        lastReport = Date.now();
        onProgress(written, total);
      },
    });
    await response.body.pipeThrough(counter).pipeTo(file, { signal });
    return response.status;
  } finally {
    // Free to be removed. To a complete one nothing happens.
    await file.abort();
  }
}

async function stop({ controller, end }: Job) {
  controller.abort();
  await end;
}

/** Downloads go into the browser's private file system, and run as long as the page is open. */
export const downloads: Downloads = {
  start(request) {
    lastJobId += 1;
    const jobId = lastJobId;
    const controller = new AbortController();
    const { signal } = controller;
    const end = transfer(request, signal)
      .catch(error => {
        if (!signal.aborted) throw error;
        return undefined;
      })
      .finally(() => jobs.delete(jobId));
    jobs.set(jobId, { controller, end: end.catch(() => {}) });
    return { jobId, end };
  },

  async stop(jobId) {
    const job = jobs.get(jobId);
    if (job) await stop(job);
  },
  release() {},
  async stopAll() {
    await Promise.all([...jobs.values()].map(stop));
  },

  async list() {
    const names = new Set<string>();
    for await (const name of (await getFolder()).keys()) names.add(name.replace(UNFINISHED, ''));
    return [...names].filter(isDownload);
  },
  exists: async fileName => !!(await getFile(fileName)),
  async remove(fileName) {
    const address = addresses.get(fileName);
    if (address) URL.revokeObjectURL(address);
    addresses.delete(fileName);
    await Promise.all([fileName, fileName + UNFINISHED].map(removeEntry));
  },
  getPath: fileName => `/${fileName}`,
  async getAddress(fileName) {
    const file = await getFile(fileName);
    if (!file) return undefined;
    const address = addresses.get(fileName) ?? URL.createObjectURL(file);
    addresses.set(fileName, address);
    return address;
  },
};
