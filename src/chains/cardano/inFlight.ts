/** After a payment, the backend goes on to show what it has spent for a while. */
import { ADA_UTXO_INFLIGHT_COOLDOWN_MS } from '@/coins/minimums.table';

const sentAt = new Map<string, number>();

export const markSent = (address: string): void => {
  sentAt.set(address, Date.now());
};

export const isCoolingDown = (address: string): boolean =>
  Date.now() - (sentAt.get(address) ?? Number.NEGATIVE_INFINITY) < ADA_UTXO_INFLIGHT_COOLDOWN_MS;

/** For tests, which begin without earlier payments. */
export const clearInFlightTracker = (): void => sentAt.clear();
