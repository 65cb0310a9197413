/** Address validation for every chain. */
import type { CoinType } from '@/coins/coinType.table';
import { CardTypeMapper } from '@/utils/cardId';
import { findChain } from './chains';

export class UnsupportedCoinTypeError extends Error {
  override readonly name = 'UnsupportedCoinTypeError';
}

export const AddressValidator = {
  /** With `cardId`, addresses that this card can't pay are invalid too. */
  validate(coinType: CoinType, address: string, cardId?: string): boolean {
    const chain = findChain(coinType);
    if (!chain) throw new UnsupportedCoinTypeError(`AddressValidator.validate >>> coinType=${coinType}`);
    const { isAddress, isAddressForMCard = isAddress } = chain;
    return cardId && CardTypeMapper.isMCard(cardId) ? isAddressForMCard(address) : isAddress(address);
  },
};

/** Whether a token may have this address on a chain. */
export function validTokenAddressFormat(coinType: CoinType, address: string): boolean {
  if (!coinType || !address) return false;
  const isTokenAddress = findChain(coinType)?.isTokenAddress;
  return isTokenAddress ? isTokenAddress(address) : AddressValidator.validate(coinType, address);
}
