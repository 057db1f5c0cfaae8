import { build } from 'esbuild';
import { listen } from './http.ts';
import { localWorld } from './settings.ts';
import { serveSite } from './site.ts';

/** The script that lets the browser build steer a page in a frame as a phone steers its web view. */
async function frameAgent(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: ['src/platform/web-view/frameAgent.ts'],
    bundle: true,
    format: 'iife',
    write: false,
  });
  return `<script>${outputFiles[0]?.text ?? ''}</script>`;
}

/** Serves the built engine where the phone's own file server would. */
export async function serveEngine(folder = 'Web.bundle') {
  const agent = await frameAgent();
  const server = serveSite({
    folder,
    page: (html) => html.replace(/<head>|<!doctype html>/i, `$&${agent}`),
    // A process of its own, as a phone's web view has: the browser would run both on the app's thread.
    headers: { 'Origin-Agent-Cluster': '?1' },
  });
  await listen(server, localWorld.enginePort);
  return server;
}
