/** The nodes of the XRP Ledger and of Zcash, as far as a wallet asks them. Both read the ledgers of this run. */
import { findAsset } from '../coin/assets';
import { confirmationsOf, getLedger } from './ledger';
import { toCoinUnit } from './units';

/**
 * Parameters are never[] so that methods with different arguments fit one type. Callers must cast
 * what they pass, as nothing checks it at run time.
 */
export type RpcMethods = Readonly<Record<string, (...params: never[]) => unknown>>;

const SUCCESS = { status: 'success' };
/** The ledger counts from 2000-01-01. */
const RIPPLE_EPOCH = 946_684_800;
/**
 * Derived from the clock at one ledger per 3.9 seconds, so it rises between calls without any
 * stored state: 39 seconds add 10.
 */
const ledgerIndex = () => Math.floor((Date.now() / 1000 - RIPPLE_EPOCH) / 3.9);

const xrp = () => getLedger('XRP');

export const rippleMethods: RpcMethods = {
  account_info: ({ account }: { account: string }) => {
    const Balance = xrp().getBalance(account);
    // An account exists once the ledger has an entry for it, so one that was emptied still answers
    // with balance 0. The error is returned, not thrown, and therefore travels inside the JSON-RPC
    // result.
    if (!xrp().getEntries(account).length)
      return { status: 'error', error: 'actNotFound', error_message: 'Account not found.', account };
    return {
      ...SUCCESS,
      account_data: { Account: account, Balance: String(Balance), OwnerCount: 0, Sequence: 70_000_000 },
      ledger_current_index: ledgerIndex(),
    };
  },
  account_lines: ({ account }: { account: string }) => ({
    ...SUCCESS,
    account,
    lines: xrp()
      .getTokenIds(account)
      .map(tokenId => {
        // A token's id is its currency and issuer joined by a dot. If the asset isn't known, 0
        // decimals leave the balance in whole smallest units.
        const [currency, issuer] = tokenId.split('.');
        const decimals = findAsset('XRP', tokenId)?.decimals ?? 0;
        const balance = toCoinUnit(xrp().getBalance(account, tokenId), decimals);
        return { account: issuer, currency, balance, limit: '1000000000' };
      }),
  }),
  server_info: () => ({
    ...SUCCESS,
    info: {
      validated_ledger: {
        seq: ledgerIndex(),
        base_fee_xrp: 0.00001,
        reserve_base_xrp: 1,
        reserve_inc_xrp: 0.2,
      },
    },
  }),
  ledger_current: () => ({ ...SUCCESS, ledger_current_index: ledgerIndex() }),
  tx: ({ transaction }: { transaction: string }) => {
    const entry = xrp().find(transaction);
    if (!entry) return { status: 'error', error: 'txnNotFound', error_message: 'Transaction not found.' };
    // Entry times are in milliseconds since 1970, the reply's in seconds since 2000:
    // 946,684,810,000 becomes 10.
    const date = Math.floor(entry.time / 1000) - RIPPLE_EPOCH;
    const meta = { TransactionResult: 'tesSUCCESS' };
    return { ...SUCCESS, hash: transaction, validated: confirmationsOf(entry) > 0, date, meta };
  },
};

const zec = () => getLedger('ZEC');

/**
 * Amounts become plain numbers because JSON can't hold a bigint.
 */
const utxosOf = (address: string) =>
  zec()
    .getOutputs(address)
    .map(({ txId, index, amount }) => ({
      address,
      txid: txId,
      outputIndex: index,
      satoshis: Number(amount),
      script: '',
    }));

export const zcashMethods: RpcMethods = {
  // The height grows by one every 75 seconds from the start date, so 750 seconds add 10 blocks.
  getblockchaininfo: () => ({
    blocks: Math.floor((Date.now() - Date.parse('2016-10-28')) / 75_000),
    consensus: { chaintip: 'c8e71055', nextblock: 'c8e71055' },
  }),
  getaddressbalance: (address: string) => {
    const balance = zec().getBalance(address);
    // Received repeats the current balance; coins that were spent again aren't counted in it.
    return { balance: Number(balance), received: Number(balance) };
  },
  getaddressutxos: (asked: string | { addresses: string[] }) =>
    typeof asked === 'string' ? utxosOf(asked) : asked.addresses.flatMap(utxosOf),
  getrawtransaction: (txId: string) => {
    const entry = zec().find(txId);
    // This must be thrown, not returned, so that callMethod makes a JSON-RPC error of it.
    if (!entry) throw new Error('No such mempool or main chain transaction');
    const confirmations = confirmationsOf(entry);
    // With 0 confirmations the block's fields are left out altogether. A mined transaction gives
    // its own id as the block's hash.
    const mined = confirmations
      ? { blockhash: txId, confirmations, time: Math.floor(entry.time / 1000) }
      : {};
    return { txid: txId, ...mined };
  },
};
