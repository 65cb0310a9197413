/*
 * Holds the files as Blobs in a map under their full paths, so they are gone after a reload. Paths
 * that start with "logs/" bypass the map: their text comes from the log store, with the prefix cut
 * off.
 */
import { readLogFile } from '@/platform/logs/index.web';
import { type CacheFiles, nameOf } from './cacheFiles';

const LOGS = 'logs/';
const files = new Map<string, Blob>();

/** The file's content, for an upload. */
export const findCacheFile = (path: string): Blob | undefined => files.get(path);

/**
 * Yields the whole file as one piece, as it is in memory anyway.
 */
async function* readPieces(path: string): AsyncGenerator<Uint8Array> {
  const file = path.startsWith(LOGS)
    ? new Blob([await readLogFile(path.slice(LOGS.length))])
    : files.get(path);
  // Thrown while zipFiles reads this entry, not when the generator is created.
  if (!file) throw new Error(`cacheFiles >>> there is no ${path}`);
  yield new Uint8Array(await file.arrayBuffer());
}

/** Kept in memory, because web pages have no folders. */
export const cacheFiles: CacheFiles = {
  folder: 'file:///caches',
  async write(path, text) {
    files.set(path, new Blob([text]));
  },
  async zip(paths, target) {
    const pieces: Uint8Array<ArrayBuffer>[] = [];
    const sources = paths.map(path => ({ name: nameOf(path), pieces: readPieces(path) }));
    const { zipFiles } = await import('./zipFiles');
    // Copies each piece into an ArrayBuffer of its own, the kind that `pieces` is typed for.
    await zipFiles(sources, piece => pieces.push(new Uint8Array(piece)));
    // Stored only after zipping succeeded, so a failure leaves an earlier archive under this path
    // as it was.
    files.set(target, new Blob(pieces));
  },
  async remove(path) {
    files.delete(path);
  },
};
