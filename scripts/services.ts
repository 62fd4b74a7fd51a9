/**
 * The processes that the app needs, for `npm start`, the browser tests and the bench. Each is asked until it answers,
 * and all of them end together.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';

const root = join(__dirname, '..');
const PROJECT = 'demo-halvora';

/** The port itself when it is free, else the next free one. */
export async function findPort(wanted: number): Promise<number> {
  const isFree = await new Promise<boolean>(resolve => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(wanted, () => probe.close(() => resolve(true)));
  });
  return isFree ? wanted : findPort(wanted + 1);
}

type Service = { name: string; process: ChildProcess; output: string[] };

export function createServices({ isQuiet = true } = {}) {
  const services: Service[] = [];
  let isEnding = false;

  function start(name: string, command: string, flags: string[], environment: Record<string, string> = {}) {
    const child = spawn(join(root, 'node_modules/.bin', command), flags, {
      cwd: root,
      env: { ...process.env, ...environment },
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
  async function waitFor({ name, process: child, output }: Service, address: string, seconds = 120) {
    const end = Date.now() + seconds * 1000;
    while (Date.now() < end) {
      if (child.exitCode !== null) throw new Error(`${name} ended before it answered:\n${output.join('')}`);
      const answer = await fetch(address).catch(() => undefined);
      if (answer?.ok) return;
      await new Promise(resolve => setTimeout(resolve, 200));
    }
    throw new Error(`${name} didn't answer at ${address} within ${seconds} s:\n${output.join('')}`);
  }

  return {
    /** The identity service's emulator. With a folder its accounts outlive it. */
    async startIdentity({ port, folder }: { port: number; folder: string }) {
      mkdirSync(folder, { recursive: true });
      const configuration = join(folder, 'firebase.json');
      const [hub, logging] = [await findPort(port + 10), await findPort(port + 40)];
      const emulators = { auth: { port }, hub: { port: hub }, logging: { port: logging }, ui: { enabled: false } };
      writeFileSync(configuration, JSON.stringify({ emulators }));

      const accounts = join(folder, 'accounts');
      const service = start('The identity service', 'firebase', [
        ...['emulators:start', '--only', 'auth', '--project', PROJECT, '--config', configuration],
        ...(existsSync(accounts) ? ['--import', accounts] : []),
        ...['--export-on-exit', accounts],
      ]);
      await waitFor(service, `http://localhost:${port}`);
    },

    async startBackend({ port, identityPort, folder }: { port: number; identityPort: number; folder: string }) {
      const service = start('The back end', 'tsx', ['backend/server.ts', '--port', `${port}`, '--data', folder], {
        API_BASE_URL: `http://localhost:${port}`,
        FIREBASE_PROJECT_ID: PROJECT,
        FIREBASE_AUTH_EMULATOR_URL: `http://localhost:${identityPort}`,
      });
      await waitFor(service, `http://localhost:${port}/health`);
    },

    async startApp({ port, environment }: { port: number; environment: Record<string, string> }) {
      const service = start('The app', 'expo', ['start', '--web', '--port', `${port}`], {
        ...environment,
        BROWSER: 'none',
        EXPO_NO_TELEMETRY: '1',
      });
      await waitFor(service, `http://localhost:${port}`, 300);
    },

    /** Says when a service ends although nobody asked it to. */
    onFailure(listener: (message: string) => void) {
      for (const { name, process: child, output } of services) {
        child.on('exit', () => {
          if (!isEnding) listener(`${name} has ended:\n${output.slice(-20).join('')}`);
        });
      }
    },

    async end() {
      isEnding = true;
      await Promise.all(
        services.map(({ process: child }) => {
          if (child.exitCode !== null || child.pid === undefined) return undefined;
          const ended = new Promise(resolve => child.once('exit', resolve));
          // The emulator writes its accounts when it is interrupted; whatever still runs after that is stopped.
          const group = -child.pid;
          process.kill(group, 'SIGINT');
          const stop = setTimeout(() => process.kill(group, 'SIGKILL'), 10_000);
          return ended.finally(() => clearTimeout(stop));
        }),
      );
    },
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
