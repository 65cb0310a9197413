/** The transaction reaches the card in parts. P1 tells which part it is. */
import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import {
  type Chip,
  type Command,
  type Handlers,
  Refusal,
  type Reply,
  requireThat,
  signed,
} from '../commands/handler';
import { keyAt } from '../commands/keyReads';
import { newSigningRun, sign, signingCommands } from '../commands/signing';
import { isSignature, isSignedByMaker, SIGNATURE_BYTES } from '../maker/signature';
import { TOKEN_BYTES } from '../maker/token';
import type { ProgramCard, Signing } from '../scripts/program';
import { endsWithSignature, headOf, splitAtSignature } from './signature';

const WHOLE_RECORD = 0x00;
const INPUT_SIGNATURE = 0x02;
const INPUT_RECORD = 0x03;
const MESSAGE = 0x07;
/** Outputs, by the chain and the kind of address that the card shows them with. */
const OUTPUTS = [0x00, 0x01, 0x04, 0x05, 0x06, 0x0c, 0x0d];

/** The parts of a transaction that the card has received so far. */
export interface Parts {
  /** Chunks of the part that is on its way. */
  chunks: Uint8Array[];
  /** With the maker's signature, or zeros. */
  token?: Uint8Array | undefined;
  message?: Uint8Array | undefined;
  outputs?: { bytes: Uint8Array; form: number } | undefined;
  inputSignature?: Uint8Array | undefined;
  change?: { keyId: Uint8Array; type: number } | undefined;
}

/** P2 is 00 for a part in one piece, else the number of the chunk; the last one is marked. */
function join(parts: Parts, { P2, data }: Command): Uint8Array | undefined {
  if (P2 === 0) parts.chunks = [];
  const isLast = P2 === 0 || !!(P2 & 0x80);
  parts.chunks.push(data);
  const number = P2 & 0x0f;
  requireThat(P2 === 0 || number === parts.chunks.length, '6b00');
  if (!isLast) return undefined;
  const whole = concatBytes(...parts.chunks);
  parts.chunks = [];
  return whole;
}

const programCard = (chip: Chip): ProgramCard => ({ publicKeyAt: path => keyAt(chip, path).publicKey });

/** Whatever is wrong with a record, the card returns the same status word. */
async function readOrRefuse(read: () => Promise<Signing>): Promise<Signing> {
  try {
    return await read();
  } catch (error) {
    console.debug('simulated card:', error);
    throw error instanceof Refusal ? error : new Refusal('6a80');
  }
}

function signParts(chip: Chip, signing: Signing, transaction?: Uint8Array): Reply {
  requireThat(chip.session.signing, '6985');
  return sign(chip, chip.session.signing, () => signing, transaction);
}

/**
 * Two zeros, read type, key ID, the bytes to sign; then the app's signature over all of it, made as if it were sent in
 * one piece.
 */
async function signRecord(chip: Chip, parts: Parts, command: Command, whole: Uint8Array): Promise<Reply> {
  const head = headOf({ ...command, P2: 0 });
  const { payload: record } = splitAtSignature(chip, whole, data => concatBytes(head, data));
  const signing = await readOrRefuse(async () => {
    const [{ decodeRlp, encodeRlp }, { readRecord }] = await Promise.all([
      import('ethers/utils'),
      import('./records'),
    ]);
    const [first, second, readType, keyId, payload, ...rest] = decodeRlp(record) as (string | string[])[];
    if (first !== '0x00' || second !== '0x00' || rest.length || payload === undefined)
      throw new Error('No record');
    const bytesOf = (item: unknown) => hexToBytes(String(item).slice(2));
    return readRecord(
      {
        readType: String(readType).slice(2),
        keyId: bytesOf(keyId),
        payload: bytesOf(Array.isArray(payload) ? encodeRlp(payload) : payload),
        token: parts.token,
        message: parts.message,
      },
      programCard(chip),
    );
  });
  return signParts(chip, signing);
}

async function signInput(chip: Chip, parts: Parts, command: Command): Promise<Reply> {
  const { outputs, inputSignature, change } = parts;
  const { speaker } = chip.session;
  requireThat(outputs && inputSignature && speaker, '6985');
  parts.inputSignature = undefined;
  const text = concatBytes(headOf(command), command.data);
  requireThat(isSignature(text, inputSignature, hexToBytes(speaker.publicKey)), '6982');
  const signing = await readOrRefuse(async () =>
    (await import('./utxo')).readInput(command.data, outputs, change, programCard(chip)),
  );
  return signParts(chip, signing, outputs.bytes);
}

/** Litecoin's outputs may come with the number that whole records have. Only these end with a signature. */
const isOutputs = ({ P1, P2, data }: Command): boolean =>
  OUTPUTS.includes(P1) && (P1 !== WHOLE_RECORD || (P2 === 0 && !endsWithSignature(data)));

const TOKEN_PARTS = [TOKEN_BYTES, TOKEN_BYTES + SIGNATURE_BYTES];

const registerToken: Handlers[keyof Handlers] = ({ session }, { P1, P2, data }) => {
  const isCustom = P1 === 0x04 && P2 === 0x18;
  requireThat(data.length === TOKEN_PARTS[isCustom ? 0 : 1], '6700');
  const signature = isCustom ? new Uint8Array(SIGNATURE_BYTES) : data.subarray(TOKEN_BYTES);
  const token = data.subarray(0, TOKEN_BYTES);
  requireThat(isCustom || isSignedByMaker(token, signature), '6a80');
  session.parts = { chunks: [], token: concatBytes(token, signature) };
};

export const mSigningCommands: Handlers = {
  async TX_PREPARE(chip, command) {
    const { session } = chip;
    requireThat(session.speaker, '6982');
    session.signing ??= newSigningRun();
    requireThat(session.signing.stage === 'signing', '6985');
    session.parts ??= { chunks: [] };
    const { parts } = session;
    if (isOutputs(command)) {
      parts.outputs = { bytes: command.data, form: command.P1 };
      return undefined;
    }
    if (command.P1 === INPUT_SIGNATURE) {
      parts.inputSignature = command.data;
      return undefined;
    }
    if (command.P1 === INPUT_RECORD) return signInput(chip, parts, command);
    const whole = join(parts, command);
    if (!whole) return undefined;
    if (command.P1 === MESSAGE) {
      parts.message = whole;
      return undefined;
    }
    requireThat(command.P1 === WHOLE_RECORD, '6b00');
    return signRecord(chip, parts, command, whole);
  },

  /** Change that comes back to this key is not shown. */
  SET_CHANGE_KEYID: signed(({ session }, { P1, data }) => {
    requireThat(data.length === 5 && P1 <= 1, '6a80');
    session.parts = { chunks: [], change: { keyId: data, type: P1 } };
  }),

  SET_TOKEN_1: registerToken,
  SET_TOKEN_2: registerToken,

  FINISH_PREPARE: signingCommands.FINISH_PREPARE,
  async GET_TX_DETAIL(chip, command) {
    try {
      return await signingCommands.GET_TX_DETAIL?.(chip, command);
    } finally {
      // After a refusal, the app doesn't clear the transaction itself.
      if (!chip.session.signing) chip.session.parts = undefined;
    }
  },
  GET_TX_KEY: signingCommands.GET_TX_KEY,

  CLEAR_TX({ session }) {
    session.signing = undefined;
    session.parts = undefined;
  },
};
