import type { CommandName } from '../commandNames';
import { decryptWith } from '../ecies';
import type { Parts } from '../m/signing';
import type { Profile } from '../profiles';
import type { CardScreen } from '../screen';
import { sePrivateKey } from '../secrets';
import type { CardState, PairedApp, Registers } from '../state';
import type { PhraseEntry } from './phraseEntry';
import type { Handshake, Loading } from './platform';
import type { SigningRun } from './signing';

/** State that is lost with the link or the power. */
export interface Session {
  selected: 'main' | 'domain' | 'other';
  /** Valid for the next command only. */
  nonce?: Uint8Array | undefined;
  /** The app that may read keys. */
  keyReader?: PairedApp | undefined;
  /** M card. The app that has greeted the card and signs the commands that follow. */
  speaker?: PairedApp | undefined;
  /** M card. The parts of a transaction that have arrived. */
  parts?: Parts | undefined;
  signing?: SigningRun | undefined;
  handshake?: Handshake | undefined;
  loading?: Loading | undefined;
  mcuImage?: { signature: Uint8Array; chunks?: Uint8Array[] } | undefined;
}

/** State that only a card with a battery keeps between sessions. */
export interface Memory {
  entry?: PhraseEntry | undefined;
}

/** The parts of a card that its commands can use. */
export interface Chip {
  readonly profile: Profile;
  readonly screen: CardScreen;
  readonly state: CardState;
  session: Session;
  memory: Memory;
  change(change: Partial<CardState>): void;
  changeMain(change: Partial<Registers>): void;
  /** Forgets the session, as if the power had gone. */
  endSession(): void;
}

export interface Command {
  CLA: number;
  INS: number;
  P1: number;
  P2: number;
  data: Uint8Array;
}

/** A signed command that was found good, without its signature. */
export interface SignedCommand extends Command {
  app: PairedApp;
}

/** The reply's data; nothing when the status word is all there is to say. */
export type Reply = Uint8Array | undefined;

export type Handler = (chip: Chip, command: Command) => Reply | Promise<Reply>;

/** The commands that one part of the card handles. */
export type Handlers = Partial<Record<CommandName, Handler>>;

/** All commands of a card model. A different protocol has its own numbers and handlers. */
export interface CommandSet {
  nameOf(CLA: number, INS: number): CommandName | undefined;
  /** Finds an app's signature in a command, and checks it. */
  checkSignature(chip: Chip, command: Command): SignedCommand;
  /** Whether this command may come between a nonce and the command that uses it. */
  sparesNonce(name: CommandName | undefined): boolean;
  /** Answered by the main applet, which must be the selected one. */
  ofApplet: Handlers;
  /** Answered whatever is selected. */
  ofPlatform: Handlers;
}

/** The card refuses a command: it returns this status word, and no data. */
export class Refusal extends Error {
  constructor(readonly statusWord: string) {
    super(`The card refuses: ${statusWord}`);
  }
}

export function requireThat(condition: unknown, statusWord: string): asserts condition {
  if (!condition) throw new Refusal(statusWord);
}

/** Every error of `attempt` becomes the same status word, as on a real card. */
export function orRefuse<T>(attempt: () => T): T {
  try {
    return attempt();
  } catch (error) {
    if (error instanceof Refusal) throw error;
    throw new Refusal('6a80');
  }
}

/** A command that only a paired app may give. */
export function signed(run: (chip: Chip, command: SignedCommand) => Reply | Promise<Reply>): Handler {
  return (chip, command) => run(chip, chip.profile.commands.checkSignature(chip, command));
}

/** Something that an app has encrypted to the secure element. */
export function decrypt(data: Uint8Array): Uint8Array {
  const plaintext = decryptWith(sePrivateKey, data);
  requireThat(plaintext, '6a80');
  return plaintext;
}

/** A command that cards without a screen do not know. */
export const withScreen =
  (run: Handler): Handler =>
  (chip, command) => {
    requireThat(chip.profile.hasScreen, '6d00');
    return run(chip, command);
  };
