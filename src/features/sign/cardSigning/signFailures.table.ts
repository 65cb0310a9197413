/** Why signing failed. Whatever isn't here is explained from its message (`SignTxErrorHandler`). */
import {
  CardLimitError,
  EarlierSentError,
  NetworkSilentError,
  SignedOtherwiseError,
  TooLongForCardError,
} from '@/chains/wallet/errors';
import { FeeTooLowError, UtxoPendingError } from '@/coins/transactionErrors';
import { SecretUnreadableError } from '@/services/secrets/secureKeychainManager';
import type { TextKey } from '@/ui/i18n/translations';
import { SignTxBleCardPowerOffError, UserCancelByCardSigningError } from './signTxErrors';

/**
 * Ties a class of error to the texts that explain it. The title is optional, and here just the
 * refusal on the card has its own.
 */
interface SignFailure {
  /**
   * Parameters of type never[] let a class fit whatever its constructor takes. The class is only
   * used for instanceof and isn't constructed here.
   */
  kind: new (...args: never[]) => Error;
  titleKey?: TextKey;
  textKey: TextKey;
  /** The request returns to its confirmation. */
  canTryAgain?: boolean;
}

/** The first match applies. */
const SIGN_FAILURES: readonly SignFailure[] = [
  {
    kind: UserCancelByCardSigningError,
    titleKey: 'tx_title_refusedOnCard',
    textKey: 'tx_des_refusedOnCard',
    canTryAgain: true,
  },
  { kind: SignTxBleCardPowerOffError, textKey: 'tx_error_bleCardPowerOff', canTryAgain: true },
  { kind: NetworkSilentError, textKey: 'tx_des_networkSilent', canTryAgain: true },
  { kind: UtxoPendingError, textKey: 'tx_btc_double_spend_str' },
  { kind: EarlierSentError, textKey: 'tx_des_refusedEarlierSent' },
  { kind: FeeTooLowError, textKey: 'tx_des_refusedFee' },
  { kind: SignedOtherwiseError, textKey: 'tx_des_signedOtherwise' },
  { kind: TooLongForCardError, textKey: 'QDM_notSupport' },
  { kind: CardLimitError, textKey: 'tx_error_cardLimit' },
  { kind: SecretUnreadableError, textKey: 'secret_error_unreadable' },
];

/**
 * Subclasses match too, so a row for a class has to stand below the rows for its subclasses. A
 * thrown value that isn't an error, or an error without a row such as SignTxLostPairingError,
 * gives undefined.
 */
export const findSignFailure = (error: unknown): SignFailure | undefined =>
  SIGN_FAILURES.find(({ kind }) => error instanceof kind);
