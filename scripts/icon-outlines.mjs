// Lists the filled outlines of the icon set for icons that are named by the service:
//   node scripts/icon-outlines.mjs && npx oxfmt src/components/instructions
import { readFile, readdir, writeFile } from 'node:fs/promises';

const folder = 'node_modules/phosphor-react-native/src/defs';
const outlines = {};
for (const file of await readdir(folder)) {
  // An outline may begin with a relative move, which counts from the origin.
  const [, filled] = /'fill',\s*<>([\s\S]*?)<\/>/.exec(await readFile(`${folder}/${file}`, 'utf8'));
  outlines[file.replace('.tsx', '')] = Array.from(filled.matchAll(/\bd="([^"]+)"/g), ([, outline]) => outline).join(
    'M0 0',
  );
}
const rows = Object.entries(outlines).map(([name, outline]) => `  ${name}: '${outline}',\n`);
const table = `/** Made by scripts/icon-outlines.mjs. */\nexport const filledOutlines: Record<string, string> = {\n${rows.join('')}};\n`;
await writeFile('src/components/instructions/filledOutlines.ts', table);
