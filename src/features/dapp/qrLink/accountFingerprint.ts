import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { hexToBytes } from '@noble/hashes/utils.js';
import { CoinType } from '@/coins/coinType.table';
import { decodeExtendedKey } from '@/coins/extendedKey';
import { getCardRepository } from '@/database/cards/cardRepository';
import { findStoredKeys } from '@/features/coinRecovery/accountKeys';
import { requireEvmAccountKey } from './generateAddressByIndex';

/** The standard uses the master fingerprint. Cards don't reveal it, so use the account's own. */
export const fingerprintOf = (accountKey: string): number =>
  new DataView(ripemd160(sha256(hexToBytes(decodeExtendedKey(accountKey).publicKey))).buffer).getUint32(0);

/**
 * Requests repeat the fingerprint that this phone has shown when it was connected. Some name no address, so nothing else
 * tells that they are for another card. A copy of the selected card has the same one.
 */
export function isOfAnotherWallet(fingerprint: unknown): boolean {
  if (fingerprint === fingerprintOf(requireEvmAccountKey('isOfAnotherWallet'))) return false;
  return getCardRepository()
    .findAllOnboarded()
    .some(({ cardId }) => {
      const key = findStoredKeys(cardId, [CoinType.ETH])[CoinType.ETH];
      return !!key && fingerprintOf(key) === fingerprint;
    });
}
