/** Coins that the application gives up. */
import { CoinType } from './coinType.table';

export interface DeprecateCoin {
  /** A retired main coin takes its tokens along; a retired token goes alone. */
  coinType: CoinType;
  announcementTimeMillis: number;
  deprecateTimeMillis: number;
}

export const DeprecateCoins: readonly DeprecateCoin[] = [
  {
    // The chain itself was shut down.
    coinType: CoinType.BNB,
    announcementTimeMillis: Date.UTC(2024, 3, 1),
    deprecateTimeMillis: Date.UTC(2024, 10, 19),
  },
  {
    // Its coin moved to a token on Base, and nothing signs for the old chain any more.
    coinType: CoinType.ZEN,
    announcementTimeMillis: Date.UTC(2025, 6, 23),
    deprecateTimeMillis: Date.UTC(2025, 6, 23),
  },
];
