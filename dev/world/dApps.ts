import { createServer } from 'node:http';
import { build } from 'esbuild';
import { frameAgent } from './engineSite.ts';
import { listen } from './http.ts';
import { localWorld } from './settings.ts';

const pages = ['shop', 'auction', 'vote'];

async function bundle(): Promise<Map<string, string>> {
  const { outputFiles } = await build({
    entryPoints: pages.map((name) => `dev/dapps/${name}.ts`),
    outdir: 'dapps',
    bundle: true,
    format: 'esm',
    write: false,
    define: { global: 'globalThis' },
  });
  return new Map(outputFiles.map(({ path, text }) => [path.replace(/^.*\//, '').replace('.js', ''), text]));
}

/** Sites of real libraries, at host names of their own such as "shop.localhost", which browsers find by themselves. */
export async function serveDApps() {
  const [agent, scripts] = [frameAgent(), bundle()];
  const server = createServer((request, response) => {
    void (async () => {
      const [name = ''] = (request.headers.host ?? '').split('.');
      const script = (await scripts).get(name);
      const headers = { 'Origin-Agent-Cluster': '?1' };
      if (script === undefined) {
        response.writeHead(404).end();
      } else if (request.url === '/page.js') {
        response.writeHead(200, { 'Content-Type': 'text/javascript; charset=utf-8' }).end(script);
      } else {
        response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8', ...headers });
        response.end(
          `<!doctype html>${await agent}<meta name="viewport" content="width=device-width"><link rel="icon" href="data:,"><body><script type="module" src="/page.js"></script>`,
        );
      }
    })();
  });
  await listen(server, localWorld.dAppsPort);
}
