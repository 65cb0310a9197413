import { utf8ToBytes } from '@noble/hashes/utils.js';
import { pbkdf2Sha512 } from '.';

/** For 128 to 256 bits. */
const WORD_COUNTS = [12, 15, 18, 21, 24];

/** The wallet seed of a recovery phrase (BIP-39): 64 bytes. */
export async function mnemonicToSeed(mnemonic: string): Promise<Uint8Array> {
  const phrase = mnemonic.normalize('NFKD');
  if (!WORD_COUNTS.includes(phrase.split(' ').length)) throw new Error('Invalid mnemonic');
  return pbkdf2Sha512(utf8ToBytes(phrase), utf8ToBytes('mnemonic'), 2048, 64);
}
