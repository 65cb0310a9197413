import { deviceFacts } from '@/platform/device';
import { getPhoneLocales, setLayoutDirection } from '@/platform/locale';
import { chineseScriptOf } from '@/platform/locale/languageCode';
import type { PhoneLocale } from '@/platform/locale/phoneLocale';
import { languages, loadLanguage, type TextKey, type TextTable, translations } from './translations';

/** Values for the placeholders of a text: `%{amount}` takes `amount`. */
export type TextParameters = Record<string, unknown>;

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
      // What can't be loaded isn't spoken.
    }
  }
  return { tag: 'en', isRTL: false };
}

function findText(key: string): string | undefined {
  const tables: (TextTable | undefined)[] = [translations[currentTag ?? 'en'], translations.en];
  // Some keys come from services: "constructor" has no text either.
  return tables.find(table => table && Object.hasOwn(table, key))?.[key as TextKey];
}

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
    const text = findText(key);
    if (text === undefined) return `[missing "${key}" translation]`;
    return text.replace(/%\{(\w+)\}/g, (placeholder, name: string) =>
      String(parameters[name] ?? placeholder),
    );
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
