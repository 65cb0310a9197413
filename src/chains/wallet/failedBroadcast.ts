import type { Whereabouts } from '@/services/payments/paymentFacts';
import type { RefusalReason } from './errors';

/** A broadcast that failed, and what the network says about the payment since. */
export interface FailedBroadcast {
  /** Undefined if the node gave no known reason: it may have the payment. */
  refusal?: RefusalReason;
  /** Undefined if the network doesn't respond. */
  is?: Exclude<Whereabouts, 'sent'>;
  /** Whether an earlier broadcast of the same bytes may have reached the network. */
  isRetry: boolean;
}

export interface Verdict {
  /** What to remember: that the payment is lost, that it may still be mined, or what is known of it already. */
  record: 'lost' | 'unclear' | 'asBefore';
  /** What the person is told: the node's error, that it has to be signed again, or that nobody knows yet. */
  told: 'error' | 'outdated' | 'unknown';
}

interface Row extends Verdict {
  refusal?: readonly FailedBroadcast['refusal'][];
  is?: FailedBroadcast['is'];
  isRetry?: boolean;
}

/** The first match wins; what a row leaves out may be anything. */
const VERDICTS: readonly Row[] = [
  { refusal: ['placeTaken'], is: 'never', record: 'asBefore', told: 'outdated' },
  // Some nodes keep a transaction whose nonce is too high, and mine it later.
  { refusal: ['placeTaken'], is: 'beside', record: 'unclear', told: 'error' },
  { refusal: ['placeTaken'], record: 'asBefore', told: 'error' },
  { refusal: [undefined, 'known'], record: 'unclear', told: 'error' },
  { isRetry: false, record: 'lost', told: 'error' },
  { is: 'never', record: 'lost', told: 'error' },
  // "Expired" or "insufficient funds" on a retry doesn't prove that the first try failed: nodes check the expiry before
  // they look for duplicates, and the first try may be what has used up the funds.
  { refusal: ['expired'], is: 'replaced', record: 'unclear', told: 'error' },
  { record: 'unclear', told: 'unknown' },
];

export function judgeFailedBroadcast(failed: FailedBroadcast): Verdict {
  const matches = ({ refusal, is = failed.is, isRetry = failed.isRetry }: Row) =>
    (!refusal || refusal.includes(failed.refusal)) && is === failed.is && isRetry === failed.isRetry;
  return VERDICTS.find(matches) as Row;
}
