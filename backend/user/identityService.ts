import { ApiError } from '../graphql/ApiError';

type FoundAccounts = { users?: { providerUserInfo?: { providerId: string }[] }[] };

/** What the back end asks of the identity service. Only the emulator's address is ever configured here. */
export function createIdentityService(projectId: string, emulatorUrl?: string) {
  async function ask(path: string, body: object) {
    const response = await fetch(`${emulatorUrl}/identitytoolkit.googleapis.com/v1/${path}`, {
      method: 'POST',
      headers: { authorization: 'Bearer owner', 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`The identity service answered ${response.status} to ${path}`);
    return response.json();
  }

  return {
    /** How an identity signs in that may not have an account with us. */
    async findAuthProvider(email: string): Promise<string | undefined> {
      if (!emulatorUrl) return undefined;
      const { users }: FoundAccounts = await ask(`projects/${projectId}/accounts:lookup`, { email: [email] });
      return users?.[0]?.providerUserInfo?.[0]?.providerId;
    },
    /** The app sends the mail itself when it is told that none went out. */
    async sendPasswordResetMail(email: string) {
      if (!emulatorUrl) throw new ApiError('EMAIL_NOT_SENT');
      try {
        await ask('accounts:sendOobCode', { requestType: 'PASSWORD_RESET', email });
      } catch (error) {
        console.error('The password reset mail was not sent', error);
        throw new ApiError('EMAIL_NOT_SENT');
      }
    },
  };
}

export type IdentityService = ReturnType<typeof createIdentityService>;
