import { equalBytes } from '@noble/curves/utils.js';
import { pbkdf2, pbkdf2Async } from '@noble/hashes/pbkdf2.js';
import { sha512 } from '@noble/hashes/sha2.js';

/** `modules/key-stretching`: the phone's own code needs milliseconds where its script engine needs seconds. */
export interface NativeKeyStretching {
  pbkdf2Sha512(password: Uint8Array, salt: Uint8Array, rounds: number, length: number): Uint8Array;
}

/** Enough to tell whether the phone computes the same as everybody. */
const TRIED_ROUNDS = 2;

/** PBKDF2 (RFC 8018) with SHA-512, by the phone's own code where there is one. */
export function makePbkdf2(findNative?: () => NativeKeyStretching | undefined) {
  /** A key that is wrong on one phone alone would open addresses that no other wallet finds: the phone is tried first. */
  function askPhone(password: Uint8Array, salt: Uint8Array, rounds: number, length: number) {
    const native = findNative?.();
    if (!native) return;
    // Systems refuse an empty password. HMAC pads it with zeros, so that one zero is the same.
    const given = password.length ? password : new Uint8Array(1);
    try {
      const tried = native.pbkdf2Sha512(given, salt, TRIED_ROUNDS, length);
      const expected = pbkdf2(sha512, password, salt, { c: TRIED_ROUNDS, dkLen: length });
      if (equalBytes(tried, expected)) return native.pbkdf2Sha512(given, salt, rounds, length);
    } catch {
      // What it says may quote what it was given.
    }
    console.warn('pbkdf2 >>> the phone computes another key, so the script does it');
  }

  return {
    /** Screens stay alive meanwhile. */
    pbkdf2Sha512: async (password: Uint8Array, salt: Uint8Array, rounds: number, length: number) =>
      askPhone(password, salt, rounds, length) ??
      pbkdf2Async(sha512, password, salt, { c: rounds, dkLen: length }),
    pbkdf2Sha512Sync: (password: Uint8Array, salt: Uint8Array, rounds: number, length: number) =>
      askPhone(password, salt, rounds, length) ??
      pbkdf2(sha512, password, salt, { c: rounds, dkLen: length }),
  };
}
