import { createServer } from 'node:http';
import { build } from 'esbuild';
import { listen } from './http.ts';
import { localWorld } from './settings.ts';
import { serveSite } from './site.ts';

const PAGE_SCRIPT = 'PageJs.bundle';

/** The script that lets the browser build steer a page in a frame as a phone steers its web view. */
export async function frameAgent(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: ['src/platform/web-view/frameAgent.ts'],
    bundle: true,
    format: 'iife',
    write: false,
  });
  return `<script>${outputFiles[0]?.text ?? ''}</script>`;
}

/** Serves the built engine where the phone's own file server would, and the files that the app reads of its package. */
export async function serveEngine(folder = 'Web.bundle') {
  const agent = await frameAgent();
  const site = serveSite({
    folder,
    page: (html) => html.replace(/<head>|<!doctype html>/i, `$&${agent}`),
    // A process of its own, as a phone's web view has: the browser would run both on the app's thread.
    headers: { 'Origin-Agent-Cluster': '?1' },
  });
  const headers = { 'Access-Control-Allow-Origin': '*' };
  const scripts = serveSite({ folder: PAGE_SCRIPT, headers });
  const packagedSite = serveSite({ folder, headers });
  const server = createServer((request, response) => {
    const [, bundle, path] = /^\/(\w+\.bundle)(\/.*)/.exec(request.url ?? '') ?? [];
    if (path) request.url = path;
    const packaged = bundle === PAGE_SCRIPT ? scripts : packagedSite;
    (bundle ? packaged : site).emit('request', request, response);
  });
  await listen(server, localWorld.enginePort);
  return server;
}
