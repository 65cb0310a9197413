/** The digest that the key of a transparent input signs. Both the simulated card and the simulated node use this. */
import { blake2b } from '@noble/hashes/blake2.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';

/** All fields are in the transaction's own encoding. */
export interface SignedInput {
  version: 4 | 5;
  branchId: Uint8Array;
  lockTime: Uint8Array;
  expiryHeight: Uint8Array;
  /** Each with its amount in front. */
  outputs: readonly Uint8Array[];
  outpoint: Uint8Array;
  value: Uint8Array;
  /** Of the output that is spent, with its length in front. */
  script: Uint8Array;
  sequence: Uint8Array;
  hashType: number;
  /** Only for signatures that cover all inputs. */
  all?: Record<'outpoints' | 'values' | 'scripts' | 'sequences', readonly Uint8Array[]>;
}

const HEADS = {
  4: Uint8Array.of(0x04, 0, 0, 0x80, 0x85, 0x20, 0x2f, 0x89),
  5: Uint8Array.of(0x05, 0, 0, 0x80, 0x0a, 0x27, 0xa7, 0x26),
};

const hash = (name: string, ...parts: Uint8Array[]) =>
  blake2b(concatBytes(...parts), { dkLen: 32, personalization: utf8ToBytes(name) });
const hashOfBranch = (name: string, branchId: Uint8Array, ...parts: Uint8Array[]) =>
  blake2b(concatBytes(...parts), {
    dkLen: 32,
    personalization: concatBytes(utf8ToBytes(name), branchId),
  });

/** ZIP-243, for signatures that leave the other inputs open. */
function digestOfV4(input: SignedInput): Uint8Array {
  const none = new Uint8Array(32);
  return hashOfBranch(
    'ZcashSigHash',
    input.branchId,
    ...[HEADS[4], none, none, hash('ZcashOutputsHash', ...input.outputs), none, none, none],
    ...[input.lockTime, input.expiryHeight, new Uint8Array(8), Uint8Array.of(input.hashType, 0, 0, 0)],
    ...[input.outpoint, input.script, input.value, input.sequence],
  );
}

/** ZIP-244. */
function digestOfV5(input: SignedInput): Uint8Array {
  const { outpoints = [], values = [], scripts = [], sequences = [] } = input.all ?? {};
  return hashOfBranch(
    'ZcashTxHash_',
    input.branchId,
    hash('ZTxIdHeadersHash', HEADS[5], input.branchId, input.lockTime, input.expiryHeight),
    hash(
      'ZTxIdTranspaHash',
      Uint8Array.of(input.hashType),
      hash('ZTxIdPrevoutHash', ...outpoints),
      hash('ZTxTrAmountsHash', ...values),
      hash('ZTxTrScriptsHash', ...scripts),
      hash('ZTxIdSequencHash', ...sequences),
      hash('ZTxIdOutputsHash', ...input.outputs),
      hash('Zcash___TxInHash', input.outpoint, input.value, input.script, input.sequence),
    ),
    hash('ZTxIdSaplingHash'),
    hash('ZTxIdOrchardHash'),
  );
}

export const digestOf = (input: SignedInput): Uint8Array =>
  input.version === 5 ? digestOfV5(input) : digestOfV4(input);
