const MASK = '***';

/** In a link, and in a link inside a link, whose signs are encoded once or more. */
const EQUALS = '(?:=|%(?:25)*3D)';
const SLASH = '(?:/|%(?:25)*2F)';
const AT = '(?:@|%(?:25)*40)';

const secrets = [
  new RegExp(`((?:token|code|password|email)${EQUALS})[^&#\\s]+`, 'gi'),
  new RegExp(`(loginWithCustomToken${SLASH})[^/?&#\\s]+`, 'gi'),
  new RegExp(`()[\\w.%+-]{1,64}${AT}[\\w-]{1,64}\\.[\\w.-]+`, 'gi'),
];

/** Links can sign somebody in or name them. No log may hold such a value. */
export const maskSecrets = (text: string) =>
  secrets.reduce((masked, secret) => masked.replace(secret, `$1${MASK}`), text);

/** The same error, for the crash reporter: what fails to open a link often quotes it. */
export function maskSecretsInError(error: unknown) {
  if (!(error instanceof Error)) return new Error(maskSecrets(String(error)));
  const masked = new Error(maskSecrets(error.message));
  masked.name = error.name;
  masked.stack = error.stack && maskSecrets(error.stack);
  return masked;
}
