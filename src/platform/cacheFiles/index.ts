/*
 * Writes, zips and removes files on the phone by their paths. For an archive, zipFiles gets one
 * lazy reader per path and hands back compressed pieces, which go to the target at once, so no
 * file has to be in memory as a whole.
 */
import { File, Paths } from 'expo-file-system';
import { type CacheFiles, nameOf } from './cacheFiles';

const PIECE_BYTES = 262_144;

/**
 * The body starts when the first piece is asked for, so zipFiles has one source open at a time. A
 * file of 600,000 bytes gives pieces of 262,144, 262,144 and 75,712.
 */
async function* readPieces(path: string): AsyncGenerator<Uint8Array> {
  const handle = new File(path).open();
  try {
    // Only up to the size at the start: lines logged meanwhile are left out.
    for (let left = handle.size ?? 0; left > 0; left -= PIECE_BYTES) {
      yield handle.readBytes(Math.min(left, PIECE_BYTES));
    }
  } finally {
    // Also reached when the consumer stops early, because `for await` then ends the generator.
    handle.close();
  }
}

function createAnew(path: string): File {
  const file = new File(path);
  file.create({ overwrite: true, intermediates: true });
  return file;
}

export const cacheFiles: CacheFiles = {
  folder: Paths.cache.uri.replace(/\/$/, ''),
  write: async (path, text) => createAnew(path).write(text),
  async zip(paths, target) {
    const handle = createAnew(target).open();
    try {
      const files = paths.map(path => ({ name: nameOf(path), pieces: readPieces(path) }));
      const { zipFiles } = await import('./zipFiles');
      await zipFiles(files, piece => handle.writeBytes(piece));
    } finally {
      handle.close();
    }
  },
  async remove(path) {
    const file = new File(path);
    // A file that is already gone is no error.
    if (file.exists) file.delete();
  },
};
