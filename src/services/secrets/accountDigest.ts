import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { mnemonicToSeed } from '@/platform/keyStretching/seed';
import type { HDKey } from '@/utils/curves/hdKey';
import { normalizeMnemonic } from './mnemonic';

/** Names one seed across cards and the software wallet, without telling anything of it. */
export const AccountDigestGenerator = {
  /** Of a wallet seed (BIP-39): 64 bytes. */
  fromSeed: (seed: Uint8Array): string => bytesToHex(sha1(hmac(sha512, utf8ToBytes('Bitcoin seed'), seed))),

  /** Of the same key material, for whoever has it already: making a seed takes a phone a quarter of a second and more. */
  fromMasterKey({ privateKey, chainCode }: HDKey): string {
    if (!privateKey || !chainCode)
      throw new Error('AccountDigestGenerator >>> a master key without its secrets');
    return bytesToHex(sha1(concatBytes(privateKey, chainCode)));
  },

  /** SHA-1 over the BIP-32 master key material, as 40 hexadecimal digits. Computed in slices: screens stay alive. */
  async bip32generate(mnemonic: string): Promise<string> {
    return AccountDigestGenerator.fromSeed(await mnemonicToSeed(normalizeMnemonic(mnemonic)));
  },
};

/** The short form that older comparisons use. */
export const toShortDigest = (accountDigest20: string): string => accountDigest20.slice(0, 10);
