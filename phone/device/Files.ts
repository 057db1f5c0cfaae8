import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

export const PROJECT = join(import.meta.dirname, '../..');
const DOCUMENTS = '/documents';

const parentOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

/** The phone's disk and the files of the app's package, of which the disk may hold copies. */
export class Files {
  private readonly folders = new Set([DOCUMENTS]);
  private readonly files = new Map<string, { text?: string; copyOf?: string }>();

  readonly constants = {
    DocumentDirectoryPath: DOCUMENTS,
    CachesDirectoryPath: DOCUMENTS,
    TemporaryDirectoryPath: DOCUMENTS,
    FileTypeRegular: '0',
    FileTypeDirectory: '1',
  };

  exists(path: string): boolean {
    return this.files.has(path) || this.folders.has(path);
  }

  makeFolder(path: string): void {
    if (this.folders.has(path) || !path) return;
    this.makeFolder(parentOf(path));
    this.folders.add(path);
  }

  write(path: string, content: { text?: string; copyOf?: string }): void {
    if (!this.folders.has(parentOf(path))) throw new Error(`ENOENT: no such folder for ${path}`);
    this.files.set(path, content);
  }

  read(path: string): string | undefined {
    return this.files.get(path)?.text;
  }

  move(from: string, to: string): void {
    for (const path of this.below(from)) {
      const target = to + path.slice(from.length);
      const file = this.files.get(path);
      if (file) this.files.set(target, file);
      else this.folders.add(target);
    }
    this.delete(from);
  }

  delete(path: string): void {
    for (const entry of this.below(path)) {
      this.files.delete(entry);
      this.folders.delete(entry);
    }
  }

  listPackage(path: string): { name: string; path: string; size: number; type: string }[] {
    return readdirSync(join(PROJECT, path)).map((name) => {
      const isFolder = statSync(join(PROJECT, path, name)).isDirectory();
      return { name, path: `${path}/${name}`, size: -1, type: isFolder ? '1' : '0' };
    });
  }

  /** As native code hands over all content. */
  readPackage(path: string): string {
    return readFileSync(join(PROJECT, path), 'base64');
  }

  private below(path: string): string[] {
    return [...this.folders, ...this.files.keys()].filter((entry) => entry === path || entry.startsWith(`${path}/`));
  }

  /** Where the content of a served file lies in this project. */
  findServed(path: string): string | undefined {
    const original = this.files.get(`${DOCUMENTS}/Web.bundle${path}`)?.copyOf;
    const file = original && join(PROJECT, original);
    return file && existsSync(file) ? file : undefined;
  }
}
