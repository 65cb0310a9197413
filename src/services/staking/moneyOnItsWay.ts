/**
 * What counts as staked while money is on its way. The balance and the list of stakes are asked apart, and each may be late.
 * So until both have everything, the list doesn't count: what counts is what was listed before, and each payment that the
 * balance already has. Payments are mined in their order, and nearly all changes of a balance are the person's own.
 */
import { BigNumber } from '@/utils/decimal';
import { DAY, MINUTE } from '@/utils/time';

/** What the sources say of one coin. */
export interface Books {
  balance: BigNumber.Value;
  /** Everything that counts as staked. */
  staked: BigNumber.Value;
  /** The part of it that is on its way out. */
  leaving: BigNumber.Value;
}

export interface SentPayment {
  txId: string;
  /** When it was signed, or when the network was found to have it. */
  at: number;
  /** What it takes out of the balance. Negative for what it brings back. */
  taken: string;
  /** How much of that counts as staked from then on. */
  kept: string;
  /** The network has it. */
  isSent?: boolean;
  /** The balance has it, beyond doubt. */
  isOver?: boolean;
}

/** Was asked for, and will come back to the balance by itself, some time later. */
export interface Payout {
  txId: string;
  at: number;
  amount: string;
  isBack?: boolean;
  /** The other side counts it as paid out. */
  isOffList?: boolean;
  /** Since when the two sides disagree about it. */
  differsSince?: number;
}

export interface Journey {
  /** As it was before all of these. */
  before: Books;
  /** When the balance was last asked for. */
  askedAt: number;
  payments: SentPayment[];
  payouts: Payout[];
  /** What the last balance had, of all these. As long as it stays, nothing else can have arrived. */
  last?: { balance: string; txIds: string[] };
}

/** Fees. */
const TOLERANCE = 0.02;
/** The other side takes a fee, and may have its own price. */
const PAYOUT_TOLERANCE = 0.1;
/** After this time, all that the network has is in the balance. */
const LONGEST_WAY = 30 * MINUTE;
/** More aren't told apart. */
const MOST = 8;

const sum = <Item>(items: readonly Item[], read: (item: Item) => string): BigNumber =>
  BigNumber.sum(0, ...items.map(read));
const amountOf = ({ amount }: Payout): string => amount;
const takenOf = ({ taken }: SentPayment): string => taken;
const keptOf = ({ kept }: SentPayment): string => kept;
const sizeOf = (items: readonly SentPayment[], read: (item: SentPayment) => string): BigNumber =>
  BigNumber.sum(0, ...items.map(item => new BigNumber(read(item)).abs()));

/** The empty one first. */
function subsetsOf<Item>(items: readonly Item[]): Item[][] {
  let sets: Item[][] = [[]];
  for (const item of items.slice(-MOST)) sets = [...sets, ...sets.map(set => [...set, item])];
  return sets;
}

/** The longest first. */
const beginningsOf = <Item>(items: readonly Item[]): Item[][] =>
  [...items, undefined].map((_, length) => items.slice(0, items.length - length));

/**
 * Payments are mined in their order. Of those without an answer, each may be missing.
 *
 * @param isDue the balance has it if the network has it
 */
function findWays(
  payments: readonly SentPayment[],
  isDue: (payment: SentPayment) => boolean,
): SentPayment[][] {
  const unclear = payments.filter(({ isSent }) => !isSent);
  return subsetsOf(unclear).flatMap(some => {
    const arrived = payments.filter(payment => payment.isSent || some.includes(payment));
    return beginningsOf(arrived).filter(way => arrived.slice(way.length).every(left => !isDue(left)));
  });
}

/** The candidate that explains a change best; the first of several. */
function findBest<Candidate>(
  candidates: readonly Candidate[],
  explain: (candidate: Candidate) => BigNumber,
): [Candidate | undefined, BigNumber] {
  let best: [Candidate | undefined, BigNumber] = [undefined, new BigNumber(Number.POSITIVE_INFINITY)];
  for (const candidate of candidates) {
    const rest = explain(candidate).abs();
    if (rest.lt(best[1])) best = [candidate, rest];
  }
  return best;
}

const pairsOf = <A, B>(left: readonly A[], right: readonly B[]): [A, B][] =>
  left.flatMap(a => right.map((b): [A, B] => [a, b]));

const isCredible = (payouts: readonly Payout[], rest: BigNumber): boolean =>
  rest.lte(sum(payouts, amountOf).times(PAYOUT_TOLERANCE));

export interface Settled {
  /** Undefined once both sides have everything. */
  journey?: Journey;
  /** What counts as staked. */
  staked: BigNumber;
  /** What the other side lists by now: it needs no row of its own any more. */
  listed: string[];
}

