/*
 * Checks which files and jobs are left after a finished download and after one cut off by a
 * restart. The phone's downloads outlive its restarts, so the second half builds on the video kept
 * by the first.
 */
import type { Os } from './openPhone';
import { openPhoneSignedIn } from './openPhoneSignedIn';

it.each<Os>(['android', 'ios'])('keeps a downloaded video on %s, and nothing of an interrupted one', async os => {
  const phone = await openPhoneSignedIn(os);
  const { downloads } = phone;
  async function download(video: string) {
    await phone.press('Training');
    await phone.press(video);
    await phone.see('Seen');
    // The first press brings up the "Download video" prompt, the second one confirms it.
    await phone.press('Download');
    await phone.see('Download video');
    await phone.press('Download');
  }
  await download('Good morning yoga');
  await phone.see('Video downloaded');
  expect([...downloads.withoutBackup]).toEqual(os === 'ios' ? ['file:///documents/morning-yoga.mp4'] : []);

  phone.restart();
  downloads.areStuck = true;
  await download('HIIT express');
  await phone.see('42%');
  // The finished video and the partial one make two files, and the stuck download is the one job.
  expect([downloads.files.size, downloads.jobs.size]).toEqual([2, 1]);

  phone.restart();
  await phone.press('My space');
  await phone.see('Good morning yoga');
  // After the restart only the finished video remains, and the interrupted job is gone too.
  expect([...downloads.files.keys()]).toEqual(['file:///documents/morning-yoga.mp4']);
  expect(downloads.jobs.size).toBe(0);
});
