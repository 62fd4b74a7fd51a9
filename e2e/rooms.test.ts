/*
 * Tests video calls between several signed-in browsers. A script put into each page records its
 * camera and microphone tracks, peer connections and shared link in a global named call, which the
 * helpers read back through page.evaluate. One member invites, the others open the invitation's
 * address, and the helpers poll until pictures flow, videos agree or tiles disappear. Counts of
 * tiles include the member's own.
 */
import type { Page } from 'playwright-core';
import { createAccount, openAppSignedIn } from './accounts';

type Call = { tracks: MediaStreamTrack[]; connections: RTCPeerConnection[]; shared?: { url: string } };
/**
 * This exists in the page only: it may be used inside functions given to evaluate, not in the
 * test's own code.
 */
declare const call: Call;

/** Keeps what the page has captured, connected and shared. It runs there, without the helpers of compiled code. */
function watchCalls() {
  const kept: Call = { tracks: [], connections: [] };
  Object.assign(window, { call: kept });

  const { mediaDevices } = navigator;
  // getUserMedia throws when called without its mediaDevices, hence the bind.
  const capture = mediaDevices.getUserMedia.bind(mediaDevices);
  mediaDevices.getUserMedia = constraints =>
    capture(constraints).then(stream => {
      // Earlier tracks are kept after they end, so the number grows with each capture and a camera
      // left on still shows.
      kept.tracks = kept.tracks.concat(stream.getTracks());
      return stream;
    });
  // A proxy leaves the constructor's static members and instanceof working while each new
  // connection is noted.
  window.RTCPeerConnection = new Proxy(RTCPeerConnection, {
    construct(target, options, newTarget) {
      const connection = Reflect.construct(target, options, newTarget);
      kept.connections.push(connection);
      return connection;
    },
  });
  navigator.share = data => {
    kept.shared = { url: data?.url ?? '' };
    return Promise.resolve();
  };
}

/** Somebody with a camera, who is signed in. */
async function openMember(firstName: string) {
  const { page, context, open } = await openAppSignedIn(await createAccount(firstName));
  await context.grantPermissions(['camera', 'microphone']);
  // This takes effect at the next document load, not in the page already open, so call is there
  // only after a further load.
  await context.addInitScript(watchCalls);

  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const video = page.frameLocator('iframe[title="video"]').locator('video');
  return {
    page,
    context,
    open,
    press,
    /** The tiles, by what their signs say. */
    tiles: (name: string | RegExp = /^Microphone/) => page.getByLabel(name),
    getPlayback: () =>
      video.evaluate(({ currentTime, paused }: HTMLVideoElement) => ({
        isPlaying: !paused,
        position: currentTime,
        readAt: Date.now(),
      })),
  };
}

type Member = Awaited<ReturnType<typeof openMember>>;

/** Opens a room on a video and gives the address that others are invited to. */
async function invite({ page, open, press }: Member) {
  await open('/player/page/TRAINING/category/content/VIDEO-sun-salutation');
  await press('Visio');
  await press('Create');
  await press('Invite a friend');
  await press('Share link');
  await page.getByText('Awaiting…').waitFor();
  const link = new URL(await page.evaluate(() => call.shared?.url ?? ''));
  return new URL(link.searchParams.get('ofl') ?? '');
}

/**
 * Only the path and query are passed on, so the invitation's host plays no part.
 */
async function accept({ press, open }: Member, invitation: URL) {
  await open(invitation.pathname + invitation.search);
  await press('Accept');
}

/** How many pictures have come from each of the others. */
const countFrames = (page: Page) =>
  page.evaluate(() =>
    Promise.all(
      call.connections
        .filter(({ connectionState }) => connectionState === 'connected')
        .map(connection =>
          connection.getStats().then(stats => {
            // A connection without incoming video counts as 0. Closed connections have been
            // filtered out above, since the record still holds them.
            let frames = 0;
            stats.forEach(({ type, kind, framesDecoded }) => {
              if (type === 'inbound-rtp' && kind === 'video') frames = framesDecoded;
            });
            return frames;
          }),
        ),
    ),
  );

/** New pictures arrive from so many others. */
async function expectPictures(page: Page, count: number) {
  let before: number[] = [];
  await until(async () => {
    const now = await countFrames(page);
    // The first reading is compared with itself and fails, so two are needed: 12 frames, then 18,
    // succeeds for a count of 1.
    const areAllNew = now.length === count && now.every((frames, i) => frames > (before[i] ?? frames));
    before = now;
    return areAllNew;
  });
}

