import { CoinType } from '@/coins/coinType.table';

/** For how many days the chains themselves hold coins that somebody wants back, whatever a service says. */
export const WAITING_DAYS: Readonly<Record<CoinType, number>> = {
  [CoinType.DOT]: 28,
  [CoinType.KSM]: 7,
  [CoinType.TRX]: 14,
};
