/*
 * Maps each path to a File or Directory below the documents folder, made anew for each call, so no
 * handle is kept between calls.
 */
import { Directory, File, Paths } from 'expo-file-system';
import type { Files } from './files';

const at = (path: string) => new File(Paths.document, path);

export const files: Files = {
  exists: async path => at(path).exists,
  async write(path, bytes) {
    const file = at(path);
    file.create({ intermediates: true, overwrite: true });
    file.write(bytes);
  },
  read: async path => at(path).bytes(),
  remove: async path => at(path).delete(),
  async removeFolder(path) {
    const folder = new Directory(Paths.document, path);
    // Removing a folder that doesn't exist does nothing.
    if (folder.exists) folder.delete();
  },
};
