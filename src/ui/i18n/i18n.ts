import { deviceFacts } from '@/platform/device';
import { getPhoneLocales, setLayoutDirection } from '@/platform/locale';
import { chineseScriptOf } from '@/platform/locale/languageCode';
import type { PhoneLocale } from '@/platform/locale/phoneLocale';
import { countForm } from './plural';
import { languages, loadLanguage, type TextKey, type TextTable, translations } from './translations';

/** Values for the placeholders: `%{amount}` becomes `amount`, and `%{days|# day|# days}` counts `days`. */
export type TextParameters = Record<string, unknown>;

const PLACEHOLDER = /%\{(\w+)(?:\|([^}]*))?\}/g;

let currentTag: string | undefined;

/** Finds the best language for the phone's settings, which start with the preferred one. */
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
      // If a language can't be loaded, try the next one.
    }
  }
  return { tag: 'en', isRTL: false };
}

/** Returns the text of a key and its language. */
function findText(key: string): [text?: string, tag?: string] {
  for (const tag of [currentTag ?? 'en', 'en']) {
    const table: TextTable = translations[tag] ?? {};
    // Some keys come from services, and "constructor" must not match.
    if (Object.hasOwn(table, key)) return [table[key as TextKey], tag];
  }
  return [];
}

/** The URL of a link, or a part that must stay together: "+ 0.25 ETH", "5 %". */
const TOGETHER =
  /\]\([^)]*\)|(?:[+−≈] ?)?%\{\w+(?:\|[^}]*)?\}(?:[ \u202f\u00a0]?(?:%\{\w+\}|[A-Z]{2,}|%(?!\{)))*/g;

/** Browsers take a text's direction from its first letter, even if that belongs to a Latin name. */
const BEGINS_OTHERWISE = /^[+%A-Z].*[\u0621-\u064a]/is;

/**
 * Keeps a value's own direction (isolates of Unicode's UAX #9). Without a letter, it is from left to right: browsers
 * would turn "$ 0.07" around.
 */
const isolate = (value: string) => `${/\p{L}/u.test(value) ? '\u2068' : '\u2066'}${value}\u2069`;

const isolateValues = (text: string, fill: (part: string) => string) =>
  (BEGINS_OTHERWISE.test(text) ? '\u200f' : '') +
  text.replace(TOGETHER, part => (part.startsWith(']') ? fill(part) : isolate(fill(part))));

/** Chinese has spaces around foreign words and digits only: "使用 Face ID", but "使用指紋". */
const closeUpHan = (text: string, parameters: TextParameters) =>
  text
    .replace(/(?<=[\u3400-\u9fff]) (%\{(\w+)\})/g, (spaced, placeholder: string, name: string) =>
      /^[\u3400-\u9fff]/.test(String(parameters[name])) ? placeholder : spaced,
    )
    .replace(/(%\{(\w+)\}) (?=[\u3400-\u9fff])/g, (spaced, placeholder: string, name: string) =>
      /[\u3400-\u9fff]$/.test(String(parameters[name])) ? placeholder : spaced,
    );

/** Translates texts while a screen renders. Missing texts are shown in English. */
export const i18n = {
  /** Selects the language and layout direction from the phone's settings. Called once at the start. */
  async init(): Promise<void> {
    const locales = getPhoneLocales();
    const [defaultLocale] = locales;
    console.log('/Contrller/utils/i18n >>>> defaultLocale=', defaultLocale);
    const { tag, isRTL } = await matchLanguage(locales);
    console.log(
      `/Contrller/utils/i18n >>>> languageTag=${tag} scriptCode=${defaultLocale?.scriptCode} platform=${deviceFacts.platform}`,
    );
    currentTag = tag;
    setLayoutDirection(isRTL);
  },

  /** Returns the text of a key with its placeholders replaced. Missing keys return a note with "missing". */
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

  /** The texts by language tag, in the order for selection. */
  translations,

  /** For the developer tools. Open pages and the layout direction stay, and it only lasts until the next start. */
  async switchLanguage(tag: string): Promise<void> {
    await loadLanguage(tag);
    currentTag = tag;
  },
};
