/*
 * Drags a page down with the mouse, first a little and then far, and reads the requests sent
 * meanwhile.
 */
import { openAppSignedIn } from './accounts';

it('fetches again when a page is pulled down far enough, which presses nothing', async () => {
  const { page, open } = await openAppSignedIn();
  await open('/discoverySourceForm');
  const choice = page.getByText('A friend');
  await choice.hover();

  const requests: string[] = [];
  page.on('request', request => requests.push(request.postData() ?? ''));
  async function pull(distance: number) {
    await choice.hover();
    const box = await choice.boundingBox();
    await page.mouse.down();
    // The drag starts at the centre of the choice but ends relative to its top: with a height of
    // 40, a distance of 70 moves 50 down.
    await page.mouse.move(box?.x ?? 0, (box?.y ?? 0) + distance, { steps: 10 });
    await page.mouse.up();
    await page.waitForTimeout(500);
  }

  await pull(70);
  // Requests add up over both pulls, so this absence must be checked before the long one.
  expect(requests.join()).not.toContain('availableDiscoverySources');
  await pull(250);
  expect(requests.join()).toContain('availableDiscoverySources');
  expect(requests.join()).not.toContain('setMyDiscoverySources');
  await choice.waitFor();
});
