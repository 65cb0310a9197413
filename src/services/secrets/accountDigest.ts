import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { mnemonicToSeed } from '@/platform/keyStretching/seed';
import type { HDKey } from '@/utils/curves/hdKey';
import { normalizeMnemonic } from './mnemonic';

/** Identifies a seed across cards and the software wallet, without revealing anything about it. */
export const AccountDigestGenerator = {
  /** From a wallet seed (BIP-39): 64 bytes. */
  fromSeed: (seed: Uint8Array): string => bytesToHex(sha1(hmac(sha512, utf8ToBytes('Bitcoin seed'), seed))),

  /** From the master key, if it's already known: deriving a seed takes a phone at least a quarter of a second. */
  fromMasterKey({ privateKey, chainCode }: HDKey): string {
    if (!privateKey || !chainCode)
      throw new Error('AccountDigestGenerator >>> a master key without its secrets');
    return bytesToHex(sha1(concatBytes(privateKey, chainCode)));
  },

  /**
   * SHA-1 over the BIP-32 master key material, as 40 hexadecimal digits. Computed in slices, so that screens don't
   * freeze.
   */
  async bip32generate(mnemonic: string): Promise<string> {
    return AccountDigestGenerator.fromSeed(await mnemonicToSeed(normalizeMnemonic(mnemonic)));
  },
};
