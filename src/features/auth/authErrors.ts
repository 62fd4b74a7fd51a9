const textOf = (error: unknown, name: 'code' | 'email' | 'message') => {
  const value: unknown = error instanceof Object ? Reflect.get(error, name) : undefined;
  return typeof value === 'string' ? value : '';
};

export const getMessage = (error: unknown) => textOf(error, 'message');

/** The identity service's code, such as "auth/wrong-password". Empty for any other error. */
export function getAuthCode(error: unknown) {
  const code = textOf(error, 'code');
  return code.startsWith('auth/') ? code : '';
}

/** Whose account an error of the identity service is about, where it says so. */
export const getEmail = (error: unknown) =>
  textOf(error, 'email') || (error instanceof Object ? textOf(Reflect.get(error, 'customData'), 'email') : '');

/** The identity service's errors carry its answer along, with tokens in it. Neither a log nor a report may hold them. */
export function withoutAnswer(error: unknown) {
  if (!getAuthCode(error)) return error;
  const stripped = new Error(getMessage(error));
  stripped.name = getAuthCode(error);
  if (error instanceof Error) stripped.stack = error.stack;
  return stripped;
}
