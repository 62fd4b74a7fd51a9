/*
 * Answers HTTP requests for pictures, portraits, pages, films, streams and PDFs. `handleMedia`
 * lets `find` turn the address into a `Medium`, which only describes the answer, then checks the
 * signature where one is needed, and only then loads the bytes. `remember` keeps them in `recent`,
 * shared by all requests of the process, and `send` answers with the whole, a part, or just the
 * news that nothing changed. Unknown media give 404 before any signature is looked at.
 */
import { createHash } from 'node:crypto';
import { readdirSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { type Document, renderDocument, renderDocumentPage } from './documents';
import type { DrawnPicture } from './drawing/subject';
import { PICTURE_SIZES, type PictureSize, renderPicture } from './pictures';
import { renderPortrait } from './portraits';
import { isSigned, signPath } from './signedUrls';
import { findStreamFile } from './streams';
import { findSitePage } from './videoSite';

export type MediaSources = {
  /** Signs the addresses of videos and files. */
  secret: string;
  /**
   * Undefined for an unknown key, which becomes a 404; the same holds for documents.
   */
  pictureOf: (key: string) => DrawnPicture | undefined;
  documentOf: (key: string) => Document | undefined;
  now?: () => number;
};

const CLIPS_FOLDER = join(__dirname, 'clips');
/**
 * Read once when the module loads, so a clip added later is found only after a restart. A name
 * from an address is opened only if it is in this set.
 */
const CLIPS = new Set(readdirSync(CLIPS_FOLDER));
/** The one film that anybody may open. */
const SAMPLE_CLIP = 'squat-360.mp4';

/**
 * Refusals carry these too, so that scripts of other origins can read their status. Browsers hide
 * headers such as ETag and Content-Range from those scripts unless they are exposed.
 */
const HEADERS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': 'Range, If-Range, If-None-Match',
  'Access-Control-Expose-Headers': 'Accept-Ranges, Content-Disposition, Content-Length, Content-Range, ETag',
};

/**
 * Answers requests for media and says whether this was one:
 * `/media/picture/<size>/<key>.webp` or `.jpg`, `/media/portrait/<key>.png`, `/media/page/<number>/<file key>.jpg`,
 * `/media/sample.mp4`, and signed ones for `/media/video/<clip>-<height>.mp4`, `/media/stream/<clip>-<seconds>/master.m3u8` and `/media/file/<key>.pdf`.
 * `?download=<name>` saves instead of showing.
 */
export async function handleMedia(
  request: IncomingMessage,
  response: ServerResponse,
  sources: MediaSources,
): Promise<boolean> {
  // The response is still untouched here, so the caller can answer it.
  if (!request.url?.startsWith('/media/')) return false;
  const refuse = (status: number) => response.writeHead(status, HEADERS).end();

  // Browsers ask with OPTIONS before some requests from other origins; this is answered without
  // looking up the medium.
  if (request.method === 'OPTIONS') refuse(204);
  else if (request.method !== 'GET' && request.method !== 'HEAD') refuse(405);
  else {
    // The request holds only path and query; the host is there because `URL` needs one.
    const url = new URL(request.url, 'http://localhost');
    const medium = find(url, sources);
    if (!medium) refuse(404);
    else if (medium.isSigned && !isSigned(url, sources.secret, sources.now?.())) refuse(403);
    else {
      // The key leaves out the query, so one film signed at different times is kept once. What
      // depends on the query must not be kept like this, or one address would get the text of
      // another.
      const bytes = await (medium.isForOneAddress ? medium.load() : remember(url.pathname, medium.load));
      send(request, response, bytes, medium.type, url.searchParams.get('download'));
    }
  }
  return true;
}

type Medium = {
  type: string;
  /**
   * Says that the address needs a signature, not that it has a valid one.
   */
  isSigned?: boolean;
  /** Its text depends on the query. */
  isForOneAddress?: boolean;
  /**
   * A function, so that nothing is read or drawn for a refused request or for bytes still in
   * `recent`.
   */
  load: () => Promise<Buffer>;
};

