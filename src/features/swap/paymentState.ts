import type { RefusalReason } from '@/chains/wallet/errors';
import { SendTxError } from '@/features/sign/sending/sendTxError';

/** An order has an address for one payment. Nobody may pay it again before it is certain that nothing got through. */
export type PaymentState = 'open' | 'paying' | 'unclear' | 'paid';

/** Said of a transaction that the network may have already. */
const UNSETTLED: readonly RefusalReason[] = ['placeTaken', 'known'];
/** Said only of one that never moved anything, however often it was sent. */
const FINAL: readonly RefusalReason[] = ['expired', 'failed'];

/**
 * Whether a failure says for certain that nothing was paid. After a try without an answer a "no" is none: what got
 * through may be the very reason why there is too little left.
 */
export function hasComeToNothing(error: Error, mayBeOut: boolean): boolean {
  const refusal = error instanceof SendTxError ? error.refusal : undefined;
  return !!refusal && (mayBeOut ? FINAL.includes(refusal) : !UNSETTLED.includes(refusal));
}
