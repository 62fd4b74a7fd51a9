/*
 * Presses Play in the app's player and in a bare page with the same video file, by turns, and
 * times both. The bare page comes from a small local server, and the back end is asked for the
 * file's address first, so the back end and the kit must already be running. The clock runs inside
 * the browser page: a watcher is set up before the click, notes the click's time and holds a
 * promise of the result, which is collected after the click.
 */
import { createServer } from 'node:http';
import type { Browser } from 'playwright-core';
import { findPort } from '../services';

type Options = { runs: number; kitUrl: string; backendUrl: string };

const VIDEO_ID = 'landing';

async function getFileUrl(backendUrl: string): Promise<string> {
  const body = JSON.stringify({ query: `{ video(id: "${VIDEO_ID}") { fileUrl } }` });
  const headers = { 'content-type': 'application/json' };
  const { data } = await (await fetch(`${backendUrl}/graphql`, { method: 'POST', headers, body })).json();
  return data.video.fileUrl;
}

/** Each time a new visitor presses play. Gives the milliseconds until the picture moves, in the app's player and without. */
export async function measureVideoStarts(browser: Browser, { runs, kitUrl, backendUrl }: Options) {
  const file = await getFileUrl(backendUrl);
  const port = await findPort(8299);
  // With preload="none" the browser fetches nothing of the film before the click, so its loading
  // is part of the measured time.
  const plainPage = createServer((_, response) =>
    response.writeHead(200, { 'content-type': 'text/html' }).end(
      `<!doctype html><button onclick="film.play()">Play</button>
        <video id="film" preload="none" width="358" src="${file}"></video>`,
    ),
  ).listen(port);

  const times = { player: [] as number[], plain: [] as number[] };
  for (let run = 0; run < runs; run++) {
    times.player.push(await measureStart(browser, `${kitUrl}/?lot=video`));
    times.plain.push(await measureStart(browser, `http://localhost:${port}`));
  }
  plainPage.close();
  // close() only refuses new connections. One that the browser keeps alive would still hold the
  // server open.
  plainPage.closeAllConnections();
  return times;
}

async function measureStart(browser: Browser, address: string) {
  // A page made from the browser itself has a context of its own, so no run finds the film in the
  // cache of an earlier one.
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);
  const button = page.getByRole('button', { name: 'Play' }).first();
  await button.waitFor();
  // Until the page has come to rest.
  await page.waitForTimeout(1500);
  const watch = await page.evaluateHandle(watchForMovingPicture);
  await button.click();
  const time = await watch.evaluate(({ timeToPicture }) => timeToPicture);
  await page.close();
  return time;
}

/** Runs in the page. Also finds a video in a frame of the page. */
function watchForMovingPicture() {
  const timeToPicture = new Promise<number>((resolve, reject) => {
    let start = 0;
    // Capturing at the window comes before the button's own handler, so the time of that handler
    // counts too. A start of 0 means that nobody has clicked yet.
    addEventListener('click', () => (start = performance.now()), { capture: true, once: true });
    const search = setInterval(() => {
      // The contentDocument of a frame from another origin is null, and such a frame adds no
      // videos below.
      const frames = [...document.querySelectorAll('iframe')].map(frame => frame.contentDocument);
      const videos = [document, ...frames].flatMap(inner => [...(inner?.querySelectorAll('video') ?? [])]);
      const video = videos.find(({ paused }) => !paused);
      if (!start || !video) return;
      clearInterval(search);
      // The second picture is the first that has moved.
      video.requestVideoFrameCallback(() => video.requestVideoFrameCallback(() => resolve(performance.now() - start)));
    }, 5);
    setTimeout(() => reject(new Error('The video did not start')), 20_000);
  });
  // The promise is wrapped in an object because evaluateHandle would wait for a bare one, and the
  // click that settles it comes only afterwards.
  return { timeToPicture };
}
