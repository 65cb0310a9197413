/** After a payment from an address, the next one waits until the backend lists its change. */
import { ADA_UTXO_INFLIGHT_COOLDOWN_MS } from '@/coins/minimums.table';

const sentAt = new Map<string, number>();

export const markSent = (address: string): void => {
  sentAt.set(address, Date.now());
};

/** The phone's clock may have been set back since. */
export const isCoolingDown = (address: string): boolean =>
  Math.abs(Date.now() - (sentAt.get(address) ?? Number.NEGATIVE_INFINITY)) < ADA_UTXO_INFLIGHT_COOLDOWN_MS;

/** For tests, which must start without earlier payments. */
export const clearInFlightTracker = (): void => sentAt.clear();
