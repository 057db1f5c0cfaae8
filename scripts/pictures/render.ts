// Draws the app's picture files from their vector sources: node scripts/pictures/render.ts
import { readFile } from 'node:fs/promises';
import { chromium } from '@playwright/test';
import { sources, type PictureSource } from './sources.ts';

const root = new URL('../../', import.meta.url);
const fontFile = 'node_modules/@expo-google-fonts/plus-jakarta-sans/700Bold/PlusJakartaSans_700Bold.ttf';
const font = (await readFile(new URL(fontFile, root))).toString('base64');

const page = ({ width, height, box, content }: PictureSource) => `
  <style>
    @font-face { font-family: Jakarta; src: url(data:font/ttf;base64,${font}) }
    body { margin: 0 }
    svg { display: block; font-family: Jakarta }
  </style>
  <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${box.join(' ')}">${content}</svg>`;

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
try {
  const tab = await browser.newPage();
  for (const source of sources) {
    await tab.setViewportSize({ width: source.width, height: source.height });
    await tab.setContent(page(source));
    await tab.evaluate(() => document.fonts.ready);
    await tab.screenshot({ path: new URL(`src/${source.file}.png`, root).pathname, omitBackground: true });
  }
} finally {
  await browser.close();
}
