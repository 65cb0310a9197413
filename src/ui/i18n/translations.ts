import { common as arabicCommon } from './ar/common';
import { banners } from './en/banners';
import { cardSetup } from './en/cardSetup';
import { cards } from './en/cards';
import { common } from './en/common';
import { confirmation } from './en/confirmation';
import { errors } from './en/errors';
import { networks } from './en/networks';
import { notices } from './en/notices';
import { onboarding } from './en/onboarding';
import { overlays } from './en/overlays';
import { security } from './en/security';
import { send } from './en/send';
import { signing } from './en/signing';
import { softwareWallet } from './en/softwareWallet';
import { wallet } from './en/wallet';

/**
 * Every text of the application, a file for each area. Add texts to the file of your area; a new area gets a file
 * and a line here.
 */
const english = {
  ...banners,
  ...cardSetup,
  ...cards,
  ...common,
  ...confirmation,
  ...errors,
  ...networks,
  ...notices,
  ...onboarding,
  ...overlays,
  ...security,
  ...send,
  ...signing,
  ...softwareWallet,
  ...wallet,
} as const;

/** A key that has a text. Tables of keys take this type, so that the compiler finds a key without one. */
export type TextKey = keyof typeof english;

/** The texts of one language; what it lacks is said in English. */
export type TextTable = Partial<Record<TextKey, string>>;

const japanese: TextTable = {};
const korean: TextTable = {};
const thai: TextTable = {};
const turkish: TextTable = {};
const russian: TextTable = {};
const french: TextTable = {};
const spanish: TextTable = {};
const arabic: TextTable = { ...arabicCommon };
const simplifiedChinese: TextTable = {};
const traditionalChinese: TextTable = {};

/** By language tag, in the order in which people choose from them. */
export const translations: Readonly<Record<string, TextTable>> & { en: typeof english } = {
  en: english,
  ja: japanese,
  ko: korean,
  th: thai,
  tr: turkish,
  ru: russian,
  fr: french,
  es: spanish,
  ar: arabic,
  zh: simplifiedChinese,
  'zh-Hans': simplifiedChinese,
  'zh-CN': simplifiedChinese,
  'zh-SG': simplifiedChinese,
  'zh-Hant': traditionalChinese,
  'zh-TW': traditionalChinese,
  'zh-HK': traditionalChinese,
  'zh-MO': traditionalChinese,
};
