import { useEffect } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { Notice } from '@/services/payments/notices.table';
import { type EarlierPayment, signedPayments } from '@/services/payments/signedPayments';
import { isOnlyRelayed } from '@/services/payments/verdict';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTask } from '@/utils/hooks/useTask';
import { isSameText } from '@/utils/texts';

const NONE: readonly EarlierPayment[] = [];

/**
 * Asks the network about payments whose response got lost, so that the user doesn't pay twice.
 *
 * @param isFeeRenewed while a new fee is on its way: its estimate may find that Bitcoin's nodes have dropped a payment
 */
export function useEarlierPayments(
  wallet: Wallet,
  rawData: RawData,
  isPayment: boolean,
  isFeeRenewed: boolean,
) {
  const { fromAddress } = rawData;
  const {
    data: known = NONE,
    loading,
    error,
    fetch,
  } = useAnswer(
    async (): Promise<readonly EarlierPayment[]> => {
      const found = isPayment ? await wallet.findEarlierPayments(rawData) : NONE;
      const isKept = ({ fate, txId }: EarlierPayment) =>
        fate === 'sent' && !signedPayments.isLost(txId) && !found.some(payment => payment.txId === txId);
      // That one went through is answered once, and somebody may still be reading it.
      return [...known.filter(isKept), ...found];
    },
    [wallet, fromAddress, isPayment, isFeeRenewed],
    { keepsData: true },
  );
  // Of several payments, the newest is most likely the one that the user still wants.
  const last = known.findLast(payment => payment.fate !== 'sent' && wallet.findSendingAgain(payment));
  const again = useTask(
    async (payment: EarlierPayment) => {
      const isSent = await wallet
        .findSendingAgain(payment)?.()
        .catch(() => undefined);
      if (isSent) signedPayments.leaveToNext(payment.txId);
      await fetch();
      return isSent && !payment.paysNobody ? ({ ...payment, fate: 'sent' } as const) : undefined;
    },
    { whileRunning: 'ignore' },
  );
  const sent = again.data;
  const payments = sent ? [sent, ...known.filter(({ txId }) => txId !== sent.txId)] : known;
  const shown = payments
    .flatMap(payment =>
      payment.fate === 'sent' || (isOnlyRelayed(payment) && isSameText(payment.fromAddress, fromAddress))
        ? `${payment.txId} ${payment.fate}`
        : [],
    )
    .join();
  // Only now: whoever left before the answer is told the next time, and doesn't pay twice.
  useEffect(() => {
    for (const [txId = '', fate] of shown.split(',').map(one => one.split(' ')))
      signedPayments.noteRead(txId, fate as Notice);
  }, [shown]);
  // If no other transaction can replace it, the only way is to ask again later.
  const isHeld = payments.some(({ fate }) => fate === 'open');
  useRetryInSight(isHeld, fetch);
  return {
    payments,
    canPay: !loading && !error && !isHeld && !again.loading,
    /** Undefined if there is nothing to send again. */
    tryAgain: last && { isRunning: again.loading, start: () => again.fetch(last) },
  };
}
