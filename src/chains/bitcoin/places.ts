/**
 * Each output can be spent once. When the response to a broadcast got lost, the next payment spends the same output: then
 * only one of the two can be mined, and nobody pays twice.
 */
import { UtxoPendingError } from '@/coins/transactionErrors';
import { listAgain } from '@/services/history/settlePending';
import {
  isSameTxId,
  isSpendingFrom,
  isYoung,
  placeOf,
  type Sender,
  type SignedPayment,
  type Whereabouts,
} from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { isSent } from '@/services/payments/verdict';
import { DAY } from '@/utils/time';
import { BACKEND_AGREES_MS } from '../wallet/broadcast';
import type { UnspentOutput } from './unspent';

type Output = Pick<UnspentOutput, 'txId' | 'output_no'>;

export const placeOfOutput = ({ txId, output_no }: Output): number => placeOf(txId, Number(output_no));

const isYounger =
  (ms: number) =>
  (payment: SignedPayment): boolean =>
    isYoung((isSent(payment) && payment.heardAt) || payment.signedAt, ms);

/** Until then, the backend's list may still have what a payment spends. */
const isStillListed = isYounger(BACKEND_AGREES_MS);
/** By then, nodes have forgotten what no block has taken, whatever the history says. */
const isRemembered = isYounger(14 * DAY);

/** Records of earlier releases only have the first one. */
const placesOf = ({ spends, sequence }: SignedPayment): number[] =>
  spends?.places ?? (sequence === undefined ? [] : [sequence]);

const winnerOf = ({ txId }: SignedPayment) => signedPayments.judge(txId)?.by;

const isPending = ({ txId }: SignedPayment) => signedPayments.isPending(txId);

/**
 * Leaves out what this phone's own payments have spent, or are spending right now, and the change of those that they have
 * replaced: lists of outputs are behind. Not what an unclear payment spends.
 *
 * @param isWaiting for networks where payments expire
 */
export function withoutSpent<Listed extends Output>(
  sender: Sender,
  unspent: readonly Listed[],
  isWaiting = isRemembered,
): Listed[] {
  const unclear = signedPayments.findUnclear(sender);
  const payments = signedPayments.findAll(sender).filter(payment => !unclear.includes(payment));
  const valid = payments.filter(payment => signedPayments.findOpen(payment.txId) && isWaiting(payment));
  const spent = new Set(valid.flatMap(placesOf));
  const isReplaced = (payment: SignedPayment) =>
    valid.some(other => other === winnerOf(payment) && isStillListed(other));
  const replaced = new Set(payments.filter(isReplaced).map(({ txId }) => txId));
  return unspent.filter(output => !spent.has(placeOfOutput(output)) && !replaced.has(output.txId));
}

/**
 * When fees rise, nodes drop what pays little, and list its outputs again. Other nodes may still have it: such a payment is
 * unclear, and the next one takes its place. Not what the history still has: some nodes list outputs by blocks alone.
 */
export async function noteDropped(
  sender: Sender,
  unspent: readonly Output[],
  isInHistory: (payment: SignedPayment) => Promise<boolean>,
): Promise<void> {
  const listed = new Set(unspent.map(placeOfOutput));
  const unclear = signedPayments.findUnclear(sender);
  const made = signedPayments.findAll(sender).filter(isPending);
  const suspects = made.filter(
    payment =>
      placesOf(payment).some(place => listed.has(place)) ||
      unclear.some(other => isSpendingFrom(payment, other)),
  );
  if (!suspects.length) return;
  const known = new Set(made.filter(isStillListed));
  // Whoever has just taken a payment had the one whose change it spends. This also comes to those that it adds.
  for (const next of known) for (const one of made) if (isSpendingFrom(next, one)) known.add(one);
  const isDropped = async (payment: SignedPayment) =>
    !known.has(payment) && !(await isInHistory(payment).catch(() => true));
  const answers = await Promise.all(suspects.map(isDropped));
  const dropped = suspects.filter((_, at) => answers[at]);
  for (const { txId } of dropped) signedPayments.note(txId, 'dropped');
  // With them go those that spend their change, and the slow ones that they have sped up.
  if (dropped.length) await noteDropped(sender, unspent, isInHistory);
}

/** The payment itself, the one whose change it spends, and so on. */
function findLine(payment: SignedPayment, among: readonly SignedPayment[]): SignedPayment[] {
  const first = { ...payment, spends: { places: placesOf(payment).slice(0, 1) } };
  const parent = among.find(other => isSpendingFrom(first, other));
  return parent ? [payment, ...findLine(parent, among)] : [payment];
}

/** What the next payment has to spend to replace an unclear one: whatever spends the change of another is gone with it. */
const findPlace = (payment: SignedPayment): number | undefined =>
  findLine(payment, signedPayments.findUnclear(payment)).at(-1)?.sequence;

/** Whether an output belongs to an unclear payment, so that the next payment has to spend it. */
export function findLostOutputs(sender: Sender): (output: Output) => boolean {
  const places = new Set(signedPayments.findUnclear(sender).map(findPlace));
  return output => places.has(placeOfOutput(output));
}

/** Throws when a payment would cancel another pending one, or wouldn't conflict with the one that it has to replace. */
export function checkChosenOutputs(
  sender: Sender,
  chosen: readonly Output[],
  unspent: readonly Output[],
): void {
  const known = new Set(unspent.map(placeOfOutput));
  const places = chosen.map(placeOfOutput);
  if (places.some(place => !known.has(place)))
    throw new UtxoPendingError('Another payment has spent these funds in the meantime');
  // One node has refused them, and another one must have taken them: their change is there. The next sheet says so.
  const isArrived = ({ txId }: SignedPayment) =>
    signedPayments.judge(txId)?.is === 'refused' && chosen.some(output => isSameTxId(output.txId, txId));
  const arrived = signedPayments.findAll(sender).filter(isArrived);
  for (const { txId } of arrived) {
    signedPayments.note(txId, 'listed');
    listAgain(txId);
  }
  if (arrived.length) throw new UtxoPendingError('An earlier payment went through after all');
  if (signedPayments.findBinding(sender).some(payment => !places.includes(findPlace(payment) ?? 0)))
    throw new UtxoPendingError('Nobody knows yet whether an earlier payment went through');
  const replaced = signedPayments
    .findUnclear(sender)
    .filter(payment => places.includes(findPlace(payment) ?? 0));
  const isOnReplaced = (payment: SignedPayment) =>
    isPending(payment) && replaced.some(one => isSpendingFrom(payment, one));
  if (signedPayments.findAll(sender).some(isOnReplaced))
    throw new UtxoPendingError('Another node still has what spends the change of a dropped payment');
}

/** Finds out what became of a payment that the network doesn't know. */
export async function findOutOfPlace(
  payment: SignedPayment,
  getUnspent: () => Promise<readonly Output[]>,
): Promise<Whereabouts> {
  const unspent = await getUnspent();
  // As long as the network has the slow payment, the next one can't take the place of its replacement.
  const free = payment.speedsUp ? withoutSpent(payment, unspent) : unspent;
  const isFree = ({ sequence }: Pick<SignedPayment, 'sequence'>) =>
    free.some(output => placeOfOutput(output) === sequence);
  if (isFree({ sequence: findPlace(payment) })) return 'replaced';
  // What the network had is in a block by then, or another phone has taken its place. Anything else may still come from any node.
  const mayArrive = isSent(payment) ? isYounger(DAY) : isRemembered;
  return mayArrive(payment) ? 'open' : 'never';
}
