import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import { ObjectUtils } from '@/utils/objects';

export const CoinUiUtils = {
  /** The name of a coin's network. Throws if the coin is unknown. */
  getUiChainLabel(coinType: CoinType): string {
    return ObjectUtils.checkNotNull(
      getCoinConfigRepo().getCoin(coinType)?.uiChainLabel,
      `CoinUiUtils.getUiChainLabel get null label by coinType=${coinType}`,
    );
  },

  /** The same, but with a default for unknown coins. */
  getUiChainLabelDefaultCoin(coinType: CoinType): string {
    return getCoinConfigRepo().getCoin(coinType)?.uiChainLabel ?? 'Coin';
  },
};

/** The network shown after a token's name in lists. Undefined for native coins. */
export function getTokenTypeString(coinType: CoinType): string | undefined {
  return isToken(coinType) ? CoinUiUtils.getUiChainLabel(getMainCoin(coinType)) : undefined;
}
