import { findChain } from '@/chains/chains';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';

/** Where most addresses come from that are copied for the wrong network. */
const COMMON = [CoinType.ETH, CoinType.TRX, CoinType.BTC, CoinType.XRP, CoinType.TON];

/** Has no checksum. Without capitals, it's rather a mistyped address of another form, such as "cosmos1…". */
const isSolanas = (address: string): boolean =>
  !!findChain(CoinType.SOL)?.isAddress(address) && /[a-z]/.test(address) && /[A-Z]/.test(address);

/** Whether an address that isn't valid on this network is a good one of another network. */
export function isForeign(coinType: CoinType, address: string): boolean {
  // Litecoin's own old addresses look like Bitcoin's.
  if (getMainCoin(coinType) === CoinType.LTC && address.startsWith('3')) return false;
  return COMMON.some(other => findChain(other)?.isAddress(address)) || isSolanas(address);
}
