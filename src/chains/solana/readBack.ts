import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import {
  COMPUTE_BUDGET_PROGRAM_ID,
  createWithSeed,
  STAKE_PROGRAM_ID,
  toBase58,
  toHex,
} from 'coin-packages/solana/keys';
import { type AnyMessage, Message, VersionedTransaction } from 'coin-packages/solana/message';
import { ByteReader } from '@/utils/byteReader';
import type { ReadBack } from '../wallet/readBack';
import type { SolanaRawData } from './solanaRawData';
import { compileOwnTransaction, type OwnTransaction, toOwnTransaction } from './solanaSigning';
import { microLamportsToLamports, toSol } from './solanaUnits';

const LAMPORTS_PER_SIGNATURE = 5000;
/** The default compute unit limit per instruction. */
const USUAL_UNITS = 200_000n;
const [SET_LIMIT, SET_PRICE] = [2, 3];

/** The maximum fee of a message in SOL: signatures, plus compute units at the given price. */
export function feeOfMessage({ header, accountKeys, instructions }: AnyMessage): string {
  const budget = instructions.filter(
    ({ programIdIndex }) => accountKeys[programIdIndex] === toHex(COMPUTE_BUDGET_PROGRAM_ID),
  );
  const find = (kind: number, bytes: number) => {
    const data = budget.map(instruction => hexToBytes(instruction.data)).find(([first]) => first === kind);
    return data && new ByteReader(data.subarray(1)).little(bytes);
  };
  const units = find(SET_LIMIT, 4) ?? USUAL_UNITS * BigInt(instructions.length - budget.length);
  const priority = Math.ceil(Number(microLamportsToLamports(String(units * (find(SET_PRICE, 8) ?? 0n)))));
  return toSol(LAMPORTS_PER_SIGNATURE * header.numRequiredSignatures + priority);
}

/** A new stake account derives from a random seed that is chosen at signing: read it back from the transaction. */
function withSeedOf(own: OwnTransaction, { instructions }: AnyMessage, owner: string): OwnTransaction {
  if (own.kind !== 'DelegateAndCreateAccountWithSeed') return own;
  const seedLength = own.record.seed.length;
  const creation = instructions.map(({ data }) => hexToBytes(data)).find(({ length }) => length > 100);
  const bytes = new ByteReader(creation ?? new Uint8Array(200));
  bytes.take(4 + 32 + 8);
  const seed = bytes.text(seedLength);
  return {
    ...own,
    record: { ...own.record, seed, newAccountPubkey: createWithSeed(owner, seed, STAKE_PROGRAM_ID) },
  };
}

/** In base58. */
export const blockhashOf = (message: AnyMessage): string =>
  message instanceof Message ? toBase58(message.recentBlockhash) : message.recentBlockhash;

/** Transactions of dApps and services must be unchanged, except for the block hash. */
export function readBack(rawData: SolanaRawData, signed: string): ReadBack {
  const { message } = VersionedTransaction.deserialize(hexToBytes(signed));
  const fee = feeOfMessage(message);
  const own = toOwnTransaction({ ...rawData, fee: { ...rawData.fee, blockhash: blockhashOf(message) } });
  if (!own) return { fee, said: {} };
  const expected = compileOwnTransaction(withSeedOf(own, message, rawData.fromAddress), rawData.fromAddress);
  return {
    fee,
    said: { message: [bytesToHex(message.serialize()), bytesToHex(expected.serialize())] },
  };
}
