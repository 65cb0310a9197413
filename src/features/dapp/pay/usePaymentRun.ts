/*
 * Runs a payment from the press of the button to the service's answer, and tells the page which
 * option is locked and whether it's paid. The stored payments are the source of truth: they're
 * read when options arrive and again after each run, so an interrupted payment is continued with
 * its first option. Options that were tried without anything being sent are loaded again before
 * the next attempt.
 */
import { useMemo, useRef, useState } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { signedPayments } from '@/services/payments/signedPayments';
import { isSent } from '@/services/payments/verdict';
import { type SentPayment, sentPayments } from '@/services/walletConnect/sentPayments';
import { getWalletConnectPayClient } from '@/services/walletConnect/walletConnectPayClient';
import { useTask } from '@/utils/hooks/useTask';
import { errorOf } from '@/utils/texts';
import { UserCanceledSigningTransactionError } from './payErrors';
import { type Payer, payShop } from './paymentSteps';
import type { ReceivedOptions } from './useGetPaymentOptionsUseCase';

interface Payment extends Payer {
  received?: ReceivedOptions;
  reload: () => Promise<ReceivedOptions | undefined>;
  onError: (error: Error) => void;
}

const findSent = (received?: ReceivedOptions): SentPayment | undefined =>
  received && sentPayments.find(received.response.paymentId);

/**
 * Whether the network has a payment that was signed before. What the service sends itself isn't known to have moved anything.
 * The next press only reports it to the service.
 */
function findSignedBefore(sent?: SentPayment): 'sent' | 'unclear' | undefined {
  // With 1 result for 2 actions, for example an allowance without its payment, something is still
  // left to sign, so it doesn't count as signed before.
  if (!sent || sent.results.length < sent.actions.length) return undefined;
  const payment = signedPayments.find(sent.results.at(-1) ?? '');
  return payment && isSent(payment) ? 'sent' : 'unclear';
}

/** Pays with the selected option. Ignores a second press. */
export function usePaymentRun({ received, reload, onError, ...payer }: Payment) {
  const [paidOptionId, setPaidOptionId] = useState<string>();
  const [last, setLast] = useState<SentPayment>();
  const known = useMemo(() => findSent(received), [received]);
  // The memo reads the store only when new options arrive, so what the last run left behind goes
  // first. It's ignored once the options belong to another payment.
  const sent = last && last.paymentId === received?.response.paymentId ? last : known;
  // A ref, because it must be current at the next press but changes nothing on the screen.
  const tried = useRef<ReceivedOptions['response']>(undefined);
  const { loading, fetch } = useTask(
    async (optionId: string) => {
      setPaidOptionId(optionId);
      // The library repeats its last answer until the options are loaded again. Somebody may have paid meanwhile.
      const isOld = received?.response === tried.current && !findSent(received);
      // Without any options yet, both sides of the comparison are undefined, so a press loads them
      // first.
      const current = isOld ? await reload() : received;
      // Ends quietly if the reload brought nothing or the payment is settled by now.
      if (!current || findSent(current)?.isSettled) return;
      // Set before paying, so that a cancelled or failed attempt counts as tried, too.
      tried.current = current.response;
      try {
        await payShop(getWalletConnectPayClient(), current, optionId, payer);
      } catch (cause) {
        // A cancellation is the user's own choice, so it's neither reported nor shown as an error.
        if (cause instanceof UserCanceledSigningTransactionError) {
          console.log('WalletConnectPayMultipleTxModal: User canceled signing transactions');
          return;
        }
        const error = errorOf(cause);
        console.error('usePaymentRun error=', error);
        SentryWrapper.reportError(error, { domain: SentryDomain.WalletConnect, caller: 'usePaymentRun' });
        onError(error);
      } finally {
        // Also needed after an error: results signed before it are stored, and they must lock the
        // option at once.
        setLast(findSent(current));
      }
    },
    { whileRunning: 'ignore' },
  );
  return {
    isBusy: loading,
    isPaid: !!sent?.isSettled,
    lockedOptionId: loading ? paidOptionId : sent?.option.id,
    signedBefore: findSignedBefore(sent),
    pay: fetch,
  };
}
