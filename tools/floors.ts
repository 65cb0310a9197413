/**
 * The floor check: imports go down only, and never in a circle; a chain's library is loaded when the chain is first used.
 *
 * A type may be imported from above (`import type`), a value never. Run with `npm run floors`.
 */
import { readdirSync, readFileSync, statSync } from 'node:fs';
import path from 'node:path';

const ROOT = path.resolve(import.meta.dirname, '..');

/**
 * Folders from the lowest layer to the highest. Folders in the same layer may import each other, as long as there is no
 * cycle.
 */
const FLOORS: string[][] = [
  ['maker-data'],
  ['src/utils'],
  ['src/platform'],
  ['card-sdk', 'qdm-sdk'],
  ['coin-packages', 'src/coins'],
  ['src/state', 'src/database'],
  ['src/services'],
  ['src/ui'],
  ['card'],
  ['src/chains/wallet'],
  ['src/chains'],
  ['src/features'],
  ['src/app'],
];

/**
 * The simulators are outside of the layers. They may import the application's tables, but not its code. Only the browser
 * versions of the platform folder may import the simulators, and what tells phones where the simulated services are.
 */
const SIMULATORS = 'simulators';
const IS_TEST = /\.test\.tsx?$|\/testing(\.tsx?$|\/)/;
const MAY_USE_SIMULATORS =
  /^src\/platform\/(.+\.web\.tsx?|simulators\.ts|config\/settings\.ts|links\/index\.ts)$|\.test\.tsx?$|\/testing(\.ts$|\/)/;
const SIMULATORS_MAY_USE = /^(simulators|src\/utils|tools\/bundle)\/|\.table\.ts$/;

/** Tests, and what only browsers show: nothing that phones load may import these. */
const NOT_ON_PHONES = new RegExp(`${IS_TEST.source}|\\.web\\.tsx?$|/gallery/`);

/**
 * A chain's library is imported in files of this name alone, and these by `await import('./library')`. The start of the
 * application must not pay for forty chains.
 */
const LIBRARY = /(^|\/)library(\.web)?\.ts$/;
/** Scripts for web pages are separate programs, which the application embeds as text. */
const IN_PAGES = /\/page\//;
const CHAIN_ROOMS = /^(src\/chains|coin-packages)\//;
/** Packages that chains may import at the start, because the application loads them anyway. */
const FROM_THE_START = /^(@noble\/.+|@scure\/(base|bip32|bip39).*|react|valibot)$/;
/** Ethereum's library as well: history, networks, the confirmation and the cards' signatures are read by it. */
const ETHEREUM = {
  rooms: /^((src\/chains|coin-packages)\/ethereum\/|coin-packages\/engine\/recoverable\.ts$)/,
  library: /^ethers(\/|$)/,
};

/**
 * Chains and services are told whose wallet they work for: another one may be open by the time that they answer. Hooks may ask,
 * as their page is drawn again.
 */
const TOLD_THE_WALLET = /^src\/(chains|services)\//;
const ASKS_FOR_OPEN_WALLET = /\{([^}]*)\} from '@\/state\/current(?:Card|Flow)'/;
const MAY_ASK = /^(use[A-Z]\w*|type \w+|currentCardActions|)$/;

/**
 * Packages that may be used anywhere. Every other one (of a partner or a protocol) belongs into a `library.ts`, so that
 * it is only loaded when somebody uses it.
 */
const GROUND = new Set(
  `react react-redux redux-saga @reduxjs/toolkit @shopify/flash-list @growthbook/growthbook
  axios bignumber.js buffer ethers fuse.js lucide-react-native markdown-it punycode.js qr uuid valibot
  @noble/ciphers @noble/curves @noble/hashes @scure/base @scure/bip32 @scure/bip39`.split(/\s+/),
);
const SCREENS = /^(react-native|expo|@react-navigation\/)/;
/** Packages that only the platform folder may import. */
const PLATFORM =
  /^(@react-native-async-storage\/|@sentry\/|fflate|jail-monkey|mixpanel-react-native|react-native-onesignal|sql\.js)/;

const ALIASES: [string, string][] = [
  ['@/', 'src/'],
  ['maker-data/', 'maker-data/simulated/'],
  ...['card', 'card-sdk', 'coin-packages', 'qdm-sdk', SIMULATORS].map((room): [string, string] => [
    `${room}/`,
    `${room}/`,
  ]),
];

