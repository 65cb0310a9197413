/** Recovery phrases. Their words never appear in logs, errors or reports. */
import { entropyToMnemonic, generateMnemonic as generatePhrase, mnemonicToEntropy } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { arabicCharacterToNumberString } from '@/utils/amounts';
import { createSystemError } from '@/utils/systemError';
import {
  binarySearch,
  englishList,
  englishToMrvNum,
  getMnemonic,
  isValidNumberMnemonic,
  searched5DigitsIndex,
} from './numericMnemonic';
import { WalletArgumentValidator } from './walletArgumentValidator';

export interface GenerateOptions {
  /** The number of words: 12, 18 or 24. */
  strength: number;
  lang?: string;
}

const BITS_PER_WORD = 10.7;

/** A new phrase: English words for "english", otherwise numbers. */
export async function generateMnemonic(options: GenerateOptions): Promise<string> {
  if (!WalletArgumentValidator.validate('GEN_MNEMONIC', options)) {
    throw createSystemError({
      domainCode: '11',
      stateCode: '200',
      error: WalletArgumentValidator.errorsText(),
      path: 'src/Core/Wallet/wallet',
      caller: 'generateMnemonic',
    });
  }
  const phrase = generatePhrase(wordlist, Math.floor(options.strength * BITS_PER_WORD));
  return options.lang === 'english' ? phrase : englishToMrvNum(phrase);
}

const SEPARATORS = /[^\p{L}\p{M}\d]+/u;

/** The first four letters stand for the whole word: steel plates have no room for more. No two words share them. */
const wholeWords = new Map(englishList.map(word => [word.slice(0, 4), word]));

/**
 * The words of a phrase. People write them down on several lines, with commas, numbers or capitals, all of which is
 * ignored. The numbers of a numeric phrase have five digits. Their sum, which the card asks for, has up to seven, often
 * in groups of three. One of four digits is a word that has lost its zero, and stays: without it, the rest could be
 * another wallet's phrase.
 */
const readWords = (text: string): string[] =>
  arabicCharacterToNumberString(text)
    // Turkish has an I with a dot, and an i without one.
    .replace(/[Iİiı]\u0307?/g, 'i')
    .toLowerCase()
    .split(SEPARATORS)
    .filter(word => word && !/^(\d{1,3}|\d{6,7})$/.test(word))
    .map(word => wholeWords.get(word) ?? word);

function toEnglish(text: string): string {
  const phrase = readWords(text).join(' ');
  const english = isValidNumberMnemonic(phrase) ? getMnemonic(phrase) : phrase;
  return entropyToMnemonic(mnemonicToEntropy(english, wordlist), wordlist);
}

/** The canonical English form of a phrase that was typed in words or numbers, with any separators. */
export function normalizeMnemonic(text: string): string {
  try {
    const phrase = toEnglish(text);
    console.log('wordCount=', readWords(text).length);
    return phrase;
  } catch {
    // The caught error may contain a word of the phrase, so it isn't passed on.
    const error = new Error('normalizeMnemonic: invalid mnemonic');
    SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller: 'normalizeMnemonic' });
    throw error;
  }
}

/** Whether a phrase is complete, checked while it is typed. Incomplete phrases aren't reported as errors. */
export function isWholeMnemonic(text: string): boolean {
  try {
    return !!toEnglish(text);
  } catch {
    return false;
  }
}

/** Whether a phrase can restore a wallet. Phrases with too few words are rejected without checking them. */
export function isValidMnemonicForRecovery(text: string): boolean {
  if (readWords(text).length < 12) return false;
  try {
    normalizeMnemonic(text);
    return true;
  } catch {
    console.log('isValidMnemonicForRecovery >>> invalid mnemonic');
    return false;
  }
}

const isInList = (word: string): boolean =>
  binarySearch(englishList, word) >= 0 || searched5DigitsIndex(word) >= 0;

/**
 * The first word of a phrase that is in no list. While somebody types, `before` is the text before the last key. The last word is
 * spared then, and one that this key has changed, as long as one in a list begins like it.
 */
export function findUnknownWord(text: string, before?: string): string | undefined {
  const last = before === undefined ? '' : (text.split(SEPARATORS).at(-1) ?? '');
  const finished = new Set(readWords(text.slice(0, text.length - last.length)));
  const old = new Set(readWords(before ?? text));
  const isBegun = (word: string) =>
    !(finished.has(word) && old.has(word)) &&
    // Nobody knows yet whether a number is the sum.
    (/^\d/.test(word) || englishList.some(known => known.startsWith(word)));
  return readWords(text).find(word => !isInList(word) && !isBegun(word));
}

/** The shortest phrase has twelve words, and one may have been left out. */
const TELLING_WORDS = 11;

/**
 * Whether a text contains a recovery phrase, even with a mistake: eleven words in a row of which at most one isn't in
 * the list. Sentences have more of those, such as "the", "of" and "is".
 */
export function looksLikeMnemonic(text: string): boolean {
  const words = readWords(text);
  return words.some((_, start) => {
    const row = words.slice(start, start + TELLING_WORDS);
    return row.length === TELLING_WORDS && row.filter(isInList).length >= TELLING_WORDS - 1;
  });
}
