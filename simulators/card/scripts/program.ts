import type { SignCurve } from 'card-sdk/commands.table';

/** The result of a program: what the card signs. */
export interface Signing {
  /** As it reaches the card: path type, then the levels. */
  path: Uint8Array;
  curve: SignCurve;
  /** A digest on secp256k1, a message on Ed25519. */
  data: Uint8Array;
  /** The lines on the card's screen, if it has one. */
  screen: string[];
}

/** What a program can ask its card for. */
export interface ProgramCard {
  /** The public key of a path: an app may claim that an output goes back to its own wallet, and the card checks it. */
  publicKeyAt(path: Uint8Array): Uint8Array;
}

/**
 * One signing script. It reads its argument, builds the bytes to be signed with a library of that chain, and returns them,
 * or undefined while more data is to come. It throws for everything that it can't read.
 */
export interface Program {
  /** The first Uvo firmware that can run it. */
  uvoVersion?: number;
  /** The argument of `EXECUTE_SCRIPT`, whole. */
  argument(argument: Uint8Array, card: ProgramCard): Signing | undefined;
  /**
   * Handles data after the argument: one transaction input, or as much as there is of a long block of data. P1 and P2
   * are those of the last command.
   */
  more?(
    data: Uint8Array,
    given: { argument: Uint8Array; P1: number; P2: number },
    card: ProgramCard,
  ): Signing | undefined;
}
