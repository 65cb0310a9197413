import { bytesToHex } from '@noble/hashes/utils.js';

const OBJECT_ID = /^[\da-f]{24}$/;

/** Starts with the time in seconds, so that later records have larger IDs, followed by random bytes. */
export function createObjectId(): string {
  const seconds = Math.floor(Date.now() / 1000)
    .toString(16)
    .padStart(8, '0');
  return seconds + bytesToHex(crypto.getRandomValues(new Uint8Array(8)));
}

export function requireObjectId(id: string): string {
  if (!OBJECT_ID.test(id)) throw new Error(`requireObjectId >>> not 24 hexadecimal digits: ${id}`);
  return id;
}
