/**
 * Signing by scripts. The card loads a script, gets its argument in chunks, and returns a signature. A card with a
 * screen encrypts all signatures of a transaction with one key, and reveals that key once the user has agreed.
 */
import { cbc } from '@noble/ciphers/aes.js';
import { bytesToHex, concatBytes, randomBytes } from '@noble/hashes/utils.js';
import { isSignedByMaker } from '../maker/signature';
import { readSigningScript } from '../maker/signingScript';
import type { Program, ProgramCard, Signing } from '../scripts/program';
import { findProgram } from '../scripts/programs';
import {
  type Chip,
  type Command,
  type Handler,
  type Handlers,
  orRefuse,
  Refusal,
  type Reply,
  requireThat,
  signed,
  withScreen,
} from './handler';
import { keyAt } from './keyReads';

/**
 * The chunks of one argument. If one is refused, all later ones are too, because the app only reads the last response.
 */
interface Incoming {
  INS: number;
  chunks: Uint8Array[];
  refusal?: Refusal | undefined;
}

export interface SigningRun {
  /** Absent on M cards. */
  program?: Program | undefined;
  /** The first line on the screen. */
  label: string;
  /** The argument from `EXECUTE_SCRIPT`. */
  argument?: Uint8Array | undefined;
  incoming?: Incoming | undefined;
  stage: 'signing' | 'prepared' | 'approved';
  /** Opens the signatures. */
  key: Uint8Array;
  /**
   * The lines on the screen, by what they describe: each signed item, or the one transaction whose inputs are signed.
   * Two equal payments are listed twice.
   */
  shown: Map<string, string[]>;
}

/** The short name of a request on the card's screen, by its script. The first match counts. */
const LABELS: readonly (readonly [kinds: RegExp, label: string])[] = [
  [/SIGN_IN/, 'Sign In'],
  [/MESSAGE/i, 'Message'],
  [/TYPED_?DATA/i, 'EIP712'],
  [/SMART|BLIND|ECDSA/i, 'Smart'],
  [/TOKEN|ERC20|TRC20|CW20|JETTON|IOU/i, 'Token'],
  [/TRUST/, 'Trust'],
  [/REVEAL/, 'Reveal'],
  [/UNDELEGAT/, 'UnDel'],
  [/DELEGAT/, 'Delgt'],
  [/WITHDRAW/, 'Withdr'],
  [/VOTE/, 'Vote'],
  [/UNFREEZE/, 'Unfrz'],
  [/FREEZE/, 'Freeze'],
  [/BOND_EXTRA/, 'BondExt'],
  [/UNBOND/, 'Unbond'],
  [/BOND/, 'Bond'],
  [/NOMINATE/, 'Nomint'],
  [/CHILL/, 'Chill'],
  [/STAK/i, 'Stake'],
];

const labelOf = (script: string): string => LABELS.find(([kinds]) => kinds.test(script))?.[1] ?? 'Coin';

export const newSigningRun = (program?: Program, script = ''): SigningRun => ({
  program,
  label: labelOf(script),
  stage: 'signing',
  key: randomBytes(32),
  shown: new Map(),
});

/** A command that only firmware with scripts supports. */
const withScripts =
  (run: Handler): Handler =>
  (chip, command) => {
    requireThat(chip.profile.runsScripts(chip.state.seVersion), '6d00');
    return run(chip, command);
  };

function runAt({ session }: Chip, stage: SigningRun['stage']): SigningRun {
  requireThat(session.signing?.stage === stage, '6985');
  return session.signing;
}

const programCard = (chip: Chip): ProgramCard => ({ publicKeyAt: path => keyAt(chip, path).publicKey });

/** Signs what the program returns, if it is ready. */
export function sign(
  chip: Chip,
  run: SigningRun,
  ask: (card: ProgramCard) => Signing | undefined,
  transaction?: Uint8Array,
): Reply {
  const signing = orRefuse(() => ask(programCard(chip)));
  if (!signing) return undefined;
  run.incoming = undefined;
  const key = keyAt(chip, signing.path);
  const signature = orRefuse(() => key.sign(signing.curve, signing.data));
  const shownFor = bytesToHex(transaction ?? signing.data);
  const lines = run.shown.get(shownFor) ?? [];
  run.shown.set(shownFor, [...lines, ...signing.screen.filter(line => !lines.includes(line))]);
  return chip.profile.hasScreen ? cbc(run.key, new Uint8Array(16)).encrypt(signature) : signature;
}

