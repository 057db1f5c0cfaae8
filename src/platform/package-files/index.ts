import {
  copyFile,
  copyFileAssets,
  DocumentDirectoryPath,
  exists,
  MainBundlePath,
  mkdir,
  moveFile,
  readDir,
  readDirAssets,
  readFile,
  readFileAssets,
  unlink,
} from '@dr.pogodin/react-native-fs';
import type { PackageEntry } from './types';

/** Where the app keeps its own files. */
export const documentsFolder: string = DocumentDirectoryPath;

// iOS unpacks the app package into a folder; Android keeps it as one file with an interface of its own.
const unpacked = (path: string): string | null => (MainBundlePath ? `${MainBundlePath}/${path}` : null);

export async function listPackageFolder(path: string): Promise<PackageEntry[]> {
  const folder = unpacked(path);
  const entries = folder ? await readDir(folder) : await readDirAssets(path);
  return entries.map((entry) => ({
    name: entry.name,
    path: `${path}/${entry.name}`,
    isFolder: entry.isDirectory(),
  }));
}

export function copyPackageFile(from: string, to: string): Promise<void> {
  const file = unpacked(from);
  return file ? copyFile(file, to) : copyFileAssets(from, to);
}

export function readPackageText(path: string): Promise<string> {
  const file = unpacked(path);
  return file ? readFile(file, 'utf8') : readFileAssets(path, 'utf8');
}

export const fileExists = (path: string): Promise<boolean> => exists(path);

/** Makes the folders above it as well; one that is there already is fine. */
export const makeFolder = (path: string): Promise<void> => mkdir(path);

/** Also deletes a folder with all that it holds. Nothing there is fine. */
export async function deleteFile(path: string): Promise<void> {
  if (await exists(path)) await unlink(path);
}

export const moveFolder = (from: string, to: string): Promise<void> => moveFile(from, to);
