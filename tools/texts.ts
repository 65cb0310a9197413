/**
 * Texts come late, with the screens that show them. Finds the keys that a screen names and whose area nobody brings with
 * it: people would read "missing" there. Part of the floor check.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Import } from './floors';

const ENTRY = 'src/app/entry.tsx';
const TEXTS = 'src/ui/i18n/';
const TABLE = /^src\/ui\/i18n\/en\/(\w+)\.ts$/;
const SHARED = 'shared';
/** Screens bring the shared texts along. Of what else comes late, only components show any. */
const bringsShared = (file: string, source: string) =>
  !file.endsWith('.tsx') || /\b(withTexts|lateScreen|loadAllTexts)\(/.test(source);

export function findMissingTexts(
  root: string,
  imports: [file: string, found: Import, target?: string][],
): string[] {
  const read = (file: string) => readFileSync(path.join(root, file), 'utf8');
  const links = new Map<string, { target: string; atLoad: boolean }[]>();
  for (const [file, { atLoad }, target] of imports) {
    if (target) links.set(file, [...(links.get(file) ?? []), { target, atLoad }]);
  }
  /** What comes late itself may bring more still later, with texts of its own: it is looked at by itself. */
  const bringers = new Set([...links.keys()].filter(file => /\bwithTexts\(/.test(read(file))));
  const reach = (from: string, isLate: boolean, known = new Set<string>()) => {
    const seen = new Set([from]);
    for (const file of seen) {
      for (const { target, atLoad } of links.get(file) ?? [])
        if ((atLoad || (isLate && !bringers.has(file))) && !known.has(target)) seen.add(target);
    }
    return seen;
  };

  const start = reach(ENTRY, false);
  const sharedTables = reach(`${TEXTS}en/${SHARED}.ts`, false);
  /** The late area of each key. A single word may be anything, and is passed over. */
  const areas = new Map<string, string>();
  for (const { target } of links.get(`${TEXTS}translations.ts`) ?? []) {
    for (const file of reach(target, false)) {
      const [, name = ''] = TABLE.exec(file) ?? [];
      if (!name || start.has(file)) continue;
      const area = sharedTables.has(file) ? SHARED : name;
      for (const [, key = ''] of read(file).matchAll(/(?:^ {2}|{ )'?(\w+_\w+)'?:/gm)) areas.set(key, area);
    }
  }
  const named = new Map<string, [key: string, area: string][]>();
  const keysOf = (file: string) => {
    const known = named.get(file);
    if (known) return known;
    const words = file.startsWith(TEXTS) ? [] : [...read(file).matchAll(/['"`](\w+_\w+)['"`]/g)];
    const keys = words.flatMap(([, key = '']): [string, string][] => {
      const area = areas.get(key);
      return area ? [[key, area]] : [];
    });
    named.set(file, keys);
    return keys;
  };

  const faults = new Set<string>();
  for (const file of start) {
    for (const [key] of keysOf(file))
      faults.add(`${file} shows ${key} before its text is there: it belongs into ${TEXTS}en/start.ts`);
  }
  for (const file of new Set([...start, ...bringers])) {
    const source = read(file);
    const isBrought = (area: string) =>
      area === SHARED ? bringsShared(file, source) : source.includes(`'${area}'`);
    for (const { target, atLoad } of links.get(file) ?? []) {
      if (atLoad || target.startsWith(TEXTS)) continue;
      for (const late of reach(target, true, start)) {
        for (const [key, area] of keysOf(late))
          if (!isBrought(area)) faults.add(`${late} shows ${key}, and ${file} doesn't bring '${area}'`);
      }
    }
  }
  return [...faults];
}
