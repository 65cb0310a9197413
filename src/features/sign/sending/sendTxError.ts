import { isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';

/** The network did not take a signed transaction, or did not say so. */
export class SendTxError extends Error {
  override name = 'SendTxError';
}

export interface SendFailureAlertContent {
  title: string;
  message: string;
  leftButtonText: string;
  rightButtonText: string;
}

/** The keys of what is said. A network of the user's own may be down, and only its owner can tell. */
export function getSendFailureAlertContent(_error: Error, coinType: CoinType): SendFailureAlertContent {
  return {
    title: 'ana_X_con_title_sendingFailed',
    message: isCustomEvm(coinType) ? 'tx_con_des_customEvmSendingFailed' : 'ana_X_con_des_sendingFailed',
    leftButtonText: 'cmm_cancel',
    rightButtonText: 'cmm_tryAgain',
  };
}
