import { useSyncExternalStore } from 'react';
import { isPriceOver } from '@/chains/wallet/rawData';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { LONGEST_COVER_MS } from '@/utils/timeout';
import type { Payment } from '../payment';

/** What is known of a payment. As long as somebody sees that nobody knows, the network is asked. */
export function useSendTxUseCase(payment: Payment) {
  const { txId: data, isSending: loading, ...view } = useSyncExternalStore(payment.subscribe, payment.read);
  // Once the price is over, there are no more tries: what the network says is all that is left to tell.
  const waitMs = isPriceOver(payment.request.rawData) ? 0 : LONGEST_COVER_MS;
  const unclear = loading ? undefined : payment.unclearTxId;
  useRepeatInSight(payment.look, unclear, { waitMs, pauseMs: LONGEST_COVER_MS });
  return { data, loading, ...view, fetch: payment.send };
}
