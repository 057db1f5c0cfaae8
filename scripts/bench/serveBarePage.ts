import { build } from 'esbuild';
import { listen, serve, type Answer } from '../../dev/world/http.ts';

/** Serves a page with nothing but a script of its own, for comparison with what the wallet does. */
export async function serveBarePage(script: string, port: number): Promise<void> {
  const { outputFiles } = await build({
    stdin: { contents: script, resolveDir: process.cwd() },
    bundle: true,
    minify: true,
    write: false,
    define: { global: 'globalThis' },
    logLevel: 'error',
  });
  const answer = (path: string): Answer =>
    path === '/main.js'
      ? { status: 200, type: 'text/javascript', body: outputFiles[0]?.text ?? '' }
      : { status: 200, type: 'text/html', body: '<!doctype html><body><script src="/main.js"></script>' };
  await listen(serve([({ path }) => answer(path)]), port);
}
