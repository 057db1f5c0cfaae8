import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

// The first has no windows of its own to keep up, which makes the journeys a fifth faster.
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const places = [
  ...(process.env['PATH'] ?? '').split(delimiter),
  '/Applications/Google Chrome.app/Contents/MacOS',
  '/Applications/Chromium.app/Contents/MacOS',
];

function isProgram(path: string) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** The browser that the journeys drive: CHROMIUM_PATH, or the one that this machine has. */
export function chromiumPath(): string {
  const set = process.env['CHROMIUM_PATH'];
  const candidates = set
    ? [set]
    : places.flatMap((place) => [...names, 'Google Chrome', 'Chromium'].map((name) => join(place, name)));
  const found = candidates.find(isProgram);
  if (!found) {
    throw new Error('The browser journeys need Chromium or Chrome: install one, or name its program in CHROMIUM_PATH.');
  }
  return found;
}
