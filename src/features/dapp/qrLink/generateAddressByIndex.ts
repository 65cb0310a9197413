/*
 * Derives an address of the current card from its stored ETH account key and a given index. The
 * key lookup is separate, so other callers can get the shared key without deriving anything.
 */
import { AddressDeriver } from '@/chains/addressDeriver';
import { CoinType } from '@/coins/coinType.table';
import { findStoredKeys } from '@/features/coinRecovery/accountKeys';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';

/** The public key that all EVM chains of the current card share. */
export function requireEvmAccountKey(caller: string): string {
  const cardId = requireCurrentCardId(getStore().getState(), caller);
  const key = findStoredKeys(cardId, [CoinType.ETH])[CoinType.ETH];
  // Without a stored key there is nothing to derive from, so this throws and puts the caller's
  // name in front.
  if (!key) throw new Error(`${caller}: please recover at least one EVM coin.`);
  return key;
}

export const generateAddressByIndex = (index: number): string =>
  AddressDeriver.deriveAddress(CoinType.ETH, requireEvmAccountKey('generateAddressByIndex'), index);