async function until(isTrue: () => Promise<boolean>, seconds = 40) {
  // Made here, it names the line that waits.
  const tooLate = new Error(`It didn't happen within ${seconds} s`);
  // The deadline is looked at between checks only: a check under way is not cut short, and one
  // that throws ends the wait with its own error.
  for (const end = Date.now() + seconds * 1000; Date.now() < end; ) {
    if (await isTrue()) return;
    await new Promise(resolve => setTimeout(resolve, 200));
  }
  throw tooLate;
}

/** Both videos play, or both stand, at one place. */
async function expectInStep(one: Member, other: Member, isPlaying: boolean) {
  await until(async () => {
    const [here, there] = await Promise.all([one.getPlayback(), other.getPlayback()]);
    // Both were read at different moments.
    const lag = isPlaying ? (there.readAt - here.readAt) / 1000 : 0;
    // With one at 10.0 s and the other at 10.9 s read 300 ms later, the distance is 0.9 - 0.3 =
    // 0.6, which is in step.
    const distance = Math.abs(there.position - here.position - lag);
    return here.isPlaying === isPlaying && there.isPlaying === isPlaying && distance < 1;
  });
}

/** No camera or microphone is on, whatever was captured. */
const areCamerasOff = (page: Page) =>
  page.evaluate(() => call.tracks.length > 0 && call.tracks.every(({ readyState }) => readyState === 'ended'));

it('shows two people to each other, and keeps their videos in step', async () => {
  const [ann, bob] = await Promise.all([openMember('Ann'), openMember('Bob')]);
  const invitation = await invite(ann);
  await bob.open(invitation.pathname + invitation.search);
  await bob.page.getByText('A user wants to invite you').waitFor();
  // Seeing the invitation must not connect anybody yet.
  expect(await bob.page.evaluate(() => call.connections.length)).toBe(0);
  await bob.press('Accept');
  await Promise.all([expectPictures(ann.page, 1), expectPictures(bob.page, 1)]);

  await ann.press('Play');
  await expectInStep(ann, bob, true);
  await bob.press('Show the controls');
  await bob.press('Pause');
  await expectInStep(ann, bob, false);
  // The click lands on the slider's centre and so seeks to about the middle. Ann has to follow,
  // though her video is paused.
  await bob.page.getByLabel('Position in the video').click();
  await until(async () => (await ann.getPlayback()).position > 60);
  await expectInStep(ann, bob, false);

  await ann.press('Turn the microphone off');
  await bob.tiles('Microphone off, Camera on').waitFor();
  await ann.press('Turn the camera off');
  await bob.tiles('Microphone off, Camera off').waitFor();
  // Nothing is received from the second pattern, in whatever way it is sent.
  for (const count of [3, 4]) {
    // Microphone and camera gave two tracks, and each switch captures one more, hence 3 and 4. Two
    // switches also bring the first camera back.
    await ann.press('Use the other camera');
    await until(() => ann.page.evaluate(expected => call.tracks.length === expected, count));
  }
  await ann.press('Turn the camera on');
  await expectPictures(bob.page, 1);

  await ann.press('Leave the call');
  await ann.press('Leave');
  await bob.page.getByText('Invite a friend').waitFor();
  await ann.press('Join the call');
  await Promise.all([expectPictures(ann.page, 1), expectPictures(bob.page, 1)]);

  await ann.press('Back');
  // An empty record wouldn't pass here: at least one track must have been captured, and all must
  // have ended.
  await until(() => areCamerasOff(ann.page));
  await bob.page.getByText('Invite a friend').waitFor();
}, 240_000);

it('goes on when one of three vanishes and another loses the network', async () => {
  const [ann, bob, cleo] = await Promise.all(['Ann', 'Bob', 'Cleo'].map(openMember));
  const invitation = await invite(ann);
  await Promise.all([bob, cleo].map(member => accept(member, invitation)));
  await Promise.all([ann, bob, cleo].map(({ page }) => expectPictures(page, 2)));

  const debuggee = await cleo.context.newCDPSession(cleo.page);
  // The crashed page may never answer, so this isn't awaited, and a rejection is swallowed.
  debuggee.send('Page.crash').catch(() => undefined);
  // Two are left: Bob's own tile and Ann's.
  await until(async () => (await bob.tiles().count()) === 2);

  await bob.context.setOffline(true);
  await until(async () => (await ann.tiles().count()) === 1);
  await bob.context.setOffline(false);
  await Promise.all([expectPictures(ann.page, 1), expectPictures(bob.page, 1)]);
}, 240_000);

it('says that a room is closed to whoever has a wrong invitation', async () => {
  const eve = await openMember('Eve');
  await accept(eve, new URL('http://room/room/somewhere?videoId=warm-up&publicInviteToken=guessed'));
  await eve.page.getByText('this room is no longer available').waitFor();
});
