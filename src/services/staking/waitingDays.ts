import { CoinType } from '@/coins/coinType.table';

/** How many days the chains hold unstaked coins. Used instead of the services' figures. */
export const WAITING_DAYS: Readonly<Record<CoinType, number>> = {
  // Since the summer of 2026. A vote of the network can bring 28 back.
  [CoinType.DOT]: 2,
  [CoinType.KSM]: 7,
  [CoinType.TRX]: 14,
};
