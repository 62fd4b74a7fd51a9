import { existsSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { gzipSync } from 'node:zlib';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
};
const compressed = new Set(['.css', '.html', '.js', '.json', '.ttf']);

/** Serves a built browser app: every address that is no file is one of the app's own. */
export function serveFolder(folder: string, port: number) {
  /** Files as they are sent. Each is read and compressed once, not at every start of the app. */
  const bodies = new Map<string, Buffer>();
  function getBody(file: string, isCompressed: boolean) {
    const body = bodies.get(file) ?? (isCompressed ? gzipSync(readFileSync(file)) : readFileSync(file));
    bodies.set(file, body);
    return body;
  }

  const server = createServer((request, response) => {
    const [path] = (request.url ?? '').split('?');
    const wanted = join(folder, normalize(`/${path}`));
    const file = existsSync(wanted) && statSync(wanted).isFile() ? wanted : join(folder, 'index.html');
    const type = extname(file);
    const isCompressed = compressed.has(type);
    response.writeHead(200, {
      'content-type': types[type] ?? 'application/octet-stream',
      'cache-control': type === '.html' ? 'no-cache' : 'max-age=31536000, immutable',
      ...(isCompressed && { 'content-encoding': 'gzip' }),
    });
    response.end(getBody(file, isCompressed));
  });
  return new Promise<{ close(): void }>(resolve => {
    server.listen(port, () =>
      resolve({
        close() {
          server.close();
          server.closeAllConnections();
        },
      }),
    );
  });
}
