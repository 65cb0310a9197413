/**
 * Checks the folder that MAKER_DATA names: what the maker of the cards supplies to a release. `maker-data/simulated` shows
 * which files there are, and what each exports.
 */
import { existsSync, readdirSync } from 'node:fs';
import path from 'node:path';
import { pathToFileURL } from 'node:url';

const SIMULATED = path.resolve(import.meta.dirname, '../maker-data/simulated');
/** May be missing: the application then offers no update. */
const FIRMWARE = /^firmware\//;
/** Records whose rows the application asks for by name. Other records are lists of tokens or chains. */
const NAMED_ROWS = ['commands', 'COMMAND', 'scripts', 'ECDSA', 'firmwareScripts', 'firmware'];
/** Shorter texts, such as a symbol or a chain's name, may well be the same. */
const LONG = 100;

type Exports = Record<string, object>;

const load = async (file: string): Promise<Exports> => ({ ...(await import(pathToFileURL(file).href)) });

function longTexts(value: unknown): string[] {
  if (typeof value === 'string') return value.length > LONG ? [value] : [];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(longTexts) : [];
}

/** What the application asks for and the maker's record hasn't: half an update would empty the card. */
function findGaps(expected: unknown, own: unknown, place: string): string[] {
  if (expected && !own) return [place];
  if (typeof expected !== 'object' || expected === null) return [];
  return Object.entries(expected).flatMap(([name, part]) =>
    findGaps(part, (own as Record<string, unknown>)[name], `${place}.${name}`),
  );
}

async function findFaultsOf(file: string, folder: string): Promise<string[]> {
  const target = path.join(folder, file);
  if (!existsSync(target)) return FIRMWARE.test(file) ? [] : [`${file} is missing`];
  const [expected, supplied] = await Promise.all([load(path.join(SIMULATED, file)), load(target)]);
  const faults = Object.entries(expected).flatMap(([name, rows]) => {
    const own = supplied[name];
    if (!own) return [`${file} doesn't export ${name}`];
    return NAMED_ROWS.includes(name) ? findGaps(rows, own, name).map(gap => `${file} lacks ${gap}`) : [];
  });
  const simulated = new Set(longTexts(expected));
  if (longTexts(supplied).some(text => simulated.has(text))) {
    faults.push(
      `${file} holds data of the simulated cards: real ones refuse it, and an update would empty them`,
    );
  }
  return faults;
}

/** Every fault of the maker's data, in words. */
export async function findMakerDataFaults(folder: string): Promise<string[]> {
  const files = readdirSync(SIMULATED, { recursive: true, encoding: 'utf8' }).filter(name =>
    name.endsWith('.ts'),
  );
  return (await Promise.all(files.map(file => findFaultsOf(file, folder)))).flat();
}

export const hasFirmware = (folder: string | undefined): boolean =>
  !!folder && existsSync(path.join(folder, 'firmware'));

/** What a build with this folder can't do, in words. */
export function findMissingParts(folder: string | undefined): string[] {
  if (!folder) return ["MAKER_DATA isn't set, so this is a wallet for the phone alone: it can't use cards"];
  return hasFirmware(folder)
    ? []
    : ['MAKER_DATA has no firmware, so the application offers no update for cards'];
}
