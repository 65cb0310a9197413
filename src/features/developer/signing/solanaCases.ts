/** Solana transactions like those of dApps, up to the maximum size. */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { PACKET_DATA_SIZE } from 'coin-packages/solana/bytes';
import { SystemProgram, type TransactionInstruction } from 'coin-packages/solana/instructions';
import { MEMO_PROGRAM_ID } from 'coin-packages/solana/keys';
import { MessageV0, SIGNATURE_LENGTH_IN_BYTES, VersionedTransaction } from 'coin-packages/solana/message';
import { compileMessage } from 'coin-packages/solana/transaction';
import { feeOfMessage } from '@/chains/solana/readBack';
import { DataEncoding, type SolanaRawData, SolDataType } from '@/chains/solana/solanaRawData';
import { decodeVersionedTransaction } from '@/chains/solana/solanaSigning';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { plusBN } from '@/utils/decimal';
import { buildRepeatedText, type SigningTestCase } from './signingTestCase';

/** No block has this hash, so the network rejects these transactions. */
const RECENT_BLOCKHASH = '1'.repeat(32);

/**
 * Compiles the instructions with the payer and the fixed blockhash and serializes them as a
 * version 0 transaction without lookup tables.
 */
function toUnsignedHex(payer: string, instructions: TransactionInstruction[]): string {
  const compiled = compileMessage(payer, RECENT_BLOCKHASH, instructions);
  const message = new MessageV0({ ...compiled, recentBlockhash: RECENT_BLOCKHASH, addressTableLookups: [] });
  // A full-length placeholder for the payer's signature, so the unsigned hex already has the size
  // of the signed transaction.
  const missing = new Uint8Array(SIGNATURE_LENGTH_IN_BYTES);
  return bytesToHex(new VersionedTransaction(message, [missing]).serialize());
}

const transferToSelf = (address: string, lamports: number) =>
  SystemProgram.transfer(address, address, String(lamports));

export const buildSolTransferToSelfHex = (address: string, lamports: number): string =>
  toUnsignedHex(address, [transferToSelf(address, lamports)]);

/**
 * The transfer stays the same, so the memo's length alone decides the size.
 */
export const buildSolTransferWithMemoHex = (address: string, memoLength: number): string =>
  toUnsignedHex(address, [
    transferToSelf(address, 1),
    { programId: MEMO_PROGRAM_ID, keys: [], data: utf8ToBytes(buildRepeatedText(memoLength)) },
  ]);

const sizeOf = (hex: string): number => hex.length / 2;

/**
 * Measures the transaction with an empty memo, fills the gap with memo text, then cuts what the
 * longer length prefix added. If the empty one had 250 bytes and 400 were wanted, a memo of 150
 * would give 401, and the second try with 149 gives 400. For 378, a memo of 128 gives 379 and the
 * second try 377, as the prefix shrinks again: one byte short. Sizes below the smallest give an
 * empty memo.
 */
export function buildSolLargeTransactionHex(address: string, size: number): string {
  if (size > PACKET_DATA_SIZE) throw new Error(`交易長度上限是 ${PACKET_DATA_SIZE} bytes`);
  const memoLength = Math.max(size - sizeOf(buildSolTransferWithMemoHex(address, 0)), 0);
  const first = buildSolTransferWithMemoHex(address, memoLength);
  // The length of a long memo needs more bytes itself.
  const excess = sizeOf(first) - size;
  return excess > 0 ? buildSolTransferWithMemoHex(address, Math.max(memoLength - excess, 0)) : first;
}

/**
 * `data` is what gets signed, while `transactions` serves to calculate the fee. Both must describe
 * the same transactions, or the displayed fee would be wrong.
 */
function toRawData(
  { index, address }: AddressEntity,
  dataType: SolDataType,
  transactions: string[],
  data: string,
): SolanaRawData {
  // Fees are read from the serialized messages, so they follow from what is signed. Several
  // transactions show their sum.
  const fees = transactions.map(hex => feeOfMessage(decodeVersionedTransaction(hex).message));
  return {
    coinType: CoinType.SOL,
    dataType,
    amount: '0',
    index,
    fromAddress: address,
    toAddress: address,
    data,
    dataEncoding: DataEncoding.Hex,
    fee: { amount: fees.reduce((sum, fee) => plusBN(sum, fee), '0'), symbol: 'SOL' },
    isRehearsal: true,
  };
}

export function buildSolSignTransactionRawData(address: AddressEntity, size: number): SolanaRawData {
  const transaction = buildSolLargeTransactionHex(address.address, size);
  return toRawData(address, SolDataType.transaction, [transaction], transaction);
}

/**
 * Each transfer has its own amount, from 1 to `count` lamports. With the same blockhash, equal
 * amounts would make identical transactions. A count of 0 gives an empty JSON array and a fee of
 * 0.
 */
export function buildSolSignAllTransactionsRawData(address: AddressEntity, count: number): SolanaRawData {
  const transactions = Array.from({ length: count }, (_, index) =>
    buildSolTransferToSelfHex(address.address, index + 1),
  );
  return toRawData(address, SolDataType.transactions, transactions, JSON.stringify(transactions));
}

export const solanaCases: SigningTestCase[] = [
  {
    key: 'SOL-transaction',
    title: 'Solana signTransaction',
    coinType: CoinType.SOL,
    paramLabel: 'Bytes',
    defaultParam: PACKET_DATA_SIZE,
    // As the wrapper is async, a size above the limit becomes a rejected promise, not a
    // synchronous throw.
    buildRawData: async (...request) => buildSolSignTransactionRawData(...request),
  },
  {
    key: 'SOL-transactions',
    title: 'Solana signAllTransactions',
    coinType: CoinType.SOL,
    paramLabel: 'Transactions',
    defaultParam: 3,
    buildRawData: async (...request) => buildSolSignAllTransactionsRawData(...request),
  },
];
