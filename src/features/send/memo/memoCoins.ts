import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';

/** The chains whose transfers carry a memo or tag. */
export const HaveMemoCoinTypes: readonly CoinType[] = [
  CoinType.XRP,
  CoinType.BNB,
  CoinType.XLM,
  CoinType.KAU,
  CoinType.KAG,
  CoinType.LUNA,
  CoinType.LUNC,
  CoinType.CROORG,
  CoinType.ATOM,
  CoinType.TON,
];

export const NumericMemoOrTagOnlyCoinTypes: readonly CoinType[] = [CoinType.XRP];

/** A chain's tokens count too. */
export const useIsNeedMemoOrTag = (coinType: CoinType): boolean =>
  HaveMemoCoinTypes.includes(getMainCoin(coinType));

export const useIsNumericMemoOrTagOnly = (coinType: CoinType): boolean =>
  NumericMemoOrTagOnlyCoinTypes.includes(coinType);

/** How the chain of a coin is called. */
export const useMainCoinName = (coinType: CoinType): string =>
  useCoinConfigMap()[getMainCoin(coinType)]?.name ?? '';
