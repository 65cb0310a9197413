import { CoinType } from '@/coins/coinType.table';

/** How many days the chains hold unstaked coins. Used instead of the services' figures. */
export const WAITING_DAYS: Readonly<Record<CoinType, number>> = {
  [CoinType.DOT]: 28,
  [CoinType.KSM]: 7,
  [CoinType.TRX]: 14,
};
