/** Transparent Zcash payments with one recipient; the change goes back to the sender. */
import { blake2b } from '@noble/hashes/blake2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { BTCArray, RawInput, RawOutput, Script } from '@scure/btc-signer/script.js';
import { SDKError } from 'card-sdk/error';
import { toReverseUintBuffer as littleEndian } from '../bitcoin/arguments';
import { addressToOutScript, pubkeyToAddressAndOutScript, ScriptType } from './address';

/** The transaction versions of Sapling (ZIP-243) and NU5 (ZIP-225). The highest bit marks Overwinter. */
const txVersions = {
  V4: { header: 0x80000004, groupId: 0x892f2085 },
  V5: { header: 0x80000005, groupId: 0x26a7270a },
} as const;

/** Amounts are in zatoshi. */
export interface ZcashPayment {
  /** The kind of address that all inputs come from, and that the change goes to. */
  scriptType: ScriptType;
  inputs: readonly { preTxHash: string; preIndex: number; preValue: string | bigint }[];
  output: { address: string; value: string | bigint };
  /** Absent when nothing is left over. */
  change?: { value: string | bigint } | undefined;
  /** The ID of the consensus rules in the next block (ZIP-200). */
  branchId: number;
  /** The last block that can take the transaction. The older form goes without. */
  expiryHeight: number;
}

export interface UnsignedPayment {
  scriptType: ScriptType;
  /** All inputs and the change belong to it; compressed. */
  publicKey: Uint8Array;
  inputs: { txid: Uint8Array; index: number; value: bigint }[];
  outputs: { amount: bigint; script: Uint8Array }[];
  branchId: number;
  expiryHeight: number;
}

const SEQUENCE = 0xffffffff;
const LOCK_TIME = 0;

/** Each signature covers its own input, and all outputs. */
const HASH_TYPE = 0x81;

export function createUnsignedTransactions(
  { scriptType, inputs, output, change, branchId, expiryHeight }: ZcashPayment,
  publicKey: Uint8Array,
): UnsignedPayment {
  const outputs = [{ amount: BigInt(output.value), script: addressToOutScript(output.address).outScript }];
  if (change) {
    const { outScript } = pubkeyToAddressAndOutScript(publicKey, scriptType);
    outputs.push({ amount: BigInt(change.value), script: outScript });
  }
  return {
    scriptType,
    publicKey,
    inputs: inputs.map(({ preTxHash, preIndex, preValue }) => ({
      txid: hexToBytes(preTxHash),
      index: preIndex,
      value: BigInt(preValue),
    })),
    outputs,
    branchId,
    expiryHeight,
  };
}

const Inputs = BTCArray(RawInput);
const Outputs = BTCArray(RawOutput);

const hashFor = (personalization: Uint8Array | string, ...parts: Uint8Array[]) =>
  blake2b(concatBytes(...parts), {
    dkLen: 32,
    personalization: typeof personalization === 'string' ? utf8ToBytes(personalization) : personalization,
  });

const headOf = ({ header, groupId }: { header: number; groupId: number }) =>
  concatBytes(littleEndian(header, 4), littleEndian(groupId, 4));

const NO_VALUE = new Uint8Array(8);
const NO_EXPIRY = new Uint8Array(4);

const hashOfTransaction = (branchId: Uint8Array, header: Uint8Array, transparent: Uint8Array) =>
  hashFor(
    concatBytes(utf8ToBytes('ZcashTxHash_'), branchId),
    ...[hashFor('ZTxIdHeadersHash', header), transparent],
    ...[hashFor('ZTxIdSaplingHash'), hashFor('ZTxIdOrchardHash')],
  );

const headerOfV5 = ({ branchId, expiryHeight }: UnsignedPayment) =>
  concatBytes(
    ...[headOf(txVersions.V5), littleEndian(branchId, 4)],
    ...[littleEndian(LOCK_TIME, 4), littleEndian(expiryHeight, 4)],
  );

const outpointOf = ({ txid, index }: { txid: Uint8Array; index: number }) =>
  concatBytes(Uint8Array.from(txid).reverse(), littleEndian(index, 4));