function find(url: URL, { secret, pictureOf, documentOf }: MediaSources): Medium | undefined {
  const path = url.pathname;
  if (path.startsWith('/media/stream/')) return findStreamFile(url);
  if (path.startsWith('/media/site/')) return findSitePage(url, film => signPath(film, secret));
  if (path === '/media/sample.mp4') {
    return { type: 'video/mp4', load: () => readFile(join(CLIPS_FOLDER, SAMPLE_CLIP)) };
  }
  // "/media/picture/appListUrl/toast.webp" gives picture, appListUrl, toast and webp;
  // "/media/video/squat-360.mp4" has no size and the key "squat-360". Keys hold no dots, slashes
  // or percent signs. Without a match all parts are undefined, no case fits and the answer is 404.
  const [, kind, size, key, ending] = /^\/media\/(\w+)\/(?:(\w+)\/)?([\w-]+)\.(\w+)$/.exec(path) ?? [];
  switch (`${kind}.${ending}`) {
    case 'picture.jpg':
    case 'picture.webp': {
      const picture = pictureOf(key);
      const format = ending === 'webp' ? 'webp' : 'jpeg';
      return picture && isPictureSize(size)
        ? { type: `image/${format}`, load: () => renderPicture(key, picture, size, format) }
        : undefined;
    }
    case 'page.jpg': {
      const document = documentOf(key);
      // Pages count from 1 in addresses. 0 gives -1 and a missing or wordy number NaN, and neither
      // finds a page.
      const index = Number(size) - 1;
      return document?.pages[index] === undefined
        ? undefined
        : { type: 'image/jpeg', load: () => renderDocumentPage(key, document, index) };
    }
    case 'portrait.png':
      // Any key has a portrait, so there is nothing to look up.
      return { type: 'image/png', load: () => renderPortrait(key) };
    case 'video.mp4': {
      const name = `${key}.mp4`;
      return CLIPS.has(name)
        ? { type: 'video/mp4', isSigned: true, load: () => readFile(join(CLIPS_FOLDER, name)) }
        : undefined;
    }
    case 'file.pdf': {
      const document = documentOf(key);
      return document && { type: 'application/pdf', isSigned: true, load: () => renderDocument(key, document) };
    }
  }
}

const isPictureSize = (size: string): size is PictureSize => Object.hasOwn(PICTURE_SIZES, size);

/** What was drawn or read lately, by path, the longest unused first: lists scroll without waiting for drawings. */
const recent = new Map<string, Promise<Buffer>>();
const MAX_RECENT = 1000;

/**
 * Promises are kept rather than bytes, so requests that come while a picture is being drawn wait
 * for the same drawing.
 */
function remember(path: string, load: () => Promise<Buffer>) {
  const bytes = recent.get(path) ?? load();
  // A `Map` keeps the order of insertion: taking the entry out and putting it back makes it the
  // newest.
  recent.delete(path);
  recent.set(path, bytes);
  // A failure is forgotten, so the next request tries again; this one still gets the error through
  // the returned promise.
  bytes.catch(() => recent.delete(path));
  // The 1001st entry drops the first key, then the loop ends.
  for (const oldest of recent.keys()) {
    if (recent.size <= MAX_RECENT) break;
    recent.delete(oldest);
  }
  return bytes;
}

function send(
  request: IncomingMessage,
  response: ServerResponse,
  bytes: Buffer,
  type: string,
  downloadName: string | null,
) {
  // Made from the content, so it changes only with the bytes. The quotes belong to it, as browsers
  // send them back.
  const etag = `"${createHash('sha1').update(bytes).digest('base64url')}"`;
  // The apostrophe separates the parts of `filename*` and `encodeURIComponent` leaves it alone, so
  // it is encoded by hand.
  const headers = {
    ...HEADERS,
    ETag: etag,
    'Accept-Ranges': 'bytes',
    'Cache-Control': 'public, max-age=86400',
    'Content-Type': type,
    ...(downloadName && {
      'Content-Disposition': `attachment; filename*=UTF-8''${encodeURIComponent(downloadName).replaceAll("'", '%27')}`,
    }),
  };
  // `If-Range` with another ETag means that the browser holds parts of other bytes: it gets the
  // whole, since a new part wouldn't fit them. Without the header the comparison holds and the
  // range counts.
  const isWhole = request.method === 'HEAD' || (request.headers['if-range'] ?? etag) !== etag;
  const range = isWhole ? undefined : readRange(request.headers.range, bytes.length);

  if (request.headers['if-none-match'] === etag) {
    response.writeHead(304, headers).end();
  } else if (!range) {
    response
      .writeHead(200, { ...headers, 'Content-Length': bytes.length })
      .end(request.method === 'HEAD' ? undefined : bytes);
  } else if (range.start > range.end) {
    // For example "bytes=100-" of 100 bytes: 100 is greater than the last byte, 99. The header
    // tells the real size.
    response.writeHead(416, { ...HEADERS, 'Content-Range': `bytes */${bytes.length}` }).end();
  } else {
    // `subarray` leaves out its end, while the range includes it.
    const part = bytes.subarray(range.start, range.end + 1);
    const contentRange = `bytes ${range.start}-${range.end}/${bytes.length}`;
    response.writeHead(206, { ...headers, 'Content-Range': contentRange, 'Content-Length': part.length }).end(part);
  }
}

/** The first and last byte asked for: "bytes=0-99", "bytes=100-" or the last ones, "bytes=-100". */
function readRange(header = '', size: number) {
  // Several ranges, as in "bytes=0-1,5-6", don't match, and the whole is sent.
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header) ?? [];
  if (!first && !last) return undefined;
  // The last 10 of 4 bytes would start at -6, so they start at 0. "-0" asks for nothing: its start
  // is put after the end, which leads to 416.
  if (!first) return { start: last === '0' ? size : Math.max(size - Number(last), 0), end: size - 1 };
  return { start: Number(first), end: last ? Math.min(Number(last), size - 1) : size - 1 };
}
