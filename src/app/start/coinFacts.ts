import { AddressEntityFactory } from '@/coins/addressEntity';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { CoinFacts } from '@/state/persistence';

/** Facts about coins that are needed to restore the state of older versions. */
export const coinFacts: CoinFacts = {
  getSymbolByCoinType: CoinUtils.getSymbolByCoinType,
  getTokenItemFromMap,
  createStellarAddressLabel: AddressEntityFactory.createStellarAddressLabel,
};