/** The digests that the key signs for each input of a version 5 transaction (ZIP-244, "Signature Digest"). */
export function digestsOfV5(unsigned: UnsignedPayment): Uint8Array[] {
  const { publicKey, inputs, outputs, branchId } = unsigned;
  const { outScript: script } = pubkeyToAddressAndOutScript(publicKey, ScriptType.P2PKH);
  return inputs.map(input =>
    hashOfTransaction(
      littleEndian(branchId, 4),
      headerOfV5(unsigned),
      hashFor(
        ...(['ZTxIdTranspaHash', Uint8Array.of(HASH_TYPE)] as const),
        // Hashes of nothing, where other signatures would cover all inputs.
        ...[hashFor('ZTxIdPrevoutHash'), hashFor('ZTxTrAmountsHash')],
        ...[hashFor('ZTxTrScriptsHash'), hashFor('ZTxIdSequencHash')],
        hashFor('ZTxIdOutputsHash', ...outputs.map(output => RawOutput.encode(output))),
        hashFor(
          ...(['Zcash___TxInHash', outpointOf(input), littleEndian(input.value, 8)] as const),
          ...[Uint8Array.of(script.length), script, littleEndian(SEQUENCE, 4)],
        ),
      ),
    ),
  );
}

function writeInputs(
  { scriptType, publicKey, inputs }: UnsignedPayment,
  signatures: readonly Uint8Array[],
): Uint8Array {
  if (scriptType !== ScriptType.P2PKH)
    throw new SDKError('composeFinalTransaction', `Unsupport ScriptType : ${scriptType}`);
  return Inputs.encode(
    inputs.map(({ txid, index }, position) => {
      const signature = signatures[position];
      if (!signature) throw new SDKError('composeFinalTransaction', `Input ${position} is not signed`);
      const signatureAndType = concatBytes(signature, Uint8Array.of(HASH_TYPE));
      const finalScriptSig = Script.encode([signatureAndType, publicKey]);
      return { txid, index, finalScriptSig, sequence: SEQUENCE };
    }),
  );
}

/** The signed transaction in version 4. Signatures are DER. */
export const composeFinalTransaction = (
  unsigned: UnsignedPayment,
  signatures: readonly Uint8Array[],
): Uint8Array =>
  concatBytes(
    headOf(txVersions.V4),
    writeInputs(unsigned, signatures),
    Outputs.encode(unsigned.outputs),
    ...[littleEndian(LOCK_TIME, 4), NO_EXPIRY, NO_VALUE],
    // No spends and outputs of Sapling, and no joined ones of Sprout.
    Uint8Array.of(0, 0, 0),
  );

export const composeFinalV5Transaction = (
  unsigned: UnsignedPayment,
  signatures: readonly Uint8Array[],
): Uint8Array =>
  concatBytes(
    headerOfV5(unsigned),
    writeInputs(unsigned, signatures),
    Outputs.encode(unsigned.outputs),
    // No spends and outputs of Sapling, and no actions of Orchard.
    Uint8Array.of(0, 0, 0),
  );

export interface ReadTransaction {
  txId: string;
  inputs: { txId: string; index: number }[];
  /** Scripts are hex. */
  outputs: { script: string; amount: bigint }[];
  expiryHeight: number;
}

const readNumber = (bytes: Uint8Array): number =>
  new DataView(bytes.buffer, bytes.byteOffset).getUint32(0, true);

/** Reads a transaction that this package has written. */
export function readTransaction(hex: string): ReadTransaction {
  const bytes = hexToBytes(hex);
  const isV5 = bytes[0] === 5;
  const head = bytes.subarray(0, isV5 ? 20 : 8);
  const body = bytes.subarray(head.length);
  const inputs = Inputs.decode(body, { allowUnreadBytes: true });
  const rest = body.subarray(Inputs.encode(inputs).length);
  const outputs = Outputs.decode(rest, { allowUnreadBytes: true });
  // The expiry height: at the end of the head in version 5, behind the lock time in version 4.
  const expiry = isV5 ? head.subarray(16) : rest.subarray(Outputs.encode(outputs).length + 4);
  const id = isV5 ? idOfV5(head, inputs, outputs) : sha256(sha256(bytes));
  return {
    txId: bytesToHex(id.reverse()),
    inputs: inputs.map(({ txid, index }) => ({ txId: bytesToHex(txid), index })),
    outputs: outputs.map(({ script, amount }) => ({ script: bytesToHex(script), amount })),
    expiryHeight: readNumber(expiry),
  };
}

/** ZIP-244: signatures don't change it. */
function idOfV5(
  head: Uint8Array,
  inputs: { txid: Uint8Array; index: number; sequence: number }[],
  outputs: { amount: bigint; script: Uint8Array }[],
): Uint8Array {
  return hashOfTransaction(
    head.subarray(8, 12),
    head,
    hashFor(
      'ZTxIdTranspaHash',
      hashFor('ZTxIdPrevoutHash', ...inputs.map(outpointOf)),
      hashFor('ZTxIdSequencHash', ...inputs.map(({ sequence }) => littleEndian(sequence, 4))),
      hashFor('ZTxIdOutputsHash', ...outputs.map(output => RawOutput.encode(output))),
    ),
  );
}
