/**
 * The processes that the app needs, for `npm start`, the browser tests and the bench. Each is asked until it answers,
 * and all of them end together.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { join, resolve } from 'node:path';

const root = join(__dirname, '..');
const PROJECT = 'demo-halvora';

/** The port itself when nothing answers there, else the next such one. */
export async function findPort(wanted: number): Promise<number> {
  // Listening would prove nothing: macOS allows it beside a server at 127.0.0.1, which then gets the requests.
  const isTaken = await new Promise<boolean>(resolve => {
    const probe = connect(wanted, 'localhost', () => {
      probe.destroy();
      resolve(true);
    });
    probe.once('error', () => resolve(false));
  });
  return isTaken ? findPort(wanted + 1) : wanted;
}

type Service = { name: string; process: ChildProcess; output: string[] };
type Options = { cwd?: string; env?: Record<string, string> };

const hasEnded = ({ process: { exitCode, signalCode } }: Service) => exitCode !== null || signalCode !== null;

export function createServices({ isQuiet = true } = {}) {
  const services: Service[] = [];
  let ending: Promise<unknown> | undefined;

  // Ctrl-C and a closed terminal reach this process only.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => end().then(() => process.exit()));

  function start(name: string, command: string, flags: string[], { cwd = root, env }: Options) {
    const child = spawn(join(root, 'node_modules/.bin', command), flags, {
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
      // A group of its own, so that what it starts ends with it.
      detached: true,
    });
    const service: Service = { name, process: child, output: [] };
    const keep = (data: Buffer) => {
      service.output.push(data.toString());
      if (!isQuiet) process.stdout.write(data);
    };
    child.stdout.on('data', keep);
    child.stderr.on('data', keep);
    services.push(service);
    return service;
  }

  /** Resolves once the address answers; fails with the service's own words when it ends or takes too long. */
  async function waitFor(service: Service, address: string, seconds = 120) {
    const { name, output } = service;
    const end = Date.now() + seconds * 1000;
    while (Date.now() < end) {
      if (hasEnded(service)) throw new Error(`${name} ended before it answered:\n${output.join('')}`);
      const answer = await fetch(address).catch(() => undefined);
      if (answer?.ok) return;
      await new Promise(resolve => setTimeout(resolve, 200));
    }
    throw new Error(`${name} didn't answer at ${address} within ${seconds} s:\n${output.join('')}`);
  }

  async function stop(service: Service) {
    const { process: child } = service;
    if (hasEnded(service) || child.pid === undefined) return;
    const group = -child.pid;
    const ended = new Promise(resolve => child.once('exit', resolve));
    // The emulator writes its accounts when it is interrupted; whatever still runs after that is stopped.
    process.kill(group, 'SIGINT');
    const timer = setTimeout(() => process.kill(group, 'SIGKILL'), 10_000);
    await ended;
    clearTimeout(timer);
  }

  function end() {
    ending ??= Promise.all(services.map(stop));
    return ending;
  }

  return {
    /** The identity service's emulator. It runs in the folder, where it keeps the accounts and leaves its logs. */
    async startIdentity({ port, folder }: { port: number; folder: string }) {
      mkdirSync(folder, { recursive: true });
      const [hub, logging] = [await findPort(port + 10), await findPort(port + 40)];
      const emulators = { auth: { port }, hub: { port: hub }, logging: { port: logging }, ui: { enabled: false } };
      writeFileSync(join(folder, 'firebase.json'), JSON.stringify({ emulators }));

      const flags = ['emulators:start', '--only', 'auth', '--project', PROJECT, '--export-on-exit', 'accounts'];
      if (existsSync(join(folder, 'accounts'))) flags.push('--import', 'accounts');
      // When it ends, the emulator looks up there whose accounts to write. In a common folder it finds another
      // emulator's address, that of the tests for instance.
      const env = { TMPDIR: resolve(folder) };
      const service = start('The identity service', 'firebase', flags, { cwd: folder, env });
      await waitFor(service, `http://localhost:${port}`);
    },

    async startBackend({ port, identityPort, folder }: { port: number; identityPort: number; folder: string }) {
      const service = start('The back end', 'tsx', ['backend/server.ts', '--port', `${port}`, '--data', folder], {
        env: {
          API_BASE_URL: `http://localhost:${port}`,
          FIREBASE_PROJECT_ID: PROJECT,
          FIREBASE_AUTH_EMULATOR_URL: `http://localhost:${identityPort}`,
        },
      });
      await waitFor(service, `http://localhost:${port}/health`);
    },

    async startApp({ port, environment }: { port: number; environment: Record<string, string> }) {
      const service = start('The app', 'expo', ['start', '--web', '--port', `${port}`], {
        // All pages in one script: one of its own would be built at the page's first visit.
        env: { ...environment, BROWSER: 'none', EXPO_NO_TELEMETRY: '1', EXPO_NO_METRO_LAZY: '1' },
      });
      const address = `http://localhost:${port}`;
      await waitFor(service, address, 300);
      // The script is built when it is first asked for. Whoever opens the page shouldn't wait for that.
      const page = await (await fetch(address)).text();
      const [, script = ''] = page.match(/<script src="([^"]+)"/) ?? [];
      await (await fetch(address + script)).arrayBuffer();
    },

    /** Says when a service ends although nobody asked it to. */
    onFailure(listener: (message: string) => void) {
      for (const { name, process: child, output } of services) {
        child.on('exit', () => {
          if (!ending) listener(`${name} has ended:\n${output.slice(-20).join('')}`);
        });
      }
    },

    end,
  };
}

/** The settings of an app that talks to services on these ports. */
export const localEnvironment = (ports: { app: number; backend: number; identity: number }) => ({
  API_BASE_URL: `http://localhost:${ports.backend}`,
  WEBSOCKETS_API_BASE_URL: `http://localhost:${ports.backend}`,
  SERVICES_BASE_URL: `http://localhost:${ports.backend}/services`,
  DEBUG_VIDEO: `http://localhost:${ports.backend}/media/sample.mp4`,
  WEB_URL: `http://localhost:${ports.app}`,
  FIREBASE_PROJECT_ID: PROJECT,
  FIREBASE_AUTH_EMULATOR_URL: `http://localhost:${ports.identity}`,
  FEATURE_FLAG_I18N: 'true',
});
