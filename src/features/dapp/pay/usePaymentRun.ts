import { useCallback, useMemo, useRef, useState } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { sentPayments } from '@/services/walletConnect/sentPayments';
import {
  getWalletConnectPayClient,
  type PaymentAction,
  type PaymentOption,
  type PaymentStatus,
} from '@/services/walletConnect/walletConnectPayClient';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { errorOf, messageOf } from '@/utils/texts';
import { isInformationHost } from './informationHost';
import {
  InvalidPaymentOptionError,
  NoPaymentActionsAvailableError,
  UserCanceledSigningTransactionError,
  WcPayIcDataRequiredError,
  WcPayPaymentNotSettledError,
  WcPayPaymentTerminatedError,
  WcPayQuoteExpiredError,
  WcPayUnconfirmedError,
} from './payErrors';
import { isPaymentQuoteExpired } from './paymentOptions';
import type { ReceivedOptions } from './useGetPaymentOptionsUseCase';

/** The payment in progress. Results of sent actions are never discarded. */
interface Run {
  option: PaymentOption;
  actions?: PaymentAction[];
  results: string[];
  /** A transaction was sent, so nothing may be signed again. */
  isSent?: boolean;
  isSettled?: boolean;
}

/** Finds a payment that was interrupted because the screen or the application was closed. */
function findEarlierRun(paymentId = ''): Run | undefined {
  const sent = sentPayments.find(paymentId);
  return sent && { ...sent, isSent: true };
}

const ENDED: readonly PaymentStatus[] = ['failed', 'expired', 'cancelled'];

interface Payment {
  received?: ReceivedOptions;
  /** Throws if the actions take more than the option's price. */
  checkActions: (actions: readonly PaymentAction[], option: PaymentOption) => void;
  /** Signs an action and returns the result for the service. Rejects if the user declines. */
  signTx: (action: PaymentAction, option: PaymentOption) => Promise<{ result: string; isSent: boolean }>;
  /** Opens the page for personal data. Resolves to false if the user closes it. */
  collectInformation: (url: string) => Promise<boolean>;
  onError: (error: Error) => void;
}

/**
 * Runs a payment from the selected option to its confirmation. Ignores a second press, and never pays twice
 * after a lost response.
 */
export function usePaymentRun(payment: Payment) {
  const latest = useLatestRef(payment);
  const run = useRef<Run>(undefined);
  const isRunning = useRef(false);
  const [state, setState] = useState<{ isBusy: boolean; isPaid: boolean; lockedOptionId?: string }>({
    isBusy: false,
    isPaid: false,
  });

  const settle = useCallback(
    async (optionId: string): Promise<void> => {
      const { received, checkActions, signTx, collectInformation } = latest.current;
      const option = received?.response.options.find(({ id }) => id === optionId);
      if (!received || !option) throw new InvalidPaymentOptionError('This option is no longer offered.');
      const { paymentId, info } = received.response;
      const client = getWalletConnectPayClient();
      const requireValid = () => {
        const isOver = [option, info ?? {}].some(quote => isPaymentQuoteExpired(quote, received.receivedAt));
        if (isOver) throw new WcPayQuoteExpiredError('The quote has expired.');
      };

      run.current ??= findEarlierRun(paymentId);
      if (run.current?.option.id !== optionId || !run.current.results.length)
        run.current = { option, results: [] };
      const own = run.current;
      if (!own.actions) {
        requireValid();
        if (option.collectData) {
          const { url } = option.collectData;
          // The user enters personal data there, so only open the payment service's own pages.
          if (!url || !isInformationHost(url))
            throw new WcPayIcDataRequiredError('The service asks for something unknown.');
          if (!(await collectInformation(url)))
            throw new UserCanceledSigningTransactionError('No information was given');
        }
        requireValid();
        own.actions = await client.getRequiredPaymentActions(paymentId, optionId);
        if (!own.actions.length) throw new NoPaymentActionsAvailableError('There is nothing to sign.');
        checkActions(own.actions, option);
      }
      const { actions, results } = own;
      const keep = (isSettled?: boolean) =>
        sentPayments.keep({ paymentId, info, option: own.option, actions, results, isSettled });
      for (const action of actions.slice(results.length)) {
        // Check this before each signature, because the quote may have expired meanwhile.
        if (!own.isSent) requireValid();
        const { result, isSent } = await signTx(action, option);
        results.push(result);
        own.isSent ||= isSent;
        if (isSent) keep();
      }
      // Once the service has a signature, it can take the money. Store the payment first.
      keep();
      const { status } = await client.confirmPayment(paymentId, optionId, results).catch(error => {
        throw new WcPayUnconfirmedError(messageOf(error));
      });
      if (ENDED.includes(status)) throw new WcPayPaymentTerminatedError(status);
      if (status !== 'succeeded') throw new WcPayPaymentNotSettledError(status);
      keep(true);
    },
    [latest],
  );

  const pay = useCallback(
    async (optionId: string): Promise<void> => {
      if (isRunning.current) return;
      isRunning.current = true;
      setState({ isBusy: true, isPaid: false, lockedOptionId: optionId });
      let isPaid = false;
      try {
        await settle(optionId);
        isPaid = true;
      } catch (cause) {
        const own = run.current;
        const isSignedWhole = own?.actions && own.results.length === own.actions.length;
        // These signatures never left the phone, so they can be dropped.
        if (!own?.isSent && !isSignedWhole) run.current = undefined;
        if (cause instanceof UserCanceledSigningTransactionError) {
          console.log('WalletConnectPayMultipleTxModal: User canceled signing transactions');
        } else {
          const error = errorOf(cause);
          console.error('usePaymentRun error=', error);
          SentryWrapper.reportError(error, { domain: SentryDomain.WalletConnect, caller: 'usePaymentRun' });
          latest.current.onError(error);
        }
      } finally {
        isRunning.current = isPaid;
        setState({ isBusy: false, isPaid, lockedOptionId: run.current?.option.id });
      }
    },
    [settle, latest],
  );

  const { received } = payment;
  const earlier = useMemo(() => findEarlierRun(received?.response.paymentId), [received]);
  return {
    ...state,
    isPaid: state.isPaid || !!earlier?.isSettled,
    lockedOptionId: state.lockedOptionId ?? earlier?.option.id,
    /** The payment was already sent. The next press only reports it to the service. */
    isSentBefore: !!earlier && earlier.results.length === earlier.actions?.length,
    pay,
  };
}