export function settle(known: Journey, now: Books, time: number): Settled {
  const { before, askedAt, payments, payouts } = known;
  const isDue = ({ at }: SentPayment) => askedAt - at >= LONGEST_WAY;
  const isLate = payments.every(isDue);
  const open = payments.filter(({ isOver }) => !isOver);
  const away = payouts.filter(({ isBack }) => !isBack);
  const fallen = new BigNumber(before.balance).minus(now.balance);
  const seen = known.last?.txIds ?? [];
  const wasThere = ({ txId }: { txId: string }) => seen.includes(txId);
  const isSame =
    !open.some(isDue) &&
    !!known.last &&
    new BigNumber(known.last.balance).eq(now.balance) &&
    [...open, ...away].filter(wasThere).length === seen.length;
  const candidates: [Payout[], SentPayment[]][] = isSame
    ? [[away.filter(wasThere), open.filter(wasThere)]]
    : pairsOf(subsetsOf(away), findWays(open, isDue));
  const [way, missing] = findBest(candidates, ([back, gone]) => {
    const rest = fallen.minus(sum(gone, takenOf)).plus(sum(back, amountOf));
    const isKnown = back.every(({ isOffList }) => isOffList) || isCredible(back, rest.abs());
    return isKnown ? rest : new BigNumber(Number.POSITIVE_INFINITY);
  });
  const [back, gone] = way ?? [[], []];
  const isBack = (payout: Payout) => !!payout.isBack || back.includes(payout);
  const last = {
    balance: new BigNumber(now.balance).toFixed(),
    txIds: [...gone, ...back].map(({ txId }) => txId),
  };
  const paid = payments.filter(payment => payment.isOver || gone.includes(payment));

  const expected = isLate ? paid : payments;
  // Together with new payments, sums could agree by chance.
  const offs = isLate ? subsetsOf(payouts) : [payouts.filter(payout => payout.isOffList)];
  const grown = new BigNumber(now.staked).minus(before.staked);
  const explain = ([found, off]: [SentPayment[], Payout[]]) => {
    const rest = grown.minus(sum(found, keptOf)).plus(sum(off, amountOf));
    return isCredible(off, rest.abs()) || !off.length ? rest : new BigNumber(Number.POSITIVE_INFINITY);
  };
  const [best, least] = findBest(pairsOf(subsetsOf(payments), offs), explain);
  const [whole, rest] = findBest(pairsOf([expected], offs), explain);
  const [found, off] = [best?.[0] ?? [], whole?.[1] ?? []];
  const isOffList = (payout: Payout) => off.includes(payout);

  const hasAll = rest.lte(sizeOf(expected, keptOf).times(TOLERANCE)) || (isLate && rest.lte(least));
  const isExact = paid.length === payments.length && missing.lte(sizeOf(payments, takenOf).times(TOLERANCE));
  const isOneWay = [1, -1].some(way => payments.every(({ taken }) => Number(taken) * way >= 0));
  const left = new BigNumber(now.leaving).minus(before.leaving);
  const [leaving] = findBest(subsetsOf(payouts), set => left.minus(sum(set, amountOf)));
  const listed = [...found, ...(leaving ?? []), ...payouts.filter(isOffList)].map(({ txId }) => txId);

  const count = (base: BigNumber.Value, kept: readonly SentPayment[], all: readonly Payout[]) =>
    new BigNumber(base).plus(sum(kept, keptOf)).minus(sum(all.filter(isBack), amountOf));
  if (!hasAll || !(isLate || (isExact && isOneWay))) {
    const journey =
      isLate && payments.every(({ isSent }) => isSent)
        ? {
            before: { ...before, balance: now.balance },
            payments: payments.map(payment =>
              paid.includes(payment) ? { ...payment, isOver: true } : payment,
            ),
            payouts: payouts.map(payout => (isBack(payout) ? { ...payout, isBack: true } : payout)),
          }
        : { before, payments, payouts };
    return { journey: { ...journey, askedAt, last }, staked: count(before.staked, paid, payouts), listed };
  }

  // The list has all payments. What is left are payouts, and what the network doesn't have yet.
  const rests = payments.filter(payment => !paid.includes(payment));
  const waiting = payouts.flatMap((payout): Payout[] => {
    const { differsSince = time, isBack: _, isOffList: __, ...plain } = payout;
    if (isBack(payout) === isOffList(payout)) return isBack(payout) ? [] : [plain];
    // The list is right in the end: either it has come unseen, or it was money from others.
    if (Math.abs(time - differsSince) > DAY) return isOffList(payout) ? [] : [plain];
    return [{ ...plain, isBack: isBack(payout), isOffList: isOffList(payout), differsSince }];
  });
  const staked = new BigNumber(now.staked).plus(
    sum(
      waiting.filter(payout => payout.isOffList),
      amountOf,
    ),
  );
  const counted = staked.minus(
    sum(
      waiting.filter(payout => payout.isBack),
      amountOf,
    ),
  );
  const journey = { before: { ...now, staked }, askedAt, payments: rests, payouts: waiting };
  return { ...((rests.length || waiting.length) && { journey }), staked: counted, listed };
}
