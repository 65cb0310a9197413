import { CoinType } from '@/coins/coinType.table';

/** How much of a coin's balance is also included in its staked amount. */
export enum Overlap {
  /** The whole balance, or a receipt token for the stake. It only counts as staked. */
  Whole = 'whole',
  /** The staked amount is included in the balance, and must be subtracted. */
  Part = 'part',
}

/** The coin that the staking position is stored under, and the overlap. */
export const STAKING_OVERLAPS: Readonly<Record<CoinType, { staked: CoinType; overlap: Overlap }>> = {
  [CoinType.ADA]: { staked: CoinType.ADA, overlap: Overlap.Whole },
  [CoinType.ETH_LBTC]: { staked: CoinType.BTC86, overlap: Overlap.Whole },
  [CoinType.ETH_GTLPQD]: { staked: CoinType.ETH_USDC, overlap: Overlap.Whole },
  [CoinType.BASE_GTLPQD]: { staked: CoinType.BASE_USDC, overlap: Overlap.Whole },
  [CoinType.ARETH_GTLPQD]: { staked: CoinType.ARETH_USDC, overlap: Overlap.Whole },
  [CoinType.OETH_GTLPQD]: { staked: CoinType.OETH_USDC, overlap: Overlap.Whole },
  [CoinType.XTZ]: { staked: CoinType.XTZ, overlap: Overlap.Part },
};
