/**
 * `npm test`: the tests of the code, then the journeys through the running app, on phones made of plain objects and in a
 * real browser.
 * What follows is handed to Jest, and then only what it names runs: `npm test -- src/core`, or the journeys of
 * `npm test -- e2e/planner`.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildPhoneApps } from './buildPhoneApps';
import { buildWebApp } from './buildWebApp';
import { findChromium } from './chromium';
import { serveFolder } from './serveFolder';
import { createServices, findPort, localEnvironment } from './services';

const temporary = mkdtempSync(join(tmpdir(), 'halvora-test-'));
process.on('exit', () => rmSync(temporary, { recursive: true, force: true }));
// Until everything has passed.
process.exitCode = 1;
const total = { passed: 0, failed: 0, skipped: 0 };

async function runJest(flags: string[], environment: Record<string, string> = {}) {
  const results = join(temporary, 'results.json');
  rmSync(results, { force: true });
  // Not in sync: the journeys get the app from this process.
  const jest = spawn('node_modules/.bin/jest', flags, {
    env: { ...process.env, ...environment, TEST_RESULTS: results },
    stdio: 'inherit',
  });
  const [status] = await once(jest, 'exit');
  // Jest has found no tests, and said so.
  if (!existsSync(results)) return status === 0;
  const { numPassedTests, numFailedTests, numPendingTests, numFailedTestSuites } = JSON.parse(
    readFileSync(results, 'utf8'),
  );
  total.passed += numPassedTests;
  // A file that breaks before its first test counts too.
  total.failed += Math.max(numFailedTests, numFailedTestSuites);
  total.skipped += numPendingTests;
  return status === 0;
}

async function runJourneys(flags: string[], chromium: string | undefined) {
  const services = createServices();
  const ports = { app: await findPort(8181), backend: await findPort(4100), identity: await findPort(9199) };
  const environment = localEnvironment(ports);
  const folder = join(temporary, 'web');
  // Before the app is built: by then another run would have taken the port.
  const app = await serveFolder(folder, ports.app);
  try {
    console.log('Building the app and starting its services for the journeys …');
    const [phoneApps] = await Promise.all([
      buildPhoneApps(join(temporary, 'phones'), environment),
      buildWebApp(folder, environment),
      services.startIdentity({ port: ports.identity, folder: join(temporary, 'identity') }),
      services.startBackend({ port: ports.backend, identityPort: ports.identity, folder: join(temporary, 'backend') }),
    ]);
    return await runJest(['--config', 'e2e/jest.config.js', ...flags, ...(chromium ? [] : ['e2e/phone'])], {
      CHROMIUM_PATH: chromium ?? '',
      PHONE_APPS: phoneApps,
      APP_URL: `http://localhost:${ports.app}`,
      BACKEND_URL: `http://localhost:${ports.backend}`,
      IDENTITY_URL: `http://localhost:${ports.identity}`,
    });
  } finally {
    app.close();
    await services.end();
  }
}

async function main() {
  const flags = process.argv.slice(2);
  const namesJourneys = flags.some(flag => flag.startsWith('e2e'));
  let hasPassed = namesJourneys || (await runJest(flags));
  if (namesJourneys || flags.length === 0) {
    const chromium = findChromium();
    hasPassed = (await runJourneys(flags, chromium)) && hasPassed;
    if (!chromium) {
      console.log('No Chromium was found on PATH or in CHROMIUM_PATH, so the browser tests were skipped.');
      if (process.env.CI) hasPassed = false;
    }
  }
  console.log(`\n${total.passed} passed, ${total.failed} failed, ${total.skipped} skipped`);
  process.exitCode = hasPassed ? 0 : 1;
}

main().catch(error => {
  console.error(error);
  // The other build would keep this process alive.
  process.exit();
});
