/*
 * Turns payment errors into an alert and carries out what its button offers. Others call the
 * function in `showAlertRef`, which stores the error and makes the alert visible. The first
 * matching entry of `REACTIONS` then selects the text, the button and the way on; an error without
 * an entry shows its own reason and lets the user stay.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { useGoBack } from '@/features/navigation/hooks';
import { RequestRefusedError } from '@/features/requests/foreignRequest';
import { sentPayments } from '@/services/walletConnect/sentPayments';
import { PaymentServiceSilentError } from '@/services/walletConnect/walletConnectPayClient';
import { Alert } from '@/ui/alert/Alert';
import { useIsOnline } from '@/ui/hooks/useIsOnline';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { foreignText } from '@/utils/foreignText';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { runAfterInteractions } from '@/utils/interactions';
import {
  AtLeastOneEvmWalletRequiredError,
  InformationPageError,
  InvalidPaymentOptionError,
  SolanaPayAmountMismatchError,
  WcPayNotAllowedError,
  WcPayPaymentNotSettledError,
  WcPayPaymentTerminatedError,
  WcPayQuoteExpiredError,
  WcPayUnconfirmedError,
  WcPayUnknownLinkError,
} from './payErrors';

export const useShowWcPayErrorAlertRef = () => useVoidableRef<(error: Error) => void>();

/**
 * The time between hiding the alert and going back, so that the alert can close before the screen
 * changes.
 */
const LEAVE_MS = 1000;

type Way = 'addEther' | 'refresh' | 'leave' | 'stay';

/**
 * Connects a class of errors with its text and with what the button does. A new entry must come
 * before one for its base class, since `instanceof` matches subclasses too.
 */
interface Reaction {
  /**
   * `never[]` accepts constructors whatever their parameters are. The class is only compared with
   * here, not called.
   */
  error: new (...details: never[]) => Error;
  message: TextKey;
  /** The text of the button. Without it, the user can only leave. */
  buttonKey?: TextKey;
  /**
   * What the button on the right does, or the single button if there is no `buttonKey`. With two
   * buttons, the left one leaves the screen.
   */
  way: Way;
}

/** The first match applies. Other errors are shown with their own message. */
const REACTIONS: readonly Reaction[] = [
  {
    error: AtLeastOneEvmWalletRequiredError,
    message: 'wc_pay_error_activateOneEvmWallet',
    buttonKey: 'btn_add',
    way: 'addEther',
  },
  {
    error: WcPayQuoteExpiredError,
    message: 'wc_pay_error_quoteExpired',
    buttonKey: 'wc_pay_btn_refreshQuote',
    way: 'refresh',
  },
  { error: WcPayPaymentNotSettledError, message: 'wc_pay_error_paymentNotSettled', way: 'leave' },
  { error: WcPayPaymentTerminatedError, message: 'wc_pay_error_paymentTerminated', way: 'leave' },
  { error: WcPayUnknownLinkError, message: 'wc_pay_error_unknownLink', way: 'leave' },
  { error: WcPayNotAllowedError, message: 'wc_pay_error_notAllowed', way: 'leave' },
  { error: WcPayUnconfirmedError, message: 'wc_pay_error_unconfirmed', way: 'stay' },
  { error: InvalidPaymentOptionError, message: 'wc_pay_error_mismatch', way: 'stay' },
  // For another network or account.
  { error: RequestRefusedError, message: 'wc_pay_error_mismatch', way: 'stay' },
  { error: SolanaPayAmountMismatchError, message: 'wc_pay_error_mismatch', way: 'stay' },
  { error: InformationPageError, message: 'wc_pay_error_information', way: 'stay' },
];

interface Props {
  paymentLink: string;
  showAlertRef: RefObject<((error: Error) => void) | undefined>;
  onReloadPaymentOptions: () => void;
}

export function WcPayErrorAlertContainer({ paymentLink, showAlertRef, onReloadPaymentOptions }: Props) {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const isOnline = useIsOnline();
  const [shown, setShown] = useState<Error>();
  // Kept apart from `shown`, so that hiding the alert doesn't remove its error. Otherwise the text
  // would change to that for unknown errors while the alert closes.
  const [isVisible, setIsVisible] = useState(false);
  // A layout effect runs before ordinary effects, so the function is in place when the screen
  // reports its first error from one.
  useLayoutEffect(() => {
    showAlertRef.current = error => {
      setShown(error);
      setIsVisible(true);
    };
  });
  const hide = () => setIsVisible(false);
  const leave = () => {
    hide();
    setTimeout(goBack, LEAVE_MS);
  };
  // Undefined before the first error and for errors that no entry covers. Both end in the alert
  // with one button, which is invisible in the first case.
  const reaction = REACTIONS.find(({ error }) => shown instanceof error);
  const ways: Record<Way, () => void> = {
    addEther() {
      hide();
      // The alert has to be gone before the flow for adding coins opens. The options are loaded
      // again only if a coin was added, as nothing has changed otherwise.
      runAfterInteractions(async () => {
        if (await callAddCoins([CoinType.ETH])) onReloadPaymentOptions();
      });
    },
    refresh() {
      hide();
      onReloadPaymentOptions();
    },
    leave,
    stay: hide,
  };
  // A silent service has no message worth showing. The text then depends on the phone: online, the
  // service is named as the cause, and offline, the user is asked to check the connection. The
  // message of another error comes from outside, so it passes through `foreignText`.
  const isSilent = shown instanceof PaymentServiceSilentError;
  const reason = isSilent
    ? t(isOnline ? 'ct_X_con_title_apiFaild' : 'check_connection')
    : foreignText(shown?.message ?? '');
  return (
    <>
      {reaction?.buttonKey ? (
        <Alert
          isVisible={isVisible}
          message={t(reaction.message)}
          leftButtonText={t('btn_cancel')}
          onLeftButtonClicked={leave}
          rightButtonText={t(reaction.buttonKey)}
          onRightButtonClicked={ways[reaction.way]}
        />
      ) : (
        <Alert
          isVisible={isVisible}
          message={
            reaction
              ? t(reaction.message)
              : t(sentPayments.findByLink(paymentLink) ? 'wc_pay_error_sentBefore' : 'wc_pay_error_other', {
                  reason,
                })
          }
          centerButtonText={t('cmm_gotIt')}
          onCenterButtonClicked={ways[reaction?.way ?? 'stay']}
        />
      )}
    </>
  );
}
