/** After a payment from an address, the next one waits until the backend lists its change. */
import { ADA_UTXO_INFLIGHT_COOLDOWN_MS } from '@/coins/minimums.table';
import { isYoung } from '@/services/payments/paymentFacts';

const sentAt = new Map<string, number>();

export const markSent = (address: string): void => {
  sentAt.set(address, Date.now());
};

export const isCoolingDown = (address: string): boolean =>
  isYoung(sentAt.get(address), ADA_UTXO_INFLIGHT_COOLDOWN_MS);

/** For tests, which must start without earlier payments. */
export const clearInFlightTracker = (): void => sentAt.clear();
