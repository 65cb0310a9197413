/** Serves an exported browser build the way a plain web host would: files as they are, every page from index.html. */
import { createReadStream, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

/**
 * Scripts and styles come only from this server. Images can come from anywhere, and users can add nodes at any address.
 * Frames show simulated websites, since these builds include the simulators.
 */
const CONTENT_POLICY = [
  "default-src 'none'",
  "script-src 'self' 'wasm-unsafe-eval'",
  "style-src 'self' 'unsafe-inline'",
  "img-src 'self' https: http: data: blob:",
  "font-src 'self' data:",
  'connect-src *',
  "frame-src 'self' http://*.localhost:*",
  "base-uri 'none'",
  "frame-ancestors 'none'",
].join('; ');

/** These file names change with their content, so browsers can cache the files and their compiled code. */
const HASHED = /^\/(_expo|assets)\//;

export interface WebServer {
  url: string;
  close(): void;
}

export function serveFolder(folder: string, port = 0): Promise<WebServer> {
  const server = createServer((request, response) => {
    const asked = decodeURIComponent(new URL(request.url ?? '/', 'http://host').pathname);
    const file = path.join(folder, path.posix.normalize(asked));
    const exists = !!statSync(file, { throwIfNoEntry: false })?.isFile();
    const found = exists ? file : path.join(folder, 'index.html');
    if (exists && HASHED.test(asked)) {
      response.setHeader('Cache-Control', 'public, max-age=31536000, immutable');
    }
    if (path.extname(found) === '.html') response.setHeader('Content-Security-Policy', CONTENT_POLICY);
    response.setHeader('Content-Type', TYPES[path.extname(found)] ?? 'application/octet-stream');
    createReadStream(found).pipe(response);
  });
  return new Promise(resolve => {
    server.listen(port, '127.0.0.1', () => {
      const { port: taken } = server.address() as AddressInfo;
      resolve({ url: `http://localhost:${taken}`, close: () => server.close() });
    });
  });
}
