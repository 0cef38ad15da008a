import { readdirSync, readFileSync } from 'node:fs';
import { extname, join, sep } from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';
import type { RequestHandler } from './listener';

const contentTypes: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.webmanifest': 'application/manifest+json',
  '.woff2': 'font/woff2',
};
const compressedTypes = new Set(['.png', '.woff2', '.ico']);

type Content = Uint8Array<ArrayBuffer>;

const encodings: Record<string, (content: Content) => Content> = {
  br: (content) => brotliCompressSync(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (content) => new Uint8Array(gzipSync(content)),
};

/**
 * Serves the built app. It reads all files at the start, so that open pages still find their files
 * after a new build.
 */
export function serveWebsiteFiles(folder: string): RequestHandler {
  const files = readFiles(folder);
  const compressedFiles = new Map<string, Content>();

  return async (request) => {
    const path = new URL(request.url).pathname;
    const isFile = files.has(path);
    // Route paths of the app have no file extension. All of them load index.html.
    if (!isFile && extname(path) !== '') return new Response('Not found', { status: 404 });
    const name = isFile ? path : '/index.html';
    const content = files.get(name);
    if (!content) return new Response('The app has not been built.', { status: 503 });

    const headers = new Headers({
      'content-type': contentTypes[extname(name)] ?? 'application/octet-stream',
      // Other websites can't show the app in a frame.
      'content-security-policy': "frame-ancestors 'self'",
      // The names of these files contain a hash of their content.
      'cache-control': name.startsWith('/assets/') ? 'max-age=31536000, immutable' : 'no-cache',
      vary: 'accept-encoding',
    });
    const acceptedEncodings = request.headers.get('accept-encoding') ?? '';
    const encoding = Object.keys(encodings).find((encoding) =>
      acceptedEncodings.includes(encoding),
    );
    const compress = encoding && encodings[encoding];
    if (!compress || compressedTypes.has(extname(name))) return new Response(content, { headers });

    headers.set('content-encoding', encoding);
    const key = `${encoding} ${name}`;
    const body = compressedFiles.get(key) ?? compress(content);
    compressedFiles.set(key, body);
    return new Response(body, { headers });
  };
}

function readFiles(folder: string): Map<string, Content> {
  const names = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !entry.name.startsWith('.'))
    .map((entry) => join(entry.parentPath, entry.name));
  return new Map(
    names.map((name) => [
      name.slice(folder.length).split(sep).join('/'),
      new Uint8Array(readFileSync(name)),
    ]),
  );
}
