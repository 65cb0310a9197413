import { Zip, ZipDeflate } from 'fflate';
import { delay } from '@/utils/delay';

export interface ZippedFile {
  name: string;
  pieces: AsyncIterable<Uint8Array>;
}

/** Streams the files, because logs can be larger than the available memory. */
export async function zipFiles(files: ZippedFile[], write: (piece: Uint8Array) => void): Promise<void> {
  let failure: Error | undefined;
  const archive = new Zip((error, piece) => {
    if (error) failure = error;
    else write(piece);
  });
  for (const { name, pieces } of files) {
    const entry = new ZipDeflate(name, { level: 3 });
    archive.add(entry);
    for await (const piece of pieces) {
      entry.push(piece);
      // Compression blocks the script thread: let it render in between.
      await delay(0);
    }
    entry.push(new Uint8Array(), true);
  }
  archive.end();
  if (failure) throw failure;
}
