/**
 * Each output can be spent once. When the response to a broadcast got lost, the next payment spends the same output: then
 * only one of the two can be mined, and nobody pays twice.
 */
import { UtxoPendingError } from '@/coins/transactionErrors';
import {
  ageOf,
  isRefused,
  isYoung,
  placeOf,
  type Sender,
  type SignedPayment,
  signedPayments,
  type Whereabouts,
} from '@/services/payments/signedPayments';
import { BACKEND_AGREES_MS } from '../wallet/broadcast';
import type { UnspentOutput } from './unspent';

type Output = Pick<UnspentOutput, 'txId' | 'output_no'>;

export const placeOfOutput = ({ txId, output_no }: Output): number => placeOf(txId, Number(output_no));

/** Until then, the backend's list may still have what a payment spends. */
const isStillListed = ({ sentAt, signedAt }: SignedPayment): boolean =>
  isYoung(sentAt ?? signedAt, BACKEND_AGREES_MS);

/**
 * Leaves out what this phone's own payments have spent, or are spending right now, and the change of those that they have
 * replaced: lists of outputs are behind. Not what an unclear payment spends.
 */
export function withoutSpent<Listed extends Output>(
  sender: Sender,
  unspent: readonly Listed[],
  isListed = isStillListed,
): Listed[] {
  const unclear = signedPayments.findUnclear(sender);
  const payments = signedPayments.findAll(sender).filter(payment => !unclear.includes(payment));
  const winnerOf = ({ txId }: SignedPayment) => signedPayments.findWinner(txId);
  const valid = payments.filter(payment => !isRefused(payment) && !winnerOf(payment) && isListed(payment));
  // Records of earlier releases only have the first one.
  const spent = new Set(valid.flatMap(({ spends, sequence }) => spends?.places ?? sequence ?? []));
  const isReplaced = (payment: SignedPayment) => valid.some(other => other === winnerOf(payment));
  const replaced = new Set(payments.filter(isReplaced).map(({ txId }) => txId));
  return unspent.filter(output => !spent.has(placeOfOutput(output)) && !replaced.has(output.txId));
}

/** Whether an output belongs to an unclear payment, so that the next payment has to spend it. */
export function findLostOutputs(sender: Sender): (output: Output) => boolean {
  const places = new Set(signedPayments.findUnclear(sender).map(({ sequence }) => sequence));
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
  if (signedPayments.findBinding(sender).some(({ sequence = 0 }) => !places.includes(sequence)))
    throw new UtxoPendingError('Nobody knows yet whether an earlier payment went through');
}

/** Finds out what became of a payment that the network doesn't know. */
export async function findOutOfPlace(
  payment: SignedPayment,
  getUnspent: () => Promise<readonly Output[]>,
): Promise<Whereabouts> {
  if ((await getUnspent()).some(output => placeOfOutput(output) === payment.sequence)) return 'replaced';
  return ageOf(payment) > BACKEND_AGREES_MS ? 'never' : 'open';
}
