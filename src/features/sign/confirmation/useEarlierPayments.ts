import type { RawData } from '@/chains/wallet/rawData';
import type { SignedPayment } from '@/chains/wallet/signedPayments';
import type { Wallet } from '@/chains/wallet/wallet';
import { useAnswer, useTask } from '@/utils/hooks/useTask';
import { useRetry } from './useRetry';

const NONE: readonly SignedPayment[] = [];

/** Before anybody pays again, the network is asked what became of a payment whose answer got lost. */
export function useEarlierPayments(wallet: Wallet, rawData: RawData, isPayment: boolean) {
  const { fromAddress } = rawData;
  const {
    data: known = NONE,
    loading,
    error,
    fetch,
  } = useAnswer(
    () => (isPayment ? wallet.findEarlierPayments(rawData) : NONE),
    [wallet, fromAddress, isPayment],
    { keepsData: true },
  );
  // Of several, the newest is what the person wanted in the end.
  const last = known.findLast(payment => !payment.sentAt && wallet.findSendingAgain(payment));
  const again = useTask(
    async (payment: SignedPayment) => {
      const isSent = await wallet
        .findSendingAgain(payment)?.()
        .catch(() => undefined);
      await fetch();
      return isSent ? { ...payment, sentAt: Date.now() } : undefined;
    },
    { whileRunning: 'ignore' },
  );
  const sent = again.data;
  const payments = sent ? [sent, ...known.filter(({ txId }) => txId !== sent.txId)] : known;
  // Where no other transaction can take its place, only time tells.
  const isHeld = payments.some(({ sentAt, fate }) => !sentAt && fate === 'open');
  useRetry(error ?? (isHeld && payments), fetch);
  return {
    payments,
    canPay: !loading && !error && !isHeld && !again.loading,
    /** Absent where there is nothing to try again. */
    tryAgain: last && { isRunning: again.loading, start: () => again.fetch(last) },
  };
}
