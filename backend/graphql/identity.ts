import { createRemoteJWKSet, decodeProtectedHeader, errors, type JWTPayload, jwtVerify, UnsecuredJWT } from 'jose';
import { ApiError } from './ApiError';

/** Who the identity service says is calling. Signed up or not is another question. */
export type Identity = {
  uid: string;
  email: string;
  isEmailVerified: boolean;
  provider: string;
  /** In milliseconds. A token that is only renewed keeps it. */
  signedInAt: number;
};

export type IdentitySettings = {
  projectId: string;
  /** Accepts unsigned tokens, as the emulator gives them. Never outside a developer's machine. */
  isEmulatorAllowed: boolean;
  /** Where the identity service publishes its signing keys. Without it every signed token is refused. */
  keysUrl?: string;
};

/** Gives a function that reads an "authorization" header: an identity, nothing without a token, a 401 for a bad one. */
export function createIdentityReader({ projectId, isEmulatorAllowed, keysUrl }: IdentitySettings, now: () => number) {
  const keys = keysUrl ? createRemoteJWKSet(new URL(keysUrl)) : undefined;

  async function readClaims(token: string): Promise<JWTPayload> {
    const options = {
      issuer: issuerOf(projectId),
      audience: projectId,
      requiredClaims: ['sub', 'exp'],
      currentDate: new Date(now()),
    };
    if (isEmulatorAllowed && decodeProtectedHeader(token).alg === 'none') {
      return UnsecuredJWT.decode(token, options).payload;
    }
    if (!keys) throw new errors.JOSENotSupported('No keys to check a signed token with');
    return (await jwtVerify(token, keys, { ...options, algorithms: ['RS256'] })).payload;
  }

  return async (authorization: string | null): Promise<Identity | undefined> => {
    if (!authorization) return undefined;
    try {
      return toIdentity(await readClaims(authorization.replace(/^Bearer /i, '')));
    } catch (error) {
      if (error instanceof errors.JWTExpired) {
        throw new ApiError('UNAUTHENTICATED', {
          status: 401,
          extensions: { reasonCode: 'EXPIRED_TOKEN', serverTime: now() },
        });
      }
      if (error instanceof errors.JOSEError || error instanceof TypeError) {
        throw new ApiError('UNAUTHENTICATED', { status: 401 });
      }
      throw error;
    }
  };
}

function toIdentity({ sub, email, email_verified, auth_time, firebase }: JWTPayload): Identity {
  if (!sub) throw new errors.JWTInvalid('No subject');
  return {
    uid: sub,
    email: typeof email === 'string' ? email : '',
    isEmailVerified: email_verified === true,
    provider: readProvider(firebase),
    signedInAt: typeof auth_time === 'number' ? auth_time * 1000 : 0,
  };
}

function readProvider(claim: unknown) {
  const isKnown = typeof claim === 'object' && claim !== null && 'sign_in_provider' in claim;
  return isKnown && typeof claim.sign_in_provider === 'string' ? claim.sign_in_provider : 'password';
}

function issuerOf(projectId: string) {
  return `https://securetoken.google.com/${projectId}`;
}

type TestIdentity = {
  uid: string;
  email?: string;
  provider?: string;
  projectId?: string;
  expiresAt?: number;
  signedInAt?: number;
  isEmailVerified?: boolean;
};

/** A token as the emulator gives it, for tests and tools. Times are in milliseconds. */
export function makeUnsignedToken({
  uid,
  email = `${uid}@halvora.example`,
  provider = 'password',
  projectId = 'demo-halvora',
  expiresAt = Date.now() + 3_600_000,
  signedInAt = 0,
  isEmailVerified = true,
}: TestIdentity) {
  const auth_time = Math.floor(signedInAt / 1000);
  return new UnsecuredJWT({
    email,
    email_verified: isEmailVerified,
    auth_time,
    firebase: { sign_in_provider: provider },
  })
    .setIssuer(issuerOf(projectId))
    .setAudience(projectId)
    .setSubject(uid)
    .setExpirationTime(Math.floor(expiresAt / 1000))
    .encode();
}

const CUSTOM_TOKEN_AUDIENCE =
  'https://identitytoolkit.googleapis.com/google.identity.identitytoolkit.v1.IdentityToolkit';

/** A token that signs in as the given identity. Only the emulator takes an unsigned one. */
export function makeUnsignedCustomToken(uid: string, now: number) {
  const seconds = Math.floor(now / 1000);
  return new UnsecuredJWT({ uid })
    .setIssuer('halvora-local-back-end')
    .setSubject('halvora-local-back-end')
    .setAudience(CUSTOM_TOKEN_AUDIENCE)
    .setIssuedAt(seconds)
    .setExpirationTime(seconds + 3600)
    .encode();
}
