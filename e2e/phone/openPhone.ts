import { randomUUID, webcrypto } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createRealm } from './createRealm';
import type { install } from './native';
import type { Outside } from './native/outside';
import type { View } from './native/views';

export type Os = Outside['os'];

/** The builds of `scripts/buildPhoneApps.ts`. */
const { PHONE_APPS } = process.env;
if (!PHONE_APPS) throw new Error('PHONE_APPS is missing: run the journeys with `npm test`');
const read = (...path: string[]) => readFileSync(join(PHONE_APPS, ...path), 'utf8');

const PATIENCE = 20_000;

/** The path of the script that such a phone runs. */
export const getScriptPath = (os: Os) => join(PHONE_APPS, JSON.parse(read('metadata.json')).fileMetadata[os].bundle);

type Network = 'works' | 'is cut' | 'loses answers';

function request(address: string, init: RequestInit, network: Network) {
  const controller = new AbortController();
  if (network === 'is cut') return { answer: Promise.reject(new Error('No network')), cancel() {} };
  if (network === 'loses answers') {
    void fetch(address, init).catch(() => {});
    return { answer: new Promise<never>(() => {}), cancel() {} };
  }
  const answer = fetch(address, { ...init, signal: controller.signal }).then(async response => ({
    status: response.status,
    url: response.url,
    redirected: response.redirected,
    headers: [...response.headers],
    bytes: await response.arrayBuffer(),
  }));
  return { answer, cancel: () => controller.abort() };
}

const getText = ({ props, children }: View): string => [props.text, ...children.map(getText)].join('');
const getLabel = (view: View) =>
  String(view.props.accessibilityLabel ?? getText(view))
    .replace(/\s+/g, ' ')
    .trim();

const started = new Set<{ stop: () => void }>();
const errors: unknown[] = [];
const throwError = () => {
  if (errors.length > 0) throw errors.splice(0)[0];
};
afterEach(() => {
  for (const { stop } of started) stop();
  started.clear();
  throwError();
});

/**
 * A new phone made of plain objects, with the app's own build for its system open on it. The script is real, the native
 * side is ours (`native`): this shows what the script does on a phone, not what a phone does with it. What the app
 * leaves uncaught fails the test.
 */
export async function openPhone({ os, locale = 'en' }: Pick<Outside, 'os'> & Partial<Pick<Outside, 'locale'>>) {
  const storage = new Map<string, string>();
  const downloads: Outside['downloads'] = {
    files: new Map(),
    jobs: new Set(),
    withoutBackup: new Set(),
    areStuck: false,
  };
  let network: Network = 'works';
  const notifications: Outside['notifications'] = new Map();
  const sounds = new Set<unknown>();
  const manifest = read('manifest.json');
  const { scheme, extra } = JSON.parse(manifest);
  const source = readFileSync(getScriptPath(os), 'utf8');

  function start() {
    const realm = createRealm();
    const { install: installNative } = realm.load(join(__dirname, 'native/index')) as { install: typeof install };
    const native = installNative({
      os,
      locale,
      storage,
      downloads,
      notifications,
      sounds,
      manifest,
      request: (address, init) => request(address, init, network),
      randomUUID,
      fillRandomly: bytes => void webcrypto.getRandomValues(bytes),
      setTimeout,
      clearTimeout: timer => clearTimeout(timer as NodeJS.Timeout),
      fail: error => void errors.push(error),
    });
    started.add(native);
    realm.run(source, `${os}.js`);
    throwError();
    native.run();
    return native;
  }
  let native = start();

  /** Waits for a view. Of several, as on pages that lie over each other, it takes the last. */
  async function find(what: string, isWanted: (view: View) => boolean) {
    const end = Date.now() + PATIENCE;
    while (Date.now() < end) {
      throwError();
      const view = native.getAll().findLast(isWanted);
      if (view) return view;
      await new Promise(resolve => setTimeout(resolve, 50));
    }
    const texts = native.getAll().flatMap(({ props }) => props.text ?? []);
    throw new Error(
      `${what} isn't there, but: ${texts.join(' | ')}\nNative calls without an answer: ${[...native.unanswered].join(', ')}`,
    );
  }

  const findButton = (label: string) =>
    find(label, view => Boolean(view.props.accessible && view.props.onClick) && getLabel(view) === label);

  /** Waits until the screen no longer changes. Gives its texts, and those of the pages below it. */
  async function waitUntilQuiet() {
    const end = Date.now() + PATIENCE;
    let texts = '';
    for (let unchanged = 0; unchanged < 5 && Date.now() < end; unchanged += 1) {
      await new Promise(resolve => setTimeout(resolve, 100));
      throwError();
      const current = native
        .getAll()
        .flatMap(({ props }) => props.text ?? [])
        .join(' | ');
      if (current !== texts) unchanged = 0;
      texts = current;
    }
    return texts;
  }

  return {
    downloads,
    notifications,
    sounds,
    waitUntilQuiet,
    /** Waits for a text on the screen. */
    see: (text: string) => find(text, view => getText(view) === text),
    /** As a screen reader does. */
    press: async (label: string) => native.sendEvent(await findButton(label), 'topClick'),
    /** As a finger does. Nothing is laid out here, so all taps are at the same place. */
    async tap(label: string, timestamp: number) {
      const button = await findButton(label);
      const touch = { identifier: 0, pageX: 195, pageY: 780, timestamp };
      native.sendEvent(button, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
      native.sendEvent(button, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
    },
    async type(label: string, text: string) {
      const isField = ({ viewName }: View) => viewName.includes('TextInput');
      const field = await find(label, view => isField(view) && getLabel(view) === label);
      native.sendEvent(field, 'topFocus');
      native.sendEvent(field, 'topChange', { text, eventCount: 1 });
      await find(text, view => isField(view) && view.props.text === text);
    },
    /** What the app was built with. */
    env: extra,
    /** Opens a page by its address. */
    open(path: string) {
      native.openLink(`${scheme}://${path}`);
      return waitUntilQuiet();
    },
    /** Opens a link that somebody has shared. */
    openLink(link: string) {
      native.openLink(link);
      return waitUntilQuiet();
    },
    setNetwork(state: Network) {
      network = state;
    },
    /** The page in a web view, of which there are none, tells the app something. */
    async tellFromPage(...messages: object[]) {
      const page = await find('A web page', ({ viewName }) => viewName === 'RNCWebView');
      for (const message of messages) native.sendEvent(page, 'topMessage', { data: JSON.stringify(message) });
    },
    skip: (seconds: number) => native.skip(seconds * 1000),
    leave: () => native.leave(),
    /** Waits until a text is kept on the device. */
    async waitUntilKept(text: string) {
      const end = Date.now() + PATIENCE;
      while (![...storage.values()].some(value => value.includes(text))) {
        if (Date.now() > end) throw new Error(`Not kept: ${text}`);
        await new Promise(resolve => setTimeout(resolve, 50));
      }
    },
    /** The app ends and starts again. What it keeps on the device stays. */
    restart() {
      native.stop();
      native = start();
    },
  };
}
