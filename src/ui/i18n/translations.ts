import { accounts } from './en/accounts';
import { banners } from './en/banners';
import { cardBackups } from './en/cardBackups';
import { cardPassword } from './en/cardPassword';
import { cardSetup } from './en/cardSetup';
import { cards } from './en/cards';
import { coins } from './en/coins';
import { common } from './en/common';
import { confirmation } from './en/confirmation';
import { errors } from './en/errors';
import { firmware } from './en/firmware';
import { history } from './en/history';
import { networks } from './en/networks';
import { notices } from './en/notices';
import { onboarding } from './en/onboarding';
import { overlays } from './en/overlays';
import { receive } from './en/receive';
import { roSetup } from './en/roSetup';
import { security } from './en/security';
import { send } from './en/send';
import { signing } from './en/signing';
import { signMessage } from './en/signMessage';
import { softwareWallet } from './en/softwareWallet';
import { tokenPage } from './en/tokenPage';
import { wallet } from './en/wallet';
import { webPage } from './en/webPage';

/**
 * Every text of the application, a file for each area. Add texts to the file of your area; a new area gets a file
 * and a line here.
 */
const areas = {
  accounts,
  banners,
  cardBackups,
  cardPassword,
  cardSetup,
  cards,
  coins,
  common,
  confirmation,
  errors,
  firmware,
  history,
  networks,
  notices,
  onboarding,
  overlays,
  receive,
  roSetup,
  security,
  send,
  signMessage,
  signing,
  softwareWallet,
  tokenPage,
  wallet,
  webPage,
};

/**
 * What comes with its screens, so that the start doesn't pay for it: `screens` and `lateScreen` take the names of the
 * areas that they need, and `loadAreas` serves all else.
 */
const lateAreas = {
  bankRamp: async () => (await import('./en/bankRamp')).bankRamp,
  browser: async () => (await import('./en/browser')).browser,
  developer: async () => (await import('./en/developer')).developer,
  diagnosis: async () => (await import('./en/diagnosis')).diagnosis,
  doppler: async () => (await import('./en/doppler')).doppler,
  earn: async () => (await import('./en/earn')).earn,
  energyRental: async () => (await import('./en/energyRental')).energyRental,
  explore: async () => (await import('./en/explore')).explore,
  gauntlet: async () => (await import('./en/gauntlet')).gauntlet,
  lombard: async () => (await import('./en/lombard')).lombard,
  market: async () => (await import('./en/market')).market,
  nft: async () => (await import('./en/nft')).nft,
  notifications: async () => (await import('./en/notifications')).notifications,
  partnerStaking: async () => (await import('./en/partnerStaking')).partnerStaking,
  pay: async () => (await import('./en/pay')).pay,
  purchase: async () => (await import('./en/purchase')).purchase,
  qrLink: async () => (await import('./en/qrLink')).qrLink,
  settings: async () => (await import('./en/settings')).settings,
  staking: async () => (await import('./en/staking')).staking,
  swap: async () => (await import('./en/swap')).swap,
  walletConnect: async () => (await import('./en/walletConnect')).walletConnect,
};
export type LateArea = keyof typeof lateAreas;

type Areas = typeof areas & { [Area in LateArea]: Awaited<ReturnType<(typeof lateAreas)[Area]>> };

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

const english: Record<TextKey, string> = Object.assign(noneTwice, ...Object.values(areas));

/** The texts of one language; what it lacks is said in English. */
export type TextTable = Readonly<Partial<Record<TextKey, string>>>;

/** By language tag, in the order in which people choose from them. All but English come by `loadTexts`. */
export const translations: Record<string, TextTable> & { readonly en: typeof english } = {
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

/** The languages that somebody has begun to write. */
const files: Record<string, () => Promise<TextTable>> = {
  ar: async () => (await import('./ar/common')).common,
};

/** Brings the texts of a language, once. */
export async function loadTexts(tag: string): Promise<void> {
  const bring = files[tag];
  if (bring && !Object.keys(translations[tag] ?? {}).length) translations[tag] = await bring();
}

/** Brings the English texts of late areas. */
export async function loadAreas(names: readonly LateArea[]): Promise<void> {
  Object.assign(english, ...(await Promise.all(names.map(name => lateAreas[name]()))));
}
