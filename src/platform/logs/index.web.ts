import { listEntries, readEntry, removeEntry, writeEntry } from '@/platform/indexedDb';
import type { LogFolder } from './rotatingLog';

/**
 * A file is stored in pieces, one for each append, so that a new line doesn't copy the whole file. The key of a piece
 * is "logs/<file>/<order>/<length>".
 */
const FOLDER = 'logs/';
let order = Date.now();

const piecesOf = async (name: string) => (await listEntries(`${FOLDER}${name}/`)).sort();

export async function readLogFile(name: string): Promise<string> {
  const pieces = await Promise.all((await piecesOf(name)).map(key => readEntry<string>(key)));
  return pieces.join('');
}

export const logFolder: LogFolder = {
  append: (name, text) => writeEntry(`${FOLDER}${name}/${order++}/${text.length}`, text),
  size: async name => (await piecesOf(name)).reduce((size, key) => size + Number(key.split('/')[3]), 0),
  async rename(from, to) {
    for (const key of await piecesOf(from)) {
      await writeEntry(key.replace(`${FOLDER}${from}/`, `${FOLDER}${to}/`), await readEntry(key));
      await removeEntry(key);
    }
  },
  async remove(name) {
    for (const key of await piecesOf(name)) await removeEntry(key);
  },
  list: async () => [...new Set((await listEntries(FOLDER)).map(key => key.split('/')[1] as string))],
  path: name => FOLDER + name,
};
