import { type RefusalReason, TransactionRefusedError } from '@/chains/wallet/errors';
import { isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { TextKey } from '@/ui/i18n/translations';
import { foreignText } from '@/utils/foreignText';
import { messageOf } from '@/utils/texts';

/** The network did not take a signed transaction, or did not say so. */
export class SendTxError extends Error {
  override name = 'SendTxError';

  constructor(
    message: string,
    /** Why the network doesn't take it; absent when it gave no answer. */
    readonly refusal?: RefusalReason,
    /** What the transaction is called if the network has it after all. */
    readonly txId?: string,
  ) {
    super(message);
  }
}

/** Whether the network may have it, though nobody has said so. */
export const mayHaveArrived = ({ refusal }: SendTxError): boolean =>
  !refusal || refusal === 'placeTaken' || refusal === 'known';

export const toSendTxError = (error: unknown, txId?: string): SendTxError =>
  new SendTxError(
    messageOf(error),
    error instanceof TransactionRefusedError ? error.reason : undefined,
    txId,
  );

export interface SendFailureAlertContent {
  title: TextKey;
  message: TextKey;
  /** What the network says, for the message. */
  reason?: string;
  leftButtonText: TextKey;
  /** Absent where the same transaction would get the same answer. */
  rightButtonText?: TextKey;
  /** What may have arrived. */
  txId?: string;
  /** The one way on is a new signature. */
  signsAgain?: boolean;
}

const REFUSALS: Readonly<
  Record<Exclude<RefusalReason, 'placeTaken' | 'known' | 'expired' | 'outdated'>, TextKey>
> = {
  funds: 'tx_des_refusedFunds',
  earlierSent: 'tx_des_refusedEarlierSent',
  failed: 'tx_des_failed',
  placeWaiting: 'tx_des_refusedPlaceWaiting',
  fee: 'tx_des_refusedFee',
  other: 'tx_des_refused',
};

/** The keys of what is said. A network of the user's own may be down, and only its owner can tell. */
export function getSendFailureAlertContent(error: Error, coinType: CoinType): SendFailureAlertContent {
  const { refusal, txId } = error instanceof SendTxError ? error : {};
  const retry = { leftButtonText: 'cmm_close', rightButtonText: 'cmm_tryAgain', txId } as const;
  // An earlier try may have put it there.
  if (refusal === 'placeTaken' || refusal === 'known')
    return { title: 'tx_title_unclear', message: 'tx_des_refusedPlaceTaken', ...retry };
  if (refusal === 'expired' || refusal === 'outdated')
    return {
      title: refusal === 'expired' ? 'tx_con_title_solSigningTimeout' : 'ana_X_con_title_sendingFailed',
      message: refusal === 'expired' ? 'tx_con_des_solSigningTimeout' : 'tx_des_refusedOutdated',
      leftButtonText: 'btn_signAgain',
      signsAgain: true,
    };
  if (refusal)
    return {
      title: refusal === 'failed' ? 'tx_title_failed' : 'ana_X_con_title_sendingFailed',
      message: REFUSALS[refusal],
      reason: foreignText(error.message),
      leftButtonText: 'cmm_gotIt',
      txId: refusal === 'failed' ? txId : undefined,
    };
  return {
    title: 'tx_title_unclear',
    message: isCustomEvm(coinType) ? 'tx_con_des_customEvmSendingFailed' : 'ana_X_con_des_sendingFailed',
    ...retry,
  };
}
