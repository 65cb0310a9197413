/** Checks whether the balances cover a transaction. Unknown balances count as sufficient. */
import { type AssetChange, TokenType } from '@/chains/wallet/assetChange';
import type { TxFee } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
import { BigNumber } from '@/utils/decimal';
import { isMore, isNeedCheckBalance, type WalletInfoMap } from '../changes/assetChangeItems';

interface Payment {
  /** The changes that are checked against the balance. */
  changes: readonly AssetChange[];
  fee?: TxFee;
  feeCoinType: CoinType;
  walletInfoMap: WalletInfoMap;
}

export interface FundsCheck {
  isAmountInsufficientForUi: boolean;
  isFeeFundInsufficientForUi: boolean;
  /** Each amount is covered on its own, but not their sum. */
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
  // If an amount alone exceeds the balance, that is the error, and not the fee.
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
