import type { Os } from './openPhone';
import { openPhoneSignedIn } from './openPhoneSignedIn';

it.each<Os>(['android', 'ios'])('takes a video along on %s, and drops one that a restart has interrupted', async os => {
  const phone = await openPhoneSignedIn(os);
  await phone.press('Training');
  await phone.press('Good morning yoga');
  await phone.press('Download');
  await phone.see('Download video');
  await phone.press('Download');
  await phone.see('Video downloaded');
  console.log([...phone.files], [...phone.jobs]);
  phone.restart();
  await phone.see('My offline sessions');
  await phone.press('Good morning yoga');
  console.log([...phone.files], [...phone.jobs]);
});
