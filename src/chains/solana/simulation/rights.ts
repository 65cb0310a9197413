/**
 * Detects transactions that give others control over the signer's accounts. Balances don't show that, because the theft
 * happens later. Allowances with a limit are shown; everything else is refused.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { base58, base64 } from '@scure/base';
import {
  STAKE_PROGRAM_ID,
  SYSTEM_PROGRAM_ID,
  TOKEN_2022_PROGRAM_ID,
  TOKEN_PROGRAM_ID,
  toHex,
} from 'coin-packages/solana/keys';
import type { AnyMessage } from 'coin-packages/solana/message';
import { type SolanaRawData, SolDataType } from '../solanaRawData';
import { decodeVersionedTransaction } from '../solanaSigning';
import { findTokenAccount, type SimulatedAccount } from './assets';

type Account = SimulatedAccount | null | undefined;

/**
 * The offsets in a stake account, after its state (4 bytes) and rent (8): who may stop it, who may withdraw it, and
 * until when it is locked.
 */
const [STAKER, WITHDRAWER, LOCKUP_END] = [12, 44, 124];

/** Who controls a stake of this owner. Undefined for any other account. */
export function readOwnStake(account: Account, owner: string): string | undefined {
  if (account?.owner !== STAKE_PROGRAM_ID) return undefined;
  const data = base64.decode(account.data[0]);
  const withdrawer = base58.encode(data.slice(WITHDRAWER, WITHDRAWER + 32));
  return withdrawer === owner ? String(data.slice(STAKER, LOCKUP_END)) : undefined;
}

export function readOwnTokenAccount(account: Account, owner: string) {
  const token = findTokenAccount(account);
  return token?.owner === owner ? token : undefined;
}

const isClosed = (account: Account): boolean =>
  !account?.lamports || (account.owner === SYSTEM_PROGRAM_ID && !account.data[0]);

function givesTokenAccount(before: Account, after: Account, owner: string): boolean {
  const [old, now] = [before, after].map(account => readOwnTokenAccount(account, owner));
  if (!now) return !!old && !isClosed(after);
  const { closeAuthority } = now;
  return closeAuthority !== undefined && closeAuthority !== owner && closeAuthority !== old?.closeAuthority;
}

/** Finds somebody who may now take tokens from an account that still belongs to the signer. In the smallest unit. */
export function findDelegate(
  before: Account,
  after: Account,
  owner: string,
): { mint: string; spender: string; amount: bigint } | undefined {
  const [old, now] = [before, after].map(account => readOwnTokenAccount(account, owner));
  if (!now?.delegate || now.delegate === owner) return undefined;
  if (now.delegate === old?.delegate && now.delegatedAmount <= old.delegatedAmount) return undefined;
  return { mint: now.mint, spender: now.delegate, amount: now.delegatedAmount };
}

/** In hex. Whom an account belongs to stands near its beginning, for all programs. */
const readHead = (account: Account): string =>
  bytesToHex(base64.decode(account?.data[0].slice(0, 400) ?? ''));

export const isNamed = (account: Account, owner: string): boolean => readHead(account).includes(toHex(owner));

/**
 * Whether an account of a program now names somebody else where it named the signer: an NFT, for example, or a token
 * that the signer has issued.
 */
export function isHandedOn(before: Account, after: Account, owner: string): boolean {
  if (findTokenAccount(before) || before?.owner === STAKE_PROGRAM_ID) return false;
  const key = toHex(owner);
  // It isn't told if the account is closed, or if nobody has that right any more.
  const known = ['', key, toHex(SYSTEM_PROGRAM_ID)];
  return [...readHead(before).matchAll(new RegExp(key, 'g'))].some(
    ({ index }) => !known.includes(readHead(after).slice(index, index + key.length)),
  );
}

/** A stake with a new owner is shown as sent: people exchange stakes for tokens of a pool. */
function givesStake(before: Account, after: Account, owner: string): boolean {
  const [old, now] = [before, after].map(account => readOwnStake(account, owner));
  return old !== undefined && now !== undefined && now !== old;
}

/** A wallet's account can only pay while it belongs to the system program and contains no data. */
const givesWallet = (before: Account, after: Account): boolean =>
  !!after?.lamports &&
  (after.owner !== (before?.owner ?? SYSTEM_PROGRAM_ID) ||
    after.data[0].length !== (before?.data[0] ?? '').length);

/** Compares the accounts of a transaction before and after its simulation. All lists have the same order. */
export const hasGivenRights = (
  addresses: readonly string[],
  before: readonly Account[],
  after: readonly Account[],
  signer: string,
): boolean =>
  addresses.some((address, index) => {
    const pair = [before[index], after[index]] as const;
    return address === signer
      ? givesWallet(...pair)
      : givesTokenAccount(...pair, signer) || givesStake(...pair, signer);
  });

const TOKEN_RIGHTS = [
  4, // Approve
  6, // SetAuthority
  13, // ApproveChecked
  255, // Batch: any of them
];

/** By program: the instructions that transfer an account or let somebody else use it. */
const GIVING: Readonly<Record<string, readonly number[]>> = {
  [toHex(TOKEN_PROGRAM_ID)]: TOKEN_RIGHTS,
  [toHex(TOKEN_2022_PROGRAM_ID)]: TOKEN_RIGHTS,
  // Assign, Allocate, and the same for accounts with a seed
  [toHex(SYSTEM_PROGRAM_ID)]: [1, 8, 9, 10],
  // Authorize, SetLockup, and their variants
  [toHex(STAKE_PROGRAM_ID)]: [1, 6, 8, 10, 11, 12],
};

function handsOver({ instructions, accountKeys }: AnyMessage, signer: string): boolean {
  const own = accountKeys.indexOf(toHex(signer));
  return instructions.some(({ programIdIndex, accounts, data }) => {
    const [kind = -1] = hexToBytes(data);
    return accounts.includes(own) && GIVING[accountKeys[programIdIndex] ?? '']?.includes(kind);
  });
}

function readMessages({ data = '', dataType, dataEncoding }: SolanaRawData): AnyMessage[] {
  const texts: string[] = dataType === SolDataType.transactions ? JSON.parse(data) : [data];
  return texts.map(text => decodeVersionedTransaction(text, dataEncoding).message);
}

/**
 * For transactions without a simulation. Only checks the instructions themselves: calls between programs aren't
 * visible.
 */
export function asksForRights(rawData: SolanaRawData): boolean {
  try {
    return readMessages(rawData).some(message => handsOver(message, rawData.fromAddress));
  } catch {
    return true;
  }
}

const ADVANCE_NONCE = 4;

/** With a durable nonce instead of a block hash, a signed transaction stays valid until that nonce is used. */
export const neverExpires = (rawData: SolanaRawData): boolean =>
  readMessages(rawData).some(({ instructions: [first], accountKeys }) => {
    const isOfSystem = !!first && accountKeys[first.programIdIndex] === toHex(SYSTEM_PROGRAM_ID);
    return isOfSystem && hexToBytes(first.data)[0] === ADVANCE_NONCE;
  });
