import { type RefusalReason, TransactionRefusedError } from '@/chains/wallet/errors';
import { isPriceOver, type RawData } from '@/chains/wallet/rawData';
import { isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import type { TextKey } from '@/ui/i18n/translations';
import { foreignText } from '@/utils/foreignText';
import { messageOf } from '@/utils/texts';

/** The network rejected a signed transaction, or didn't confirm that it was received. */
export class SendTxError extends Error {
  override name = 'SendTxError';

  constructor(
    message: string,
    /** Why the network rejected it. Undefined if there was no response. */
    readonly refusal?: RefusalReason,
    /** The hash under which it would appear if the network received it after all. */
    readonly txId?: string,
  ) {
    super(message);
  }
}

/** Whether the network may have received it, although it wasn't confirmed. */
export const mayHaveArrived = ({ refusal }: Pick<SendTxError, 'refusal'>): boolean =>
  !refusal || refusal === 'placeTaken' || refusal === 'known';

/** Another payment went out in its place: the one that the user has made since, if they didn't wait for this one. */
export const isReplaced = ({ refusal }: SendTxError): boolean =>
  refusal === 'outdated' || refusal === 'earlierSent';

export const toSendTxError = (error: unknown, txId?: string): SendTxError =>
  new SendTxError(
    messageOf(error),
    error instanceof TransactionRefusedError ? error.reason : undefined,
    txId,
  );

export interface SendFailureAlertContent {
  title: TextKey;
  message: TextKey;
  /** The network's reason, as part of the message. */
  reason?: string;
  leftButtonText: TextKey;
  /** Undefined if trying again would give the same result. */
  rightButtonText?: TextKey;
  /** The hash of the transaction that may have been received. */
  txId?: string;
  /** Why the transaction can only be sent with a new signature. */
  signsAgain?: RefusalReason;
}

/** Tron’s reason why a reward can’t be claimed yet has 85 letters. */
const LONGEST_REASON = 160;

const SIGNED_AGAIN = {
  expired: 'tx_con_des_solSigningTimeout',
  outdated: 'tx_des_refusedOutdated',
  registered: 'tx_des_refusedRegistered',
} as const satisfies Partial<Record<RefusalReason, TextKey>>;

const isSignedAgain = (refusal?: RefusalReason): refusal is keyof typeof SIGNED_AGAIN =>
  !!refusal && refusal in SIGNED_AGAIN;

const REFUSALS: Readonly<
  Record<Exclude<RefusalReason, 'placeTaken' | 'known' | keyof typeof SIGNED_AGAIN>, TextKey>
> = {
  priceOver: 'swap_confirm_over',
  requestEnded: 'tx_toast_requestEnded',
  funds: 'tx_des_refusedFunds',
  earlierSent: 'tx_des_refusedEarlierSent',
  failed: 'tx_des_failed',
  placeWaiting: 'tx_des_refusedPlaceWaiting',
  chainWaiting: 'tx_btc_double_spend_str',
  fee: 'tx_des_refusedFee',
  tooSmall: 'sendError_amountTooSmall_des',
  other: 'tx_des_refused',
};

/** A payment that can’t be sped up was sent before: whoever reads “Nothing was sent” pays it again. */
export const getUnsentTitle = (rawData?: Pick<RawData, 'speedsUp'>): TextKey =>
  rawData?.speedsUp ? 'bumpFee_title_notPossible' : 'ana_X_con_title_sendingFailed';

/**
 * Text keys for a failure. If a custom network is down, only its operator can help. `isMissing`: the network has answered, and
 * doesn't have the payment.
 */
export function getSendFailureAlertContent(
  error: Error,
  coinType: CoinType,
  rawData?: RawData,
  isMissing = false,
): SendFailureAlertContent {
  const { refusal, txId } = error instanceof SendTxError ? error : {};
  // The first try may yet arrive, and there is no other.
  if (rawData && isPriceOver(rawData) && mayHaveArrived({ refusal }))
    return {
      title: 'tx_title_unclear',
      message: isMissing ? 'tx_des_notFound' : 'tx_des_silent',
      leftButtonText: 'cmm_close',
      txId,
    };
  const retry = { leftButtonText: 'cmm_close', rightButtonText: 'cmm_tryAgain', txId } as const;
  // An earlier attempt may have reached the network.
  if (refusal === 'placeTaken' || refusal === 'known')
    return { title: 'tx_title_unclear', message: 'tx_des_refusedPlaceTaken', ...retry };
  if (isSignedAgain(refusal))
    return {
      title: refusal === 'expired' ? 'tx_con_title_solSigningTimeout' : getUnsentTitle(rawData),
      message: SIGNED_AGAIN[refusal],
      leftButtonText: 'btn_signAgain',
      signsAgain: refusal,
    };
  // Not unsent: the network has the same payment with another fee. While that one waits, it can only be an earlier replacement.
  if (refusal === 'earlierSent' && rawData?.speedsUp) {
    const winner = signedPayments.judge(txId ?? '')?.by;
    return {
      title: 'bumpFee_title_notPossible',
      message: winner?.heard === 'sent' ? REFUSALS.earlierSent : 'bumpFee_des_arrived',
      leftButtonText: 'cmm_gotIt',
    };
  }
  if (refusal)
    return {
      title: refusal === 'failed' ? 'tx_title_failed' : getUnsentTitle(rawData),
      message: REFUSALS[refusal],
      reason: foreignText(error.message, LONGEST_REASON),
      leftButtonText: 'cmm_gotIt',
      txId: refusal === 'failed' ? txId : undefined,
    };
  return {
    title: 'tx_title_unclear',
    message: isCustomEvm(coinType) ? 'tx_con_des_customEvmSendingFailed' : 'ana_X_con_des_sendingFailed',
    ...retry,
  };
}
