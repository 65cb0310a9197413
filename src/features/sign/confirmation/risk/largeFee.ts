import { type AssetChange, TokenType } from '@/chains/wallet/assetChange';
import type { TxFee } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
import { BigNumber } from '@/utils/decimal';
import { isNeedCheckBalance, type WalletInfoMap } from '../changes/assetChangeItems';

/** Below this, nobody is warned. */
const LEAST_USD = 10;
/** From here on, whatever is sent. */
const ALWAYS_USD = 100;

interface Payment {
  fee?: TxFee;
  feeCoinType: CoinType;
  /** Undefined if nobody knows all that leaves. */
  changes?: readonly AssetChange[];
  walletInfoMap: WalletInfoMap;
}

/**
 * Whether a fee is more than what is sent, or a lot of money. No network is asked what is usual: it may be the one that errs.
 * The likely fee counts, as the limit can be three times as much.
 */
export function isLargeFee({ fee, feeCoinType, changes = [], walletInfoMap }: Payment): boolean {
  const toUsd = (amount: string, coinType: CoinType) =>
    new BigNumber(amount).times(walletInfoMap[coinType]?.usdRate ?? 0);
  const cost = toUsd(fee?.expectedAmount ?? fee?.amount ?? '0', feeCoinType);
  if (cost.gte(ALWAYS_USD)) return true;
  const [sent, ...others] = changes.filter(({ changeType }) => isNeedCheckBalance(changeType));
  if (sent?.tokenType !== TokenType.Coin || others.length) return false;
  const worth = toUsd(sent.amount, sent.coinType);
  return cost.gte(LEAST_USD) && worth.gt(0) && cost.gt(worth);
}