const ENDINGS = ['', '.ts', '.tsx', '.web.ts', '.web.tsx', '/index.ts', '/index.tsx', '/index.web.ts'];

export interface Import {
  /** As written in the file. */
  name: string;
  /** False for `import()`, which runs later and so closes no circle. */
  atLoad: boolean;
}

/** The value imports of a source text; comments and `import type` are passed over. */
function valueImports(source: string): Import[] {
  const code = source.replace(/\/\*[\s\S]*?\*\//g, '').replace(/^\s*\/\/.*$/gm, '');
  const found: Import[] = [];
  const statements = /^\s*(?:import|export)\s+(?!type\s)(?:[\w*{][\w\s*{},$]*?\sfrom\s+)?['"]([^'"]+)['"]/gm;
  for (const match of code.matchAll(statements)) {
    const names = /\{([^}]*)\}/
      .exec(match[0])?.[1]
      ?.split(',')
      .filter(name => name.trim());
    const onlyTypes =
      names?.length && !/import\s+\w+\s*,/.test(match[0]) && names.every(n => /^\s*type\s/.test(n));
    if (!onlyTypes) found.push({ name: match[1] as string, atLoad: true });
  }
  for (const match of code.matchAll(/\b(?:import|require)\(\s*['"]([^'"]+)['"]\s*\)/g)) {
    found.push({ name: match[1] as string, atLoad: false });
  }
  return found;
}

function listFiles(folder: string): string[] {
  return readdirSync(path.join(ROOT, folder), { withFileTypes: true }).flatMap(entry => {
    const name = `${folder}/${entry.name}`;
    if (entry.isDirectory()) return listFiles(name);
    return /\.tsx?$/.test(entry.name) ? [name] : [];
  });
}

function isFile(name: string): boolean {
  return statSync(path.join(ROOT, name), { throwIfNoEntry: false })?.isFile() ?? false;
}

/** The project file that an import means, or nothing for a package. */
function resolve(from: string, name: string): string | undefined {
  const alias = ALIASES.find(([prefix]) => name.startsWith(prefix));
  if (!alias && !name.startsWith('.') && name !== 'card-sdk') return undefined;
  const target = alias
    ? alias[1] + name.slice(alias[0].length)
    : path.posix.join(path.posix.dirname(from), name);
  const ending = ENDINGS.find(candidate => isFile((name === 'card-sdk' ? name : target) + candidate));
  return ending === undefined ? undefined : (name === 'card-sdk' ? name : target) + ending;
}

const packageOf = (name: string) => name.split('/', name.startsWith('@') ? 2 : 1).join('/');

function mayImportAtLoad(file: string, name: string): boolean {
  if (!CHAIN_ROOMS.test(file)) {
    const isPort = file.startsWith('src/platform/');
    return GROUND.has(packageOf(name)) || SCREENS.test(name) || (isPort && PLATFORM.test(name));
  }
  return FROM_THE_START.test(name) || (ETHEREUM.rooms.test(file) && ETHEREUM.library.test(name));
}

/** Libraries that would be loaded before they are used. A package that one file loads late, all do. */
function findEarlyLibraries(imports: [file: string, found: Import, target?: string][]): string[] {
  const isPackage = (name: string, target?: string) => !target && !name.startsWith('.');
  const libraries = new Set(
    imports
      .filter(([file, { name }, target]) => LIBRARY.test(file) && isPackage(name, target))
      .map(([, { name }]) => packageOf(name))
      .filter(name => !FROM_THE_START.test(name)),
  );
  return imports
    .filter(([file]) => !LIBRARY.test(file) && !IN_PAGES.test(file) && !file.startsWith(`${SIMULATORS}/`))
    .flatMap(([file, { name, atLoad }, target]) => {
      if (target)
        return atLoad && LIBRARY.test(target) ? `${file} loads ${target} at once: await import() it` : [];
      const isLibrary = libraries.has(packageOf(name)) || (isPackage(name) && !mayImportAtLoad(file, name));
      return isLibrary ? `${file} imports ${name}: only a library.ts may, which is loaded late` : [];
    });
}

function findQuestionsForOpenWallet(file: string, source: string): string[] {
  const names =
    ASKS_FOR_OPEN_WALLET.exec(source)?.[1]
      ?.split(',')
      .map(name => name.trim()) ?? [];
  return names
    .filter(name => !MAY_ASK.test(name))
    .map(
      name => `${file} asks which wallet is open (${name}): take the card ID from the caller, or use a hook`,
    );
}

/** The bundler asks for `.ts` before `.tsx`: if only the browser’s half has JSX, browsers get the phone’s. */
const findUnlikeHalves = (files: string[]): string[] =>
  files
    .filter(file => file.endsWith('.web.tsx') && files.includes(file.replace('.web.tsx', '.ts')))
    .map(file => `${file} is never used: the phone’s half ends in .ts`);

/** A room within a room has a floor of its own. */
const floorOf = (file: string) => FLOORS.findIndex(rooms => rooms.some(room => file.startsWith(`${room}/`)));

function findCircles(graph: Map<string, string[]>): string[] {
  const state = new Map<string, 'open' | 'done'>();
  const trail: string[] = [];
  const circles: string[] = [];
  const visit = (file: string) => {
    state.set(file, 'open');
    trail.push(file);
    for (const next of graph.get(file) ?? []) {
      if (state.get(next) === 'open')
        circles.push([...trail.slice(trail.indexOf(next)), next].join('\n    -> '));
      else if (!state.has(next)) visit(next);
    }
    trail.pop();
    state.set(file, 'done');
  };
  for (const file of graph.keys()) if (!state.has(file)) visit(file);
  return circles;
}

/**
 * Checks the features as separate folders. Code that two of them need belongs into a third: features that import each
 * other in a circle can only be read, changed and loaded together.
 */
function featureRooms(graph: Map<string, string[]>): Map<string, string[]> {
  const roomOf = (file: string) => /^src\/features\/[^/]+(?=\/)/.exec(file)?.[0];
  const rooms = new Map<string, string[]>();
  for (const [file, targets] of graph) {
    const room = roomOf(file);
    if (!room || IS_TEST.test(file)) continue;
    const others = targets.map(roomOf).filter(other => other !== undefined && other !== room) as string[];
    rooms.set(room, [...(rooms.get(room) ?? []), ...others]);
  }
  return rooms;
}

function main() {
  const rooms = [...FLOORS.flat(), SIMULATORS].filter(room =>
    statSync(path.join(ROOT, room), { throwIfNoEntry: false }),
  );
  const faults: string[] = [];
  const graph = new Map<string, string[]>();
  const imports: Parameters<typeof findEarlyLibraries>[0] = [];
  for (const file of rooms.flatMap(listFiles)) {
    const isTest = IS_TEST.test(file);
    const targets: string[] = [];
    const source = readFileSync(path.join(ROOT, file), 'utf8');
    if (!isTest && TOLD_THE_WALLET.test(file)) faults.push(...findQuestionsForOpenWallet(file, source));
    for (const found of valueImports(source)) {
      const { name, atLoad } = found;
      const target = resolve(file, name);
      if (!isTest) imports.push([file, found, target]);
      if (!target) continue;
      if (atLoad) targets.push(target);
      if (target.startsWith(`${SIMULATORS}/`)) {
        if (!file.startsWith(`${SIMULATORS}/`) && !MAY_USE_SIMULATORS.test(file)) {
          faults.push(`${file} uses ${target}: only the browser's side of a platform port may`);
        }
      } else if (file.startsWith(`${SIMULATORS}/`)) {
        if (!isTest && !SIMULATORS_MAY_USE.test(target)) {
          faults.push(`${file} calls ${target}: a simulator may share plain tables only`);
        }
      } else if (NOT_ON_PHONES.test(target) && !NOT_ON_PHONES.test(file)) {
        faults.push(`${file} uses ${target}: phones would load it`);
      } else if (!isTest && floorOf(target) > floorOf(file)) {
        faults.push(`${file} looks up to ${target}`);
      }
    }
    graph.set(file, targets);
  }
  faults.push(...findEarlyLibraries(imports));
  faults.push(...findUnlikeHalves([...graph.keys()]));
  faults.push(...findCircles(graph).map(circle => `a circle: ${circle}`));
  faults.push(...findCircles(featureRooms(graph)).map(circle => `a circle of rooms: ${circle}`));
  for (const fault of faults) console.error(`floors: ${fault}`);
  console.log(faults.length ? `floors: ${faults.length} faults` : `floors: ${graph.size} files stand`);
  process.exitCode = faults.length ? 1 : 0;
}

if (process.argv[1] === import.meta.filename) main();
