/*
 * Turns the state of a confirmation into what the fee field shows: amounts, their worth in fiat,
 * what can be pressed, and a warning. The estimate comes from the confirmation's fee, balances and
 * prices from its funds, where they are looked up under the coin that pays the fee, not the one
 * that is sent. Most of the logic decides whether a lower fee could still help; if not, the
 * warning names the missing coin and links to the page for receiving it.
 */
import { FeeAccessibility, UiDisplayType } from '@/chains/wallet/kinds';
import { FromCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import { getFeeCoinType, isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { nameFeeCoin } from '@/services/coins/coinLookup';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { convertAmountToFiat } from '@/utils/amounts';
import { isMore } from '../changes/assetChangeItems';
import { useReceiveLink } from '../funds/useReceiveLink';
import type { useConfirmation } from '../useConfirmation';
import type { UiFeeInfo } from './TransactionFeeField';

interface Options {
  coinType: CoinType;
  confirmation: ReturnType<typeof useConfirmation>;
  feeAccessibility: FeeAccessibility;
  canModifyTxFee: boolean;
  onPressEditFee: () => void;
  /** Closes the confirmation. */
  onReject: () => void;
}

export function useUiFeeInfo({ coinType, confirmation, ...options }: Options): UiFeeInfo {
  const { t } = useTranslation();
  const { fee, funds, needsFee, uiDisplayType } = confirmation;
  const receiveLink = useReceiveLink(coinType, confirmation.rawData.fromAddress, options.onReject);
  const symbol = useFiatSymbol();
  const fiatRate = useFiatRate();
  const price = funds.walletInfoMap[getFeeCoinType(coinType)]?.usdRate;
  // "0" means that the coin has no price.
  const usdRate = Number(price) ? price : undefined;
  const isEditable = options.canModifyTxFee && options.feeAccessibility !== FeeAccessibility.NONE;
  // Nobody takes less than what the fee will likely be. On Ethereum and the like, it is known unless it is the amount itself.
  // Who has typed a high one can type a lower one.
  const likelyFee = fee.data?.expectedAmount ?? (isEvm(coinType) ? fee.data?.amount : undefined);
  const balance = funds.walletInfoMap[getFeeCoinType(coinType)]?.balance;
  // A missing estimate or balance counts as no problem, but a balance of "0" is known and does
  // count. With an expected fee of 13.5, a balance of 13 is too low and one of 15 is not.
  const isLikelyTooHigh = !fee.isTyped && !!likelyFee && !!balance && isMore(likelyFee, balance);
  // A fee that can't be edited can't be lowered either, so it is its own minimum.
  const isLeastFeeTooHigh = !isEditable || isLikelyTooHigh;
  // If only amount and fee together exceed the balance, this stays false and the usual message is
  // kept, unless the estimate itself failed for want of balance.
  const isFeeTooHigh =
    fee.error instanceof FromCoinBalanceNotEnoughError ||
    (isLeastFeeTooHigh && !!funds.feeErrorMessage && !funds.isSumInsufficient);
  // A first estimate or an error leaves the amount empty, whereas a renewal keeps the old one in
  // view. Editing waits for either to end.
  return {
    coinType,
    amountInfo: fee.error || (fee.loading && !fee.isRenewal) ? undefined : fee.data,
    fiatAmountInfo: usdRate
      ? { amount: convertAmountToFiat(fee.data?.amount ?? '0', usdRate, fiatRate, false), symbol }
      : undefined,
    expectedFiatAmount:
      usdRate && fee.data?.expectedAmount
        ? convertAmountToFiat(fee.data.expectedAmount, usdRate, fiatRate, false)
        : undefined,
    isLoading: fee.loading,
    isEnabledEditFee: isEditable && !!fee.data && !fee.loading,
    onPressEditFee: options.onPressEditFee,
    onPressRetry: fee.error && fee.retry,
    // The usual message suggests a lower fee.
    errorMessage: isFeeTooHigh
      ? t('sk_error_insufficientFee', { symbol: nameFeeCoin(coinType) })
      : funds.feeErrorMessage,
    receiveLink: isFeeTooHigh ? receiveLink : undefined,
    shouldDisplayFee: needsFee && uiDisplayType !== UiDisplayType.TypedData,
  };
}
