import { AddressEntityFactory } from '@/coins/addressEntity';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { CoinFacts } from '@/state/persistence';

/** What records of older versions need to know of coins before they enter the state. */
export const coinFacts: CoinFacts = {
  getSymbolByCoinType: CoinUtils.getSymbolByCoinType,
  getTokenItemFromMap,
  createStellarAddressLabel: AddressEntityFactory.createStellarAddressLabel,
};
