/*
 * Keeps the log files in one folder among the app's documents.
 */
import { Directory, File, Paths } from 'expo-file-system';
import type { LogFolder } from './rotatingLog';

const folder = new Directory(Paths.document, 'logs');
const fileNamed = (name: string) => new File(folder, name);

export const logFolder: LogFolder = {
  async append(name, text) {
    // Created on demand, because a rename or removal can leave no file to append to.
    if (!folder.exists) folder.create({ intermediates: true });
    const file = fileNamed(name);
    if (!file.exists) file.create();
    file.write(text, { append: true });
  },
  size: async name => {
    const file = fileNamed(name);
    // Zero for a missing file lets the first append go ahead without a rotation.
    return file.exists ? file.size : 0;
  },
  rename: async (from, to) => fileNamed(from).rename(to),
  remove: async name => fileNamed(name).delete(),
  list: async () => (folder.exists ? folder.list().map(entry => entry.name) : []),
  path: name => fileNamed(name).uri,
};
