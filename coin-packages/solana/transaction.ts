/** Builds the application's own transactions, for cards and for all other signers. */
import { bytesToHex } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';
import {
  type AccountMeta,
  ComputeBudgetProgram,
  StakeProgram,
  SystemProgram,
  type TokenInfo,
  TokenProgram,
  type TransactionInstruction,
} from './instructions';
import { createWithSeed, STAKE_PROGRAM_ID, toHex } from './keys';
import { Message } from './message';

interface Base {
  recentBlockhash: string;
  /** In micro-lamports for each unit. */
  computeUnitPrice?: string;
  computeUnitLimit?: string;
}

/** Keys are in base58, amounts in the smallest unit. */
export interface TransactionRecords {
  Transfer: Base & { toPubkey: string; lamports: string };
  SplTokenTransfer: Base & {
    /**
     * Both are accounts that hold the token, not the wallets that own them.
     */
    fromTokenAccount: string;
    toTokenAccount: string;
    amount: string;
    /** Which of the token programs runs the token. */
    programId: Uint8Array;
    tokenInfo: TokenInfo;
  };
  /** For a recipient who has never had the token. */
  CreateAndTransferSplToken: TransactionRecords['SplTokenTransfer'] & { toPubkey: string };
  Undelegate: Base & { stakePubkey: string; authorizedPubkey: string };
  DelegateAndCreateAccountWithSeed: Base & {
    /**
     * If it is missing, the address is derived from the payer, the seed and the stake program.
     */
    newAccountPubkey?: string;
    votePubkey: string;
    seed: string;
    lamports: string;
  };
  StakingWithdraw: Base & { stakePubkey: string; withdrawToPubKey: string; lamports: string };
}

export type TransactionKind = keyof TransactionRecords;

/**
 * The payer is also the owner of the sending account, so no further signer is needed.
 */
const transferToken = (record: TransactionRecords['SplTokenTransfer'], owner: string) =>
  TokenProgram.transferChecked(
    base58.encode(record.programId),
    { from: record.fromTokenAccount, to: record.toTokenAccount, owner },
    record.tokenInfo,
    record.amount,
  );

/**
 * The order within each list matters twice: the chain executes it in sequence, and the card's
 * forms pick instructions by their position.
 */
const INSTRUCTIONS: {
  [K in TransactionKind]: (record: TransactionRecords[K], from: string) => TransactionInstruction[];
} = {
  Transfer: ({ toPubkey, lamports }, from) => [SystemProgram.transfer(from, toPubkey, lamports)],
  SplTokenTransfer: (record, from) => [transferToken(record, from)],
  // The transfer comes second because the account that receives it does not exist before.
  CreateAndTransferSplToken: (record, from) => [
    TokenProgram.createAssociatedAccount(base58.encode(record.programId), {
      payer: from,
      account: record.toTokenAccount,
      owner: record.toPubkey,
      mint: record.tokenInfo.address,
    }),
    transferToken(record, from),
  ],
  Undelegate: ({ stakePubkey, authorizedPubkey }) => [StakeProgram.deactivate(stakePubkey, authorizedPubkey)],
  // Creates the account, sets it up and then delegates it; each step needs the one before. The
  // card's form also takes the first of them to be the creation.
  DelegateAndCreateAccountWithSeed({ newAccountPubkey, votePubkey, seed, lamports }, from) {
    // Uses the payer as base of the derivation, matching the base key that signs the creation.
    const stake = newAccountPubkey ?? createWithSeed(from, seed, STAKE_PROGRAM_ID);
    const account = { seed, lamports, space: StakeProgram.SPACE, programId: STAKE_PROGRAM_ID };
    return [
      SystemProgram.createWithSeed(from, stake, account),
      StakeProgram.initialize(stake, from),
      StakeProgram.delegate(stake, votePubkey, from),
    ];
  },
  StakingWithdraw: ({ stakePubkey, withdrawToPubKey, lamports }, from) => [
    StakeProgram.withdraw(stakePubkey, withdrawToPubKey, from, lamports),
  ],
};

/** Both are texts: a price of "0" counts as given. */
export const hasComputeBudget = ({ computeUnitLimit, computeUnitPrice }: Base): boolean =>
  !!computeUnitLimit && !!computeUnitPrice;

/** The message that the payer signs. */
export function compileTransaction<K extends TransactionKind>(
  kind: K,
  record: TransactionRecords[K],
  from: string,
): Message {
  const { computeUnitLimit = '', computeUnitPrice = '', recentBlockhash } = record;
  // If only one of the two values is given, neither instruction is added.
  const budget = hasComputeBudget(record)
    ? [
        ComputeBudgetProgram.setUnitLimit(computeUnitLimit),
        ComputeBudgetProgram.setUnitPrice(computeUnitPrice),
      ]
    : [];
  // The budget goes in front. A plain transfer then has three instructions, the number for which
  // `serializeTransferMessage` encodes all of them.
  return compileMessage(from, recentBlockhash, [...budget, ...INSTRUCTIONS[kind](record, from)]);
}

/** Signers come first, with the payer at the start. In both groups, writable accounts come before read-only ones. */
export function compileMessage(
  payer: string,
  recentBlockhash: string,
  instructions: TransactionInstruction[],
): Message {
  // A map keeps each account once, in the order of first appearance. The payer is entered before
  // everything else so that it can end up at index 0.
  const accounts = new Map<string, AccountMeta>([
    [payer, { pubkey: payer, isSigner: true, isWritable: true }],
  ]);
  // Rights only grow: an account that is read-only in one instruction and writable in another
  // becomes writable. Setting a known key again does not change its place in the map.
  const add = ({ pubkey, isSigner, isWritable }: AccountMeta) => {
    const known = accounts.get(pubkey);
    accounts.set(pubkey, {
      pubkey,
      isSigner: isSigner || !!known?.isSigner,
      isWritable: isWritable || !!known?.isWritable,
    });
  };
  for (const { programId, keys } of instructions) {
    add({ pubkey: programId, isSigner: false, isWritable: false });
    keys.forEach(add);
  }
  // Writable signers get 0, read-only signers 1, other writable accounts 2 and other read-only
  // ones 3.
  const rank = ({ isSigner, isWritable }: AccountMeta) => (isSigner ? 0 : 2) + (isWritable ? 0 : 1);
  // The sort is stable, so accounts of equal rank keep their order of appearance and the payer
  // stays first among the writable signers.
  const sorted = [...accounts.values()].sort((a, b) => rank(a) - rank(b));
  const count = (...ranks: number[]) => sorted.filter(account => ranks.includes(rank(account))).length;
  // Finds every key of the instructions, because the loop above has entered all programs and
  // accounts.
  const indexOf = (pubkey: string) => sorted.findIndex(account => account.pubkey === pubkey);
  // A plain transfer has the payer (rank 0), the recipient (2) and the system program (3). That
  // makes a header of 1, 0, 1, and the instruction refers to program 2 with accounts 0 and 1.
  return new Message({
    header: {
      numRequiredSignatures: count(0, 1),
      numReadonlySignedAccounts: count(1),
      numReadonlyUnsignedAccounts: count(3),
    },
    accountKeys: sorted.map(({ pubkey }) => toHex(pubkey)),
    recentBlockhash: toHex(recentBlockhash),
    instructions: instructions.map(({ programId, keys, data }) => ({
      programIdIndex: indexOf(programId),
      accounts: keys.map(({ pubkey }) => indexOf(pubkey)),
      data: bytesToHex(data),
    })),
  });
}
