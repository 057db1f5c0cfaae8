import type { PackageEntry } from './types';

// The server of the engine's site holds the app package; what is copied out of the package is only noted.
const PACKAGE = 'http://localhost:9135';
const PREFIX = 'file:';
const storage = globalThis.localStorage;

export const documentsFolder: string = '/documents';

const isAt = (path: string) => (key: string) => key === PREFIX + path || key.startsWith(`${PREFIX}${path}/`);

/** Lists the one file of a folder by which a copy is known to be complete. */
export const listPackageFolder = async (path: string): Promise<PackageEntry[]> => [
  { name: 'index.html', path: `${path}/index.html`, isFolder: false },
];

export const copyPackageFile = async (from: string, to: string): Promise<void> => storage.setItem(PREFIX + to, from);

export async function readPackageText(path: string): Promise<string> {
  const response = await fetch(`${PACKAGE}/${path}`);
  if (!response.ok) throw new Error(`No such file in the app package: ${path}`);
  return response.text();
}

export const fileExists = async (path: string): Promise<boolean> => Object.keys(storage).some(isAt(path));

export async function makeFolder(_path: string): Promise<void> {}

export async function deleteFile(path: string): Promise<void> {
  for (const key of Object.keys(storage).filter(isAt(path))) storage.removeItem(key);
}

export async function moveFolder(from: string, to: string): Promise<void> {
  for (const key of Object.keys(storage).filter(isAt(from))) {
    storage.setItem(PREFIX + to + key.slice(PREFIX.length + from.length), storage.getItem(key) ?? '');
    storage.removeItem(key);
  }
}
