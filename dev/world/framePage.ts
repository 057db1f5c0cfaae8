import { transform } from 'esbuild';
import { readFile } from 'node:fs/promises';

const agent = new URL('../../src/platform/web-view/frameAgent.ts', import.meta.url);

/** Puts the script into a page by which the browser build steers it in a frame. */
export async function steerable(): Promise<(html: string) => string> {
  const { code } = await transform(await readFile(agent, 'utf8'), { loader: 'ts', format: 'iife', minify: true });
  return (html) => html.replace('<head>', () => `<head><script>${code}</script>`);
}
