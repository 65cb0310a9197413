/**
 * Builds payments of the Bitcoin family: one recipient, and the change. The software wallet and the cards only differ in who
 * signs the digests.
 */

import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { Address, OutScript } from '@scure/btc-signer/payment.js';
import { Script } from '@scure/btc-signer/script.js';
import { Transaction } from '@scure/btc-signer/transaction.js';
import {
  concatBytes,
  hash160,
  signECDSA,
  signSchnorr,
  taprootTweakPrivKey,
  taprootTweakPubkey,
} from '@scure/btc-signer/utils.js';
import { SDKError } from 'card-sdk/error';
import { delay } from '@/utils/delay';
import { numberField } from '../engine/argument';
import type { ArgumentInput } from './arguments';
import { readCashAddress, refuseScriptType, ScriptType, type UtxoChain } from './chains';
import {
  type DigestContent,
  digestsOfWitness0,
  digestsOfWitness1,
  digestsWithoutWitness,
  messagesOfWitness0,
  outputsOf,
} from './digests';

export { hash160, Transaction };

export interface PaidScript {
  scriptType: ScriptType;
  outScript: Uint8Array;
  /** The hash of a key or script, or the key itself for taproot. */
  payload: Uint8Array;
}

const SCRIPT_TYPES = {
  pkh: ScriptType.P2PKH,
  sh: ScriptType.P2SH_P2WPKH,
  wpkh: ScriptType.P2WPKH,
  wsh: ScriptType.P2WSH,
  tr: ScriptType.P2TR,
} as const;

export function addressToOutScript(chain: UtxoChain, address: string): PaidScript {
  const cash = chain.hasForkId ? readCashAddress(address) : undefined;
  if (!cash && !chain.addresses.test(address))
    throw new SDKError('addressToOutScript', chain.refuse(address));
  const paid = cash ?? Address(chain.network).decode(address);
  if (!(paid.type in SCRIPT_TYPES)) throw new SDKError('addressToOutScript', chain.refuse(address));
  const payload = 'hash' in paid ? paid.hash : (paid as { pubkey: Uint8Array }).pubkey;
  const scriptType = SCRIPT_TYPES[paid.type as keyof typeof SCRIPT_TYPES];
  return { scriptType, outScript: OutScript.encode(paid), payload };
}

/** Throws for scripts without an address. */
export const outScriptToAddress = ({ network }: UtxoChain, script: Uint8Array): string =>
  Address(network).encode(OutScript.decode(script));

/** The taproot output key of a key without scripts (BIP-86). */
export const tweak = (publicKey: Uint8Array): Uint8Array =>
  taprootTweakPubkey(publicKey.subarray(1), new Uint8Array())[0];

const payToKeyHash = (publicKey: Uint8Array) => OutScript.encode({ type: 'pkh', hash: hash160(publicKey) });
const payToWitness = (publicKey: Uint8Array) => OutScript.encode({ type: 'wpkh', hash: hash160(publicKey) });

/** The output script for an address of this key. For taproot, pass the output key. */
function pubkeyToOutScript(publicKey: Uint8Array, scriptType: ScriptType): Uint8Array {
  switch (scriptType) {
    case ScriptType.P2PKH:
      return payToKeyHash(publicKey);
    case ScriptType.P2SH_P2WPKH:
      return OutScript.encode({ type: 'sh', hash: hash160(payToWitness(publicKey)) });
    case ScriptType.P2WPKH:
      return payToWitness(publicKey);
    case ScriptType.P2TR:
      return OutScript.encode({ type: 'tr', pubkey: publicKey.subarray(-32) });
    default:
      return refuseScriptType('pubkeyToOutScript', scriptType);
  }
}

export interface UtxoInput {
  /** In the byte order of block explorers. */
  preTxHash: string;
  preIndex: number;
  /** In the smallest unit, as all values here. */
  preValue: number | string | bigint;
  sequence?: number | undefined;
  addressIndex: number;
  /** The first level of the key's path; 44 when absent. */
  purposeIndex?: number | undefined;
}

export interface UtxoPayment {
  scriptType: ScriptType;
  inputs: readonly UtxoInput[];
  output: {
    address: string;
    value: number | string | bigint;
    /** The USDT amount of an Omni transfer, in its smallest unit. */
    token?: bigint | undefined;
  };
  /** Absent if there is no change. */
  change?: { addressIndex: number; purposeIndex?: number | undefined; value: number | string | bigint };
}

