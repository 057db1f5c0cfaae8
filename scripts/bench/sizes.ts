/*
 * Reads the sizes of finished builds from the disk, so these must exist and the working directory
 * must be the one that holds them; no browser is used.
 */
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Measurement } from './measure.ts';

/**
 * A thousand bytes, not 1,024.
 */
const kilobytes = (bytes: number) => bytes / 1000;
const gzipped = (file: string) => kilobytes(gzipSync(readFileSync(file)).length);
const filesIn = (folder: string, ending: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith(ending))
    .map((name) => join(folder, name));
/**
 * Compares the sizes on disk before any compression, so the gzip row compresses just the file
 * chosen here.
 */
const largest = (files: string[]) => files.toSorted((a, b) => statSync(b).size - statSync(a).size)[0] ?? '';

export const measureSizes: Measurement = async () => [
  { what: "engine's first script, gzip", value: gzipped('Web.bundle/site/main.js'), unit: 'kB' },
  { what: 'browser bundle, gzip', value: gzipped(largest(filesIn('dist/web', '.js'))), unit: 'kB' },
  {
    what: 'Android bundle',
    value: kilobytes(statSync(largest(filesIn('dist/android', '.hbc').concat(filesIn('dist/android', '.js')))).size),
    unit: 'kB',
  },
];
