import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import { ObjectUtils } from '@/utils/objects';

export const CoinUiUtils = {
  /** How the network of a coin is called; throws for a coin that nobody knows. */
  getUiChainLabel(coinType: CoinType): string {
    return ObjectUtils.checkNotNull(
      getCoinConfigRepo().getCoin(coinType)?.uiChainLabel,
      `CoinUiUtils.getUiChainLabel get null label by coinType=${coinType}`,
    );
  },

  /** The same for places that must show something. */
  getUiChainLabelDefaultCoin(coinType: CoinType): string {
    return getCoinConfigRepo().getCoin(coinType)?.uiChainLabel ?? 'Coin';
  },
};

/** The network behind a token's name in a list; nothing for a network's own coin. */
export function getTokenTypeString(coinType: CoinType): string | undefined {
  return isToken(coinType) ? CoinUiUtils.getUiChainLabel(getMainCoin(coinType)) : undefined;
}
