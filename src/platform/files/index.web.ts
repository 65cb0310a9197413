/*
 * Holds the documents in one map keyed by their whole path, so a folder exists only as a prefix of
 * these keys.
 */
import type { Files } from './files';

/** Kept in memory, because web pages have no documents folder. */
const written = new Map<string, Uint8Array>();

export const files: Files = {
  exists: async path => written.has(path),
  write: async (path, bytes) => void written.set(path, bytes),
  async read(path) {
    const bytes = written.get(path);
    if (!bytes) throw new Error(`files >>> there is no ${path}`);
    return bytes;
  },
  remove: async path => void written.delete(path),
  async removeFolder(folder) {
    // The slash spares `ab/x` when `a` is removed. A Map allows deleting while its keys are
    // iterated.
    for (const path of written.keys()) if (path.startsWith(`${folder}/`)) written.delete(path);
  },
};
