/** Compares a signed UTXO payment with what was confirmed: for the Bitcoin family, Kaspa and Zcash. */
import { satoshiToBtc } from '@/coins/dust';
import type { ReadBack } from '../wallet/readBack';
import { sumOf } from './coinSelect';
import type { UnspentOutput } from './unspent';

/** Scripts are hex. */
export interface ReadPayment {
  inputs: readonly { txId: string; index: number }[];
  outputs: readonly { script: string; amount: bigint }[];
}

interface Confirmed {
  /** The known outputs of the sender. */
  utxos: readonly UnspentOutput[];
  /** The recipient's output, then further ones. */
  outputs: ReadPayment['outputs'];
  /** The sender's script, for the change. */
  own: string;
}

const describe = (outputs: ReadPayment['outputs']) =>
  outputs.map(({ script, amount }) => `${amount} to ${script}`).join();

export function readPaymentBack({ inputs, outputs }: ReadPayment, confirmed: Confirmed): ReadBack {
  const count = confirmed.outputs.length;
  const spent = confirmed.utxos.filter(({ txId, output_no }) =>
    inputs.some(input => input.txId === txId.toLowerCase() && input.index === Number(output_no)),
  );
  const left = outputs.reduce((sum, { amount }) => sum + amount, 0n);
  return {
    fee: satoshiToBtc(String(sumOf(spent) - left)).toFixed(),
    said: {
      inputs: [inputs.length, spent.length],
      outputs: [describe(outputs.slice(0, count)), describe(confirmed.outputs)],
      change: [outputs.slice(count).every(({ script }) => script === confirmed.own), true],
    },
  };
}
