import type { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';

export const WalletIconUtils = {
  /**
   * The URL of a coin's icon on our server. Versions start at 1. With version 0 there is no icon, and the
   * result is empty.
   */
  getWalletIconUrl(coinType: CoinType, version: number): string {
    const host = Config.getAppGcsUrl();
    return host && coinType && version
      ? `${host}/coin-icons/${version}/${encodeURIComponent(coinType)}.png`
      : '';
  },
};
