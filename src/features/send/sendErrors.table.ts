/** The messages for transfers that can't be sent. The first matching row is used. */
import type { ReactElement } from 'react';
import { findChain } from '@/chains/chains';
import {
  AddressBlacklistedError,
  AddressNotOnCardError,
  CardLimitError,
  MemoNotTakenError,
  RecipientCantHoldTokenError,
  RecipientNeedsMemoError,
  TokenChangeReserveNotEnoughError,
  TooLongForCardError,
  WalletAddressRequiredError,
} from '@/chains/wallet/errors';
import {
  FromCoinBalanceNotEnoughError,
  FromCoinBalanceWillBurnError,
  FromMinCoinBalanceNotEnoughError,
  FromTokenBalanceNotEnoughError,
  RequiredSentAmountNotEnoughError,
  ToMinCoinBalanceNotEnoughError,
} from '@/chains/wallet/validation';
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import {
  InvalidFeeError,
  MassTooLargeError,
  TransactionWouldFailError,
  UtxoPendingError,
} from '@/coins/transactionErrors';
import { nameFeeCoin } from '@/services/coins/coinLookup';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { toShownAmount, toShownFee } from '@/ui/numbers/shownAmount';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { foreignText } from '@/utils/foreignText';

type Fits = (error: Error, coinType: CoinType) => boolean;

const is =
  (kind: abstract new (...args: never[]) => Error): Fits =>
  error =>
    error instanceof kind;

/** The network has tried the payment. A coin alone can only be refused by its recipient. */
const isRefused: Fits = (error, coinType) => error instanceof TransactionWouldFailError && !isToken(coinType);

const isOutOfFunds = (error: Error): boolean =>
  error instanceof FromCoinBalanceNotEnoughError ||
  (error instanceof TransactionWouldFailError && error.isBalanceTooLow);

const ROWS: readonly [fits: Fits, title: TextKey, message: TextKey][] = [
  [is(RequiredSentAmountNotEnoughError), 'sendError_amountTooSmall_title', 'ex_X_con_tradeMinAmount_new'],
  [is(FromTokenBalanceNotEnoughError), 'sendError_token_title', 'sendError_token_des'],
  [(error, coinType) => isOutOfFunds(error) && isToken(coinType), 'sendError_fee_title', 'sendError_fee_des'],
  [isOutOfFunds, 'sendError_amountAndFee_title', 'sendError_amountAndFee_des'],
  [
    (error, coinType) => error instanceof FromMinCoinBalanceNotEnoughError && isToken(coinType),
    'sendError_fee_title',
    'sendError_fee_des',
  ],
  [is(FromMinCoinBalanceNotEnoughError), 'sendError_keep_title', 'sendError_keep_des'],
  [is(FromCoinBalanceWillBurnError), 'sendError_burn_title', 'sendError_burn_des'],
  [is(ToMinCoinBalanceNotEnoughError), 'sendError_receiver_title', 'sendError_receiver_des'],
  [
    error => error instanceof UtxoPendingError && !!error.availableBalance,
    'sendError_pending_title',
    'sendError_pendingWithBalance_des',
  ],
  [is(UtxoPendingError), 'sendError_pending_title', 'sendError_pending_des'],
  [is(MassTooLargeError), 'sk_1_con_title_tooLargeMass', 'sk_1_des_tooLargeMass'],
  [
    (error, coinType) => error instanceof TokenChangeReserveNotEnoughError && isToken(coinType),
    'sendError_withToken_title',
    'sendError_withToken_des',
  ],
  [is(TokenChangeReserveNotEnoughError), 'sendError_besideTokens_title', 'sendError_besideTokens_des'],
  [is(AddressBlacklistedError), 'sendError_blacklisted_title', 'sendError_blacklisted_des'],
  [is(RecipientCantHoldTokenError), 'sendError_noTrust_title', 'sendError_noTrust_des'],
  [
    (error, coinType) => error instanceof RecipientNeedsMemoError && !!findChain(coinType)?.isTag,
    'sendError_needsTag_title',
    'sendError_needsTag_des',
  ],
  [is(RecipientNeedsMemoError), 'sendError_needsMemo_title', 'sendError_needsMemo_des'],
  [is(MemoNotTakenError), 'sendError_memo_title', 'sendError_memo_des'],
  [is(AddressNotOnCardError), 'sendError_card_title', 'sendError_cardAddress_des'],
  [is(TooLongForCardError), 'sendError_card_title', 'QDM_notSupport'],
  [is(CardLimitError), 'sendError_card_title', 'tx_error_cardLimit'],
  [is(WalletAddressRequiredError), 'sendError_noWallet_title', 'sendError_noWallet_des'],
  [isRefused, 'sendError_refused_title', 'sendError_refused_des'],
  [is(TransactionWouldFailError), 'tx_title_wouldFail', 'tx_status_defective'],
  [is(InvalidFeeError), 'sendError_cost_title', 'sendError_cost_des'],
  [() => true, 'oops', 'general_error'],
];

