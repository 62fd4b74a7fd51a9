import type { Os } from './openPhone';
import { openPhoneSignedIn } from './openPhoneSignedIn';

it.each<Os>(['android', 'ios'])('sends a photo from the library of %s, and keeps no copy of it', async os => {
  const phone = await openPhoneSignedIn(os);
  await phone.open('myProfile');
  await phone.press('Add a photo');
  await phone.press('Select from gallery');
  await phone.see('Edit photo');
  await phone.waitUntilQuiet();
  await phone.press('Confirm');
  await phone.see("Photo's date of taking");
  expect([...phone.downloads.files.keys()]).toEqual(['file:///cache/ImageManipulator/photo.jpg']);

  await phone.press('Confirm');
  await phone.press('Photo of 9 March 2024, shown on the left');
  expect(phone.downloads.files.size).toBe(0);
});

it('keeps no copy of a photo that the end of the app has cut off', async () => {
  const phone = await openPhoneSignedIn('android');
  await phone.open('myProfile');
  await phone.press('Add a photo');
  await phone.press('Select from gallery');
  await phone.see('Edit photo');
  await phone.waitUntilQuiet();
  await phone.press('Confirm');
  await phone.see("Photo's date of taking");
  expect(phone.downloads.files.size).toBe(1);

  phone.restart();
  await phone.see('Profile');
  expect(phone.downloads.files.size).toBe(0);
});
