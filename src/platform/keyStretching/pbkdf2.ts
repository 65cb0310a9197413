import { equalBytes } from '@noble/curves/utils.js';
import { pbkdf2, pbkdf2Async } from '@noble/hashes/pbkdf2.js';
import { sha512 } from '@noble/hashes/sha2.js';

/** `modules/key-stretching`: native code needs milliseconds where JavaScript needs seconds. */
export interface NativeKeyStretching {
  pbkdf2Sha512(password: Uint8Array, salt: Uint8Array, rounds: number, length: number): Uint8Array;
}

/** Enough to check that the phone computes the right result. */
const TRIED_ROUNDS = 2;

/** PBKDF2 (RFC 8018) with SHA-512. Uses native code if there is any. */
export function makePbkdf2(findNative?: () => NativeKeyStretching | undefined) {
  /** Checks the native code before it is used: a wrong key would produce addresses that no other wallet can restore. */
  function askPhone(password: Uint8Array, salt: Uint8Array, rounds: number, length: number) {
    const native = findNative?.();
    if (!native) return;
    // Native code rejects an empty password. HMAC pads passwords with zeros, so a single zero gives the same result.
    const given = password.length ? password : new Uint8Array(1);
    try {
      const tried = native.pbkdf2Sha512(given, salt, TRIED_ROUNDS, length);
      const expected = pbkdf2(sha512, password, salt, { c: TRIED_ROUNDS, dkLen: length });
      if (equalBytes(tried, expected)) return native.pbkdf2Sha512(given, salt, rounds, length);
    } catch {
      // Not logged: the error may contain the password.
    }
    console.warn('pbkdf2 >>> the phone computes another key, so the script does it');
  }

  return {
    /** Computed in slices, so that screens don't freeze. */
    pbkdf2Sha512: async (password: Uint8Array, salt: Uint8Array, rounds: number, length: number) =>
      askPhone(password, salt, rounds, length) ??
      pbkdf2Async(sha512, password, salt, { c: rounds, dkLen: length }),
    pbkdf2Sha512Sync: (password: Uint8Array, salt: Uint8Array, rounds: number, length: number) =>
      askPhone(password, salt, rounds, length) ??
      pbkdf2(sha512, password, salt, { c: rounds, dkLen: length }),
  };
}
