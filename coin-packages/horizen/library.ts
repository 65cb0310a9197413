/**
 * Horizen payments. Every output script ends with a reference to a block of this chain, so that the payment can't be
 * replayed on another chain.
 */
import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { BTCArray, RawInput, RawOutput, Script } from '@scure/btc-signer/script.js';
import { hash160 } from '@scure/btc-signer/utils.js';
import { SDKError } from 'card-sdk/error';
import { toReverseUintBuffer as littleEndian } from '../bitcoin/arguments';
import {
  type AddressPrefixes,
  base58check,
  type PaidScript,
  readAddress,
  ScriptType,
} from '../zcash/address';

export interface ZenBlock {
  /** In the byte order of nodes and block explorers. */
  blockHash: string;
  blockHeight: number;
}

export interface ZenInput {
  preTxHash: string;
  preIndex: number;
  sequence?: number | undefined;
  addressIndex: number;
  /** The whole script of the output that is spent, in hex. */
  scriptPubKey: string;
}

export interface ZenPayment {
  scriptType: ScriptType;
  inputs: readonly ZenInput[];
  output: ZenBlock & { address: string; value: number | string | bigint };
  change?: (ZenBlock & { addressIndex: number; value: number | string | bigint }) | undefined;
}

const PREFIXES: AddressPrefixes = { [ScriptType.P2PKH]: '2089', [ScriptType.P2SH]: '2096' };

/** The script doesn't contain the reference to a block yet. */
export function addressToOutScript(address: string): PaidScript {
  const paid = readAddress(address, PREFIXES);
  if (!paid) throw new SDKError('addressToOutScript', `Invalid Address '${address}'`);
  return paid;
}

export function requireScriptType(caller: string, scriptType: number): void {
  if (scriptType !== ScriptType.P2PKH && scriptType !== ScriptType.P2SH)
    throw new SDKError(caller, `Unsupport ScriptType '${scriptType}'`);
}

/** The address of the key itself, whatever the type. */
export function pubkeyToAddressAndOutScript(publicKey: Uint8Array, scriptType: ScriptType) {
  requireScriptType('pubkeyToAddressAndOutScript', scriptType);
  const hash = hash160(publicKey);
  const address = base58check.encode(concatBytes(hexToBytes(PREFIXES[ScriptType.P2PKH]), hash));
  return { address, hash, outScript: addressToOutScript(address).outScript };
}

const OP_CHECKBLOCKATHEIGHT = 0xb4;

/** A script's number: as few bytes as it needs, the highest bit left for its sign. */
function heightBytes(height: number): Uint8Array {
  const bytes = [];
  for (let rest = height; rest > 0; rest = Math.floor(rest / 256)) bytes.push(rest % 256);
  if ((bytes.at(-1) ?? 0) > 0x7f) bytes.push(0);
  return Uint8Array.from(bytes);
}

function bindToBlock(outScript: Uint8Array, { blockHash, blockHeight }: ZenBlock): Uint8Array {
  const hash = hexToBytes(blockHash).reverse();
  const height = heightBytes(blockHeight);
  return concatBytes(
    ...[outScript, Uint8Array.of(hash.length), hash, Uint8Array.of(height.length), height],
    Uint8Array.of(OP_CHECKBLOCKATHEIGHT),
  );
}

export interface PreparedInput {
  publicKey: Uint8Array;
  txid: Uint8Array;
  index: number;
  sequence: number;
  /** Of the block in the spent script, as nodes show it; the height with its most significant byte first. */
  blockHash: Uint8Array;
  blockHeight: Uint8Array;
}

export interface PreparedData {
  inputs: PreparedInput[];
  outputs: { amount: bigint; script: Uint8Array }[];
}

const PLAIN_SCRIPT_BYTES = { [ScriptType.P2PKH]: 25, [ScriptType.P2SH]: 23 };

function readBlock(scriptPubKey: string, scriptType: ScriptType) {
  const script = hexToBytes(scriptPubKey).subarray(PLAIN_SCRIPT_BYTES[scriptType]);
  const [hashLength = 0] = script;
  const rest = script.subarray(1 + hashLength);
  const [heightLength = 0] = rest;
  return {
    blockHash: script.slice(1, 1 + hashLength).reverse(),
    blockHeight: rest.slice(1, 1 + heightLength).reverse(),
  };
}

/** Finds the public key of an address by its index. */
export type KeyOf = (addressIndex: number) => Uint8Array | undefined;

export function createUnsignedTransactions(
  { scriptType, inputs, output, change }: ZenPayment,
  keyOf: KeyOf,
): PreparedData {
  const requireKey = (addressIndex: number) => {
    const key = keyOf(addressIndex);
    if (!key) throw new SDKError('createUnsignedTransactions', 'Public Key not exists !!');
    return key;
  };
  const preparedInputs = inputs.map(input => ({
    publicKey: requireKey(input.addressIndex),
    txid: hexToBytes(input.preTxHash),
    index: input.preIndex,
    sequence: input.sequence || 0xffffffff,
    ...readBlock(input.scriptPubKey, scriptType),
  }));
  const paid = addressToOutScript(output.address).outScript;
  const outputs = [{ amount: BigInt(output.value), script: bindToBlock(paid, output) }];
  if (change) {
    const { outScript } = pubkeyToAddressAndOutScript(requireKey(change.addressIndex), scriptType);
    outputs.push({ amount: BigInt(change.value), script: bindToBlock(outScript, change) });
  }
  return { inputs: preparedInputs, outputs };
}

const VERSION = 1;
const LOCK_TIME = 0;
/** Each signature covers its own input, and all outputs. */
const HASH_TYPE = 0x81;

/** Signatures are DER. Only the outputs name blocks. */
export function composeFinalTransaction(
  scriptType: ScriptType,
  { inputs, outputs }: PreparedData,
  signatures: readonly Uint8Array[],
): Uint8Array {
  requireScriptType('composeFinalTransaction', scriptType);
  const signedInputs = inputs.map(({ txid, index, sequence, publicKey }, position) => {
    const signature = signatures[position];
    if (!signature) throw new SDKError('composeFinalTransaction', `Input ${position} is not signed`);
    const finalScriptSig = Script.encode([concatBytes(signature, Uint8Array.of(HASH_TYPE)), publicKey]);
    return { txid, index, sequence, finalScriptSig };
  });
  return concatBytes(
    littleEndian(VERSION, 4),
    BTCArray(RawInput).encode(signedInputs),
    BTCArray(RawOutput).encode(outputs),
    littleEndian(LOCK_TIME, 4),
  );
}
