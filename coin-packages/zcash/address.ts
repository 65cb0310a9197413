/** Transparent addresses of Zcash and its forks: two bytes for the type, and a hash. */
import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';
import { SDKError } from 'card-sdk/error';

/** Cards read these numbers: don't change them. */
export enum ScriptType {
  P2PKH = 0,
  P2SH = 1,
}

/** The prefixes of a chain's addresses, in hex. */
export type AddressPrefixes = Record<ScriptType, string>;

const PREFIXES: AddressPrefixes = { [ScriptType.P2PKH]: '1cb8', [ScriptType.P2SH]: '1cbd' };

export const base58check = createBase58check(sha256);
const hash160 = (bytes: Uint8Array) => ripemd160(sha256(bytes));

export interface PaidScript {
  scriptType: ScriptType;
  outScript: Uint8Array;
  outHash: Uint8Array;
}

function decodeAddress(address: string): Uint8Array {
  try {
    return base58check.decode(address);
  } catch {
    return new Uint8Array();
  }
}

const payToKeyHash = (hash: Uint8Array) => hexToBytes(`76a914${bytesToHex(hash)}88ac`);

const payToScriptHash = (hash: Uint8Array) => hexToBytes(`a914${bytesToHex(hash)}87`);

/** Returns undefined for an address of another chain. */
export function readAddress(address: string, prefixes: AddressPrefixes): PaidScript | undefined {
  const payload = decodeAddress(address);
  if (payload.length !== 22) throw new SDKError('addressToOutScript', `Invalid Address '${address}'`);
  const outHash = payload.subarray(2);
  switch (bytesToHex(payload.subarray(0, 2))) {
    case prefixes[ScriptType.P2PKH]:
      return { scriptType: ScriptType.P2PKH, outScript: payToKeyHash(outHash), outHash };
    case prefixes[ScriptType.P2SH]:
      return { scriptType: ScriptType.P2SH, outScript: payToScriptHash(outHash), outHash };
    default:
      return undefined;
  }
}

export function addressToOutScript(address: string): PaidScript {
  const paid = readAddress(address, PREFIXES);
  if (!paid) throw new SDKError('addressToOutScript', `Unsupport Address '${address}'`);
  return paid;
}

/** A script hash is that of the script that pays the key. */
export function pubkeyToAddressAndOutScript(publicKey: Uint8Array, scriptType: ScriptType) {
  const keyHash = hash160(publicKey);
  const hash = {
    [ScriptType.P2PKH]: keyHash,
    [ScriptType.P2SH]: hash160(payToKeyHash(keyHash)),
  }[scriptType];
  if (!hash) throw new SDKError('pubkeyToAddressAndOutScript', `Unsupport ScriptType '${scriptType}'`);
  const address = base58check.encode(hexToBytes(PREFIXES[scriptType] + bytesToHex(hash)));
  return { address, hash, outScript: addressToOutScript(address).outScript };
}
