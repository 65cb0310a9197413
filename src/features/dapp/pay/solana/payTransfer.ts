/** Checks that a Solana transaction of the payment service only transfers the displayed payment. */
import { hexToBytes } from '@noble/hashes/utils.js';
import {
  ASSOCIATED_TOKEN_PROGRAM_ID,
  COMPUTE_BUDGET_PROGRAM_ID,
  findAssociatedTokenAddress,
  MEMO_PROGRAM_ID,
  OLD_MEMO_PROGRAM_ID,
  SYSTEM_PROGRAM_ID,
  TOKEN_2022_PROGRAM_ID,
  TOKEN_PROGRAM_ID,
  toBase58,
  toHex,
} from 'coin-packages/solana/keys';
import type { AnyMessage } from 'coin-packages/solana/message';
import { feeOfMessage } from '@/chains/solana/readBack';
import { toLamport } from '@/chains/solana/solanaUnits';
import { BigNumber } from '@/utils/decimal';
import { SolanaPayAmountMismatchError } from '../payErrors';

export interface SolanaOptionData {
  isToken: boolean;
  decimals: number;
  /** In the smallest unit. */
  rawAmount: string;
  /** The mint of the token, if the payment is in a token. */
  mint?: string;
}

interface Instruction {
  programId?: string;
  data: Uint8Array;
  /** In base58. Undefined for accounts from lookup tables. */
  accounts: (string | undefined)[];
}

const readInstructions = ({ instructions, accountKeys }: AnyMessage): Instruction[] => {
  const keyAt = (index: number) => {
    const key = accountKeys[index];
    return key && toBase58(key);
  };
  return instructions.map(({ programIdIndex, data, accounts }) => ({
    programId: keyAt(programIdIndex),
    data: hexToBytes(data),
    accounts: accounts.map(keyAt),
  }));
};

/** Little-endian. Undefined if the data is too short. */
function readInteger(data: Uint8Array, offset: number, length: number): string | undefined {
  if (data.length < offset + length) return undefined;
  return data
    .subarray(offset, offset + length)
    .reduceRight((sum, byte) => sum * 256n + BigInt(byte), 0n)
    .toString();
}

const isOfToken = ({ programId }: Instruction) =>
  programId === TOKEN_PROGRAM_ID || programId === TOKEN_2022_PROGRAM_ID;

const SYSTEM_TRANSFER = '2';
const TRANSFER = 3;
const TRANSFER_CHECKED = 12;

const readSystemTransfer = ({ programId, data }: Instruction): string | undefined =>
  programId === SYSTEM_PROGRAM_ID && readInteger(data, 0, 4) === SYSTEM_TRANSFER
    ? readInteger(data, 4, 8)
    : undefined;

function readTokenTransfer(instruction: Instruction, decimals: number): string | undefined {
  const { data } = instruction;
  if (!isOfToken(instruction)) return undefined;
  const isTransfer = data[0] === TRANSFER || (data[0] === TRANSFER_CHECKED && data[9] === decimals);
  return isTransfer ? readInteger(data, 1, 8) : undefined;
}

/** Requires exactly one transfer with the option's exact amount. */
export function assertSolanaPayTransferAmount(
  { message }: { message: AnyMessage },
  { isToken, decimals, rawAmount }: SolanaOptionData,
): void {
  const amounts = readInstructions(message).flatMap(
    instruction =>
      (isToken ? readTokenTransfer(instruction, decimals) : readSystemTransfer(instruction)) ?? [],
  );
  const [amount] = amounts;
  if (amounts.length !== 1)
    throw new SolanaPayAmountMismatchError(
      `assertSolanaPayTransferAmount: expected exactly 1 transfer instruction, found ${amounts.length}`,
    );
  const expected = new BigNumber(rawAmount).toFixed();
  if (amount !== expected)
    throw new SolanaPayAmountMismatchError(
      `assertSolanaPayTransferAmount: transaction transfers ${amount} but the option says ${expected}`,
    );
}

/** These programs can't take anything from the signer: two for memos and one for the fee. */
const HARMLESS = [COMPUTE_BUDGET_PROGRAM_ID, MEMO_PROGRAM_ID, OLD_MEMO_PROGRAM_ID];

const CREATE_ACCOUNT = '0';
const TOKEN_ACCOUNT_RENT = 2_039_280n;

/** The maximum for fees and the rent of a new token account, in lamports. */
const MOST_BESIDE = 10_000_000n;

/** The instruction's cost in lamports. Undefined if it could take anything else. */
function readRent(instruction: Instruction): bigint | undefined {
  const { programId = '', data } = instruction;
  if (HARMLESS.includes(programId)) return 0n;
  if (programId === ASSOCIATED_TOKEN_PROGRAM_ID) return TOKEN_ACCOUNT_RENT;
  const isCreation = programId === SYSTEM_PROGRAM_ID && readInteger(data, 0, 4) === CREATE_ACCOUNT;
  const lamports = isCreation ? readInteger(data, 4, 8) : readSystemTransfer(instruction);
  return lamports === undefined ? undefined : BigInt(lamports);
}

/** Whether it pays the option's token. Plain transfers don't name it, so check the sender's account. */
function isOfMint({ programId = '', data, accounts }: Instruction, payer: string, mint?: string): boolean {
  if (!mint) return false;
  return data[0] === TRANSFER_CHECKED
    ? accounts[1] === mint
    : accounts[0] === findAssociatedTokenAddress(payer, mint, programId);
}

/**
 * Besides the payment, a transaction may only cost rent and fees. Every program that gets the payer's account
 * can use their signature, so only known programs are allowed.
 */
export function assertNothingElseMoves(
  { message }: { message: AnyMessage },
  { isToken, mint }: SolanaOptionData,
  payer: string,
): void {
  const refuse = (what: string) => new SolanaPayAmountMismatchError(`assertNothingElseMoves: ${what}`);
  const isFeePayer = message.accountKeys[0] === toHex(payer);
  let beside = isFeePayer ? BigInt(toLamport(feeOfMessage(message))) : 0n;
  for (const instruction of readInstructions(message)) {
    const { programId, data, accounts } = instruction;
    if (!accounts.includes(payer)) continue;
    if (isOfToken(instruction)) {
      const [kind = -1] = data;
      if (!isToken || (kind !== TRANSFER && kind !== TRANSFER_CHECKED))
        throw refuse(`instruction ${kind} of the payer’s tokens`);
      if (!isOfMint(instruction, payer, mint))
        throw refuse(`a transfer of another token in place of ${mint}`);
    } else if (isToken || readSystemTransfer(instruction) === undefined) {
      const lamports = readRent(instruction);
      if (lamports === undefined) throw refuse(`instruction ${data[0]} of ${programId}`);
      beside += lamports;
    }
  }
  if (beside > MOST_BESIDE) throw refuse(`${beside} lamports beside the payment`);
}
