/** @jest-environment node */
import { createBackend } from '../createBackend';
import { sendTo, signUp } from '../testing/sendTo';

const CREATE_USER = `mutation ($code: String) {
  createUser(createUserData: {
    isNewsletterActivated: true, locale: en, campaignAttribution: { source: "referral", content: $code }
  }) { id }
}`;

it('refuses an unknown invitation once, then signs up without it', async () => {
  const backend = createBackend();
  // Gives the error code if there is one, otherwise the invitation code that was stored. That is
  // null after signing up without one.
  const create = async (uid: string, code: string) => {
    const { errors } = await sendTo(backend, uid)({ query: CREATE_USER, variables: { code } });
    return errors?.[0].extensions.code ?? backend.database.users.get(uid)?.invitationCode;
  };

  expect(await create('ann', 'WELCOME20')).toBe('WELCOME20');
  // An existing account is refused before the invitation is looked at, so even a valid code gives
  // this error.
  expect(await create('ann', 'WELCOME20')).toBe('USER_ALREADY_EXISTS');
  // The first refusal notes the address. The second attempt uses up that note and signs up with
  // null as its code.
  expect(await create('ben', 'UNKNOWN')).toBe('INVALID_REFERRAL_CODE');
  expect(await create('ben', 'UNKNOWN')).toBeNull();
});

// Each address stops one step further or earlier: the scalar rejects the malformed one, then come
// the account, its provider, and last the mail.
it.each([
  ['nobody@halvora.example', 'USER_NOT_FOUND'],
  ['ann@halvora.example', 'EMAIL_NOT_SENT'],
  ['google@halvora.example', 'WRONG_AUTH_PROVIDER'],
  ['not an address', 'BAD_USER_INPUT'],
])('a password reset for "%s" without a mail service fails with %s', async (email, code) => {
  const backend = createBackend();
  await signUp(backend, 'ann');
  await signUp(backend, 'google');
  // Sets the providers by hand, since they decide between the two errors for known addresses.
  for (const user of backend.database.users.values())
    user.authProvider = user.id === 'google' ? 'google.com' : 'password';

  const query = 'mutation ($email: EmailAddress!) { triggerPasswordReset(email: $email) }';
  const { errors } = await sendTo(backend)({ query, variables: { email } });
  expect(errors?.[0].extensions.code).toBe(code);
});
