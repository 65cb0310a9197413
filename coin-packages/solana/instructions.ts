/** The instructions of Solana's programs that a wallet needs, in their published layouts. */
import { concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { little } from './bytes';
import {
  ASSOCIATED_TOKEN_PROGRAM_ID,
  COMPUTE_BUDGET_PROGRAM_ID,
  STAKE_PROGRAM_ID,
  SYSTEM_PROGRAM_ID,
  toHex,
} from './keys';

/**
 * Programs find their accounts by position, so the order of the keys belongs to each instruction's
 * layout.
 */
export interface AccountMeta {
  pubkey: string;
  isSigner: boolean;
  isWritable: boolean;
}

export interface TransactionInstruction {
  programId: string;
  keys: AccountMeta[];
  data: Uint8Array;
}

const RENT = 'SysvarRent111111111111111111111111111111111';
const CLOCK = 'SysvarC1ock11111111111111111111111111111111';
const STAKE_HISTORY = 'SysvarStakeHistory1111111111111111111111111';
const STAKE_CONFIG = 'StakeConfig11111111111111111111111111111111';

const writable = (pubkey: string): AccountMeta => ({ pubkey, isSigner: false, isWritable: true });
const readonly = (pubkey: string): AccountMeta => ({ pubkey, isSigner: false, isWritable: false });
/**
 * Pays, so it has to sign and its balance has to be writable.
 */
const payer = (pubkey: string): AccountMeta => ({ pubkey, isSigner: true, isWritable: true });
const signer = (pubkey: string): AccountMeta => ({ pubkey, isSigner: true, isWritable: false });

/**
 * The data starts with the number of the instruction: four bytes for the system and stake
 * programs, one for the others here.
 */
const instruction = (
  programId: string,
  keys: AccountMeta[],
  ...data: Uint8Array[]
): TransactionInstruction => ({ programId, keys, data: concatBytes(...data) });

/**
 * For keys that stand in the data itself. They have a fixed size there, so no length goes in
 * front.
 */
const address = (pubkey: string) => hexToBytes(toHex(pubkey));

/** A text with its length, which has eight bytes here. */
function rustString(text: string): Uint8Array {
  // The length counts bytes, not characters: 'é' gives 2.
  const bytes = utf8ToBytes(text);
  return concatBytes(little(bytes.length, 8), bytes);
}

export const ComputeBudgetProgram = {
  setUnitLimit: (units: string) =>
    instruction(COMPUTE_BUDGET_PROGRAM_ID, [], Uint8Array.of(2), little(units, 4)),
  // The price is per compute unit, in millionths of a lamport: 200000 units at 5000 cost 1000
  // lamports on top of the base fee.
  setUnitPrice: (microLamports: string) =>
    instruction(COMPUTE_BUDGET_PROGRAM_ID, [], Uint8Array.of(3), little(microLamports, 8)),
};

export const SystemProgram = {
  transfer: (from: string, to: string, lamports: string) =>
    instruction(SYSTEM_PROGRAM_ID, [payer(from), writable(to)], little(2, 4), little(lamports, 8)),

  // The new account must be the address that createWithSeed in the keys module derives from the
  // same sender, seed and program, or the network refuses it. It doesn't sign, as it has no
  // private key; the sender signs for it and pays.
  createWithSeed: (
    from: string,
    newAccount: string,
    {
      seed,
      lamports,
      space,
      programId,
    }: { seed: string; lamports: string; space: number; programId: string },
  ) =>
    instruction(
      SYSTEM_PROGRAM_ID,
      [payer(from), writable(newAccount)],
      little(3, 4),
      address(from),
      rustString(seed),
      little(lamports, 8),
      little(space, 8),
      address(programId),
    ),
};

/**
 * An account is created with this space and the stake program as its owner, then initialized, then
 * delegated. To get the lamports back, it is deactivated first and withdrawn from once the stake
 * has cooled down.
 */
export const StakeProgram = {
  SPACE: 200,

  /** The one who stakes is the only one who can stop it, and get it back; nothing is locked up. */
  initialize: (stake: string, owner: string) =>
    instruction(
      STAKE_PROGRAM_ID,
      [writable(stake), readonly(RENT)],
      little(0, 4),
      address(owner),
      address(owner),
      new Uint8Array(8 + 8 + 32),
    ),
  // The owner signs as the staker that initialize has set.
  delegate: (stake: string, vote: string, owner: string) =>
    instruction(
      STAKE_PROGRAM_ID,
      [
        writable(stake),
        readonly(vote),
        readonly(CLOCK),
        readonly(STAKE_HISTORY),
        readonly(STAKE_CONFIG),
        signer(owner),
      ],
      little(2, 4),
    ),
  // Stake that is still active can't be withdrawn. Unless the whole balance is taken, the rent
  // reserve has to stay.
  withdraw: (stake: string, to: string, owner: string, lamports: string) =>
    instruction(
      STAKE_PROGRAM_ID,
      [writable(stake), writable(to), readonly(CLOCK), readonly(STAKE_HISTORY), signer(owner)],
      little(4, 4),
      little(lamports, 8),
    ),
  deactivate: (stake: string, owner: string) =>
    instruction(STAKE_PROGRAM_ID, [writable(stake), readonly(CLOCK), signer(owner)], little(5, 4)),
};

export interface TokenInfo {
  symbol: string;
  /**
   * Amounts count the smallest units: with 6 decimals, 1.5 tokens are '1500000'.
   */
  decimals: number;
  /** The token itself: its mint. */
  address: string;
}

/**
 * The token program is a parameter because both the older one and Token-2022 take these layouts.
 * An associated account must be created with the same program that its address was derived with.
 */
export const TokenProgram = {
  /** Fails if the decimals given here aren't those of the token. */
  transferChecked: (
    programId: string,
    accounts: { from: string; to: string; owner: string },
    { address: mint, decimals }: TokenInfo,
    amount: string,
  ) =>
    instruction(
      programId,
      [writable(accounts.from), readonly(mint), writable(accounts.to), signer(accounts.owner)],
      Uint8Array.of(12),
      little(amount, 8),
      Uint8Array.of(decimals),
    ),

  /** Does nothing if the account exists: somebody else may have created it in the meantime. */
  createAssociatedAccount: (
    programId: string,
    { payer: from, account, owner, mint }: { payer: string; account: string; owner: string; mint: string },
  ) =>
    instruction(
      ASSOCIATED_TOKEN_PROGRAM_ID,
      [
        payer(from),
        writable(account),
        readonly(owner),
        readonly(mint),
        readonly(SYSTEM_PROGRAM_ID),
        readonly(programId),
      ],
      Uint8Array.of(1),
    ),
};
