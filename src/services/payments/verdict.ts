/**
 * What became of signed payments: concluded from what is known of all of them, whenever somebody asks. Nothing here is stored, and
 * nobody is asked.
 */
import { CoinType } from '@/coins/coinType.table';
import { DAY } from '@/utils/time';
import { ageOf, isSameTxId, isSpendingFrom, type SignedPayment } from './paymentFacts';

export interface Verdict {
  is:
    | 'unclear'
    /** A relay has said yes, which doesn't mean that it goes through. */
    | 'relayed'
    /** A node has it. */
    | 'sent'
    | 'mined'
    | 'failed'
    /** Or no longer valid. Of several nodes, one may have taken it. */
    | 'refused'
    /** Another payment has taken its place. */
    | 'replaced'
    /** The same payment has, with a higher fee: it has been made, whatever nodes say of the slow one. */
    | 'spedUp';
  /** The one that has taken its place. */
  by?: SignedPayment;
}

/** It is in a block, maybe as one that has failed there. */
export const isInBlock = ({ heard }: SignedPayment): boolean => heard === 'mined' || heard === 'failed';

/** The network has it, as far as anybody has heard. */
export const isSent = (payment: SignedPayment): boolean => payment.heard === 'sent' || isInBlock(payment);

export const isOnlyRelayed = ({ heard, isRelayed }: SignedPayment): boolean =>
  heard === 'sent' && !!isRelayed;

export const isRefused = ({ heard }: SignedPayment): boolean => heard === 'lost' || heard === 'over';

/** The network had it, and nodes don't keep old blocks: that they don't know it any more proves nothing. */
export const mayBeForgotten = (payment: SignedPayment): boolean => isSent(payment) && ageOf(payment) > DAY;

/** Their accounts count from 0 again once they were emptied. */
const COUNTED_ANEW: readonly CoinType[] = [CoinType.DOT, CoinType.KSM];

/** Whether the same nonce may have come again since. */
const isOfEarlierCount = (payment: SignedPayment, later: SignedPayment): boolean =>
  COUNTED_ANEW.includes(payment.mainCoinType) &&
  isInBlock(payment) &&
  later.signedAt > payment.signedAt + DAY;

/**
 * Those that have lost their place, each with the payment that has it. The last one in the list that was sent has taken the place
 * of all before it. A relay's “yes” takes nobody's place.
 *
 * What a block has holds its nonce against all others, whenever they were signed or heard of: it comes last. But if the network
 * has given the nonce away again, that block may have vanished: such a payment is unclear until somebody has heard of it.
 *
 * On UTXO chains, whoever spends any of the same outputs takes the place of all that do, and of those that spend their change.
 */
function findWinners(list: readonly SignedPayment[]): ReadonlyMap<SignedPayment, SignedPayment> {
  const holders = new Map<string, SignedPayment>();
  const winners = new Map<SignedPayment, SignedPayment>();
  const isGivenAgain = (payment: SignedPayment, holder: SignedPayment) =>
    !isSent(payment) && !payment.speedsUp && list.indexOf(payment) > list.indexOf(holder);
  /** Nodes that have the slow one may not have heard of its replacement yet. */
  const isFaster = ({ speedsUp = '' }: SignedPayment, holder: SignedPayment) =>
    !isInBlock(holder) && isSameTxId(holder.txId, speedsUp);
  const waiting = list.filter(payment => !isInBlock(payment));
  for (const payment of [...waiting, ...list.filter(isInBlock)].reverse()) {
    const { mainCoinType, fromAddress, sequence, spends } = payment;
    if (sequence === undefined) continue;
    const places = (spends?.places ?? [sequence]).map(
      place => `${mainCoinType} ${fromAddress.toLowerCase()} ${place}`,
    );
    const holder = holders.get(places.find(place => holders.has(place)) ?? '');
    const isLeftOpen = [isOfEarlierCount, isGivenAgain, isFaster];
    if (holder && isLeftOpen.some(is => is(payment, holder))) continue;
    if (holder && !isOfEarlierCount(holder, payment)) winners.set(payment, holder);
    else if (isSent(payment) && !isOnlyRelayed(payment))
      for (const place of places) holders.set(place, payment);
  }
  // This also comes to those that it adds.
  for (const [replaced, winner] of winners)
    for (const payment of replaced.spends ? list : [])
      if (!winners.has(payment) && !isInBlock(payment) && isSpendingFrom(payment, replaced))
        winners.set(payment, winner);
  return winners;
}

/** By transaction ID. @param list in the order in which they were signed, or found to be sent */
export function judge(list: readonly SignedPayment[]): ReadonlyMap<string, Verdict> {
  const winners = findWinners(list);
  const repeats = ({ speedsUp }: SignedPayment, payment: SignedPayment): boolean => {
    const slower = speedsUp && list.find(({ txId }) => isSameTxId(txId, speedsUp));
    return !!slower && (slower === payment || repeats(slower, payment));
  };
  const judgeOne = (payment: SignedPayment): Verdict => {
    const by = winners.get(payment);
    if (by) return { is: repeats(by, payment) ? 'spedUp' : 'replaced', by };
    if (isRefused(payment)) return { is: 'refused' };
    if (isOnlyRelayed(payment)) return { is: 'relayed' };
    return { is: isSent(payment) ? (payment.heard as 'sent' | 'mined' | 'failed') : 'unclear' };
  };
  return new Map(list.map(payment => [payment.txId, judgeOne(payment)]));
}
