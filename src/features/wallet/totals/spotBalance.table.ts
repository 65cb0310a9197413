import { CoinType } from '@/coins/coinType.table';

/** What the balance of a coin still tells of what is staked. */
export enum Overlap {
  /** The whole balance, or a receipt for what is staked: it counts on the staked side alone. */
  Whole = 'whole',
  /** The staked amount is a part of the balance. */
  Part = 'part',
}

/** The coin under which the position is recorded, and how the two overlap. */
export const STAKING_OVERLAPS: Readonly<Record<CoinType, { staked: CoinType; overlap: Overlap }>> = {
  [CoinType.ADA]: { staked: CoinType.ADA, overlap: Overlap.Whole },
  [CoinType.ETH_LBTC]: { staked: CoinType.BTC86, overlap: Overlap.Whole },
  [CoinType.ETH_GTLPQD]: { staked: CoinType.ETH_USDC, overlap: Overlap.Whole },
  [CoinType.BASE_GTLPQD]: { staked: CoinType.BASE_USDC, overlap: Overlap.Whole },
  [CoinType.ARETH_GTLPQD]: { staked: CoinType.ARETH_USDC, overlap: Overlap.Whole },
  [CoinType.OETH_GTLPQD]: { staked: CoinType.OETH_USDC, overlap: Overlap.Whole },
  [CoinType.XTZ]: { staked: CoinType.XTZ, overlap: Overlap.Part },
};
