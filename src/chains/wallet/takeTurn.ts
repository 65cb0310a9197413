import { UtxoPendingError } from '@/coins/transactionErrors';
import { delay } from '@/utils/delay';
import { SECOND } from '@/utils/time';
import { type Sender, signedPayments } from './signedPayments';

const PAUSE_MS = 2 * SECOND;
const MAX_TRIES = 15;

/**
 * The place of the next payment on a chain where no relay holds any back: once the network has done those that went out
 * before. After half a minute it is believed that they got lost, else nobody could pay until they are forgotten.
 *
 * @param fetchNext the place that the network would give it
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
 * The same where nodes keep whatever comes, and count it in. Of what waits, this phone knows its own. Others are believed
 * once they are in a block: behind a number that nobody has used, a payment would count as sent, and never move.
 *
 * @param fetchCounts the place that the network would give it, and the first one that no block has taken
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
