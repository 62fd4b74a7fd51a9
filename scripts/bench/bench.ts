/**
 * `npm run bench`: what a start of the app costs on a slow phone, beside an empty screen on the same toolkit.
 * Medians of five starts of a returning visitor, with the processor slowed down four times. The aim is a first usable
 * screen within twice the time of the empty one. Then what its use costs: pages that open, and rows that scroll by.
 * Last, how long a video takes from the press on play to its first moving picture, beside the same file in a plain page,
 * both at full speed. The aim is at most 1.5 times that.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type BrowserContext, chromium } from 'playwright-core';
import { buildWebApp } from '../buildWebApp';
import { findChromium } from '../chromium';
import { createAccount, demoAccount } from '../demoAccount';
import { serveFolder } from '../serveFolder';
import { createServices, findPort, localEnvironment } from '../services';
import { measureOpening, measureScrolling, median } from './measureUse';
import { measureVideoStarts } from './measureVideoStarts';

const RUNS = 5;
const SLOWDOWN = 4;
/** The first thing that can be pressed, once nothing lies over it. */
const USABLE = '[role="button"]:visible, [role="tab"]:visible, a[href]:visible';

type Figures = { 'script, KB compressed': number; 'first usable screen, ms': number; 'heap, MB': number };

async function measureStart(context: BrowserContext, address: string): Promise<Figures> {
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await devtools.send('Network.enable');
  await devtools.send('Network.setCacheDisabled', { cacheDisabled: true });
  let bytes = 0;
  const scripts = new Set<string>();
  devtools.on('Network.responseReceived', ({ requestId, type }) => type === 'Script' && scripts.add(requestId));
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength;
  });

  const start = Date.now();
  await page.goto(address);
  // A trial click waits until the element is visible, still and not covered.
  await page.locator(USABLE).first().click({ trial: true });
  const usableAfter = Date.now() - start;

  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  await page.close();
  return {
    'script, KB compressed': bytes / 1024,
    'first usable screen, ms': usableAfter,
    'heap, MB': usedSize / 1024 / 1024,
  };
}

async function measure(context: BrowserContext, address: string) {
  const runs: Figures[] = [];
  for (let run = 0; run < RUNS; run++) runs.push(await measureStart(context, address));
  const names = Object.keys(runs[0] ?? {}) as (keyof Figures)[];
  return Object.fromEntries(names.map(name => [name, median(runs.map(figures => figures[name]))]));
}

/** A first visit answers the consent notice, which a returning visitor doesn't see. */
async function visitOnce(context: BrowserContext, address: string) {
  const page = await context.newPage();
  await page.goto(address);
  await page.getByText(/^(Refuse all|Tout refuser)$/).click();
  await page.getByTestId('boot_splash').first().waitFor({ state: 'detached' });
  await page.waitForTimeout(1000);
  await page.close();
}

async function main() {
  const executablePath = findChromium();
  if (!executablePath) throw new Error('The bench needs Chromium, on PATH or in CHROMIUM_PATH.');

  const temporary = mkdtempSync(join(tmpdir(), 'halvora-bench-'));
  process.on('exit', () => rmSync(temporary, { recursive: true, force: true }));
  const ports = { app: await findPort(8281), backend: await findPort(4200), identity: await findPort(9299) };
  const services = createServices();
  try {
    console.log('Building …');
    await services.startIdentity({ port: ports.identity, folder: join(temporary, 'identity') });
    await services.startBackend({ port: ports.backend, identityPort: ports.identity, folder: join(temporary, 'data') });
    const environment = localEnvironment(ports);
    const app = await serveFolder(await buildWebApp(join(temporary, 'app'), environment), ports.app);
    const emptyPort = await findPort(ports.app + 1);
    const emptyFolder = await buildWebApp(join(temporary, 'empty'), {
      ...environment,
      APP_ENTRY: 'scripts/bench/emptyScreen.tsx',
    });
    const empty = await serveFolder(emptyFolder, emptyPort);
    const rowsPort = await findPort(emptyPort + 1);
    const rowsFolder = await buildWebApp(join(temporary, 'rows'), {
      ...environment,
      APP_ENTRY: 'scripts/bench/rowsPage.tsx',
    });
    const rows = await serveFolder(rowsFolder, rowsPort);

    const kitPort = await findPort(rowsPort + 1);
    const kitFolder = await buildWebApp(join(temporary, 'kit'), {
      ...environment,
      APP_ENTRY: 'e2e/kitSheet/index.tsx',
    });
    const kit = await serveFolder(kitFolder, kitPort);

    const browser = await chromium.launch({ executablePath, args: ['--disable-quic'] });
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const appAddress = `http://localhost:${ports.app}`;
    await visitOnce(context, appAddress);
    const appFigures = await measure(context, appAddress);
    const emptyFigures = await measure(context, `http://localhost:${emptyPort}`);

    console.table(
      Object.fromEntries(
        Object.entries(appFigures).map(([name, value]) => {
          const other = emptyFigures[name] ?? Number.NaN;
          return [
            name,
            { app: Math.round(value), empty: Math.round(other), ratio: Number((value / other).toFixed(2)) },
          ];
        }),
      ),
    );

    const [backendUrl, identityUrl] = [ports.backend, ports.identity].map(port => `http://localhost:${port}`);
    await createAccount(demoAccount, { backendUrl, identityUrl });
    const opening = await measureOpening(context, appAddress, SLOWDOWN);
    const longFrames = await measureScrolling(context, `http://localhost:${rowsPort}`, SLOWDOWN);
    console.table({
      'from a tab to the next, ms': { app: Math.round(opening.tab), aim: 100 },
      'from a row to its page, ms': { app: Math.round(opening.page), aim: 200 },
      'frames over 33 ms in 300 rows, %': { app: Number(longFrames.toFixed(1)), aim: 5 },
    });

    const starts = await measureVideoStarts(browser, { runs: RUNS, kitUrl: `http://localhost:${kitPort}`, backendUrl });
    const [player, plain] = [median(starts.player), median(starts.plain)];
    console.table({
      'from play to a moving picture, ms': {
        player: Math.round(player),
        plain: Math.round(plain),
        ratio: Number((player / plain).toFixed(2)),
      },
    });
    await browser.close();
    kit.close();
    app.close();
    empty.close();
    rows.close();
  } finally {
    await services.end();
  }
}

main().catch(error => {
  console.error(error);
  // The browser and the servers would keep this process alive.
  process.exit(1);
});
