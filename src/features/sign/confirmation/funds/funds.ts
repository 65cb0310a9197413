/** Whether what the sender has covers what the transaction takes. What nobody knows counts as enough. */
import { type AssetChange, TokenType } from '@/chains/wallet/assetChange';
import type { TxFee } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
import { BigNumber } from '@/utils/decimal';
import { isMore, isNeedCheckBalance, type WalletInfoMap } from '../changes/assetChangeItems';

interface Payment {
  /** Those that are checked against the balance. */
  changes: readonly AssetChange[];
  fee?: TxFee;
  feeCoinType: CoinType;
  walletInfoMap: WalletInfoMap;
}

export interface FundsCheck {
  isAmountInsufficientForUi: boolean;
  isFeeFundInsufficientForUi: boolean;
  /** Each amount is covered by itself, but not all of them together. */
  isSumInsufficient: boolean;
}

export function checkFunds({ changes, fee, feeCoinType, walletInfoMap }: Payment): FundsCheck {
  const spent = new Map<CoinType, BigNumber>();
  for (const { coinType, amount, changeType, tokenType } of changes) {
    if (tokenType !== TokenType.Coin || !isNeedCheckBalance(changeType)) continue;
    spent.set(coinType, (spent.get(coinType) ?? new BigNumber(0)).plus(amount || 0));
  }
  const exceeds = (coinType: CoinType, amount: BigNumber | string) => {
    const balance = walletInfoMap[coinType]?.balance;
    return balance !== undefined && isMore(amount, balance);
  };
  const feeAmount = fee?.amount || '0';
  const spentOfFeeCoin = spent.get(feeCoinType) ?? new BigNumber(0);
  const isFeeTooMuch = exceeds(feeCoinType, feeAmount);
  // An amount that is too much by itself is told as such, and not as a fee that can't be paid.
  const isSumInsufficient =
    !isFeeTooMuch &&
    !exceeds(feeCoinType, spentOfFeeCoin) &&
    exceeds(feeCoinType, spentOfFeeCoin.plus(feeAmount));
  return {
    isAmountInsufficientForUi: [...spent].some(([coinType, amount]) => exceeds(coinType, amount)),
    isFeeFundInsufficientForUi: isFeeTooMuch || isSumInsufficient,
    isSumInsufficient,
  };
}
