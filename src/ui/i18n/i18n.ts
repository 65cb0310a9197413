import { deviceFacts } from '@/platform/device';
import { getPhoneLocales, setLayoutDirection } from '@/platform/locale';
import { chineseScriptOf } from '@/platform/locale/languageCode';
import type { PhoneLocale } from '@/platform/locale/phoneLocale';
import { countForm } from './plural';
import { languages, loadLanguage, type TextKey, type TextTable, translations } from './translations';

/** Values for the placeholders of a text: `%{amount}` takes `amount`, and `%{days|# day|# days}` counts `days`. */
export type TextParameters = Record<string, unknown>;

const PLACEHOLDER = /%\{(\w+)(?:\|([^}]*))?\}/g;

let currentTag: string | undefined;

/** The language that fits a person's languages best; the first one counts most. */
async function matchLanguage(locales: readonly PhoneLocale[]): Promise<{ tag: string; isRTL: boolean }> {
  for (const locale of locales) {
    const { languageCode, isRTL } = locale;
    const tag = languageCode === 'zh' ? `zh-${chineseScriptOf(locale)}` : languageCode;
    if (tag === 'en') break;
    if (!languages[tag]) continue;
    try {
      await loadLanguage(tag);
      return { tag, isRTL };
    } catch {
      // A language that can't be loaded is passed over for the next one.
    }
  }
  return { tag: 'en', isRTL: false };
}

/** The text of a key, and the language that has it. */
function findText(key: string): [text?: string, tag?: string] {
  for (const tag of [currentTag ?? 'en', 'en']) {
    const table: TextTable = translations[tag] ?? {};
    // Some keys come from services: "constructor" has no text either.
    if (Object.hasOwn(table, key)) return [table[key as TextKey], tag];
  }
  return [];
}

/** The address of a link, or what is read as one: "+ 0.25 ETH", "5 %". */
const TOGETHER =
  /\]\([^)]*\)|(?:[+−≈] ?)?%\{\w+(?:\|[^}]*)?\}(?:[ \u202f\u00a0]?(?:%\{\w+\}|[A-Z]{2,}|%(?!\{)))*/g;

/** Browsers take the direction of a text from its first letter, also where a value or a name in Latin letters has it. */
const BEGINS_OTHERWISE = /^[+%A-Z].*[\u0621-\u064a]/is;

/** In a line written from right to left, values keep their own direction (isolates of Unicode's UAX #9). */
const isolateValues = (text: string, fill: (part: string) => string) =>
  (BEGINS_OTHERWISE.test(text) ? '\u200f' : '') +
  text.replace(TOGETHER, part => (part.startsWith(']') ? fill(part) : `\u2068${fill(part)}\u2069`));

/** Chinese sets foreign words and digits off by a space, and its own words not: "使用 Face ID", but "使用指紋". */
const closeUpHan = (text: string, parameters: TextParameters) =>
  text
    .replace(/(?<=[\u3400-\u9fff]) (%\{(\w+)\})/g, (spaced, placeholder: string, name: string) =>
      /^[\u3400-\u9fff]/.test(String(parameters[name])) ? placeholder : spaced,
    )
    .replace(/(%\{(\w+)\}) (?=[\u3400-\u9fff])/g, (spaced, placeholder: string, name: string) =>
      /[\u3400-\u9fff]$/.test(String(parameters[name])) ? placeholder : spaced,
    );

/** The texts of the application, looked up while a screen draws. What a language lacks is said in English. */
export const i18n = {
  /** Chooses the language and the layout direction from the settings of the phone. Called once, by the root. */
  async init(): Promise<void> {
    const locales = getPhoneLocales();
    const [defaultLocale] = locales;
    console.log('/Contrller/utils/i18n >>>> defaultLocale=', defaultLocale);
    const { tag, isRTL } = await matchLanguage(locales);
    console.log(
      `/Contrller/utils/i18n >>>> languageTag=${tag} scriptCode=${defaultLocale?.scriptCode} platform=${deviceFacts.platform}`,
    );
    setLayoutDirection(isRTL);
    currentTag = tag;
  },

  /** The text of a key, with its placeholders filled. A key without a text gives a note that says "missing". */
  t(key: TextKey, parameters: TextParameters = {}): string {
    const [text, tag = 'en'] = findText(key);
    if (text === undefined) return `[missing "${key}" translation]`;
    const fill = (part: string) =>
      part.replace(PLACEHOLDER, (placeholder, name: string, forms?: string) => {
        const value = parameters[name];
        if (value === undefined || value === null) return placeholder;
        return forms === undefined ? String(value) : countForm(tag, forms.split('|'), value);
      });
    if (tag === 'ar') return isolateValues(text, fill);
    return fill(tag.startsWith('zh') ? closeUpHan(text, parameters) : text);
  },

  get locale(): string {
    return currentTag ?? 'en';
  },

  /** The tables by language tag, in the order in which people choose from them. */
  translations,

  /** For the developer options. The layout direction stays, and the next start chooses anew. */
  async switchLanguage(tag: string): Promise<void> {
    await loadLanguage(tag);
    currentTag = tag;
  },
};
