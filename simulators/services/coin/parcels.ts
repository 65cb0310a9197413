/** Attachments of users' feedback: an archive of logs and settings. */
import { strFromU8, unzipSync } from 'fflate';

export interface FileInput {
  files: File[];
  customerName?: string;
  email?: string;
  message?: string;
  cardId?: string;
}

export interface Parcel extends Omit<FileInput, 'files'> {
  /** The text of each file by its name. */
  content: Record<string, string>;
}

/**
 * Filled by takeParcels and served by the route /control/parcels.
 */
export const parcels: Parcel[] = [];

/**
 * Files are read side by side, so parcels are stored in the order in which they finish, while the
 * results keep the order of the files.
 */
export function takeParcels({ files, ...sender }: FileInput) {
  return Promise.all(
    files.map(async file => {
      const result = {
        filename: file.name,
        mimetype: file.type,
        encoding: '7bit',
        location: `logs/${file.name}`,
      };
      // A file that can't be unpacked reports its own failure and leaves no parcel; the others go
      // on.
      try {
        const entries = Object.entries(unzipSync(new Uint8Array(await file.arrayBuffer())));
        const content = Object.fromEntries(entries.map(([name, bytes]) => [name, strFromU8(bytes)]));
        parcels.push({ ...sender, content });
        return { ...result, status: { success: true } };
      } catch (error) {
        return { ...result, status: { success: false, error: String(error) } };
      }
    }),
  );
}