const OFFLINE: (typeof ROWS)[number] = [() => true, 'sendError_offline_title', 'sendError_offline_des'];

export interface ErrorPopContent {
  title: string;
  message: string;
  /** Shown below the message, for text with links. */
  contentComponent?: ReactElement;
  /** For a single button. Otherwise there are two. */
  buttonText?: string;
  rightButtonText?: string;
  leftButtonText?: string;
}

/** Some accounts must keep, or get, more than the chain's usual minimum. */
const toRemaining = (error: Error): string | undefined =>
  error instanceof FromMinCoinBalanceNotEnoughError ||
  error instanceof ToMinCoinBalanceNotEnoughError ||
  error instanceof RequiredSentAmountNotEnoughError
    ? new BigNumber(error.minCoinStandard).toFixed()
    : undefined;

/** What must stay at the address is needed as much as the fee. Only a token's message names both as one. */
const toNeeded = (error: Error): string | undefined =>
  error instanceof FromMinCoinBalanceNotEnoughError
    ? new BigNumber(error.fee).plus(error.minCoinStandard).toFixed()
    : undefined;

/** The usual messages suggest to tap "Max". These don't. */
const WITHOUT_MAX: Partial<Record<TextKey, TextKey>> = {
  sendError_amountAndFee_des: 'swap_error_fee_des',
  sendError_keep_des: 'validate_balance_mini_require_rn',
};

/** Without a fee that isn't known. */
const WITHOUT_FEE: Partial<Record<TextKey, TextKey>> = {
  sendError_amountAndFee_des: 'swap_error_feeUnknown_des',
};

/** What the coin's tokens leave, or need. */
const toReserve = (error: Error): string | undefined =>
  error instanceof TokenChangeReserveNotEnoughError ? error.amount : undefined;

/** Whoever sends a token needs more of the coin that pays its fee. */
const LACKS_FEE_COIN: readonly TextKey[] = ['sendError_fee_des', 'sendError_withToken_des'];

function toButtons(smallerAmount: string | undefined, symbol: string, receiveText: string | undefined) {
  if (smallerAmount)
    return {
      leftButtonText: i18n.t('btn_cancel'),
      rightButtonText: i18n.t('swap_btn_useAmount', { amount: toShownAmount(smallerAmount), symbol }),
    };
  const gotIt = i18n.t('cmm_gotIt');
  return receiveText ? { leftButtonText: gotIt, rightButtonText: receiveText } : { buttonText: gotIt };
}

interface Failure {
  coinType: CoinType;
  symbol: string;
  /** In coin units. */
  feeAmount: string;
  remaingBalance: string;
  failedReason?: Error;
  isOnline?: boolean;
  canTakeMax?: boolean;
  /** What can be paid instead: a button then offers it. */
  smallerAmount?: string;
  /** For the button that leads to the page on which the address gets the fee's coin. */
  receiveText?: string;
}

/** Undefined if there is no error. */
export function getErrorPopContent({
  coinType,
  symbol,
  feeAmount,
  remaingBalance,
  failedReason,
  isOnline = true,
  canTakeMax = true,
  smallerAmount,
  receiveText,
}: Failure): ErrorPopContent | undefined {
  const row = failedReason && ROWS.find(([fits]) => fits(failedReason, coinType));
  if (!row) return undefined;
  // When the phone is offline, a failed fee estimate says nothing about the recipient.
  const [, titleKey, messageKey] = !isOnline && failedReason instanceof InvalidFeeError ? OFFLINE : row;
  const remaining = toShownFee(toRemaining(failedReason) ?? remaingBalance);
  const words = {
    symbol,
    errorMsg: foreignText(failedReason.message, 160),
    feeSymbol: nameFeeCoin(coinType),
    fee: toShownFee(toNeeded(failedReason) ?? feeAmount),
    remaining,
    amount: remaining,
    available:
      failedReason instanceof UtxoPendingError ? toShownAmount(failedReason.availableBalance ?? '0') : '',
    reserve: toShownFee(smallerAmount ?? toReserve(failedReason)),
  };
  const isFeeKnown = !!readDecimal(feeAmount)?.gt(0);
  const otherKey = (!isFeeKnown && WITHOUT_FEE[messageKey]) || (!canTakeMax && WITHOUT_MAX[messageKey]);
  // It calls the fee's coin by this name, too.
  const named = otherKey === 'swap_error_fee_des' ? words.feeSymbol : symbol;
  return {
    title: i18n.t(titleKey, words),
    message: i18n.t(otherKey || messageKey, { ...words, symbol: named }),
    ...toButtons(smallerAmount, symbol, LACKS_FEE_COIN.includes(messageKey) ? receiveText : undefined),
  };
}
