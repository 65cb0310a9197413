/** Kaspa transactions with one recipient; the change goes back to the sender. */

import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { schnorr } from '@/utils/curves/secp256k1';
import { toReverseUintBuffer as littleEndian } from '../bitcoin/arguments';
import { AddressVersion, decodeAddressVersion, payToAddrScript } from './address';

/** Amounts are in sompi. */
export interface TransactionInput {
  txId: string;
  vout: number;
  address: string;
  value: bigint;
}

export interface TransactionOutput {
  address: string;
  value: bigint;
}

export interface TxData {
  inputs: readonly TransactionInput[];
  outputs: readonly TransactionOutput[];
  /** The sender's address, which gets the change. */
  address: string;
  fee: bigint;
}

/** A transaction as the network's nodes accept it. Numbers that may exceed `Number.MAX_SAFE_INTEGER` are strings. */
export interface SubmittedTransaction {
  transaction: {
    version: number;
    inputs: {
      previousOutpoint: { transactionId: string; index: number };
      signatureScript: string;
      sequence: string;
      sigOpCount: number;
    }[];
    outputs: { amount: string; scriptPublicKey: { version: number; scriptPublicKey: string } }[];
    lockTime: string;
    subnetworkId: string;
  };
  allowOrphan: boolean;
}

const VERSION = 0;
const SCRIPT_VERSION = 0;
/** No input has a relative lock time, and each has one signature. */
const SEQUENCE = 0n;
const SIG_OPS = 1;
const LOCK_TIME = 0n;
const GAS = 0n;
const NATIVE_SUBNETWORK = new Uint8Array(20);
const NO_PAYLOAD = new Uint8Array(32);
const SIGHASH_ALL = 1;

/** The network weighs bytes, bytes of scripts and signatures to check. */
export const MASS = { empty: 94, input: 118 + 1000 } as const;

/** An output to a Schnorr key is one byte shorter than others. */
export const massOfOutput = (address?: string): number => {
  const bytes = !address || decodeAddressVersion(address) === AddressVersion.PUBKEY ? 36 : 37;
  return 16 + bytes + 10 * bytes;
};

const hashWith = (key: string, ...parts: Uint8Array[]): Uint8Array =>
  blake2b(concatBytes(...parts), { dkLen: 32, key: utf8ToBytes(key) });
const signingHash = (...parts: Uint8Array[]) => hashWith('TransactionSigningHash', ...parts);

const withLength = (script: Uint8Array) => concatBytes(littleEndian(script.length, 8), script);
const writeScript = (script: Uint8Array) => concatBytes(littleEndian(SCRIPT_VERSION, 2), withLength(script));
const writeOutput = (value: bigint, script: Uint8Array) =>
  concatBytes(littleEndian(value, 8), writeScript(script));
const writeOutpoint = (txId: string, index: number) => concatBytes(hexToBytes(txId), littleEndian(index, 4));

/** The hashes over all inputs, which are part of every input's digest. */
export const hashInputs = (inputs: readonly TransactionInput[]): Uint8Array[] => [
  signingHash(...inputs.map(({ txId, vout }) => writeOutpoint(txId, vout))),
  signingHash(...inputs.map(() => littleEndian(SEQUENCE, 8))),
  signingHash(...inputs.map(() => Uint8Array.of(SIG_OPS))),
];

export class Transaction {
  #signatures: readonly Uint8Array[] = [];

  private constructor(
    readonly inputs: readonly TransactionInput[],
    /** The change is the last one, if there is any. */
    readonly outputs: readonly TransactionOutput[],
    readonly change: bigint,
  ) {}

  static fromTxData({ inputs, outputs, address, fee }: TxData): Transaction {
    const sum = (amounts: readonly { value: bigint }[]) =>
      amounts.reduce((total, { value }) => total + value, 0n);
    const change = sum(inputs) - sum(outputs) - fee;
    if (change < 0n) throw new Error('Kaspa transaction >>> the inputs do not cover amount and fee');
    return new Transaction(inputs, change ? [...outputs, { address, value: change }] : outputs, change);
  }

