import { UtxoPendingError } from '@/coins/transactionErrors';
import type { Sender } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { delay } from '@/utils/delay';
import { SECOND } from '@/utils/time';

const PAUSE_MS = 2 * SECOND;
const MAX_TRIES = 15;

/**
 * The nonce of the next payment, on chains that take one transaction of a sender at a time: waits until the earlier ones
 * are in a block. After half a minute they count as lost, so that they can't block the sender for good.
 *
 * @param fetchNext the nonce that the network expects
 */
export async function takeTurn(sender: Sender, fetchNext: () => Promise<number>): Promise<number> {
  for (let tries = 1; ; tries += 1) {
    const next = await fetchNext();
    const chosen = signedPayments.chooseSequence(sender, next);
    if (chosen <= next || tries === MAX_TRIES) return Math.min(chosen, next);
    await delay(PAUSE_MS);
  }
}

/**
 * The same for chains whose nodes count pending transactions into the nonce. Pending ones of this phone are trusted; those
 * of others only once they are in a block: a wrong count would leave a gap, and the payment would stay pending for ever.
 *
 * @param fetchCounts the next nonce with pending transactions counted in, and without
 */
export async function takeNextFree(
  sender: Sender,
  fetchCounts: () => Promise<[next: number, settled: number]>,
): Promise<number> {
  for (let tries = 1; tries <= MAX_TRIES; tries += 1) {
    const [next, settled] = await fetchCounts();
    const chosen = signedPayments.chooseSequence(sender, next, settled);
    if (chosen <= signedPayments.chooseSequence(sender, settled)) return chosen;
    await delay(PAUSE_MS);
  }
  throw new UtxoPendingError('Payments that this phone knows nothing of are said to wait before this one');
}
