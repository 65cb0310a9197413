/** Coins that the application stops supporting. */
import { CoinType } from './coinType.table';

export interface DeprecateCoin {
  /** For a main coin, this includes its tokens. */
  coinType: CoinType;
  announcementTimeMillis: number;
  deprecateTimeMillis: number;
  /** The calendar day on which the network itself closes: coins that are left on it are lost, in every wallet. */
  networkClosesOn?: Date;
}

export const DeprecateCoins: readonly DeprecateCoin[] = [
  {
    // The chain was shut down.
    coinType: CoinType.BNB,
    announcementTimeMillis: Date.UTC(2024, 3, 1),
    deprecateTimeMillis: Date.UTC(2024, 10, 19),
  },
  {
    // The coin has moved to a token on Base, and the old chain isn't supported any more.
    coinType: CoinType.ZEN,
    announcementTimeMillis: Date.UTC(2025, 6, 23),
    deprecateTimeMillis: Date.UTC(2025, 6, 23),
  },
  {
    coinType: CoinType.ICX,
    announcementTimeMillis: Date.UTC(2026, 4, 25),
    // Later than its last day in the last time zone: what is sent in vain costs nothing, what can't be sent is lost.
    deprecateTimeMillis: Date.UTC(2027, 0, 3),
    networkClosesOn: new Date(2026, 11, 31),
  },
];
