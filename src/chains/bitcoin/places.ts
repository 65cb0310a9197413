/**
 * The network takes one transaction for each output. A payment whose answer got lost is undone by the next one when that
 * spends the same output: then nobody pays twice, whatever became of the first.
 */
import { UtxoPendingError } from '@/coins/transactionErrors';
import { BACKEND_AGREES_MS } from '../wallet/broadcast';
import {
  ageOf,
  placeOf,
  type Sender,
  type SignedPayment,
  signedPayments,
  type Whereabouts,
} from '../wallet/signedPayments';
import type { UnspentOutput } from './unspent';

type Output = Pick<UnspentOutput, 'txId' | 'output_no'>;

const placeOfOutput = ({ txId, output_no }: Output): number => placeOf(txId, Number(output_no));

/** Tells the outputs that the next payment has to spend. */
export function findLostOutputs(sender: Sender): (output: Output) => boolean {
  const places = new Set(signedPayments.findUnclear(sender).map(({ sequence }) => sequence));
  return output => places.has(placeOfOutput(output));
}

/** Refuses what would undo another payment, or would go through beside one that it is to take the place of. */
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

/** What became of a payment that its network doesn't know. */
export async function findOutOfPlace(
  payment: SignedPayment,
  getUnspent: () => Promise<readonly Output[]>,
): Promise<Whereabouts> {
  if ((await getUnspent()).some(output => placeOfOutput(output) === payment.sequence)) return 'replaced';
  return ageOf(payment) > BACKEND_AGREES_MS ? 'never' : 'open';
}
