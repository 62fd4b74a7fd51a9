import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';

const addressOf = (name: 'APP_URL' | 'BACKEND_URL' | 'IDENTITY_URL') => {
  const address = process.env[name];
  if (!address) throw new Error(`${name} is missing: run the journeys with \`npm test\``);
  return address;
};

export const appUrl = addressOf('APP_URL');
export const backendUrl = addressOf('BACKEND_URL');
export const identityUrl = addressOf('IDENTITY_URL');

/** Everybody has a pattern in place of a camera, and calls stay on this machine. */
const callFlags = ['--use-fake-device-for-media-stream=device-count=3', '--allow-loopback-in-peer-connection'];

/** One for all, also when several phones are opened at once. */
let browser: Promise<Browser> | undefined;

afterAll(async () => {
  await (await browser)?.close();
  browser = undefined;
});

type Options = { path?: string; locale?: 'en-GB' | 'fr-FR'; colorScheme?: 'light' | 'dark'; width?: number };

/** A new user's phone, or laptop if it is wide: an empty browser profile, with the app open on a path. */
export async function openApp({ path = '/', locale = 'en-GB', colorScheme = 'light', width = 390 }: Options = {}) {
  browser ??= chromium.launch({
    executablePath: process.env.CHROMIUM_PATH,
    args: ['--disable-quic', ...callFlags],
  });
  const hasTouch = width < 1000;
  const settings: BrowserContextOptions = { locale, colorScheme, viewport: { width, height: 844 }, hasTouch };
  const context = await (await browser).newContext(settings);
  const page = await context.newPage();
  const consoleErrors = collectConsoleErrors(page);
  await page.goto(appUrl + path);
  return { page, context, consoleErrors };
}

function collectConsoleErrors(page: Page) {
  const errors: string[] = [];
  page.on('console', message => {
    if (message.type() === 'error') errors.push(message.text());
  });
  page.on('pageerror', error => errors.push(String(error)));
  return errors;
}
