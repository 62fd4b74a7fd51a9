import { openPhoneSignedIn } from './openPhoneSignedIn';

it.each(['leaves', 'is killed'])('shows a weight that was saved right before the app %s', async end => {
  const phone = await openPhoneSignedIn('android');
  const openEvolution = () => phone.open('myProfile?focusOn=myEvolution');
  await openEvolution();
  // That there is none yet.
  await phone.waitUntilKept('"bodyObjective":null');
  await phone.press('_ kgCurrent');
  await phone.type('Weight (kg)', '79');
  await phone.press('Confirm');
  await phone.see('79 kg');
  // The request is forgotten by then, and the next regular save of the copy is still to come.
  await new Promise(resolve => setTimeout(resolve, 200));
  if (end === 'leaves') {
    phone.leave();
    await phone.waitUntilQuiet();
  }

  phone.restart();
  await phone.see('Profile');
  await phone.waitUntilQuiet();
  await openEvolution();
  await phone.see('79 kg');
});
