import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import { extname, join, normalize } from 'node:path';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
};

interface Site {
  folder: string;
  /** Changes a page on its way to the browser. */
  page?: (html: string) => string;
  headers?: Record<string, string>;
}

async function fileFor(folder: string, path: string) {
  const inFolder = join(folder, normalize(path));
  // A path without an extension is a route of the app, which its own page resolves.
  const file = extname(path) === '' ? join(folder, 'index.html') : inFolder;
  return (await stat(file).catch(() => null))?.isFile() ? file : null;
}

/** Serves a built site: index.html for the app's routes, 404 for missing files. */
export function serveSite({ folder, page, headers = {} }: Site): Server {
  return createServer((request, response) => {
    void (async () => {
      const path = decodeURIComponent((request.url ?? '/').split('?')[0] ?? '/');
      const file = await fileFor(folder, path);
      if (!file) {
        response.writeHead(404).end();
        return;
      }
      const type = types[extname(file)] ?? 'application/octet-stream';
      response.writeHead(200, { 'Content-Type': type, 'Cache-Control': 'no-cache', ...headers });
      if (page && extname(file) === '.html') {
        const chunks: Buffer[] = [];
        for await (const chunk of createReadStream(file)) chunks.push(chunk as Buffer);
        response.end(page(Buffer.concat(chunks).toString('utf8')));
        return;
      }
      createReadStream(file).pipe(response);
    })().catch(() => response.writeHead(400).end());
  });
}
