/**
 * Numeric recovery phrases, as cards show and check them: five digits per word. Entry i of the list is 1 + 48 i, so the
 * sum of a phrase shows whether every word is in the list.
 */
import { wordlist } from '@scure/bip39/wordlists/english.js';

export const englishList: readonly string[] = wordlist;

export const numberList: readonly string[] = englishList.map((_, index) =>
  String(1 + 48 * index).padStart(5, '0'),
);

/** Both lists are in ascending order. */
export function binarySearch(list: readonly string[], word: string): number {
  let low = 0;
  let high = list.length - 1;
  while (low <= high) {
    const middle = Math.floor((low + high) / 2);
    const entry = list[middle] as string;
    if (entry === word) return middle;
    if (word < entry) high = middle - 1;
    else low = middle + 1;
  }
  return -1;
}

export function searched5DigitsIndex(word: string): number {
  return word ? binarySearch(numberList, word) : -1;
}

export function getConvertedMnemonic(index: number, list: readonly string[]): string {
  return list[index] ?? '';
}

/** Word by word. Unknown words become empty. */
const convert = (phrase: string, from: readonly string[], to: readonly string[]) =>
  phrase
    .toLowerCase()
    .split(' ')
    .map(word => getConvertedMnemonic(binarySearch(from, word), to))
    .join(' ');

export const getMnemonic = (numericPhrase: string): string => convert(numericPhrase, numberList, englishList);
export const getNumericMnemonic = (phrase: string): string => convert(phrase, englishList, numberList);
export const englishToMrvNum = getNumericMnemonic;

export const isMatch5Digits = (word?: string): boolean => /^[0-9]{5}$/.test(word ?? '');

export const isNumberMnemonicArray = (words?: string[]): boolean =>
  !!words && words.every(word => searched5DigitsIndex(word) >= 0);

export function isValidNumberMnemonic(phrase?: string | string[]): boolean {
  if (!phrase?.length) return false;
  return isNumberMnemonicArray(typeof phrase === 'string' ? phrase.toLowerCase().split(' ') : phrase);
}