/** The scripts of inputs are made here, and those of recipients were read from their addresses. */
const OPEN = { allowUnknownInputs: true, allowUnknownOutputs: true, disableScriptCheck: true };

const FINAL_SEQUENCE = 0xffffffff;

/** The outputs for the recipient, and the sender's own script, which gets the change. */
export function describePayment(chain: UtxoChain, { output }: UtxoPayment, sender: string) {
  const scriptOf = (address: string) => bytesToHex(addressToOutScript(chain, address).outScript);
  const paid = { script: scriptOf(output.address), amount: BigInt(output.value) };
  const tokens =
    output.token === undefined ? [] : [{ script: bytesToHex(sendUSDT(output.token)), amount: 0n }];
  return { outputs: [paid, ...tokens], own: scriptOf(sender) };
}

const USDT = 31;

/** An Omni "simple send", version 0. The tokens go to the other recipient of the transaction. */
const sendUSDT = (amount: bigint): Uint8Array =>
  Script.encode([
    'RETURN',
    concatBytes(
      utf8ToBytes('omni'),
      hexToBytes('00000000'),
      hexToBytes(numberField(USDT, 4, 'token')),
      hexToBytes(numberField(amount, 8, 'token amount')),
    ),
  ]);

/** The compressed public key of an input or of the change; for taproot the output key. */
export type KeyOf = (owner: { addressIndex: number; purposeIndex?: number | undefined }) => Uint8Array;

export interface UnsignedPayment {
  chain: UtxoChain;
  scriptType: ScriptType;
  transaction: Transaction;
  inputs: (ArgumentInput & { publicKey: Uint8Array })[];
}

export function createUnsignedTransactions(
  chain: UtxoChain,
  { scriptType, inputs, output, change }: UtxoPayment,
  keyOf: KeyOf,
): UnsignedPayment {
  const transaction = new Transaction({ version: chain.version, ...OPEN });
  const spent = inputs.map(input => {
    const { preTxHash, preIndex, preValue, sequence } = input;
    const publicKey = keyOf(input);
    return {
      preTxHash,
      preIndex,
      value: BigInt(preValue),
      sequence: sequence || FINAL_SEQUENCE,
      outScript: pubkeyToOutScript(publicKey, scriptType),
      publicKey,
    };
  });
  for (const { preTxHash, preIndex, sequence } of spent) {
    transaction.addInput({ txid: preTxHash, index: preIndex, sequence });
  }
  const { outScript } = addressToOutScript(chain, output.address);
  transaction.addOutput({ script: outScript, amount: BigInt(output.value) });
  if (output.token !== undefined) transaction.addOutput({ script: sendUSDT(output.token), amount: 0n });
  if (change) {
    const script = pubkeyToOutScript(keyOf(change), scriptType);
    transaction.addOutput({ script, amount: BigInt(change.value) });
  }
  return { chain, scriptType, transaction, inputs: spent };
}

const SEGWIT_HASH_TYPE = 0x01;

function contentOf({ chain, transaction, inputs }: UnsignedPayment): DigestContent {
  const outputs = Array.from({ length: transaction.outputsLength }, (_, position) => {
    const { script = new Uint8Array(), amount = 0n } = transaction.getOutput(position);
    return { script, amount };
  });
  return { version: chain.version, inputs, outputs };
}

const witnessOf = (unsigned: UnsignedPayment): Parameters<typeof messagesOfWitness0> => [
  contentOf(unsigned),
  unsigned.inputs.map(({ publicKey }) => payToKeyHash(publicKey)),
  unsigned.chain.hasForkId ? unsigned.chain.hashType : SEGWIT_HASH_TYPE,
];

/** The digests of all inputs, in order. */
export function digestsOf(unsigned: UnsignedPayment): Uint8Array[] {
  const { chain, scriptType } = unsigned;
  if (scriptType === ScriptType.P2TR) return digestsOfWitness1(contentOf(unsigned));
  if (scriptType === ScriptType.P2PKH && !chain.hasForkId)
    return digestsWithoutWitness(contentOf(unsigned), chain.hashType);
  return digestsOfWitness0(...witnessOf(unsigned));
}

