type Claims = { given_name?: string; email?: string };

/** What an identity token says. Its signature is the identity service's to check. */
export function readClaims(token: string): Claims {
  const payload = token.split('.')[1] ?? '';
  const bytes = atob(payload.replaceAll('-', '+').replaceAll('_', '/'));
  return JSON.parse(new TextDecoder().decode(Uint8Array.from(bytes, byte => byte.charCodeAt(0))));
}
