import { createServer } from 'node:http';
import { build } from 'esbuild';
import { frameAgent } from './engineSite.ts';
import { listen } from './http.ts';
import { localWorld } from './settings.ts';

const pages = ['shop', 'auction', 'vote', 'fair', 'club'];

const page = `<meta name="viewport" content="width=device-width"><link rel="icon" href="data:,">
<body><script type="module" src="/page.js"></script>`;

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

/**
 * Sites of real libraries, at host names of their own such as "shop.localhost", which browsers find by themselves. All
 * other names have an empty page, for journeys that bring their own script.
 */
export async function serveDApps() {
  const [agent, scripts] = [frameAgent(), bundle()];
  const server = createServer((request, response) => {
    void (async () => {
      const [name = ''] = (request.headers.host ?? '').split('.');
      const script = (await scripts).get(name);
      const [type, body] =
        request.url === '/page.js'
          ? ['text/javascript', script ?? '']
          : ['text/html', `<!doctype html>${await agent}${page}`];
      response.writeHead(200, { 'Content-Type': `${type}; charset=utf-8`, 'Origin-Agent-Cluster': '?1' }).end(body);
    })();
  });
  await listen(server, localWorld.dAppsPort);
}
