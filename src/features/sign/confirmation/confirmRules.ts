/*
 * Decides whether a request can be confirmed, and which text explains an error that prevents it.
 * Both are plain functions of their arguments, despite their names: they hold no state and call no
 * React hooks.
 */
import type { RawData } from '@/chains/wallet/rawData';
import { FromCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import { isEvmSignTypedData, type Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import {
  FiatNotAvailableError,
  MassTooLargeError,
  TransactionWouldFailError,
  UtxoPendingError,
} from '@/coins/transactionErrors';
import { nameFeeCoin } from '@/services/coins/coinLookup';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';

interface Confirmation {
  /**
   * The only one of the three obstacles that typed data for EVM chains may ignore. An error or a
   * missing fee still disables the button.
   */
  isAmountInsufficientForUi: boolean;
  isFeeFundInsufficientForUi: boolean;
  wallet: Wallet;
  rawData: RawData;
  error?: Error;
}

/** Typed data moves nothing by itself, so its amount may exceed the balance. */
export const useIsConfirmButtonEnabled = (confirmation: Confirmation): boolean =>
  !confirmation.error &&
  !confirmation.isFeeFundInsufficientForUi &&
  (!confirmation.isAmountInsufficientForUi || isEvmSignTypedData(confirmation.rawData, confirmation.wallet));

/** The message if the fee couldn't be determined. */
export interface ErrorPopContent {
  title: TextKey;
  /**
   * A key to be translated, for texts without values. Texts with an amount, symbol or error in
   * them are translated here and go into `messageContent`.
   */
  message?: TextKey;
  /** A finished text instead of a key. */
  messageContent?: string;
  buttonText: TextKey;
}

/**
 * The first matching class wins, and `coinType` matters only for the missing fee, where it gives
 * the coin to name.
 */
export function useErrorPopContent(error: Error | undefined, coinType: CoinType): ErrorPopContent {
  const buttonText = 'cmm_gotIt';
  if (error instanceof FromCoinBalanceNotEnoughError)
    return {
      title: 'cmm_insufficientBalance',
      messageContent: i18n.t('sk_error_insufficientFee', { symbol: nameFeeCoin(coinType) }),
      buttonText,
    };
  if (error instanceof FiatNotAvailableError)
    return { title: 'no_support_coin_for_fiat_title', message: 'check_setting', buttonText };
  if (error instanceof UtxoPendingError) {
    const { availableBalance: amount } = error;
    // The balance is a second paragraph, left out if the error carries none. With an amount, the
    // two texts are joined by a blank line.
    const texts = [
      i18n.t('tx_btc_double_spend_str'),
      ...(amount ? [i18n.t('tx_des_available_balance', { amount })] : []),
    ];
    return { title: 'sendError_pending_title', messageContent: texts.join('\n\n'), buttonText };
  }
  // A balance that is too low gets its own advice. Otherwise the error's message is put into the
  // text, so it reaches the user as it is.
  if (error instanceof TransactionWouldFailError)
    return error.isBalanceTooLow
      ? { title: 'cmm_insufficientBalance', message: 'tx_des_balanceBelowAmount', buttonText }
      : {
          title: 'tx_title_wouldFail',
          messageContent: i18n.t('tx_status_defective', { errorMsg: error.message }),
          buttonText,
        };
  if (error instanceof MassTooLargeError)
    return { title: 'sk_1_con_title_tooLargeMass', message: 'sk_1_des_tooLargeMass', buttonText };
  // Also the result for `undefined`, so callers must check for an error before they show this.
  return { title: 'ct_X_con_title_apiFaild', message: 'ct_X_con_des_apiFaild', buttonText };
}
