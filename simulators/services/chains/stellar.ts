/**
 * Stellar and the two Kinesis networks, with their Horizon servers. Stellar's own library reads signed transactions.
 */
import { Keypair, TransactionBuilder } from '@stellar/stellar-base';
import type { Ledger } from '../nodes/ledger';
import { NodeError } from '../nodes/nodeError';
import { toCoinUnit, toSmallestUnit } from '../nodes/units';
import {
  type AccountTransaction,
  countSince,
  type RpcMethods,
  type SimulatedChain,
  type SimulatedChains,
} from './chain';
import { EXCHANGES } from './exchanges.table';

/**
 * In stroops. It is the flat part of each fee, and the servers report it as the usual one.
 */
const BASE_FEE = 100;
/** Sequence numbers of an account start with the number of the ledger in which it was created. */
const FIRST_SEQUENCE = 50_000_000n << 32n;
/**
 * The last sequence number that the account has used, derived from its count of sent transactions.
 * With none sent it is 50,000,000 × 2^32, and the next transaction must carry one more.
 */
const sequenceOf = (ledger: Ledger, address: string) => FIRST_SEQUENCE + BigInt(ledger.countSent(address));

interface Network {
  /**
   * Goes into the hash that is signed, so an envelope signed for another network fails the
   * signature check in `read`.
   */
  passphrase: string;
  /** In stroops. */
  leastBalance: bigint;
  /** In stroops: the queue drops what offers less. What it takes costs the usual fee. */
  leastOffer?: number;
  /** In hundredths of a percent. */
  percentageFee?: number;
}

/** Every account has two entries, and one more for each token that it accepts. */
const entriesOf = (ledger: Ledger, address: string) => ledger.getTokenIds(address).length;
/**
 * The minimum covers the first two entries, so each entry costs half of it. For XLM with one
 * accepted token that is 5,000,000 × 3 = 15,000,000 stroops, which neither fees nor payments may
 * touch.
 */
const reserveOf = (ledger: Ledger, address: string, leastBalance: bigint) =>
  (leastBalance / 2n) * BigInt(2 + entriesOf(ledger, address));

/**
 * Throws in every case; the type `never` lets callers write `return refuse(…)` and have the
 * checked values narrowed after it. Without operation codes, the `operations` key is left out.
 */
const refuse = (transaction: string, ...operations: string[]): never => {
  const result_codes = { transaction, ...(operations.length && { operations }) };
  throw new NodeError(400, { title: 'Transaction Failed', extras: { result_codes } });
};

/**
 * Throws for what the network doesn't take in at all: that is never recorded and costs nothing.
 * Problems of the payment itself are returned as `failure`, so that the caller can still record
 * the transaction with its fee.
 */
