import type { AddressEntity } from '@/coins/addressEntity';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { DISPLAY_CRYPTO_DECIMALS } from '@/utils/amounts';
import { BigNumber, multiplyBN } from '@/utils/decimal';

/** A row in a list of addresses. */
export interface AddressProps {
  label: string;
  /** The full name with the coin and the label. */
  name?: string;
  symbol: string;
  address: string;
  /** In coin units. */
  balance: string;
  /** The balance in the user's currency. Undefined if the price is unknown. */
  fiatBalance?: string;
  /** There is no market price, so no value is shown. */
  hasNoPrice?: boolean;
  keyId: string;
  index?: number;
  payload?: AddressEntity['payload'];
}

/** A selected address, without data that only its wallet needs. */
export type ChosenAddress = Pick<AddressEntity, 'index' | 'label' | 'keyId' | 'address' | 'balance'>;

export const AddressPropsMapper = {
  /** `rate` is the price of one coin in the user's currency. */
  mapFromAddressEntity(
    { label, keyId, address, balance }: Omit<ChosenAddress, 'index'>,
    rate: string | undefined,
    symbol: string,
  ): AddressProps {
    const fiatBalance = balance && rate ? multiplyBN(balance, rate, DISPLAY_CRYPTO_DECIMALS) : undefined;
    return { label, symbol, address, balance, fiatBalance, keyId };
  },
};

export const AddressEntityMapper = {
  mapFromAddressProps({ label, keyId, address, balance }: AddressProps): ChosenAddress {
    return { index: getAddrIndexInDecimals(keyId), label, keyId, address, balance };
  },
};

/** Returns the index of the highest balance, or of the first one if several are equal. */
export function findHighestBalanceAddressIndex(addresses: readonly { balance: string }[]): number {
  let highest = 0;
  addresses.forEach(({ balance }, index) => {
    if (new BigNumber(balance).gt(addresses[highest]?.balance || 0)) highest = index;
  });
  return highest;
}
