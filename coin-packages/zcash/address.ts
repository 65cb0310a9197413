/** Transparent addresses of Zcash: two bytes tell what the hash is of. */
import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';
import { SDKError } from 'card-sdk/error';

/** The number itself is written into what cards read. */
export enum ScriptType {
  P2PKH = 0,
  P2SH = 1,
}

const ZCASH_P2PKH_PREFIX = '1cb8';
const ZCASH_P2SH_PREFIX = '1cbd';

const base58check = createBase58check(sha256);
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

export function addressToOutScript(address: string): PaidScript {
  const payload = decodeAddress(address);
  if (payload.length !== 22) throw new SDKError('addressToOutScript', `Invalid Address '${address}'`);
  const outHash = payload.subarray(2);
  switch (bytesToHex(payload.subarray(0, 2))) {
    case ZCASH_P2PKH_PREFIX:
      return { scriptType: ScriptType.P2PKH, outScript: payToKeyHash(outHash), outHash };
    case ZCASH_P2SH_PREFIX:
      return {
        scriptType: ScriptType.P2SH,
        outScript: hexToBytes(`a914${bytesToHex(outHash)}87`),
        outHash,
      };
    default:
      throw new SDKError('addressToOutScript', `Unsupport Address '${address}'`);
  }
}

/** A script hash is that of the script that pays the key. */
export function pubkeyToAddressAndOutScript(publicKey: Uint8Array, scriptType: ScriptType) {
  const keyHash = hash160(publicKey);
  const forms = {
    [ScriptType.P2PKH]: { prefix: ZCASH_P2PKH_PREFIX, hash: keyHash },
    [ScriptType.P2SH]: { prefix: ZCASH_P2SH_PREFIX, hash: hash160(payToKeyHash(keyHash)) },
  };
  const form = forms[scriptType];
  if (!form) throw new SDKError('pubkeyToAddressAndOutScript', `Unsupport ScriptType '${scriptType}'`);
  const { prefix, hash } = form;
  const address = base58check.encode(hexToBytes(prefix + bytesToHex(hash)));
  return { address, hash, outScript: addressToOutScript(address).outScript };
}
