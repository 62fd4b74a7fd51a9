/** An address as it may be logged: whoever has the whole query can open it until it expires. */
export function withoutSignature(url: string) {
  const [path, query] = url.split('#')[0].split('?');
  const exp = new URLSearchParams(query).get('exp');
  return exp ? `${path}?exp=${exp}` : path;
}
