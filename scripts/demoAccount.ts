/** The account that `npm start` makes for whoever wants to look around. */
export const demoAccount = { email: 'demo@halvora.example', password: 'halvora' };

/** Makes the account in the identity service and in the app, unless they have it from an earlier start. */
export async function createDemoAccount(ports: { backend: number; identity: number }) {
  const post = async (address: string, body: object, headers: Record<string, string> = {}) => {
    const answer = await fetch(address, {
      method: 'POST',
      headers: { 'content-type': 'application/json', ...headers },
      body: JSON.stringify(body),
    });
    return answer.json();
  };
  const accounts = `http://localhost:${ports.identity}/identitytoolkit.googleapis.com/v1/accounts`;
  const credentials = { ...demoAccount, returnSecureToken: true };
  const signUp = await post(`${accounts}:signUp?key=local`, credentials);
  const { idToken } = signUp.idToken ? signUp : await post(`${accounts}:signInWithPassword?key=local`, credentials);

  const { errors } = await post(
    `http://localhost:${ports.backend}/graphql`,
    {
      query: `mutation createDemoUser($user: CreateUserInput!) { createUser(createUserData: $user) { id } }`,
      variables: { user: { firstName: 'Camille', gender: 'FEMALE', isNewsletterActivated: false, locale: 'fr' } },
    },
    { authorization: `Bearer ${idToken}` },
  );
  if (errors && errors[0].message !== 'USER_ALREADY_EXISTS') {
    throw new Error(`The demo account could not be made: ${JSON.stringify(errors)}`);
  }
}
