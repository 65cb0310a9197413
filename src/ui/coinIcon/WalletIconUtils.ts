import type { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';

export const WalletIconUtils = {
  /**
   * Where a coin's picture lies among the application's own files. Its versions are counted from 1; with 0 nothing
   * has been published, and the answer is empty.
   */
  getWalletIconUrl(coinType: CoinType, version: number): string {
    const host = Config.getAppGcsUrl();
    return host && coinType && version
      ? `${host}/coin-icons/${version}/${encodeURIComponent(coinType)}.png`
      : '';
  },
};
