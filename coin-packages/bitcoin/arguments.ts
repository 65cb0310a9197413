/**
 * The script argument that precedes the inputs of a payment: recipient, change, and hashes over all inputs. Amounts for the
 * screen are big-endian; parts of the transaction are in its own format.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { SDKError } from 'card-sdk/error';
import { bytesField, numberField } from '../engine/argument';
import { ScriptType } from './chains';

export interface ArgumentInput {
  preTxHash: string;
  preIndex: number;
  value: bigint;
  sequence: number;
  outScript: Uint8Array;
}

/** The recipient's output. Script type numbers differ between chains. */
export interface ArgumentOutput {
  scriptType: number;
  payload: Uint8Array;
  value: bigint;
  /** The amount of an Omni token that is sent along, in its smallest unit. */
  token?: bigint | undefined;
}

export interface ArgumentContent {
  scriptType: ScriptType;
  inputs: ArgumentInput[];
  output: ArgumentOutput;
  change?: ArgumentChange | undefined;
}

export interface ArgumentChange {
  value: bigint;
  path: string;
}

/** Little-endian. */
export const toReverseUintBuffer = (value: number | bigint, width: number): Uint8Array =>
  hexToBytes(numberField(value, width, 'value')).reverse();

export const outPointOf = ({ preTxHash, preIndex }: Pick<ArgumentInput, 'preTxHash' | 'preIndex'>) =>
  concatBytes(hexToBytes(bytesField(preTxHash, 32, 'preTxHash')).reverse(), toReverseUintBuffer(preIndex, 4));

type Part = (input: ArgumentInput) => Uint8Array;

export const sequenceOf: Part = ({ sequence }) => toReverseUintBuffer(sequence, 4);
const hashOnce = (inputs: ArgumentInput[], part: Part) => sha256(concatBytes(...inputs.map(part)));
const hash = (inputs: ArgumentInput[], part: Part) => bytesToHex(hashOnce(inputs, part));
const hashTwice = (inputs: ArgumentInput[], part: Part) => bytesToHex(sha256(hashOnce(inputs, part)));

const amount = (value: bigint) => numberField(value, 8, 'amount');

export const recipient = (output: ArgumentOutput): string[] => [
  numberField(output.scriptType, 1, 'script type'),
  amount(output.value),
  ...(output.token === undefined ? [] : [amount(output.token)]),
  bytesToHex(output.payload).padStart(64, '0'),
];

const PATH_BYTES = 21;

export const changeBlock = (change: ArgumentChange | undefined, scriptType: number): string[] =>
  change
    ? [
        '01',
        numberField(scriptType, 1, 'script type'),
        amount(change.value),
        bytesField(change.path, PATH_BYTES, 'change path'),
      ]
    : ['00'.repeat(1 + 1 + 8 + PATH_BYTES)];

const VERSION = '02000000';
const LOCK_TIME = '00000000';
const RESERVED = '00000000';
const SIGHASH_ALL = '01000000';

/** For all scripts except taproot; 136 bytes. */
export function getBTCArgument(content: ArgumentContent): string[] {
  if (content.output.scriptType === ScriptType.P2TR)
    throw new SDKError('getBTCArgument', 'OutputHash Undefined');
  return [
    ...recipient(content.output),
    ...changeBlock(content.change, content.scriptType),
    hashTwice(content.inputs, outPointOf),
    hashTwice(content.inputs, sequenceOf),
  ];
}

/** Older scripts expect the token amount at the end. */
export const getUSDTArgument = ({ output, ...content }: ArgumentContent): string[] => [
  ...getBTCArgument({ ...content, output: { ...output, token: undefined } }),
  amount(output.token ?? 0n),
];

export function assertSequencesAreAllSame(inputs: readonly { sequence: number }[]): void {
  const sequences = inputs.map(({ sequence }) => sequence);
  if (sequences.some(sequence => sequence !== sequences[0]))
    throw new SDKError(
      'assertSequencesAreAllSame',
      `All inputs must share the same sequence, got [${sequences.join(', ')}]`,
    );
}

/** For segwit's first version, 156 bytes (BIP 143). */
export function getWitness0Argument(content: ArgumentContent): string[] {
  const { inputs } = content;
  const [first] = inputs;
  if (!first) throw new SDKError('getWitness0Argument', 'Inputs must not be empty');
  assertSequencesAreAllSame(inputs);
  return [
    VERSION,
    hashTwice(inputs, outPointOf),
    hashTwice(inputs, sequenceOf),
    RESERVED,
    ...recipient(content.output),
    ...changeBlock(content.change, content.scriptType),
    bytesToHex(sequenceOf(first)),
    LOCK_TIME,
    SIGHASH_ALL,
  ];
}

/** The same with the amount of a token, 164 bytes. Such a payment can always be replaced. */
export function getUSDTNewArgument(content: ArgumentContent): string[] {
  if (content.output.scriptType === ScriptType.P2TR)
    throw new SDKError('getUSDTNewArgument', 'OutputHash Undefined');
  return [...getWitness0Argument(content).slice(0, -3), 'fdffffff', LOCK_TIME, SIGHASH_ALL];
}

/** For taproot, 212 bytes (BIP 341). */
export const getWitness1Argument = (content: ArgumentContent): string[] => [
  VERSION,
  LOCK_TIME,
  hash(content.inputs, outPointOf),
  hash(content.inputs, ({ value }) => toReverseUintBuffer(value, 8)),
  hash(content.inputs, ({ outScript }) => concatBytes(Uint8Array.of(outScript.length), outScript)),
  hash(content.inputs, sequenceOf),
  RESERVED,
  ...recipient(content.output),
  ...changeBlock(content.change, content.scriptType),
];
