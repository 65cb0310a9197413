/**
 * The XRP Ledger with the calls of its node that a wallet needs. The ledger's own library reads signed transactions.
 */
import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { decode, encodeForSigning } from 'ripple-binary-codec';
import { deriveAddress, verify } from 'ripple-keypairs';
import { messageOf } from '@/utils/texts';
import { findAsset } from '../coin/assets';
import type { Ledger } from '../nodes/ledger';
import { toCoinUnit, toSmallestUnit } from '../nodes/units';
import {
  type AccountTransaction,
  confirmationsOf,
  type Move,
  QueuedError,
  type RpcMethods,
  type SimulatedChains,
  TooEarlyError,
} from './chain';
import { EXCHANGES } from './exchanges.table';

/**
 * Simulates an XRP Ledger node for one coin and its issued tokens. A signed transaction goes
 * through read, which checks signature, sequence, expiry and fee in that order, then turns a
 * payment into moves or stores a new trust line limit. Balances and sent counts come from the
 * ledger passed in, while limits, queue marks and memos live in maps shared by all calls. The
 * node's replies and the checks in read use the same helpers, so what a wallet is told about
 * sequence, ledger index and reserve agrees with what is enforced.
 */
const SUCCESS = { status: 'success' };
const FIRST_SEQUENCE = 70_000_000;
/** The ledger counts from 2000-01-01. */
const RIPPLE_EPOCH = 946_684_800;
/**
 * Derived from the clock alone, at one ledger per 3.9 seconds: 39 seconds later the index is 10
 * higher.
 */
const ledgerIndex = () => Math.floor((Date.now() / 1000 - RIPPLE_EPOCH) / 3.9);

/** The limits of all accounts' trust lines, by token. */
const limits = new Map<string, Map<string, string>>();
/** Accounts that were given tokens without a line have a high one. */
const limitOf = (account: string, tokenId: string): string =>
  limits.get(account)?.get(tokenId) ?? '1000000000';

/** A line goes once its limit and its balance are 0. With a limit of 0, what is there stays, and nothing more comes in. */
const linesOf = (ledger: Ledger, account: string): string[] => {
  // A line with a limit but no units counts as well. A token found both ways must appear once,
  // because the reserve grows with the length of this list.
  const open = [...(limits.get(account) ?? [])].filter(([, limit]) => limit !== '0');
  return [...new Set([...ledger.getTokenIds(account), ...open.map(([tokenId]) => tokenId)])];
};

/**
 * In drops, a millionth of an XRP each. An account with two lines must keep 1,000,000 + 2 *
 * 200,000 = 1,400,000. server_info states the same amounts in XRP, so change both together.
 */
const RESERVE = 1_000_000n;
const RESERVE_OF_LINE = 200_000n;
const reserveOf = (ledger: Ledger, account: string) =>
  RESERVE + RESERVE_OF_LINE * BigInt(linesOf(ledger, account).length);

/**
 * Reported for the exchange's address only; readMoves refuses a payment to it without a tag.
 */
const REQUIRES_TAG = 0x00020000;

/** Accounts that only take payments from those whom they have authorised: here, from nobody. */
export const closedAccounts = new Set<string>();
const NEEDS_PERMISSION = 0x01000000;

/** What issuers take of each payment between two holders: 1,002,000,000 means 0.2 %. By their address. */
export const transferRates = new Map<string, number>();
const NO_FEE = 1_000_000_000;

/** A busy ledger takes so many times the usual fee. What offers less waits in a queue: here, one payment of each account. */
export const load = { factor: 1 };
const BASE_FEE = 10;
const queued = new Set<string>();

