import { createAccount } from '../accounts';
import { type Os, openPhone } from './openPhone';

/** A new phone on which somebody has refused consent, seen the slides and signed in. It shows the tabs. */
export async function openPhoneSignedIn(os: Os, account?: { email: string; password: string }) {
  const { email, password } = account ?? (await createAccount());
  const phone = await openPhone({ os });
  for (const label of ['Refuse all', 'Join the QRN team', 'Already signed up? Sign in', 'Sign in with email']) {
    await phone.press(label);
  }
  await phone.type('Email address', email);
  await phone.type('Password', password);
  await phone.press('Sign in');
  await phone.press('Later');
  await phone.see('Profile');
  return phone;
}
