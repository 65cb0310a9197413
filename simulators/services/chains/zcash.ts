/** Zcash and its node, as far as a wallet asks it. */
import type { Ledger } from '../nodes/ledger';
import { confirmationsOf, type RpcMethods, type SimulatedChains } from './chain';

const utxosOf = (ledger: Ledger, address: string) =>
  ledger.getOutputs(address).map(({ txId, index, amount }) => ({
    address,
    txid: txId,
    outputIndex: index,
    satoshis: Number(amount),
    script: '',
  }));

const methods = (ledger: Ledger): RpcMethods => ({
  getblockchaininfo: () => ({
    blocks: Math.floor((Date.now() - Date.parse('2016-10-28')) / 75_000),
    consensus: { chaintip: 'c8e71055', nextblock: 'c8e71055' },
  }),
  getaddressbalance: (address: string) => {
    const balance = ledger.getBalance(address);
    return { balance: Number(balance), received: Number(balance) };
  },
  getaddressutxos: (asked: string | { addresses: string[] }) =>
    (typeof asked === 'string' ? [asked] : asked.addresses).flatMap(address => utxosOf(ledger, address)),
  getrawtransaction: (txId: string) => {
    const entry = ledger.find(txId);
    if (!entry) throw new Error('No such mempool or main chain transaction');
    const confirmations = confirmationsOf(entry);
    const mined = confirmations
      ? { blockhash: txId, confirmations, time: Math.floor(entry.time / 1000) }
      : {};
    return { txid: txId, ...mined };
  },
});

export const zcash: SimulatedChains = { ZEC: { node: { name: 'zcash', methods } } };
