import { common } from './en/common';
import { onboarding } from './en/onboarding';
import { start } from './en/start';

/** What may be shown before any other code has come. All else is late. */
const startAreas = { common, onboarding, start };

/**
 * The English texts, a file for each area. They come with the screens that show them, so that the start doesn't pay for
 * them: a feature's `routes.ts` names its area, and `shared` comes with every screen.
 */
const lateAreas = {
  shared: () => import('./en/shared'),
  bankRamp: () => import('./en/bankRamp'),
  browser: () => import('./en/browser'),
  diagnosis: () => import('./en/diagnosis'),
  doppler: () => import('./en/doppler'),
  earn: () => import('./en/earn'),
  energyRental: () => import('./en/energyRental'),
  explore: () => import('./en/explore'),
  gauntlet: () => import('./en/gauntlet'),
  lombard: () => import('./en/lombard'),
  market: () => import('./en/market'),
  nft: () => import('./en/nft'),
  notifications: () => import('./en/notifications'),
  partnerStaking: () => import('./en/partnerStaking'),
  pay: () => import('./en/pay'),
  purchase: () => import('./en/purchase'),
  qrLink: () => import('./en/qrLink'),
  settings: () => import('./en/settings'),
  staking: () => import('./en/staking'),
  swap: () => import('./en/swap'),
  walletConnect: () => import('./en/walletConnect'),
};
export type LateArea = keyof typeof lateAreas;

type Merged<Union> = (Union extends unknown ? (part: Union) => void : never) extends (all: infer All) => void
  ? All
  : never;
type Areas = typeof startAreas & Merged<Awaited<ReturnType<(typeof lateAreas)[LateArea]>>>;

/** A key that has a text. Tables of keys take this type, so that the compiler finds a key without one. */
export type TextKey = { [Area in keyof Areas]: keyof Areas[Area] }[keyof Areas];

/** What an area shares with another one: the later text would silently take the place of the other. */
type DefinedTwice = {
  [Area in keyof Areas]: keyof Areas[Area] & TextKeyOutside<Area>;
}[keyof Areas];
type TextKeyOutside<Area> = {
  [Other in Exclude<keyof Areas, Area>]: keyof Areas[Other];
}[Exclude<keyof Areas, Area>];

/** The compiler names here the keys that two areas define. */
const noneTwice = {} satisfies Record<DefinedTwice, never>;

/** Texts by their keys: of another language, or of what has come so far. */
export type TextTable = Partial<Record<TextKey, string>>;

const english: TextTable = Object.assign(noneTwice, ...Object.values(startAreas));

/** Brings the texts of late areas, and those that all screens share. */
export async function loadTexts(...areas: LateArea[]): Promise<void> {
  const files = await Promise.all((['shared', ...areas] as const).map(area => lateAreas[area]()));
  for (const tables of files) Object.assign(english, ...Object.values(tables));
}

/** For galleries and tests, which show all screens. */
export const loadAllTexts = () => loadTexts(...(Object.keys(lateAreas) as LateArea[]));

/** Code that comes late, together with the texts that it shows. */
export async function withTexts<Code>(code: Promise<Code>, ...areas: LateArea[]): Promise<Code> {
  const [loaded] = await Promise.all([code, loadTexts(...areas)]);
  return loaded;
}

/** By language tag, in the order in which people choose from them. All but English come by `loadLanguage`. */
export const translations: Record<string, TextTable> & { readonly en: TextTable } = {
  en: english,
  ja: {},
  ko: {},
  th: {},
  tr: {},
  ru: {},
  fr: {},
  es: {},
  ar: {},
  zh: {},
  'zh-Hans': {},
  'zh-CN': {},
  'zh-SG': {},
  'zh-Hant': {},
  'zh-TW': {},
  'zh-HK': {},
  'zh-MO': {},
};

type EveryText = Record<TextKey, string>;

const merged = <Area extends object>(areas: Record<string, Area>) =>
  Object.assign({}, ...Object.values(areas)) as Merged<Area>;

async function thai(): Promise<EveryText> {
  const [texts, { keepWordsWhole }] = await Promise.all([import('./th/all'), import('./thaiWords')]);
  const table = merged(texts);
  for (const key of Object.keys(table) as TextKey[]) table[key] = keepWordsWhole(table[key]);
  return table;
}
const simplifiedChinese = async (): Promise<EveryText> => merged(await import('./zh-Hans/all'));
const traditionalChinese = async (): Promise<EveryText> => merged(await import('./zh-Hant/all'));

/**
 * The languages beside English, each in a script file of its own. They say every text, and the compiler sees to it: half
 * a language is worse than another one, and nobody confirms a payment in two.
 */
export const languages: Readonly<Record<string, () => Promise<EveryText>>> = {
  ja: async () => merged(await import('./ja/all')),
  ko: async () => merged(await import('./ko/all')),
  th: thai,
  tr: async () => merged(await import('./tr/all')),
  ru: async () => merged(await import('./ru/all')),
  fr: async () => merged(await import('./fr/all')),
  es: async () => merged(await import('./es/all')),
  ar: async () => merged(await import('./ar/all')),
  zh: simplifiedChinese,
  'zh-Hans': simplifiedChinese,
  'zh-CN': simplifiedChinese,
  'zh-SG': simplifiedChinese,
  'zh-Hant': traditionalChinese,
  'zh-TW': traditionalChinese,
  'zh-HK': traditionalChinese,
  'zh-MO': traditionalChinese,
};

/** Brings the texts of a language, once. */
export async function loadLanguage(tag: string): Promise<void> {
  const bring = languages[tag];
  if (bring && !Object.keys(translations[tag] ?? {}).length) translations[tag] = await bring();
}