function read(
  envelope: string,
  ledger: Ledger,
  { passphrase, percentageFee, leastBalance, leastOffer = 0 }: Network,
): AccountTransaction {
  const transaction = TransactionBuilder.fromXDR(envelope, passphrase);
  if ('innerTransaction' in transaction) return refuse('tx_not_supported');
  const { source: payer, signatures, operations, sequence, fee, timeBounds, memo } = transaction;
  const hash = transaction.hash();
  const [signature] = signatures;
  if (!signature || !Keypair.fromPublicKey(payer).verify(hash, signature.signature()))
    return refuse('tx_bad_auth');
  // Absent time bounds count as '0', and a `maxTime` of '0' means that the transaction doesn't
  // expire.
  const [now, { minTime = '0', maxTime = '0' } = {}] = [Date.now() / 1000, timeBounds];
  if (Number(minTime) > now) return refuse('tx_too_early');
  if (maxTime !== '0' && Number(maxTime) < now) return refuse('tx_too_late');
  if (BigInt(sequence) !== sequenceOf(ledger, payer) + 1n) return refuse('tx_bad_seq');
  const [operation] = operations;
  const isNew = operation?.type === 'createAccount';
  const amountText = isNew
    ? operation.startingBalance
    : operation?.type === 'payment'
      ? operation.amount
      : '0';
  const to = (operation as { destination: string }).destination;
  const amount = toSmallestUnit(amountText, 7);
  const exists = ledger.getEntries(to).length > 0;
  // Adding 9999 rounds the percentage part up. Sending 10,000,000 stroops at 45 costs 45,000 + 100
  // = 45,100; without a percentage the part is 9999 / 10,000 = 0, and 100 remain.
  const least = BigInt(BASE_FEE) + (amount * BigInt(percentageFee ?? 0) + 9999n) / 10_000n;
  if (BigInt(fee) < least || Number(fee) < leastOffer) return refuse('tx_insufficient_fee');
  const reserve = reserveOf(ledger, payer, leastBalance);
  if (ledger.getBalance(payer) - least < reserve) return refuse('tx_insufficient_balance');
  // The first match wins, so the order decides which code is reported. The last line turns `false`
  // into `undefined`, which stands for success.
  const failure =
    (isNew && exists && 'op_already_exists') ||
    (!isNew && !exists && 'op_no_destination') ||
    (isNew && amount < leastBalance && 'op_low_reserve') ||
    (ledger.getBalance(payer) - amount - least < reserve && 'op_underfunded') ||
    undefined;
  return {
    txId: hash.toString('hex'),
    payer,
    fee: least,
    memo: memo.value?.toString(),
    moves: [{ from: payer, to, amount }],
    failure,
  };
}

const methodsOf =
  (network: Network) =>
  (ledger: Ledger): RpcMethods => ({
    'accounts/*': (address: string) => {
      if (!ledger.getEntries(address).length) throw new NodeError(404);
      const balance = toCoinUnit(ledger.getBalance(address), 7);
      return {
        account_id: address,
        sequence: String(sequenceOf(ledger, address)),
        balances: [{ asset_type: 'native', balance }],
        subentry_count: entriesOf(ledger, address),
        data: address === EXCHANGES.XLM ? { 'config.memo_required': 'MQ==' } : {},
      };
    },
    ledgers: () => ({
      _embedded: {
        records: [
          {
            sequence: countSince('2015-09-30', 5),
            base_fee_in_stroops: BASE_FEE,
            base_percentage_fee: network.percentageFee,
          },
        ],
      },
    }),
    fee_stats: () => ({
      last_ledger_base_fee: String(BASE_FEE),
      ledger_capacity_usage: '0.3',
      fee_charged: { p90: '5000' },
    }),
    'transactions/*': (hash: string) => {
      const entry = ledger.find(hash);
      if (!entry) throw new NodeError(404);
      return { hash, successful: !entry.failure };
    },
    transactions: (form: string) => {
      const envelope = new URLSearchParams(form).get('tx') ?? '';
      const transaction = read(envelope, ledger, network);
      // Applied before the refusal below, so that a failed transaction is in the ledger too and
      // can be looked up by its hash with `successful: false`.
      const hash = ledger.apply(transaction);
      return transaction.failure ? refuse('tx_failed', transaction.failure) : { hash };
    },
  });

const chainOf = (network: Network): SimulatedChain => ({
  node: methodsOf(network),
});

/**
 * With seven decimals, the least balance is 1 XLM, or 0.02 KAU or KAG. A percentage fee of 45 is
 * 0.45 percent.
 */
export const stellarFamily: SimulatedChains = {
  XLM: chainOf({
    passphrase: 'Public Global Stellar Network ; September 2015',
    leastBalance: 10_000_000n,
    leastOffer: 5000,
  }),
  KAU: chainOf({ passphrase: 'Kinesis Live', leastBalance: 200_000n, percentageFee: 45 }),
  KAG: chainOf({ passphrase: 'Kinesis KAG Live', leastBalance: 200_000n, percentageFee: 45 }),
};
