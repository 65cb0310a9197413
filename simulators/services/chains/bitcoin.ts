/** Bitcoin and its kin. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { Transaction } from '@scure/btc-signer/transaction.js';
import type { Ledger } from '../nodes/ledger';
import { toAddress, toScript } from '../nodes/scripts';
import { toCoinUnit } from '../nodes/units';
import {
  confirmationsOf,
  type SimulatedChain,
  type SimulatedChains,
  type SpendingTransaction,
} from './chain';

/** What an output has to be worth for nodes to pass it on (Bitcoin Core's rule, by what it would cost to spend it). */
const DUST: Record<string, bigint> = { BTC: 294n, LTC: 5460n, BCH: 546n, DOGE: 1_000_000n };

async function read(chain: string, hex: string, ledger: Ledger): Promise<SpendingTransaction> {
  const transaction = Transaction.fromRaw(hexToBytes(hex), {
    allowUnknownInputs: true,
    allowUnknownOutputs: true,
    disableScriptCheck: true,
  });
  const outputs = Array.from({ length: transaction.inputsLength }, (_, position) => {
    const { txid = new Uint8Array(), index = 0 } = transaction.getInput(position);
    const party = ledger.find(Buffer.from(txid).toString('hex'))?.receivers[index];
    if (!party) throw new Error('bad-txns-inputs-missingorspent');
    return { script: toScript(chain, party.address), amount: party.amount };
  });
  // Loaded with the first payment: both libraries are large.
  const { judgeScripts } = await import('./scriptJudge');
  judgeScripts(chain, hex, outputs);
  const amounts = Array.from(
    { length: transaction.outputsLength },
    (_, position) => transaction.getOutput(position).amount ?? 0n,
  );
  if (amounts.some(amount => amount < (DUST[chain] ?? 0n))) throw new Error('dust');
  return {
    txId: transaction.id,
    spends: Array.from({ length: transaction.inputsLength }, (_, position) => {
      const { txid, index = 0, sequence = 0xffffffff } = transaction.getInput(position);
      return { txId: Buffer.from(txid ?? []).toString('hex'), index, sequence };
    }),
    receivers: Array.from({ length: transaction.outputsLength }, (_, position) => {
      const { script = new Uint8Array(), amount = 0n } = transaction.getOutput(position);
      return { address: toAddress(chain, script), amount };
    }),
    size: hex.length / 2,
    vSize: Math.ceil(transaction.weight / 4),
  };
}

/** The fee is for 1000 bytes, in the smallest unit. */
const chainOf = (chain: string, fee: string): SimulatedChain => ({
  fee,
  read: (hex, ledger) => read(chain, hex, ledger),
  params: ({ address, asset, ledger }) =>
    ledger.getOutputs(address).map(output => ({
      amount: toCoinUnit(output.amount, asset.decimals),
      confirmations: confirmationsOf(output),
      scriptPubKey: Buffer.from(toScript(chain, address)).toString('hex'),
      txid: output.txId,
      vout: output.index,
    })),
});

export const bitcoinFamily: SimulatedChains = {
  BTC: chainOf('BTC', '4200'),
  LTC: chainOf('LTC', '10000'),
  BCH: chainOf('BCH', '1000'),
  DOGE: chainOf('DOGE', '1000000'),
};
