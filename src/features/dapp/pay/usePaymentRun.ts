import { useMemo, useState } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type SentPayment, sentPayments } from '@/services/walletConnect/sentPayments';
import { getWalletConnectPayClient } from '@/services/walletConnect/walletConnectPayClient';
import { useTask } from '@/utils/hooks/useTask';
import { errorOf } from '@/utils/texts';
import { UserCanceledSigningTransactionError } from './payErrors';
import { type Payer, payShop } from './paymentSteps';
import type { ReceivedOptions } from './useGetPaymentOptionsUseCase';

interface Payment extends Payer {
  received?: ReceivedOptions;
  onError: (error: Error) => void;
}

const findSent = (received?: ReceivedOptions): SentPayment | undefined =>
  received && sentPayments.find(received.response.paymentId);

/** Pays with the selected option. Ignores a second press. */
export function usePaymentRun({ received, onError, ...payer }: Payment) {
  const [paidOptionId, setPaidOptionId] = useState<string>();
  const [last, setLast] = useState<SentPayment>();
  const known = useMemo(() => findSent(received), [received]);
  const sent = last && last.paymentId === received?.response.paymentId ? last : known;
  const { loading, fetch } = useTask(
    async (optionId: string) => {
      if (!received || findSent(received)?.isSettled) return;
      setPaidOptionId(optionId);
      try {
        await payShop(getWalletConnectPayClient(), received, optionId, payer);
      } catch (cause) {
        if (cause instanceof UserCanceledSigningTransactionError) {
          console.log('WalletConnectPayMultipleTxModal: User canceled signing transactions');
          return;
        }
        const error = errorOf(cause);
        console.error('usePaymentRun error=', error);
        SentryWrapper.reportError(error, { domain: SentryDomain.WalletConnect, caller: 'usePaymentRun' });
        onError(error);
      } finally {
        setLast(findSent(received));
      }
    },
    { whileRunning: 'ignore' },
  );
  return {
    isBusy: loading,
    isPaid: !!sent?.isSettled,
    lockedOptionId: loading ? paidOptionId : sent?.option.id,
    /** The payment was already sent. The next press only reports it to the service. */
    isSentBefore: !!sent && sent.results.length === sent.actions.length,
    pay: fetch,
  };
}
