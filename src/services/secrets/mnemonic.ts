/** Recovery phrases. No word of one ever reaches a log line, an error or a report. */
import { entropyToMnemonic, generateMnemonic as generatePhrase, mnemonicToEntropy } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { arabicCharacterToNumberString } from '@/utils/amounts';
import { createSystemError } from '@/utils/systemError';
import { englishToMrvNum, getMnemonic, isValidNumberMnemonic } from './numericMnemonic';
import { WalletArgumentValidator } from './walletArgumentValidator';

export interface GenerateOptions {
  /** The number of words: 12, 18 or 24. */
  strength: number;
  lang?: string;
}

const BITS_PER_WORD = 10.7;

/** A new phrase: in English words for "english", else in numbers. */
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

/**
 * The words of a phrase as people write them down: in lines, with commas, numbered, with capitals. None of that means
 * anything in a phrase, whose own numbers have five digits.
 */
const readWords = (text: string): string[] =>
  arabicCharacterToNumberString(text)
    .toLowerCase()
    .split(/[^\p{L}\p{M}\d]+/u)
    .filter(word => word && !/^\d{1,2}$/.test(word));

function toEnglish(text: string): string {
  const phrase = readWords(text).join(' ');
  const english = isValidNumberMnemonic(phrase) ? getMnemonic(phrase) : phrase;
  return entropyToMnemonic(mnemonicToEntropy(english, wordlist), wordlist);
}

/** The one canonical English form of a phrase, typed in words or in numbers, with whatever stands between them. */
export function normalizeMnemonic(text: string): string {
  try {
    const phrase = toEnglish(text);
    console.log('wordCount=', readWords(text).length);
    return phrase;
  } catch {
    // What was caught may quote a word of the phrase: it ends here.
    const error = new Error('normalizeMnemonic: invalid mnemonic');
    SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller: 'normalizeMnemonic' });
    throw error;
  }
}

/** Whether a phrase is complete while it is typed. That it isn't yet is nothing to report. */
export function isWholeMnemonic(text: string): boolean {
  try {
    return !!toEnglish(text);
  } catch {
    return false;
  }
}

/** Whether an entered phrase can restore a wallet. Too few words are refused without a look at them. */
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
