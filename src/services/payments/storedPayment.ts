/** How a stored payment is read. What nobody can read counts as "no answer". */
import * as v from 'valibot';
import { maybe } from '@/utils/schema';
import type { SignedPayment, Word } from './paymentFacts';

/**
 * The values that `heard` may have in a stored payment. `storedPayment` reads any other text there
 * as 'noAnswer'.
 */
const WORDS: readonly Word[] = [
  ...(['noAnswer', 'placeTaken', 'lost', 'over'] as const),
  ...(['sent', 'dropped', 'mined', 'failed'] as const),
];

/** Earlier builds had one state for what the network had said and what the person had read. */
const FORMER: Readonly<Record<string, Pick<SignedPayment, 'heard' | 'readAs'>>> = {
  signed: {},
  late: { heard: 'placeTaken' },
  unclear: { heard: 'noAnswer' },
  dropped: { heard: 'dropped', readAs: 'sent' },
  beside: { heard: 'noAnswer', readAs: 'beside' },
  lost: { heard: 'lost' },
  over: { heard: 'over' },
  untold: { heard: 'sent' },
  told: { heard: 'sent', readAs: 'sent' },
  // The earliest kept it for what their pages had told.
  sent: { heard: 'sent', readAs: 'sent' },
};

/**
 * Matches just the records that have a text `state`, so newer ones pass `toFacts` unchanged. Being
 * loose, it keeps the fields that it doesn't name, such as `txId`.
 */
const former = v.looseObject({
  state: v.string(),
  sentAt: maybe(v.number()),
  lostAt: maybe(v.number()),
  hasFailed: maybe(v.boolean()),
  wasDropped: maybe(v.boolean()),
  isDoubted: maybe(v.boolean()),
  isSettled: maybe(v.boolean()),
});

function toFacts(stored: unknown): unknown {
  const read = v.safeParse(former, stored);
  if (!read.success) return stored;
  const { state, sentAt, lostAt, hasFailed, wasDropped, isDoubted, isSettled, ...payment } = read.output;
  // A state that the table doesn't know counts as 'noAnswer'.
  const { heard, readAs } = FORMER[state] ?? { heard: 'noAnswer' };
  if (heard === 'sent') {
    // `hasFailed` has three cases: true gives 'failed', false gives 'mined', and undefined leaves
    // 'sent', as no block is known.
    const inBlock = hasFailed ? 'failed' : 'mined';
    return {
      ...payment,
      ...{ heard: hasFailed === undefined ? heard : inBlock, heardAt: sentAt },
      readAs: isDoubted ? 'beside' : readAs,
    };
  }
  // An 'unclear' payment with `wasDropped` becomes 'dropped' and 'replaced', but a 'beside' one
  // keeps 'noAnswer', because it already has a `readAs`.
  return {
    ...payment,
    ...{ heard: heard === 'noAnswer' && wasDropped && !readAs ? 'dropped' : heard, heardAt: lostAt },
    readAs: readAs ?? (isSettled || wasDropped ? 'replaced' : undefined),
  };
}

/**
 * Former records are converted first, so both forms meet the same checks. Without a text for
 * `txId`, `mainCoinType` or `fromAddress` the parse fails, while a bad `recipient`, `signedAt` or
 * `heard` is replaced by its fallback.
 */
export const storedPayment = v.pipe(
  v.unknown(),
  v.transform(toFacts),
  v.looseObject({
    txId: v.string(),
    mainCoinType: v.string(),
    fromAddress: v.string(),
    recipient: v.fallback(v.string(), ''),
    sequence: maybe(v.number()),
    signedAt: v.fallback(v.number(), 0),
    heard: v.fallback(v.optional(v.picklist(WORDS)), 'noAnswer'),
    heardAt: maybe(v.number()),
    readAs: maybe(v.picklist(['open', 'replaced', 'beside', 'sent'])),
  }),
);