const methods = (ledger: Ledger): RpcMethods => ({
  account_info: ({ account, queue }: { account: string; queue?: boolean }) => {
    const TransferRate = transferRates.get(account);
    const Balance = ledger.getBalance(account);
    // An account exists once the ledger has an entry for it. Issuers with a transfer rate are
    // found without one, so that their rate can be read.
    if (!ledger.getEntries(account).length && !TransferRate)
      return { status: 'error', error: 'actNotFound', error_message: 'Account not found.', account };
    return {
      ...SUCCESS,
      account_data: {
        Account: account,
        Balance: String(Balance),
        OwnerCount: linesOf(ledger, account).length,
        Sequence: FIRST_SEQUENCE + ledger.countSent(account),
        Flags:
          (account === EXCHANGES.XRP ? REQUIRES_TAG : 0) |
          (closedAccounts.has(account) ? NEEDS_PERMISSION : 0),
        TransferRate,
      },
      ledger_current_index: ledgerIndex(),
      ...(queue && { queue_data: { txn_count: Number(queued.has(account)) } }),
    };
  },
  account_lines: ({ account }: { account: string }) => ({
    ...SUCCESS,
    account,
    lines: linesOf(ledger, account).map(tokenId => {
      const [currency, issuer] = tokenId.split('.');
      // A token missing from the asset list is treated as having no decimals, here and in
      // readMoves.
      const decimals = findAsset('XRP', tokenId)?.decimals ?? 0;
      const balance = toCoinUnit(ledger.getBalance(account, tokenId), decimals);
      return { account: issuer, currency, balance, limit: limitOf(account, tokenId) };
    }),
  }),
  server_info: () => ({
    ...SUCCESS,
    info: {
      load_factor: load.factor,
      validated_ledger: {
        seq: ledgerIndex(),
        base_fee_xrp: 0.00001,
        reserve_base_xrp: 1,
        reserve_inc_xrp: 0.2,
      },
    },
  }),
  deposit_authorized: ({ destination_account: account }: { destination_account: string }) => ({
    ...SUCCESS,
    deposit_authorized: !closedAccounts.has(account),
  }),
  ledger_current: () => ({ ...SUCCESS, ledger_current_index: ledgerIndex() }),
  tx: ({ transaction }: { transaction: string }) => {
    const entry = ledger.find(transaction);
    if (!entry) return { status: 'error', error: 'txnNotFound', error_message: 'Transaction not found.' };
    // From milliseconds since 1970 to seconds since 2000: 1,700,000,000,000 becomes 753,315,200.
    const date = Math.floor(entry.time / 1000) - RIPPLE_EPOCH;
    const meta = { TransactionResult: entry.failure ?? 'tesSUCCESS' };
    return { ...SUCCESS, hash: transaction, validated: confirmationsOf(entry) > 0, date, meta };
  },
});

interface Token {
  value: string;
  currency: string;
  issuer: string;
}

/**
 * The cast in read checks nothing, so which fields are present depends on TransactionType:
 * Destination and Amount belong to a payment, LimitAmount to a trust line. An Amount that is a
 * string counts drops; an object is a token.
 */
interface Signed {
  TransactionType: string;
  Account: string;
  Destination: string;
  DestinationTag?: number;
  Amount: string | Token;
  SendMax?: Token;
  LimitAmount: Token;
  Fee: string;
  Sequence: number;
  LastLedgerSequence?: number;
  SigningPubKey: string;
  TxnSignature: string;
  Memos?: { Memo: { MemoData?: string } }[];
}

const memos = new Map<string, string>();
/** The text of a transaction's first memo. */
export const findMemo = (txId: string): string | undefined => memos.get(txId);

function read(hex: string, ledger: Ledger): AccountTransaction {
  const transaction = decode(hex) as unknown as Signed;
  const { TransactionType, Account, Fee, Sequence, LastLedgerSequence, SigningPubKey, TxnSignature } =
    transaction;
  const { TxnSignature: _signature, ...unsigned } = transaction;
  if (!verify(encodeForSigning(unsigned), TxnSignature, SigningPubKey)) throw new Error('temBAD_SIGNATURE');
  // A valid signature isn't enough: the key must also be the one that the account's address
  // derives from.
  if (deriveAddress(SigningPubKey) !== Account) throw new Error('tefBAD_AUTH');
  // After three sent transactions only 70,000,003 fits. A lower number is refused for good, a
  // higher one as too early.
  const next = FIRST_SEQUENCE + ledger.countSent(Account);
  if (Sequence < next) throw new Error('tefPAST_SEQ');
  if (Sequence > next) throw new TooEarlyError('terPRE_SEQ');
  if (LastLedgerSequence !== undefined && LastLedgerSequence < ledgerIndex())
    throw new Error('tefMAX_LEDGER');
  if (Number(Fee) < BASE_FEE) throw new Error('telINSUF_FEE_P');
  // The first half of a SHA-512 over a prefix and the whole signed transaction. It is needed
  // before the fee check, since a queued transaction is reported with its id.
  const txId = bytesToHex(sha512(hexToBytes(`54584e00${hex}`)).subarray(0, 32)).toUpperCase();
  // With a factor of 3, a fee of 12 drops is below 30: the account is marked as queued and nothing
  // moves.
  if (Number(Fee) < BASE_FEE * load.factor) {
    queued.add(Account);
    throw new QueuedError(txId);
  }
  queued.delete(Account);
  // Kept before the payment is judged, so a "tec" failure has its memo too.
  const memoData = transaction.Memos?.[0]?.Memo.MemoData;
  if (memoData) memos.set(txId, Buffer.from(memoData, 'hex').toString());
  // The entry's memo is the destination tag; the text memo is found through findMemo.
  const memo = transaction.DestinationTag?.toString();
  const shared = { txId, payer: Account, fee: BigInt(Fee), memo };
  try {
    switch (TransactionType) {
      case 'Payment':
        return { ...shared, moves: readMoves(transaction, ledger) };
      case 'TrustSet':
        setTrustLine(transaction, ledger);
        return { ...shared, moves: [] };
      default:
        throw new Error('temUNKNOWN');
    }
  } catch (error) {
    // "tec" codes: the transaction failed, but is in the ledger and has cost its fee.
    const failure = messageOf(error);
    if (!failure.startsWith('tec')) throw error;
    return { ...shared, moves: [], failure };
  }
}

