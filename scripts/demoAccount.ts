import { DEMO_EMAIL } from '../backend/content/demoAccount';

/** The account that `npm start` makes for whoever wants to look around, in the language of their machine. */
export const demoAccount = {
  email: DEMO_EMAIL,
  password: 'halvora',
  firstName: 'Camille',
  locale: Intl.DateTimeFormat().resolvedOptions().locale.startsWith('fr') ? 'fr' : 'en',
};

type Account = typeof demoAccount;
type Services = { backendUrl: string; identityUrl: string };

/**
 * Makes the account in the identity service and in the app, unless they have it from an earlier start. Says whether the
 * password opens it: somebody may have changed it since.
 */
export async function createAccount({ email, password, firstName, locale }: Account, services: Services) {
  const post = async (address: string, body: object, headers: Record<string, string> = {}) => {
    const answer = await fetch(address, {
      method: 'POST',
      headers: { 'content-type': 'application/json', ...headers },
      body: JSON.stringify(body),
    });
    return answer.json();
  };
  const { timeZone: timezone } = Intl.DateTimeFormat().resolvedOptions();
  const accounts = `${services.identityUrl}/identitytoolkit.googleapis.com/v1/accounts`;
  const credentials = { email, password, returnSecureToken: true };
  const signUp = await post(`${accounts}:signUp?key=local`, credentials);
  const { idToken, error } = signUp.idToken
    ? signUp
    : await post(`${accounts}:signInWithPassword?key=local`, credentials);
  if (error?.message === 'INVALID_PASSWORD') return false;

  const { errors } = await post(
    `${services.backendUrl}/graphql`,
    {
      query: `mutation createAccount($user: CreateUserInput!) { createUser(createUserData: $user) { id } }`,
      variables: { user: { firstName, gender: 'FEMALE', isNewsletterActivated: false, locale, timezone } },
    },
    { authorization: `Bearer ${idToken}` },
  );
  if (errors && errors[0].message !== 'USER_ALREADY_EXISTS') {
    throw new Error(`The account ${email} could not be made: ${JSON.stringify(errors)}`);
  }
  return true;
}
