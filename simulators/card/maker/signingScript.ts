/**
 * Signing scripts of the simulated cards: magic number, length of the name (1 byte), and the name in ASCII, such as
 * "ethereum/TRANSFER". The card runs its built-in program of that name. The maker's signature follows.
 */
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { isSignedByMaker, signAsMaker } from './signature';

const MAGIC = utf8ToBytes('QSC1');

export function makeSigningScript(name: string): { script: string; signature: string } {
  const script = concatBytes(MAGIC, Uint8Array.of(name.length), utf8ToBytes(name));
  return { script: bytesToHex(script), signature: bytesToHex(signAsMaker(script)) };
}

/** The name of a script that the maker has signed, or nothing. */
export function readSigningScript(data: Uint8Array): string | undefined {
  const end = MAGIC.length + 1 + (data[MAGIC.length] ?? 0);
  const script = data.subarray(0, end);
  const isScript = MAGIC.every((byte, index) => data[index] === byte);
  if (!isScript || !isSignedByMaker(script, data.subarray(end))) return undefined;
  return new TextDecoder().decode(script.subarray(MAGIC.length + 1));
}
