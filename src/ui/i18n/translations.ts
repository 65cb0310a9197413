import * as englishAreas from './en/all';

type Areas = typeof englishAreas;

/** A key with a text. Use this type in tables, so that the compiler finds missing texts. */
export type TextKey = { [Area in keyof Areas]: keyof Areas[Area] }[keyof Areas];

/** Keys that are defined in two areas, where one text would silently replace the other. */
type DefinedTwice = {
  [Area in keyof Areas]: keyof Areas[Area] & TextKeyOutside<Area>;
}[keyof Areas];
type TextKeyOutside<Area> = {
  [Other in Exclude<keyof Areas, Area>]: keyof Areas[Other];
}[Exclude<keyof Areas, Area>];

/** If this fails to compile, the error lists the keys that are defined twice. */
const noneTwice = {} satisfies Record<DefinedTwice, never>;

type EveryText = Record<TextKey, string>;

/** The texts of a language by key. Empty until the language is loaded. */
export type TextTable = Partial<EveryText>;

const english: EveryText = Object.assign(noneTwice, ...Object.values(englishAreas));

type Merged<Union> = (Union extends unknown ? (part: Union) => void : never) extends (all: infer All) => void
  ? All
  : never;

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
 * The other languages, each in its own script file. The compiler requires all texts: a mix of two languages
 * would be confusing when confirming a payment.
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

/** By language tag, in the order for selection. All except English are loaded by `loadLanguage`. */
export const translations: Record<string, TextTable> & { readonly en: EveryText } = {
  en: english,
  ...Object.fromEntries(Object.keys(languages).map(tag => [tag, {}])),
};

/** Loads the texts of a language once. */
export async function loadLanguage(tag: string): Promise<void> {
  const bring = languages[tag];
  if (bring && !Object.keys(translations[tag] ?? {}).length) translations[tag] = await bring();
}
