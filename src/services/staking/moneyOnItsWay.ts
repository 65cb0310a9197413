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
  /** The validator or vault that it concerns, or somebody who was paid. */
  recipient?: string;
  /** The network has it. */
  isSent?: boolean;
  /** It is in a block. */
  isMined?: boolean;
  /** The balance as it was known when this was signed. Payments of earlier releases lack it. */
  balanceBefore?: string;
  /** The balance has it, beyond doubt. */
  isOver?: boolean;
  /** The list is from long after it: what it lacks was taken out elsewhere, or never arrived. */
  isJudged?: boolean;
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
  /** What has come into the balance meanwhile and isn't explained: money from others, with payouts among it. */
  surplus?: string;
}

/** Fees. */
const TOLERANCE = 0.02;
/** Anybody can pay in, but only the owner pays out. So a fall that is more than fees weighs more than a rise. */
const FALL_WEIGHT = 3;
/** The other side takes a fee, and may have its own price. */
const PAYOUT_TOLERANCE = 0.1;
/** After this time, all that the network has is in the balance. */
const LONGEST_WAY = 30 * MINUTE;
/** More aren't told apart. */
const MOST = 8;

const IMPOSSIBLE = new BigNumber(Number.POSITIVE_INFINITY);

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
  let best: [Candidate | undefined, BigNumber] = [undefined, IMPOSSIBLE];
  for (const candidate of candidates) {
    const rest = explain(candidate).abs();
    if (rest.lt(best[1])) best = [candidate, rest];
  }
  return best;
}

const pairsOf = <A, B>(left: readonly A[], right: readonly B[]): [A, B][] =>
  left.flatMap(a => right.map((b): [A, B] => [a, b]));

const isCredible = (payouts: readonly Payout[], rest: BigNumber): boolean =>
  rest.abs().lte(sum(payouts, amountOf).times(PAYOUT_TOLERANCE));

/** The payments among these sets, and the payouts, that explain best what the list has gained. */
function explainList(
  { before, payouts }: Journey,
  { staked }: Books,
  sets: SentPayment[][],
  offs = [payouts.filter(({ isOffList }) => isOffList)],
) {
  const grown = new BigNumber(staked).minus(before.staked);
  return findBest(pairsOf(sets, offs), ([listed, off]) => {
    const unexplained = grown.minus(sum(listed, keptOf)).plus(sum(off, amountOf));
    return !off.length || isCredible(off, unexplained) ? unexplained : IMPOSSIBLE;
  });
}

/** Which payments the balance has, and which payouts are back. */
function readBalance(journey: Journey, now: Books) {
  const { before, askedAt, payments, payouts } = journey;
  const isDue = ({ at }: SentPayment) => askedAt - at >= LONGEST_WAY;
  const open = payments.filter(({ isOver }) => !isOver);
  const away = payouts.filter(({ isBack }) => !isBack);
  const fallen = new BigNumber(before.balance).minus(now.balance);
  const explain = (came: Payout[], left: SentPayment[]) =>
    fallen.minus(sum(left, takenOf)).plus(sum(came, amountOf));
  const find = (isThere: typeof isDue) =>
    findBest(pairsOf(subsetsOf(away), findWays(open, isThere)), ([came, left]) => {
      const unexplained = explain(came, left);
      const isKnown = came.every(({ isOffList }) => isOffList) || isCredible(came, unexplained);
      const fees = sizeOf(left, takenOf).plus(sum(came, amountOf)).times(PAYOUT_TOLERANCE);
      return isKnown ? BigNumber.max(unexplained, unexplained.minus(fees).times(FALL_WEIGHT)) : IMPOSSIBLE;
    });
  const [listed = []] = explainList(journey, now, subsetsOf(payments))[0] ?? [];
  // As long as the balance is what it was before a payment, it hasn't seen it yet.
  const isUnseen = ({ balanceBefore }: SentPayment) =>
    balanceBefore !== undefined && new BigNumber(balanceBefore).eq(now.balance);
  const hasLeft = (payment: SentPayment) =>
    Number(payment.taken) > 0 && !isUnseen(payment) && (payment.isMined || listed.includes(payment));
  const likely = find(isDue);
  const [came, left] = likely[0] ?? [[], []];
  const isUnexplained = explain(came, left).abs().gt(sizeOf(open, takenOf).times(TOLERANCE));
  // Somebody has paid in, maybe nearly as much as a payment has taken out, or more: then its size doesn't tell whether it has left.
  const [[back, gone] = [[], []], rest] = isUnexplained
    ? find(payment => isDue(payment) || hasLeft(payment))
    : likely;
  const paid = payments.filter(payment => payment.isOver || gone.includes(payment));
  const isOneWay = [1, -1].some(way => payments.every(({ taken }) => Number(taken) * way >= 0));
  return {
    paid,
    back: payouts.filter(payout => payout.isBack || back.includes(payout)),
    surplus: BigNumber.max(0, explain(back, gone).negated()),
    isLate: payments.every(isDue),
    // With money going both ways, sums can agree by chance.
    hasAll:
      isOneWay && paid.length === payments.length && rest.lte(sizeOf(payments, takenOf).times(TOLERANCE)),
  };
}

