import { toFormFile } from '~/platform/formFile';
import type { LocalFile } from '~/platform/formFile/types';

const isLocalFile = (value: object): value is LocalFile => 'uri' in value && 'name' in value && 'type' in value;

/** Takes the files out of the variables, leaving null in their places, and notes where each belongs. */
function takeFiles(value: unknown, path: string, files: Map<string, LocalFile>): unknown {
  if (!(value instanceof Object)) return value;
  if (isLocalFile(value)) {
    files.set(path, value);
    return null;
  }
  if (Array.isArray(value)) return value.map((item, index) => takeFiles(item, `${path}.${index}`, files));
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [key, takeFiles(item, `${path}.${key}`, files)]),
  );
}

/** Sends an operation and its files in the common multipart form: the operation, where each file belongs, the files. */
export function createMultipartFetch(send: typeof fetch): typeof fetch {
  return async (address, { body, headers, ...options } = {}) => {
    const { variables, ...operation } = JSON.parse(String(body));
    const files = new Map<string, LocalFile>();
    const form = new FormData();
    form.append('operations', JSON.stringify({ ...operation, variables: takeFiles(variables, 'variables', files) }));
    form.append('map', JSON.stringify(Object.fromEntries([...files.keys()].map((path, index) => [index, [path]]))));
    for (const [index, file] of [...files.values()].entries()) form.append(String(index), await toFormFile(file));

    // The form brings its own content type, which names its boundary.
    const formHeaders = new Headers(headers);
    formHeaders.delete('content-type');
    return send(address, { ...options, headers: formHeaders, body: form });
  };
}