  getChange = (): bigint => this.change;

  getMass(): number {
    const outputs = this.outputs.reduce((mass, { address }) => mass + massOfOutput(address), 0);
    return MASS.empty + MASS.input * this.inputs.length + outputs;
  }

  /** The least fee. The rate is for 1000 units of mass, as nodes have it. */
  estimateFee = (rate: number): bigint => BigInt(Math.ceil((this.getMass() * rate) / 1000));

  /** The digests that the keys sign, one for each input. */
  getDigests(): Uint8Array[] {
    const common = hashInputs(this.inputs);
    const outputs = signingHash(
      ...this.outputs.map(({ address, value }) => writeOutput(value, payToAddrScript(address))),
    );
    return this.inputs.map(({ txId, vout, address, value }) =>
      signingHash(
        littleEndian(VERSION, 2),
        ...common,
        writeOutpoint(txId, vout),
        writeScript(payToAddrScript(address)),
        ...[littleEndian(value, 8), littleEndian(SEQUENCE, 8), Uint8Array.of(SIG_OPS)],
        outputs,
        ...[littleEndian(LOCK_TIME, 8), NATIVE_SUBNETWORK, littleEndian(GAS, 8), NO_PAYLOAD],
        Uint8Array.of(SIGHASH_ALL),
      ),
    );
  }

  /** Adds the signatures: 64 bytes each, in the order of the inputs. */
  attach(signatures: readonly Uint8Array[]): this {
    if (signatures.length !== this.inputs.length || signatures.some(({ length }) => length !== 64))
      throw new Error('Kaspa transaction >>> each input needs a signature of 64 bytes');
    this.#signatures = signatures;
    return this;
  }

  sign = (privateKey: Uint8Array): this =>
    this.attach(this.getDigests().map(digest => schnorr.sign(digest, privateKey)));

  /** The signed transaction as JSON. */
  getMessage(): string {
    if (!this.#signatures.length) throw new Error('Kaspa transaction >>> not signed');
    const message: SubmittedTransaction = {
      transaction: {
        version: VERSION,
        inputs: this.inputs.map(({ txId, vout }, index) => ({
          previousOutpoint: { transactionId: txId, index: vout },
          signatureScript: `41${bytesToHex(this.#signatures[index] ?? new Uint8Array())}01`,
          sequence: String(SEQUENCE),
          sigOpCount: SIG_OPS,
        })),
        outputs: this.outputs.map(({ address, value }) => ({
          amount: String(value),
          scriptPublicKey: {
            version: SCRIPT_VERSION,
            scriptPublicKey: bytesToHex(payToAddrScript(address)),
          },
        })),
        lockTime: String(LOCK_TIME),
        subnetworkId: bytesToHex(NATIVE_SUBNETWORK),
      },
      allowOrphan: false,
    };
    return JSON.stringify(message);
  }
}

/** The transaction's ID, which doesn't depend on the signatures. */
export function getTransactionId({ transaction }: SubmittedTransaction): string {
  const { version, inputs, outputs, lockTime, subnetworkId } = transaction;
  const id = hashWith(
    'TransactionID',
    littleEndian(version, 2),
    littleEndian(inputs.length, 8),
    ...inputs.map(({ previousOutpoint: { transactionId, index }, sequence }) =>
      concatBytes(
        writeOutpoint(transactionId, index),
        withLength(new Uint8Array()),
        littleEndian(BigInt(sequence), 8),
      ),
    ),
    littleEndian(outputs.length, 8),
    ...outputs.map(({ amount, scriptPublicKey }) =>
      writeOutput(BigInt(amount), hexToBytes(scriptPublicKey.scriptPublicKey)),
    ),
    ...[littleEndian(BigInt(lockTime), 8), hexToBytes(subnetworkId), littleEndian(GAS, 8)],
    withLength(new Uint8Array()),
  );
  return bytesToHex(id);
}
