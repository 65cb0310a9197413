/** Keys of Solana, and the addresses that follow from them. Inside of messages, keys are hex text; elsewhere base58. */

import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';
import { ed25519 } from '@/utils/curves/ed25519';

export const PUBLIC_KEY_LENGTH = 32;

export const SYSTEM_PROGRAM_ID = '11111111111111111111111111111111';
export const STAKE_PROGRAM_ID = 'Stake11111111111111111111111111111111111111';
export const COMPUTE_BUDGET_PROGRAM_ID = 'ComputeBudget111111111111111111111111111111';
export const MEMO_PROGRAM_ID = 'MemoSq4gqABAXKb96qnH8TysNcWxMyWCqXgDLGmfcHr';
export const OLD_MEMO_PROGRAM_ID = 'Memo1UhkJRfHyvLMcVucJwxXeuD728EqVddwQDxFMNo';
export const TOKEN_PROGRAM_ID = 'TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA';
export const TOKEN_2022_PROGRAM_ID = 'TokenzQdBNbLqP5VEhdkAS6EPFLC1PHnBqCXEpPxuEb';
export const ASSOCIATED_TOKEN_PROGRAM_ID = 'ATokenGPvbdGVxr1b2hvZbsiqW5xWH25efTNsLJA8knL';

export const toHex = (address: string): string => bytesToHex(base58.decode(address));
export const toBase58 = (hex: string): string => base58.encode(hexToBytes(hex));

function decodeKey(address: string): Uint8Array {
  const key = base58.decode(address);
  if (key.length !== PUBLIC_KEY_LENGTH) throw new Error(`No key of Solana: ${address}`);
  return key;
}

/**
 * Whether the key can have a private key. Addresses of program accounts are chosen off the curve, so that they have
 * none.
 */
export function isValidPublicKey(key: string | Uint8Array): boolean {
  try {
    const bytes = typeof key === 'string' ? base58.decode(key) : key;
    const padded = new Uint8Array(PUBLIC_KEY_LENGTH);
    padded.set(bytes, PUBLIC_KEY_LENGTH - bytes.length);
    ed25519.Point.fromBytes(padded);
    return true;
  } catch {
    return false;
  }
}

export const createWithSeed = (fromPubkey: string, seed: string, programId: string): string =>
  base58.encode(sha256(concatBytes(decodeKey(fromPubkey), utf8ToBytes(seed), decodeKey(programId))));

const MAX_SEED_LENGTH = 32;
const PROGRAM_ADDRESS = utf8ToBytes('ProgramDerivedAddress');

/** An account that only the program can sign for, and the bump that took it off the curve. */
export function findProgramAddress(seeds: Uint8Array[], programId: string): [address: string, bump: number] {
  if (seeds.some(({ length }) => length > MAX_SEED_LENGTH)) throw new TypeError('Max seed length exceeded');
  const program = decodeKey(programId);
  for (let bump = 255; bump > 0; bump -= 1) {
    const key = sha256(concatBytes(...seeds, Uint8Array.of(bump), program, PROGRAM_ADDRESS));
    if (!isValidPublicKey(key)) return [base58.encode(key), bump];
  }
  throw new Error('Unable to find a viable program address nonce');
}

/** The default address for an owner's tokens of one kind. */
export const findAssociatedTokenAddress = (owner: string, mint: string, tokenProgramId: string): string =>
  findProgramAddress(
    [decodeKey(owner), decodeKey(tokenProgramId), decodeKey(mint)],
    ASSOCIATED_TOKEN_PROGRAM_ID,
  )[0];
