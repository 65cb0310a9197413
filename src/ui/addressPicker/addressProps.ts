import type { AddressEntity } from '@/coins/addressEntity';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { equalIgnoreCase } from '@/coins/lists';
import { DISPLAY_CRYPTO_DECIMALS } from '@/utils/amounts';
import { BigNumber, multiplyBN } from '@/utils/decimal';

/** One row of an address list. */
export interface AddressProps {
  label: string;
  /** What the address is called wherever it shows: by its coin and its label. */
  name?: string;
  symbol: string;
  address: string;
  /** In coin units. */
  balance: string;
  /** The same in the person's currency; absent while that is unknown. */
  fiatBalance?: string;
  keyId: string;
  index?: number;
  payload?: AddressEntity['payload'];
}

/** A chosen address. What a wallet alone knows of it stays there: whether it is hidden, and its payload. */
export type ChosenAddress = Pick<AddressEntity, 'index' | 'label' | 'keyId' | 'address' | 'balance'>;

export const AddressPropsMapper = {
  /** `rate` is what one coin is worth in the person's currency. */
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

/** Where in the list the address with the largest balance stands; the first of equal ones. */
export function findHighestBalanceAddressIndex(addresses: readonly { balance: string }[]): number {
  let highest = 0;
  addresses.forEach(({ balance }, index) => {
    if (new BigNumber(balance).gt(addresses[highest]?.balance || 0)) highest = index;
  });
  return highest;
}

/** The address that somebody has chosen; until then, and where it is gone, the one that holds most. */
export const pickAddress = <Row extends { address: string; balance: string }>(
  addresses: readonly Row[],
  chosen: string | undefined,
): Row | undefined =>
  addresses.find(({ address }) => equalIgnoreCase(address, chosen)) ??
  addresses[findHighestBalanceAddressIndex(addresses)];
