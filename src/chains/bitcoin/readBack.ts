/** Compares a signed UTXO payment with what was confirmed: for the Bitcoin family, Kaspa and Zcash. */
import { satoshiToBtc } from '@/coins/dust';
import { inputValues } from '@/services/payments/inputValues';
import type { ReadBack } from '../wallet/readBack';
import { sumOf } from './coinSelect';
import type { UnspentOutput } from './unspent';

/** Scripts are hex. */
export interface ReadPayment {
  inputs: readonly { txId: string; index: number }[];
  outputs: readonly { script: string; amount: bigint }[];
}

interface Confirmed {
  fromAddress: string;
  /** The known outputs of the sender. */
  utxos: readonly UnspentOutput[];
  /** The recipient's output, then further ones. */
  outputs: ReadPayment['outputs'];
  /** The sender's script, for the change. */
  own: string;
}

const describe = (outputs: ReadPayment['outputs']) =>
  outputs.map(({ script, amount }) => `${amount} to ${script}`).join();

const nameOf = (txId: string, index: number) => `${txId.toLowerCase()}:${index}`;

export function readPaymentBack({ inputs, outputs }: ReadPayment, confirmed: Confirmed): ReadBack {
  const count = confirmed.outputs.length;
  const names = inputs.map(({ txId, index }) => nameOf(txId, index));
  const spent = confirmed.utxos
    .map(({ txId, output_no, value }) => ({ name: nameOf(txId, Number(output_no)), value }))
    .filter(({ name }) => names.includes(name));
  const left = outputs.reduce((sum, { amount }) => sum + amount, 0n);
  const covered = `${names}, ${describe(outputs)}`;
  // However they were listed.
  const values = spent.map(({ name, value }) => `${name} ${BigInt(value)}`).sort();
  return {
    fee: satoshiToBtc(String(sumOf(spent) - left)).toFixed(),
    said: {
      inputs: [names.length, spent.length],
      outputs: [describe(outputs.slice(0, count)), describe(confirmed.outputs)],
      change: [outputs.slice(count).every(({ script }) => script === confirmed.own), true],
      values: [inputValues.areAsBefore(confirmed.fromAddress, covered, values.join()), true],
    },
  };
}
