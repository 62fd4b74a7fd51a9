type Parameters = Record<string, string | string[]>;

let params: Parameters | undefined;

/** The query values of the last link, for the rest of the run. */
export const SessionQueryParameters = {
  /** Forgets them when there is no link. */
  storeFromUrl(url: string | undefined) {
    params = url ? parseQuery(url) : undefined;
  },
  get: (): Parameters => params ?? {},
  getScalarString(name: string) {
    const value = SessionQueryParameters.get()[name];
    return typeof value === 'string' && value !== '' ? value : undefined;
  },
};

function parseQuery(url: string): Parameters {
  const query = new URLSearchParams(url.split('#')[0].split('?').slice(1).join('?'));
  return Object.fromEntries(
    [...new Set(query.keys())].map(name => {
      const values = query.getAll(name);
      return [name, values.length > 1 ? values : values[0]];
    }),
  );
}
