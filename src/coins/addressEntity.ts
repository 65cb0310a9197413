import { addressIndexToKeyId } from 'card-sdk/tx/keyId';
import { isStellerFamily } from './coinType';
import type { CoinType } from './coinType.table';
import { BIP44, SLIP0010 } from './stellar.table';

/** One address of a wallet. */
export interface AddressEntity {
  /** From 0, within the wallet. */
  index: number;
  address: string;
  label: string;
  keyId: string;
  /** In coin units, as a decimal text. */
  balance: string;
  hidden: boolean;
  /** What only this chain knows of an address. */
  payload?: Record<string, unknown>;
}

export const AddressEntityFactory = {
  createAddressEntity(
    coinType: CoinType,
    index: number,
    address: string,
    balance = '0',
    hidden = false,
  ): AddressEntity {
    const label = isStellerFamily(coinType)
      ? AddressEntityFactory.createStellarAddressLabel(index)
      : String(index + 1);
    return { index, label, keyId: addressIndexToKeyId(coinType, index), address, balance, hidden };
  },

  createStellarAddressLabel: (index: number): string => (index === 0 ? BIP44 : SLIP0010),
};
