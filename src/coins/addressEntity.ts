import { addressIndexToKeyId } from 'card-sdk/tx/keyId';
import { isStellerFamily } from './coinType';
import type { CoinType } from './coinType.table';
import { BIP44, SLIP0010 } from './stellar.table';

/** An address of a wallet. */
export interface AddressEntity {
  /** The position within the wallet, from 0. */
  readonly index: number;
  readonly address: string;
  readonly label: string;
  readonly keyId: string;
  /** A decimal text in coin units. */
  readonly balance: string;
  readonly hidden: boolean;
  /** Chain-specific data of the address. */
  readonly payload?: Record<string, unknown>;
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
