/** Bitcoin and its kin. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { Transaction } from '@scure/btc-signer/transaction.js';
import { toAddress, toScript } from '../nodes/scripts';
import { toCoinUnit } from '../nodes/units';
import {
  confirmationsOf,
  type SimulatedChain,
  type SimulatedChains,
  type SpendingTransaction,
} from './chain';

function read(chain: string, hex: string): SpendingTransaction {
  const transaction = Transaction.fromRaw(hexToBytes(hex), {
    allowUnknownInputs: true,
    allowUnknownOutputs: true,
    disableScriptCheck: true,
  });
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
  read: hex => read(chain, hex),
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
