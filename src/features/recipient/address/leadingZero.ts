import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';

const CHAINS: readonly CoinType[] = [CoinType.APTOS, CoinType.SUI];

/** Older wallets on these chains show addresses as numbers, without a zero in front. Unchanged if none is missing. */
export const addLeadingZero = (coinType: CoinType, address: string): string =>
  CHAINS.includes(getMainCoin(coinType)) && /^0x[\da-f]{63}$/i.test(address)
    ? address.replace('0x', '0x0')
    : address;
