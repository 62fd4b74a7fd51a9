import type { BrowserContext, Page } from 'playwright-core';
import { demoAccount } from '../demoAccount';

const RUNS = 5;
/** Two frames of a screen that draws sixty a second. */
const LONG_FRAME = 33.4;
/** What hasn't shown by then won't. */
const LONGEST_WAIT = 20_000;

export const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

async function slowDown(page: Page, rate: number) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate });
  return devtools;
}

/** Milliseconds from a press to the first frame that shows what it leads to. Both are told by a selector. */
const timePress = (page: Page, pressed: string, awaited: string) =>
  page.evaluate(
    async ({ selectors, longestWait }) => {
      let start = 0;
      for (const selector of selectors) {
        const end = performance.now() + longestWait;
        let found: HTMLElement | undefined;
        while (!found) {
          if (performance.now() > end) throw new Error(`Nothing on the page fits ${selector}`);
          await new Promise(requestAnimationFrame);
          // Other pages lie under the one that is shown.
          found = [...document.querySelectorAll<HTMLElement>(selector)].find(element => {
            const { x, y, width, height } = element.getBoundingClientRect();
            return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
          });
        }
        if (start) break;
        start = performance.now();
        found.click();
      }
      return performance.now() - start;
    },
    { selectors: [pressed, awaited], longestWait: LONGEST_WAIT },
  );

/** From one tab to another, and from a row to its category, each open once before. */
export async function measureOpening(context: BrowserContext, address: string, slowdown: number) {
  const page = await context.newPage();
  await page.goto(`${address}/auth/login/password`);
  await page.getByRole('textbox').first().fill(demoAccount.email);
  await page.locator('input[type=password]').fill(demoAccount.password);
  await page.getByRole('button', { name: /^(Sign in|Se connecter)$/ }).click();
  await page.getByRole('button', { name: /^(Later|Plus tard)$/ }).click();
  await page.getByRole('tab').nth(2).click();
  await page.waitForTimeout(2000);
  await page.getByRole('tab').nth(1).click();
  await page.waitForTimeout(2000);
  await slowDown(page, slowdown);

  const tab = (place: number) => `[role=tab]:nth-of-type(${place})`;
  /** Only the Nutrition tab has it. */
  const shoppingListButton = '[aria-label="Shopping list"], [aria-label="Liste de courses"]';
  /** Opens a category. Unlike the search above it, it has no name but its text. */
  const rowTitle = '[role=button]:not([aria-label]):has([dir=auto])';
  const tabs: number[] = [];
  const pages: number[] = [];
  for (let run = 0; run <= RUNS; run++) {
    tabs.push(await timePress(page, tab(3), shoppingListButton));
    await page.waitForTimeout(500);
    await page.locator(tab(2)).click();
    await page.waitForTimeout(500);
    pages.push(await timePress(page, rowTitle, '[aria-label=Back], [aria-label=Retour]'));
    await page.waitForTimeout(1500);
    await page.goBack();
    await page.waitForTimeout(1500);
  }
  await page.close();
  // The first run opened the category for the first time.
  return { tab: median(tabs.slice(1)), page: median(pages.slice(1)) };
}

/** The share of long frames in percent, while a page of many rows scrolls by. */
export async function measureScrolling(context: BrowserContext, address: string, slowdown: number) {
  const page = await context.newPage();
  await page.goto(address);
  await page.getByText('See more').first().waitFor();
  await page.waitForTimeout(2000);
  const devtools = await slowDown(page, slowdown);
  const shares: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const recording = page.evaluate(async () => {
      const times: number[] = [];
      while (times.length < 2 || times[times.length - 1] - times[0] < 4500) {
        times.push(await new Promise<number>(requestAnimationFrame));
      }
      return times;
    });
    await devtools.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 500,
      yDistance: -9000,
      speed: 1800,
      gestureSourceType: 'mouse',
    });
    const times = await recording;
    const frames = times.slice(1).map((time, index) => time - times[index]);
    shares.push((100 * frames.filter(frame => frame > LONG_FRAME).length) / frames.length);
  }
  await page.close();
  return median(shares);
}