/** For cards that hash by themselves: the messages of all inputs, and the serialized outputs. */
const readableOf = (unsigned: UnsignedPayment) => ({
  messages: messagesOfWitness0(...witnessOf(unsigned)),
  outputs: outputsOf(contentOf(unsigned)),
});

/** The signed transaction in hex. Signatures are DER, and 64 bytes for taproot. */
export function composeFinalTransaction(
  { chain, scriptType, transaction, inputs }: UnsignedPayment,
  signatures: readonly Uint8Array[],
  hashType = chain.hashType,
): string {
  inputs.forEach(({ publicKey }, index) => {
    const signature = signatures[index];
    if (!signature) throw new SDKError('composeFinalTransaction', `Input ${index} is not signed`);
    const withType = (type: number) => concatBytes(signature, Uint8Array.of(type));
    const witness = [withType(SEGWIT_HASH_TYPE), publicKey];
    const final = {
      [ScriptType.P2PKH]: { finalScriptSig: Script.encode([withType(hashType), publicKey]) },
      [ScriptType.P2SH_P2WPKH]: {
        finalScriptSig: Script.encode([payToWitness(publicKey)]),
        finalScriptWitness: witness,
      },
      [ScriptType.P2WPKH]: { finalScriptWitness: witness },
      [ScriptType.P2TR]: { finalScriptWitness: [signature] },
      [ScriptType.P2WSH]: undefined,
    }[scriptType];
    if (!final) refuseScriptType('composeFinalTransaction', scriptType);
    transaction.updateInput(index, final, true);
  });
  return transaction.hex;
}

/** Gives one signature for each digest, in the same order: in DER, or 64 bytes for taproot. */
type SignDigests = (digests: Uint8Array[]) => Promise<Uint8Array[]>;

/** Builds, signs and serializes a payment. Resolves to hex. */
export async function signPayment(
  chain: UtxoChain,
  payment: UtxoPayment,
  publicKey: Uint8Array,
  sign: SignDigests,
): Promise<string> {
  const spent = payment.scriptType === ScriptType.P2TR ? tweak(publicKey) : publicKey;
  const unsigned = createUnsignedTransactions(chain, payment, () => spent);
  return composeFinalTransaction(unsigned, await sign(digestsOf(unsigned)));
}

/** The same for cards that hash by themselves. */
export async function signReadablePayment(
  chain: UtxoChain,
  payment: UtxoPayment,
  publicKey: Uint8Array,
  sign: (messages: Uint8Array[], outputs: Uint8Array) => Promise<Uint8Array[]>,
): Promise<string> {
  const unsigned = createUnsignedTransactions(chain, payment, () => publicKey);
  const { messages, outputs } = readableOf(unsigned);
  return composeFinalTransaction(unsigned, await sign(messages, outputs));
}

/** Signs with the software wallet's key, without blocking the screen between signatures. */
export function createSigner({ scriptType }: UtxoPayment, privateKey: Uint8Array): SignDigests {
  const tweaked = scriptType === ScriptType.P2TR ? taprootTweakPrivKey(privateKey) : undefined;
  return async digests => {
    const signatures: Uint8Array[] = [];
    for (const digest of digests) {
      signatures.push(tweaked ? signSchnorr(digest, tweaked) : signECDSA(digest, privateKey));
      await delay(0);
    }
    return signatures;
  };
}

export interface ReadTransaction {
  txId: string;
  inputs: { txId: string; index: number }[];
  /** Scripts are hex. */
  outputs: { script: string; amount: bigint }[];
}

export function readTransaction(hex: string): ReadTransaction {
  const transaction = Transaction.fromRaw(hexToBytes(hex), OPEN);
  const inputs = Array.from({ length: transaction.inputsLength }, (_, position) => {
    const { txid = new Uint8Array(), index = 0 } = transaction.getInput(position);
    return { txId: bytesToHex(txid), index };
  });
  const outputs = Array.from({ length: transaction.outputsLength }, (_, position) => {
    const { script = new Uint8Array(), amount = 0n } = transaction.getOutput(position);
    return { script: bytesToHex(script), amount };
  });
  return { txId: transaction.id, inputs, outputs };
}