function readMoves(
  { Account: from, Destination: to, DestinationTag, Amount, SendMax, Fee }: Signed,
  ledger: Ledger,
): Move[] {
  // Written as a negation so that a value that isn't a number is refused too.
  if (!(Number(typeof Amount === 'string' ? Amount : Amount.value) > 0)) throw new Error('temBAD_AMOUNT');
  if (to === from) throw new Error('temREDUNDANT');
  if (to === EXCHANGES.XRP && DestinationTag === undefined) throw new Error('tecDST_TAG_NEEDED');
  if (closedAccounts.has(to)) throw new Error('tecNO_PERMISSION');
  if (typeof Amount === 'string') {
    const amount = BigInt(Amount);
    if (!ledger.getEntries(to).length && amount < RESERVE) throw new Error('tecNO_DST_INSUF_XRP');
    // The fee may come out of the reserve.
    const [fee, reserve] = [BigInt(Fee), reserveOf(ledger, from)];
    // With no lines and 5,000,000 drops, up to 4,000,000 can be sent.
    if (ledger.getBalance(from) - amount < (fee > reserve ? fee : reserve))
      throw new Error('tecUNFUNDED_PAYMENT');
    return [{ from, to, amount }];
  }
  const tokenId = `${Amount.currency}.${Amount.issuer}`;
  if (!linesOf(ledger, to).includes(tokenId)) throw new Error('tecPATH_DRY');
  const { issuer } = Amount;
  const read = (value: string) => toSmallestUnit(value, findAsset('XRP', tokenId)?.decimals ?? 0);
  const toUnits = ({ value }: Token) => read(value);
  const amount = toUnits(Amount);
  // The limit applies to the balance after the payment: with 90 held and a limit of 100, 10 more
  // pass and 11 don't. The issuer has no limit for its own token.
  if (to !== issuer && ledger.getBalance(to, tokenId) + amount > read(limitOf(to, tokenId)))
    throw new Error('tecPATH_DRY');
  const rate = [from, to].includes(issuer) ? NO_FEE : (transferRates.get(issuer) ?? NO_FEE);
  // At 1,002,000,000, a payment of 1,000,000 units costs the sender 2,000 more; fractions of a
  // unit are dropped.
  const share = (amount * BigInt(rate - NO_FEE)) / BigInt(NO_FEE);
  // Without SendMax the amount itself is the cap, so any share for the issuer makes the payment
  // fail.
  const most = toUnits(SendMax ?? Amount);
  if (amount + share > most || amount + share > ledger.getBalance(from, tokenId))
    throw new Error('tecPATH_PARTIAL');
  return [{ from, to, tokenId, amount }, ...(share ? [{ from, to: issuer, tokenId, amount: share }] : [])];
}

function setTrustLine({ Account, LimitAmount }: Signed, ledger: Ledger): void {
  const { value, currency, issuer } = LimitAmount;
  const tokenId = `${currency}.${issuer}`;
  // Changing or closing a line needs no further reserve. A first line needs 1,200,000 drops, as
  // the new one isn't counted by reserveOf yet.
  const isNew = value !== '0' && !linesOf(ledger, Account).includes(tokenId);
  if (isNew && ledger.getBalance(Account) < reserveOf(ledger, Account) + RESERVE_OF_LINE)
    throw new Error('tecNO_LINE_INSUF_RESERVE');
  // A limit of 0 is stored, not deleted: without an entry, limitOf would fall back to the high
  // default.
  limits.set(Account, (limits.get(Account) ?? new Map()).set(tokenId, value));
}

export const ripple: SimulatedChains = {
  XRP: {
    fee: '0.000012',
    read,
    node: methods,
    // The sequence must be computed just as in read, or the signed transaction is refused.
    params: ({ material, address, asset: { decimals }, ledger }) => ({
      transactionType: 'Payment',
      flags: 2_147_483_648,
      amount: String(toSmallestUnit(material.amountStr || '0', decimals)),
      sequence: FIRST_SEQUENCE + ledger.countSent(address),
      latestLedgerVersion: ledgerIndex(),
    }),
  },
};
