import { useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { readDecimal } from '@/utils/amounts';
import { findHighestBalanceAddressIndex } from './addressProps';

interface Choice<Row> {
  address: Row | undefined;
  choose: (address: string) => void;
}

/**
 * The address that a form pays from or receives at: the chosen one, or the one with the highest balance. It stays when
 * another one gets more while the form is open.
 */
export function useAddressChoice<Row extends { address: string; balance: string }>(
  coinType: CoinType,
  addresses: readonly Row[],
  wanted?: string,
): Choice<Row> {
  const [chosen, choose] = useState(wanted);
  const [kept, setKept] = useState({ coinType, address: '' });
  const find = (known?: string) => addresses.find(({ address }) => equalIgnoreCase(address, known));
  const address =
    find(chosen) ??
    (kept.coinType === coinType ? find(kept.address) : undefined) ??
    addresses[findHighestBalanceAddressIndex(addresses)];
  const isKept = kept.coinType === coinType && kept.address === address?.address;
  // The first balances of a new wallet are still awaited.
  if (address && !isKept && readDecimal(address.balance)) setKept({ coinType, address: address.address });
  return { address, choose };
}