/** Adds a chunk, when it is the next one and an app's signature covers it. Gives all of them, joined. */
function addChunk(
  chip: Chip,
  run: SigningRun,
  command: Command,
  numberOf: (index: number) => number,
): Uint8Array {
  if (command.P1 === 0) run.incoming = { INS: command.INS, chunks: [] };
  const { incoming } = run;
  requireThat(incoming?.INS === command.INS, '6985');
  if (incoming.refusal) throw incoming.refusal;
  try {
    const { data } = chip.profile.commands.checkSignature(chip, command);
    requireThat(command.P1 === numberOf(incoming.chunks.length), '6b00');
    incoming.chunks.push(data);
  } catch (error) {
    if (error instanceof Refusal) incoming.refusal = error;
    throw error;
  }
  return concatBytes(...incoming.chunks);
}

/** 00 is the number of the first chunk alone: after ff comes 01. */
const segmentNumber = (index: number) => (index > 255 ? index - 255 : index);

/** Data after the argument. The number of chunks isn't announced: the program knows when it has everything. */
const takeSegment = (isInput: boolean) =>
  withScripts((chip, command) => {
    const run = runAt(chip, 'signing');
    const { profile, state } = chip;
    requireThat(command.P1 === 0 || profile.joinsSegments(state.seVersion), '6b00');
    return takeMore(chip, run, command, addChunk(chip, run, command, segmentNumber), isInput);
  });

/** Inputs belong to the transaction that the argument describes. */
function takeMore(
  chip: Chip,
  run: SigningRun,
  { P1, P2 }: Command,
  data: Uint8Array,
  isInput: boolean,
): Reply {
  const { argument, program } = run;
  requireThat(program && argument, '6985');
  const ask = (card: ProgramCard) => program.more?.(data, { argument, P1, P2 }, card);
  return sign(chip, run, ask, isInput ? argument : undefined);
}

/** Decimals, length of the symbol, symbol (7 bytes), contract address (20 bytes). */
const TOKEN_BYTES = 29;

/**
 * Only the older card protocol registers tokens; scripts get them in their argument. The card checks the token and
 * forgets it.
 */
const checkToken = withScripts((_, { P1, P2, data }) => {
  const isUnsigned = P1 === 0x04 && P2 === 0x18;
  const [token, signature] = [data.subarray(0, TOKEN_BYTES), data.subarray(TOKEN_BYTES)];
  requireThat(isUnsigned || isSignedByMaker(token, signature), '6a80');
  return undefined;
});

export const signingCommands: Handlers = {
  SEND_SCRIPT: withScripts(async ({ session, profile, state }, { data }) => {
    const name = readSigningScript(data);
    requireThat(name, '6a80');
    const program = await findProgram(name);
    const isTooOld = profile.hasScreen && state.seVersion < (program?.uvoVersion ?? 0);
    requireThat(program && !isTooOld, '60ff');
    session.signing = newSigningRun(program, name);
  }),

  EXECUTE_SCRIPT: withScripts((chip, command) => {
    const run = runAt(chip, 'signing');
    requireThat(command.P2 <= 1 || chip.profile.joinsChunks(chip.state.seVersion), '6b00');
    const argument = addChunk(chip, run, command, index => index);
    if (command.P1 + 1 < command.P2) return undefined;
    run.incoming = undefined;
    run.argument = argument;
    return sign(chip, run, card => run.program?.argument(argument, card));
  }),

  EXECUTE_SEGMENT_SCRIPT: takeSegment(false),

  EXECUTE_UTXO_SEGMENT_SCRIPT: takeSegment(true),

  EXECUTE_UTXO_SCRIPT: withScripts(
    signed((chip, command) => takeMore(chip, runAt(chip, 'signing'), command, command.data, true)),
  ),

  /** The app asks this to find out whether the card runs scripts. There is no transaction to return. */
  GET_SIGNED_HEX: withScripts(() => undefined),

  FINISH_PREPARE: withScreen(chip => {
    const run = runAt(chip, 'signing');
    requireThat(run.shown.size, '6985');
    run.stage = 'prepared';
  }),

  GET_TX_DETAIL: withScreen(async chip => {
    const run = runAt(chip, 'prepared');
    const isConfirmed = await chip.screen.ask(run.label, [...run.shown.values()].flat());
    if (!isConfirmed) chip.session.signing = undefined;
    requireThat(isConfirmed, '7f00');
    run.stage = 'approved';
  }),

  GET_TX_KEY: withScreen(chip => runAt(chip, 'approved').key),

  CLEAR_TX: ({ session }) => {
    session.signing = undefined;
  },

  SET_ERC20_TOKEN: checkToken,

  SET_SECOND_ERC20_TOKEN: checkToken,
};
