import { ApiError } from '../graphql/ApiError';

type FoundAccounts = { users?: { emailVerified?: boolean; providerUserInfo?: { providerId: string }[] }[] };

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
    /** Nobody sends mails here, so the link is written where whoever runs this sees it. */
    async sendVerificationMail(email: string, continueUrl: string) {
      if (!emulatorUrl) throw new ApiError('NO_MAIL_SERVICE');
      const request = { requestType: 'VERIFY_EMAIL', email, continueUrl, returnOobLink: true };
      const { oobLink }: { oobLink: string } = await ask(`projects/${projectId}/accounts:sendOobCode`, request);
      console.log(`To verify the address ${email}, open ${oobLink}`);
    },
    /** Undefined when there is nobody to ask. */
    async isEmailVerified(uid: string): Promise<boolean | undefined> {
      if (!emulatorUrl) return undefined;
      const { users }: FoundAccounts = await ask(`projects/${projectId}/accounts:lookup`, { localId: [uid] });
      return users?.[0]?.emailVerified ?? false;
    },
    async deleteIdentity(uid: string) {
      if (!emulatorUrl) return;
      try {
        await ask(`projects/${projectId}/accounts:delete`, { localId: uid });
      } catch (error) {
        console.error(`The identity of a deleted account is still there: ${uid}`, error);
      }
    },
  };
}

export type IdentityService = ReturnType<typeof createIdentityService>;
