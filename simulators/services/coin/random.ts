import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** 32 bytes in hex, always the same for the same text. Used for made-up hashes of all kinds. */
export const seededHash = (seed: string): string => bytesToHex(sha256(utf8ToBytes(seed)));

/** A number from 0 to below 1, always the same for a text. */
export const seededFraction = (seed: string): number =>
  Number.parseInt(seededHash(seed).slice(0, 12), 16) / 2 ** 48;