/** Which payments the other side lists, and which payouts it doesn't list any more. */
function readList(
  journey: Journey,
  now: Books,
  { paid, isLate }: Pick<ReturnType<typeof readBalance>, 'paid' | 'isLate'>,
) {
  const { payments, payouts } = journey;
  // A payout takes its time, and together with new payments, sums could agree by chance.
  const offs = isLate ? subsetsOf(payouts) : undefined;
  const find = (sets: SentPayment[][]) => explainList(journey, now, sets, offs);
  const expected = isLate ? paid : payments;
  const [some, least] = find(subsetsOf(payments));
  const [whole, rest] = find([expected]);
  const hasAll = rest.lte(sizeOf(expected, keptOf).times(TOLERANCE)) || (isLate && rest.lte(least));
  const [listed = [], off = []] = (hasAll ? whole : some) ?? [];
  return { hasAll, listed, off };
}

export interface Settled {
  /** Undefined once both sides have everything. */
  journey?: Journey;
  /** What counts as staked. */
  staked: BigNumber;
  /** What the other side lists by now: it needs no row of its own any more. */
  listed: string[];
}

export function settle(journey: Journey, now: Books, time: number): Settled {
  const { before, askedAt, payments, payouts } = journey;
  const balance = readBalance(journey, now);
  const { paid, back, isLate } = balance;
  const list = readList(journey, now, balance);
  const grown = new BigNumber(now.leaving).minus(before.leaving);
  const [leaving = []] = findBest(subsetsOf(payouts), set => grown.minus(sum(set, amountOf)));
  const listed = [...list.listed, ...leaving].map(({ txId }) => txId);
  if (!isLate && !(list.hasAll && balance.hasAll)) {
    const staked = new BigNumber(before.staked).plus(sum(paid, keptOf)).minus(sum(back, amountOf));
    return { journey, staked, listed };
  }

  // From here on, the list counts again, but for what it doesn't have yet.
  const isListed = (payment: SentPayment) => !!payment.isJudged || list.listed.includes(payment);
  const unlisted = payments
    .filter(payment => !paid.includes(payment) || !isListed(payment))
    .map(payment => ({ ...payment, isOver: paid.includes(payment) }));
  const surplus = balance.surplus.plus(journey.surplus ?? 0);
  const waiting = payouts.flatMap((payout): Payout[] => {
    const { differsSince = time, isBack: _, isOffList: __, ...plain } = payout;
    const isOffList = list.off.includes(payout);
    const isInSurplus = surplus.gte(new BigNumber(payout.amount).times(1 - PAYOUT_TOLERANCE));
    const isBack = back.includes(payout) || (isOffList && isInSurplus);
    if (isBack === isOffList) return isBack ? [] : [plain];
    // The list is right in the end: either it has come unseen, or it was money from others.
    if (Math.abs(time - differsSince) > DAY) return isOffList ? [] : [plain];
    return [{ ...plain, isBack, isOffList, differsSince }];
  });
  const isWaiting = ({ txId }: Payout) => waiting.some(payout => payout.txId === txId);
  const judged = paid.filter(({ isJudged }) => isJudged);
  const ended = [...judged, ...payouts.filter(payout => !isWaiting(payout))].map(({ txId }) => txId);
  const missing = waiting.filter(({ isOffList }) => isOffList);
  const double = waiting.filter(({ isBack }) => isBack);
  const late = unlisted.filter(({ isOver }) => isOver);
  const staked = new BigNumber(now.staked).plus(sum(missing, amountOf));
  return {
    ...((unlisted.length || waiting.length) && {
      journey: {
        before: { balance: now.balance, staked, leaving: now.leaving },
        askedAt,
        payments: unlisted,
        payouts: waiting,
        ...(waiting.length && surplus.gt(0) && { surplus: surplus.toFixed() }),
      },
    }),
    staked: staked.plus(sum(late, keptOf)).minus(sum(double, amountOf)),
    listed: [...listed, ...ended],
  };
}
